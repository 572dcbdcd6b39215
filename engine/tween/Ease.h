#pragma once

enum class Ease {
    Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InSine, OutSine, InOutSine, InBack, OutBack, OutBounce
};

// How far something is after a share of its time. 0 and 1 are kept.
float Eased(Ease, float share);
