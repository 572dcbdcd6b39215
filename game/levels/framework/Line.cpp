#include "game/levels/framework/Line.h"

void Line::LateStep() {
    if (startTarget) start = startTarget->Place();
    if (endTarget) end = endTarget->Place();
    Node& bar = GetNode();
    bar.SetPlace(start);
    bar.size.x = Distance(start, end);
    bar.angle = AngleOf(end - start);
}
