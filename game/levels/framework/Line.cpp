/*
 * Both ends are brought into the parent's space before length and angle are taken, so a scaled
 * parent doesn't stretch the bar twice.
 */
#include "game/levels/framework/Line.h"

void Line::LateStep() {
    if (startTarget) start = startTarget->Place();
    if (endTarget) end = endTarget->Place();
    Node& bar = GetNode();
    Transform above = bar.Parent()->World();                 // which may be scaled or turned
    Vec2 way = above.In(end) - above.In(start);
    bar.position = above.In(start);
    bar.size.x = Length(way);
    bar.angle = AngleOf(way);
}
