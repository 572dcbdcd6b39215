#pragma once

long Megabytes();                // that this program takes
