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

// The steps of a glow that is painted anew in parts, on a copy of an eighth of the size.
constexpr int SHRINK = 8;
void ShrinkPart(const Picture& picture, const Rect& part, Picture& copy);
// What is left is light without opacity: it is added to what it is laid on.
void KeepBright(Picture& picture, float threshold, float strength);
Picture Spread(const Picture& light);           // to the pixels around each
Picture SpreadCrosswise(const Picture& light);  // like a star
}  // namespace Engine::Filters
