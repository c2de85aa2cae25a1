// Places of the idols' world that stand behind them, in a drawing 1920 wide and 1080 high.
#pragma once
#include "Sample/Art/Brushes.h"

struct Scenery {
  void (*paint)(Engine::Sketch& p, Brushes::Chance& r);
  // Its light comes from the left (-1) or the right (1), adds the glow there and dims the other side by the
  // shade.
  float side;
  Engine::Ink glow, shade;
};
namespace Places {
const Scenery* In(std::string_view address);  // for which it asks by a word; none without one
const Scenery& Named(std::string_view word);  // the practice room when there is no such place
std::string NamedIn(std::string_view title);  // such a word for the place that a title names, or "scene"

using Painter = void(Engine::Sketch& p, Brushes::Chance& r);
Painter Meadow, Seaside, Forest, Snow, Street, ClosedStreet, Crossing;    // by day
Painter NightCity, Dawn, Hill, Fireworks, Chronicle, Stadium, Passersby;  // by night
Painter Studio, RainyStudio, Hall, Room, Booth, Shop, Foyer, Train;       // indoors
Painter Audience;  // along the lower edge, with lights in their hands
void Lantern(Engine::Sketch& p, Engine::Vector2 at, float size, bool isLit);
// The chronicle's; `x` is its middle, and its foot is on the hills.
void SleepingCastle(Engine::Sketch& p, float w, float h, float x);
}  // namespace Places
