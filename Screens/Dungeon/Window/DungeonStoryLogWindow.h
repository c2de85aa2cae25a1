// The words of the stories that the player has read in this dungeon, in that order.
#pragma once
#include "Screens/Dungeon/DungeonModel.h"
#include "Scripts/Common/Window/VantorWindow.h"

class DungeonMapManager;

class DungeonStoryLogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<DungeonMapManager> manager);

 private:
  void SetView(const DungeonModel& model);

  Engine::Ptr<Engine::SceneObject> _textLog;  // the model of a story's block
};
