/*
 * Keeps a Box2D world in step with the scene. For each solid collider Gather keeps a simulated
 * body from step to step; Prepare then decides whether the scene moves it or the simulation does,
 * Hang fits its joints, and after the world's step Finish writes the result back to the nodes.
 * Solid::place and Solid::angle, and Body::velocity, hold what the last step left, so any
 * difference at the next one means that something else changed them.
 */
#include "engine/physics/Bodies.h"

#include "engine/physics/Hinge.h"
#include "engine/scene/Node.h"

#include <algorithm>
#include <box2d/box2d.h>

// Multiplying by degree turns degrees into radians, dividing by it turns them back.
static constexpr float metre = 100, degree = b2_pi / 180;
// Also the mark by which Fall knows a body that has just left the hand.
static constexpr float weightInHand = 0.02f;             // so it can't knock others away

static b2Vec2 ToMetres(Vec2 place) { return {place.x / metre, place.y / metre}; }

static Body* BodyOf(const Collider& collider) {
    // Null also for a body that is switched off: its collider is then carried like any other
    // solid.
    Body* body = collider.solid ? collider.GetNode().Get<Body>() : nullptr;
    return body && body->IsLive() ? body : nullptr;
}

// Defined here because the header only declares b2World, and destroying the unique_ptr needs the
// whole type.
Bodies::Bodies() = default;
Bodies::~Bodies() = default;

void Bodies::Step(const std::vector<Collider*>& live, float seconds, float behind) {
    for (Solid& solid : solids) solid.collider->GetNode().fall = {};
    // The solids point into the world, so they go with it. The next live body starts a new one.
    if (std::ranges::none_of(live, [](Collider* collider) { return BodyOf(*collider); })) {
        solids.clear();
        world.reset();
        return;
    }
    b2Vec2 pull(gravity.x, gravity.y);
    if (!world) {
        world = std::make_unique<b2World>(pull);
        b2BodyDef still;
        // A static body without a shape: it meets nothing and only holds the other end of each
        // joint.
        wall = world->CreateBody(&still);
    }
    Gather(live);
    // Sleeping bodies wouldn't notice that gravity has changed.
    if (!(world->GetGravity() == pull))
        for (Solid& solid : solids) solid.simulated->SetAwake(true);
    world->SetGravity(pull);
    for (Solid& solid : solids) {
        Prepare(solid, seconds, behind);
        // Follows Prepare, which may still put the body elsewhere: a new joint takes the body's
        // present place and angle as its start.
        Hang(solid);
    }
    world->Step(seconds, 8, 3);
    for (Solid& solid : solids) Finish(solid);
}

// Between a quarter and a half of how thick it is.
static float Thickness(const Shape& shape) {
    // Area divided by border: a square of side 1 gives 1/4, a very long strip of width 1 nearly
    // 1/2. The area is negative when the corners run clockwise, hence the abs.
    if (shape.count < 3) return shape.radius;
    float area = 0, border = 0;
    for (int i = 0; i < shape.count; i++) {
        Vec2 from = shape.corners[size_t(i)], to = shape.corners[size_t((i + 1) % shape.count)];
        area += (from.x * to.y - from.y * to.x) / 2;
        border += Distance(from, to);
    }
    return border > 0 ? std::abs(area) / border : 0;
}

void Bodies::Gather(const std::vector<Collider*>& live) {
    // What Take doesn't fetch from here is no longer wanted and is destroyed at the end, along
    // with its joints.
    std::vector<Solid> before = std::exchange(solids, {});
    for (Collider* collider : live) {
        if (!collider->solid || !collider->IsLive()) continue;
        // Neither place nor angle goes into the shape, as the simulated body has those. So it
        // changes with size and scale but not with movement, and the fixture and its contacts can
        // stay.
        Shape shape = collider->In({{}, 0, collider->GetNode().World().scale * (1 / metre)});
        // The slop is 0.005 metres: a square of 1 unit comes to 0.0025 and is left out, one of 3
        // units comes to 0.0075 and stays.
        if (Thickness(shape) < b2_linearSlop) continue;          // too thin to simulate: it may be growing from nothing
        Solid solid = Take(before, *collider);
        if (solid.shape != shape) SetShape(solid, shape);
        solids.push_back(solid);
    }
    for (Solid& gone : before) world->DestroyBody(gone.simulated);
}

Bodies::Solid Bodies::Take(std::vector<Solid>& from, Collider& collider) {
    auto found = std::ranges::find(from, &collider, &Solid::collider);
    if (found != from.end()) {
        Solid solid = *found;
        from.erase(found);
        return solid;
    }
    Transform there = collider.GetNode().World();
    b2BodyDef start;
    start.position = ToMetres(there.place);
    start.angle = there.angle * degree;
    start.angularDamping = 0.05f;
    // The shape is empty, so Gather sets the real one. The place is the present one, so a new
    // piece doesn't count as moved.
    return {&collider, world->CreateBody(&start), {}, there.place, there.angle};
}

// The simulation keeps a skin around polygons. It lies within the piece here, so that pieces at rest are seen to touch.
static b2PolygonShape WithoutSkin(const Shape& shape) {
    // At most half the thickness, so that a thin shape doesn't turn inside out.
    float skin = std::min(b2_polygonRadius, Thickness(shape) / 2);
    std::array<b2Vec2, Shape::maxCorners> corners;
    std::ranges::transform(shape.corners, corners.begin(), [](Vec2 corner) { return b2Vec2(corner.x, corner.y); });
    b2PolygonShape outer, inner;
    // Set puts the corners in counter-clockwise order and may merge some, so from here on its own
    // count and vertices are used.
    outer.Set(corners.data(), shape.count);
    for (int i = 0, count = outer.m_count; i < count; i++) {
        b2Vec2 before = outer.m_normals[(i + count - 1) % count], after = outer.m_normals[i];
        // Moves both edges that meet here inwards by skin. With normals (1, 0) and (0, 1) and a
        // skin of 0.01, the corner (0.5, 0.5) goes to (0.49, 0.49).
        corners[size_t(i)] = outer.m_vertices[i] - skin / (1 + b2Dot(before, after)) * (before + after);
    }
    inner.Set(corners.data(), outer.m_count);
    return inner;
}

void Bodies::SetShape(Solid& solid, const Shape& shape) {
    solid.shape = shape;
    if (b2Fixture* old = solid.simulated->GetFixtureList()) solid.simulated->DestroyFixture(old);
    b2CircleShape circle;
    circle.m_radius = shape.radius;
    b2PolygonShape polygon;
    if (shape.count > 1) polygon = WithoutSkin(shape);
    b2FixtureDef fixture;
    fixture.shape = shape.count > 1 ? static_cast<b2Shape*>(&polygon) : &circle;
    fixture.friction = 0.4f;
    // Weighs the shape at density 1 first, so that the real density gives one kilogram at any
    // size: 0.25 leads to density 4.
    b2MassData plain;
    fixture.shape->ComputeMass(&plain, 1);
    fixture.density = 1 / plain.mass;
    solid.simulated->CreateFixture(&fixture);
}

// Gets there in that time, whatever stands in its way.
static void Carry(b2Body& simulated, const Transform& there, float seconds) {
    simulated.SetType(b2_kinematicBody);
    b2Vec2 way = ToMetres(there.place) - simulated.GetPosition();
    float turn = Signed(there.angle - simulated.GetAngle() / degree) * degree;
    // Box2D moves a body by no more than 2 metres a step, so a longer way is a jump, which pushes
    // nothing. A tiny way counts as rest, so rounding doesn't keep the body moving.
    bool jumps = way.Length() > b2_maxTranslation, rests = way.Length() < 0.0001f && std::abs(turn) < 0.0001f;
    if (jumps) {
        simulated.SetTransform(ToMetres(there.place), there.angle * degree);
        simulated.SetAwake(true);
    }
    simulated.SetLinearVelocity(jumps || rests ? b2Vec2(0, 0) : 1 / seconds * way);
    simulated.SetAngularVelocity(jumps || rests ? 0 : turn / seconds);
}

// Gets there in that time if nothing stops it.
static void Pull(b2Body& simulated, Vec2 place, float seconds) {
    constexpr float fastest = 20;
    b2Vec2 speed = 1 / seconds * (ToMetres(place) - simulated.GetPosition());
    // Half a metre in 0.02 seconds would be 25 metres a second; it is cut to 20 and the rest of
    // the way is left for later steps.
    if (speed.Length() > fastest) speed *= fastest / speed.Length();
    simulated.SetType(b2_dynamicBody);
    simulated.SetFixedRotation(true);
    // Must follow SetType and SetFixedRotation, since both work out the mass anew when they change
    // something.
    b2MassData light{weightInHand, simulated.GetLocalCenter(), 0};
    simulated.SetMassData(&light);
    simulated.SetGravityScale(0);
    simulated.SetLinearVelocity(speed);
}

static void Fall(b2Body& simulated, const Body& body) {
    simulated.SetType(b2_dynamicBody);
    simulated.SetFixedRotation(!body.turns);
    // If the body doesn't turn, nothing above has changed since Pull, so the light weight would
    // stay.
    if (simulated.GetMass() == weightInHand) simulated.ResetMassData();
    // Also the case after a hand let go, as Pull had set the scale to 0.
    if (simulated.GetGravityScale() != body.gravity) simulated.SetAwake(true);
    simulated.SetGravityScale(body.gravity);
}

void Bodies::Prepare(const Solid& solid, float seconds, float behind) {
    b2Body& simulated = *solid.simulated;
    Transform there = solid.collider->GetNode().World();
    Body* body = BodyOf(*solid.collider);
    if (!body) return Carry(simulated, there, behind);

    bool moved = there.place != solid.place || there.angle != solid.angle;
    // The simulation's velocity was stored in the body by Finish; if they differ, someone has set
    // a new one. This also starts a new body off with its velocity.
    bool thrown = !(simulated.GetLinearVelocity() == b2Vec2(body->velocity.x, body->velocity.y));
    if (body->hand) {
        body->velocity = {};
        Pull(simulated, *body->hand, behind);
    } else if (moved) {
        // The next step without a move finds the speed of the carrying in the simulation but 0
        // here, takes it as thrown and sets 0: so the body falls from rest. A velocity set in the
        // meantime is kept for that moment.
        if (!thrown) body->velocity = {};
        // All the way in this step, unlike the solids above, because Finish notes the node's place
        // as reached and the next step may already let the body fall from there.
        Carry(simulated, there, seconds);
    } else {
        Fall(simulated, *body);
        if (thrown) simulated.SetLinearVelocity({body->velocity.x, body->velocity.y});       // this wakes it
    }
}

static b2RevoluteJointDef ToJoint(const Hinge& hinge, b2Body* wall, b2Body* held) {
    constexpr float rust = 2, strength = 1000, speed = 250 * degree;
    b2RevoluteJointDef joint;
    joint.Initialize(wall, held, ToMetres(hinge.GetNode().Place()));
    joint.userData.pointer = reinterpret_cast<uintptr_t>(&hinge);
    joint.maxMotorTorque = rust;     // brings a swinging body to rest
    // The motor's speed is 0 here, so it only works as friction.
    if (hinge.turn == 0) return joint;
    joint.maxMotorTorque = strength;
    joint.motorSpeed = std::copysign(speed, hinge.turn);
    joint.enableLimit = true;
    // The range runs from the start to the turn: -90 gives -90 to 0 degrees, and the motor drives
    // the body to that end, where the limit stops it.
    joint.lowerAngle = std::min(0.f, hinge.turn * degree);
    joint.upperAngle = std::max(0.f, hinge.turn * degree);
    return joint;
}

// On a joint for each hinge that pins it.
void Bodies::Hang(const Solid& solid) {
    std::vector<const Hinge*> hinges;
    if (BodyOf(*solid.collider))
        for (const Node* child : solid.collider->GetNode().Children())
            if (const Hinge* hinge = child->Get<Hinge>(); hinge && hinge->IsLive()) hinges.push_back(hinge);
    // Several hinges hold a body still, so the motor runs only with a single one.
    bool free = hinges.size() == 1;
    for (b2JointEdge *edge = solid.simulated->GetJointList(), *next; edge; edge = next) {
        // Read beforehand, since destroying the joint frees its edge.
        next = edge->next;
        auto& joint = static_cast<b2RevoluteJoint&>(*edge->joint);
        auto* hinge = reinterpret_cast<const Hinge*>(joint.GetUserData().pointer);
        // Hinges that already have their joint leave the list; those that remain get a new one
        // below. The stored pointer is only compared, so its hinge may be gone.
        if (std::erase(hinges, hinge) == 0) world->DestroyJoint(&joint);
        else joint.EnableMotor(free);
    }
    for (const Hinge* hinge : hinges) {
        b2RevoluteJointDef joint = ToJoint(*hinge, wall, solid.simulated);
        joint.enableMotor = free;
        world->CreateJoint(&joint);
    }
}

void Bodies::Finish(Solid& solid) {
    Node& node = solid.collider->GetNode();
    const b2Body& simulated = *solid.simulated;
    // Only Pull and Fall make a body dynamic, and Prepare calls them only with a live Body, so
    // BodyOf can't be null here.
    if (simulated.GetType() == b2_dynamicBody) {
        Body& body = *BodyOf(*solid.collider);
        Vec2 position = node.position;
        float angle = node.angle;
        node.SetPlace({simulated.GetPosition().x * metre, simulated.GetPosition().y * metre});
        node.angle = node.Parent()->World().AngleIn(simulated.GetAngle() / degree);
        node.fall = {node.position - position, Signed(node.angle - angle)};
        if (!body.hand) body.velocity = {simulated.GetLinearVelocity().x, simulated.GetLinearVelocity().y};
    }
    // Read back from the node, not from the simulation: rounding on the way would otherwise look
    // like a move in the next step.
    Transform there = node.World();
    solid.place = there.place;
    solid.angle = there.angle;
}
