/*
 * Binds a script's fields to the pieces, pictures and values of its scene. Each field hands the
 * script its name and a function, which does the lookup once it is called with the scene's values.
 * Whatever is absent or doesn't fit is reported through Miss.
 */
#include "engine/scene/Fields.h"

#include "engine/scene/SceneValues.h"

#include <fmt/format.h>

void DeclarePieces(Script* script, const char* name, int count, std::function<bool(Node&)> take) {
    script->Declare({name, [=, take = std::move(take)](Script& script, const SceneValues&) {
        std::vector<Node*> found = script.Named(name);
        if (found.empty()) script.Miss(name, "isn't in the scene");
        if (int(found.size()) != count) script.Miss(name, fmt::format("stands {} times in the scene, not {}", found.size(), count));
        // For a single field take sets its pointer, for a list it appends, so the order of Named
        // becomes the order of the list.
        for (Node* node : found)
            if (!take(*node)) script.Miss(name, "is of another kind than the script's field");
    }});
}

template class Ref<Node>;
template class Refs<Node>;

Ref<Picture>::Ref(Script* script, const char* name) {
    // Keeps the address of the field, which therefore must not move before this has run.
    script->Declare({name, [this, name](Script& script, const SceneValues& values) {
        auto found = values.pictures.find(name);
        if (found == values.pictures.end()) script.Miss(name, "isn't among the scene's pictures");
        picture = found->second;
    }});
}

template <class T> T DeclareValue(Script* script, const char* name, T* field) {
    script->Declare({name, [name, field](Script& script, const SceneValues& values) {
        auto found = values.values.find(name);
        if (found == values.values.end()) script.Miss(name, "isn't among the scene's values");
        found->get_to(*field);
    }});
    // VALUE initialises the field with this, so whatever was written through the pointer before
    // the return would be lost.
    return {};
}
// The template's body stands only in this file: a VALUE of another type needs its own line here,
// or it won't link.
template std::string DeclareValue(Script*, const char*, std::string*);
template int DeclareValue(Script*, const char*, int*);
template float DeclareValue(Script*, const char*, float*);
template std::vector<std::string> DeclareValue(Script*, const char*, std::vector<std::string>*);
template std::vector<int> DeclareValue(Script*, const char*, std::vector<int>*);
template std::vector<float> DeclareValue(Script*, const char*, std::vector<float>*);
template std::vector<std::vector<int>> DeclareValue(Script*, const char*, std::vector<std::vector<int>>*);
