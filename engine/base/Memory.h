#pragma once

long Megabytes();                // that this program takes

// From now on the program keeps what it frees. Pictures come and go with every level, and the system is slow to hand out
// the same pages again.
void KeepFreedMemory();
