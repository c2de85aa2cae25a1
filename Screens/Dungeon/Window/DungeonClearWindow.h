// Celebrates a dungeon whose boxes are all open: its idol, and everything that it gave.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;
class SimpleUiSkeletonView;

// Opened through Create, which takes the unit and gifts from the dungeon's records; Init receives
// just these two.
class DungeonClearWindow : public StagedWindow {
 public:
  HAS_FIELDS
  static Showing<> Create(const MstDungeon& mstDungeon, const DungeonRewardLists& rewards);
  void Init(int unitId, const std::vector<DungeonRewardLists::Gift>& gifts);

 protected:
  // Lets the base class reach the same button that Init hands to the celebration.
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<Engine::CanvasGroup> _contentGroup;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<Engine::SceneObject> _rewardRoot;
  Engine::Ptr<SimpleUiSkeletonView> _unitSkeletonView;
  // Passed to the skeleton view on construction; stays 2 unless the field is set otherwise.
  float _skeletonScaleValue = 2;
};
