#include "engine/scene/Script.h"

#include "engine/scene/SceneValues.h"

void Script::Bind(const SceneValues& values) {
    for (const Field& field : fields) field.fill(*this, values);
}

// In the order in which the scene tells them, wherever they stand below this script's own piece.
std::vector<Node*> Script::Named(const std::string& name) const {
    std::vector<Node*> found;
    for (Node* node : GetScene().All()) {
        if (node->name != name) continue;
        for (const Node* above = node->Parent(); above; above = above->Parent())
            if (above == &GetNode()) found.push_back(node);
    }
    return found;
}

void Script::Miss(const std::string& field, const std::string& what) const {
    throw std::runtime_error(className + ": " + field + " " + what);
}

std::unique_ptr<Component> Script::Copy() const {
    throw std::runtime_error(className + ": a piece with a script of its own can't be copied");
}

void Script::RoutineFailed(std::exception_ptr failure) {
    Guarded([&] { std::rethrow_exception(failure); });
}

Ref<Picture>::Ref(Script* script, const char* name) {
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
    return {};
}
template std::string DeclareValue(Script*, const char*, std::string*);
template int DeclareValue(Script*, const char*, int*);
template float DeclareValue(Script*, const char*, float*);
template std::vector<std::string> DeclareValue(Script*, const char*, std::vector<std::string>*);
template std::vector<int> DeclareValue(Script*, const char*, std::vector<int>*);
template std::vector<float> DeclareValue(Script*, const char*, std::vector<float>*);
template std::vector<std::vector<int>> DeclareValue(Script*, const char*, std::vector<std::vector<int>>*);

static std::map<std::string, ScriptClass::Maker>& Classes() {
    static std::map<std::string, ScriptClass::Maker> classes;
    return classes;
}

ScriptClass::ScriptClass(const char* name, Maker maker) {
    Classes().emplace(name, maker);
}

std::unique_ptr<Script> ScriptClass::Make(const std::string& name) {
    auto found = Classes().find(name);
    if (found == Classes().end()) throw std::runtime_error("there is no script " + name);
    std::unique_ptr<Script> script = found->second();
    script->className = name;
    return script;
}

bool ScriptClass::Has(const std::string& name) {
    return Classes().contains(name);
}
