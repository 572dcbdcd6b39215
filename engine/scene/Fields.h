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

// A list of equal pieces, in the order of the scene, or of several that a script names: Pieces{moon, cloud}. Copies speak
// of the same pieces.
template <class T> class Refs {
public:
    Refs(Script* script, const char* name, int count);
    template <std::convertible_to<T&>... Some> explicit Refs(Some&&... some) { (pieces->push_back(&static_cast<T&>(some)), ...); }

    struct Iterator {
        using value_type = T;
        using difference_type = std::ptrdiff_t;
        typename std::vector<T*>::const_iterator at;
        T& operator*() const { return **at; }
        Iterator& operator++() { ++at; return *this; }
        Iterator operator++(int) { return {at++}; }
        bool operator==(const Iterator&) const = default;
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
using People = Refs<Person>;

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

// Takes each of so many pieces of that name; false when one is of another kind than the field.
void DeclarePieces(Script*, const char* name, int count, std::function<bool(Node&)> take);

template <class T> T* As(Node& node) {
    if constexpr (std::derived_from<T, Component>) return node.Get<T>();
    else return dynamic_cast<T*>(&node);
}

template <class T> Ref<T>::Ref(Script* script, const char* name) : script(script), name(name) {
    DeclarePieces(script, name, 1, [this](Node& node) { return piece = As<T>(node); });
}

template <class T> Refs<T>::Refs(Script* script, const char* name, int count) {
    DeclarePieces(script, name, count, [pieces = pieces.get()](Node& node) {
        pieces->push_back(As<T>(node));
        return pieces->back();
    });
}

extern template class Ref<Node>;
extern template class Refs<Node>;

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
