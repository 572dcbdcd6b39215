#include "engine/scene/Person.h"

#include "engine/scene/Scene.h"

void Person::SetLook(const PersonLook& wanted, float width) {
    look = wanted;
    unit = width / scene.engine.pictures.Person(look)->size.x;
    Dress();
}

void Person::Dress() {
    picture = scene.engine.pictures.Person(look);
    size = picture->size * unit;
}
