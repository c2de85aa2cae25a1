// The tiles of the territory tour. A cell is 200 wide and high, with its centre at (0, 0).
#pragma once
#include "Engine/Draw/Art.h"

namespace TourTiles {
Engine::Ink GroundColor(int ground);
Engine::Ink ObstacleColor(int object);
void Ground(Engine::Sketch& p, int ground);
void Object(Engine::Sketch& p, int object);
void State(Engine::Sketch& p, int state);
void Bus(Engine::Sketch& p, bool isOwn);
}  // namespace TourTiles
