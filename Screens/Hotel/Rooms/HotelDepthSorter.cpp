/*
 * Orders things from back to front by a depth-first walk: a thing gets its depth from a running
 * count, after the unvisited things behind it.
 */
#include "Screens/Hotel/Rooms/HotelDepthSorter.h"

void HotelDepthSorter::Sort() {
  _placed = 0;
  for (auto& thing : _things) Place(thing);
  _things.clear();
}
bool HotelDepthSorter::IsBehind(const Thing& far, const Thing& near) {
  auto liesBefore = [](const Thing& a, const Thing& b) { return a.Max.x <= b.Min.x || a.Min.y >= b.Max.y; };
  const bool isBehind = liesBefore(far, near), isInFront = liesBefore(near, far);
  if (!isBehind && !isInFront) return &far < &near;
  return isBehind && !isInFront;  // both: they stand side by side in the picture
}
void HotelDepthSorter::Place(Entry& thing) {
  constexpr float STEP = .05f;
  // Marked before the recursion, so that things which lie behind each other in a circle cannot
  // recurse forever.
  if (std::exchange(thing.IsVisited, true)) return;
  for (auto& other : _things)
    if (!other.IsVisited && IsBehind(other, thing)) Place(other);
  thing.Object->position.z = -STEP * float(++_placed);
}
