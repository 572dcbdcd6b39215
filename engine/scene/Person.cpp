/*
 * Keeps a person's picture in step with its look: the setters change `look`, then Dress fetches
 * the picture for it and sizes it by `unit`, which SetLook works out from a width, so the scale
 * outlasts a change of pose.
 */
#include "engine/scene/Person.h"

#include "engine/scene/Engine.h"
#include "engine/scene/Scene.h"

Person::Person(const Person& other, std::string name) : Node(other, std::move(name)), look(other.look), usualFace(other.usualFace), unit(other.unit) {}

std::unique_ptr<Node> Person::Clone(std::string copyName) const {
    return std::unique_ptr<Node>(new Person(*this, std::move(copyName)));
}

void Person::SetLook(const PersonLook& wanted, float width) {
    look = wanted;
    usualFace = look.face;
    unit = width / scene.engine.pictures.Person(look)->size.x;
    Dress();
}

void Person::SetFace(std::string_view face) {
    look.face = usualFace = face;
    faces++;
    Dress();
}

void Person::SetFace(std::string_view face, float seconds) {
    look.face = face;
    Dress();
    // A later change of face raises `faces`, so an outdated wait finds another number and does
    // nothing.
    scene.waits.Add(this, seconds, [this, now = ++faces] { if (faces == now) SetFace(usualFace); });
}

void Person::Dress() {
    picture = scene.engine.pictures.Person(look);
    size = picture->size * unit;
}
