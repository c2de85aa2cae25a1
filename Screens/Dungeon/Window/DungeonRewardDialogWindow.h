// All rewards of a dungeon, the rare ones on a page of their own. Those that are received are marked.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ToggleTab;

class DungeonRewardDialogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int dungeonID, const DungeonRewardLists& rewards);
  void Init(const std::vector<DungeonRewardLists::Gift>& gifts);

 private:
  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::SceneObject> _rarePage, _normalPage, _rootRareIconParent, _rootIconParent;
};
