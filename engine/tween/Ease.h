#pragma once

// OutBack swings well beyond the end, OutSettle only just.
enum class Ease {
    Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InSine, OutSine, InOutSine,
    InBack, OutBack, OutSettle, OutBounce
};

// How far something is after a share of its time. 0 and 1 are kept.
float Eased(Ease, float share);
