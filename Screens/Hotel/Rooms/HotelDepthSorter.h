// Decides what covers what on the floor. The distance of their middles does not do for things of unlike
// lengths: each is drawn after all that lie behind it along one of the floor's axes.
#pragma once
#include "Engine/Core/Scene.h"

class HotelDepthSorter {
 public:
  struct Thing {
    Engine::SceneObject* Object;
    Engine::Vector2 Min, Max;  // on the floor
  };
  void Add(Thing thing) { _things.push_back({thing}); }  // of two in one place, the later one is in front
  void Sort();  // sets the depths of the objects, all below 0, and forgets them

 private:
  struct Entry : Thing {
    bool IsVisited = false;
  };
  static bool IsBehind(const Thing& far, const Thing& near);
  void Place(Entry& thing);

  std::vector<Entry> _things;
  int _placed = 0;
};
