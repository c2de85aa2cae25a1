// Changes to a whole finished picture.
#pragma once
#include "Engine/Draw/Space.h"

namespace Engine::Filters {
void Blur(Picture& picture, float radius);  // in pixels
// What is brighter than the threshold shines on its surroundings.
void Bloom(Picture& picture, float threshold, float radius, Tint strength);
// Red and blue part towards the edges; the spread is a part of the distance from the middle.
void SplitColours(Picture& picture, float spread);
// Tints the dark and the bright parts; middle grey changes nothing. A balance of 1 counts all as bright.
void SplitTone(Picture& picture, Tint shadows, Tint highlights, float balance);
}  // namespace Engine::Filters
