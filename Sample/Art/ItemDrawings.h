// What items and gear look like, in a space of 200 x 200.
#pragma once
#include "Engine/Draw/Sketch.h"

// `look` names a drawing, as `Sample/Content/World/item_looks.txt` does; one that nobody knows is a present.
void DrawItem(Engine::Sketch& on, std::string_view look, Engine::Ink ink);
// What idols of the three kinds wear in the four places.
void DrawAccessory(Engine::Sketch& on, int kind, int place, Engine::Ink ink);
// Things that differ by their number only have each a label's colour.
Engine::Ink InkOf(int number);
