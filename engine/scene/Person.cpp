#include "engine/scene/Person.h"

#include "engine/scene/Engine.h"
#include "engine/scene/Scene.h"

Person::Person(const Person& other, std::string name) : Node(other, std::move(name)), look(other.look), unit(other.unit) {}

std::unique_ptr<Node> Person::Clone(std::string copyName) const {
    return std::unique_ptr<Node>(new Person(*this, std::move(copyName)));
}

void Person::SetLook(const PersonLook& wanted, float width) {
    look = wanted;
    unit = width / scene.engine.pictures.Person(look)->size.x;
    Dress();
}

void Person::Dress() {
    picture = scene.engine.pictures.Person(look);
    size = picture->size * unit;
}
