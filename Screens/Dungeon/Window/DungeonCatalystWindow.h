// The catalysts that the player has gathered in a dungeon, the highest rank first.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CatalystViewItem;

class DungeonCatalystWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int dungeonId);

 private:
  void SetView(int dungeonId);

  Engine::Ptr<CatalystViewItem> _itemTemplate;
  Engine::Ptr<Engine::SceneObject> _objNotExistIndicator;
};
