#pragma once
#include "engine/draw/Picture.h"
#include "engine/scene/Label.h"
#include "engine/scene/Person.h"
#include "engine/scene/Script.h"

// How a script names its pieces: PIECE(Node, a, b) declares fields a and b, each bound to the scene's piece of its name;
// PIECES(Node, coins, 3) a list, PICTURE(open, shut) looks, and VALUE(int, price) what the scene says under "values".

// One piece. Using it after it was destroyed is an error that names it.
template <class T> class Ref {
public:
    Ref(Script* script, const char* name);
    T* operator->() const { return &Get(); }
    operator T&() const { return Get(); }
    T& Get() const {
        if (!piece || IsGone(*piece)) script->Miss(name, "is gone");
        return *piece;
    }

private:
    static bool IsGone(const Node& node) { return node.IsDestroyed(); }
    static bool IsGone(const Component& component) { return component.GetNode().IsDestroyed(); }
    Script* script;
    const char* name;
    T* piece = nullptr;
};

// A list of equal pieces, in the order of the scene. Copies speak of the same pieces.
template <class T> class Refs {
public:
    Refs(Script* script, const char* name, int count);

    struct Iterator {
        typename std::vector<T*>::const_iterator at;
        T& operator*() const { return **at; }
        Iterator& operator++() { ++at; return *this; }
        bool operator!=(const Iterator& other) const { return at != other.at; }
    };
    Iterator begin() const { return {pieces->begin()}; }
    Iterator end() const { return {pieces->end()}; }
    int size() const { return int(pieces->size()); }
    T& operator[](int i) const { return *pieces->at(size_t(i)); }
    int IndexOf(const Node& node) const {                // -1 when it is none of them
        for (int i = 0; i < size(); i++)
            if (pieces->at(size_t(i)) == &node) return i;
        return -1;
    }

private:
    std::shared_ptr<std::vector<T*>> pieces = std::make_shared<std::vector<T*>>();
};
using Pieces = Refs<Node>;

// A named look of the scene.
template <> class Ref<Picture> {
public:
    Ref(Script* script, const char* name);
    operator const Picture&() const { return *picture; }

private:
    PicturePtr picture;
};

// What differs by language or is easier read as data. Text, numbers, flags, points and lists of them.
template <class T> T DeclareValue(Script* script, const char* name, T* field);

template <class T> T& Require(const Script& script, const char* name, Node& node) {
    T* found = nullptr;
    if constexpr (std::derived_from<T, Component>) found = node.Get<T>();
    else found = dynamic_cast<T*>(&node);
    if (!found) script.Miss(name, "is of another kind than the script's field");
    return *found;
}

template <class T> Ref<T>::Ref(Script* script, const char* name) : script(script), name(name) {
    script->Declare({name, [this](Script& script, const SceneValues&) {
        std::vector<Node*> found = script.Named(this->name);
        if (found.size() != 1) script.Miss(this->name, found.empty() ? "isn't in the scene" : "is a list there");
        piece = &Require<T>(script, this->name, *found[0]);
    }});
}

template <class T> Refs<T>::Refs(Script* script, const char* name, int count) {
    script->Declare({name, [pieces = pieces, name, count](Script& script, const SceneValues&) {
        for (Node* node : script.Named(name)) pieces->push_back(&Require<T>(script, name, *node));
        if (int(pieces->size()) != count)
            script.Miss(name, "stands " + std::to_string(pieces->size()) + " times in the scene, not " + std::to_string(count));
    }});
}

#define EXPAND(...) EXPAND1(EXPAND1(EXPAND1(EXPAND1(__VA_ARGS__))))
#define EXPAND1(...) EXPAND2(EXPAND2(EXPAND2(EXPAND2(__VA_ARGS__))))
#define EXPAND2(...) __VA_ARGS__
#define AGAIN() EACH_FIELD
#define PARENTHESES ()
#define EACH_FIELD(Declare, Type, name, ...) Declare(Type, name); __VA_OPT__(AGAIN PARENTHESES (Declare, Type, __VA_ARGS__))
#define ONE_REF(Type, name) Ref<Type> name{this, #name}
#define ONE_VALUE(Type, name) Type name = DeclareValue<Type>(this, #name, &name)

#define PIECE(Type, ...) EXPAND(EACH_FIELD(ONE_REF, Type, __VA_ARGS__)) static_assert(true)
#define PIECES(Type, name, count) Refs<Type> name{this, #name, count}
#define PICTURE(...) EXPAND(EACH_FIELD(ONE_REF, Picture, __VA_ARGS__)) static_assert(true)
#define VALUE(Type, ...) EXPAND(EACH_FIELD(ONE_VALUE, Type, __VA_ARGS__)) static_assert(true)
#define SCRIPT(Class) static const ScriptClass the##Class{#Class, [] () -> std::unique_ptr<Script> { return std::make_unique<Class>(); }}
