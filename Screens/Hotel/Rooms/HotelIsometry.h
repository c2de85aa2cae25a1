// How a room lies in the flat world that the dorm's camera sees. The middle of the floor is the origin; x
// runs to the lower right, y to the upper right.
#pragma once
#include "Engine/Draw/Camera.h"

namespace HotelIsometry {
constexpr float CELL_X = .6f, CELL_Y = .3f;  // what a step of one cell is across and up the picture
constexpr float ROW = .74f;                  // a row of a wall

// The pictures of interiors are centred over their footprint, which ends this far above their lower edge.
constexpr float INTERIOR_PIXELS_PER_UNIT = 160, INTERIOR_MARGIN = .15f;
constexpr float ROOM_PIXELS_PER_UNIT = 128;

constexpr Engine::Vector2 Offset(float x, float y, float rows = 0) {
  return {(x + y) * CELL_X, (y - x) * CELL_Y + rows * ROW};
}
// Places on the floor count from the middle of the cell (0, 0).
constexpr Engine::Vector2 FromFloor(Engine::Vector2 place) { return Offset(place.x + .5f, place.y + .5f); }
constexpr Engine::Vector2 ToFloor(Engine::Vector2 point) {
  const float sum = point.x / CELL_X, difference = point.y / CELL_Y;
  return {(sum - difference) / 2 - .5f, (sum + difference) / 2 - .5f};
}

// What covers what below the room's objects, and above them.
enum Order { BACKGROUND, BUILDING, SKIN, EFFECT = 8, LIGHT };

// A child that the cameras of its parent see.
inline Engine::Ptr<Engine::SceneObject> NewObject(std::string name, Engine::Ptr<Engine::SceneObject> parent) {
  auto object = Engine::SceneObject::Create(std::move(name), parent);
  object->layer = parent->layer;
  return object;
}
}  // namespace HotelIsometry
