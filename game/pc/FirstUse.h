#pragma once
#include "engine/base/Preferences.h"

// What a player has learnt of the mouse's controls. The preferences hold 1 under each of these then.
namespace FirstUse {
inline constexpr const char *mouseIntro = "pc_first_mouse_intro", *mouseNeeded = "pc_first_mouse_needed", *phone = "pc_first_phone";

inline void KnowAll(Preferences& preferences) {
    for (const char* key : {mouseIntro, mouseNeeded, phone}) preferences.Set(key, 1);
}
}
