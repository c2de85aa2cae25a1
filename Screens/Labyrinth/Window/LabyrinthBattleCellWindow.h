// Base of the windows of cells with a battle: who waits there and in what state, and what can be won.
#pragma once
#include "Screens/Labyrinth/Window/BaseLabyrinthWindow.h"

class UnitListIconAddHpAndSpBar;
struct GiftData;
struct UserLabyrinthStage;
struct UserLabyrinthUnitGroup;

class LabyrinthBattleCellWindow : public BaseLabyrinthWindow {
 public:
  HAS_FIELDS

 protected:
  void Show(const UserLabyrinthStage& stage) override;
  virtual void SetRewardView() = 0;
  void AddReward(const GiftData& gift);
  Engine::Task<> Execute() override;

  std::vector<std::shared_ptr<UserLabyrinthUnitGroup>> _members;  // by position
  Engine::Ptr<Engine::SceneObject> _rewardRoot;

 private:
  void ShowMember(UnitListIconAddHpAndSpBar& icon, const UserLabyrinthUnitGroup& member);

  std::vector<Engine::Ptr<UnitListIconAddHpAndSpBar>> _unitIcons;
  Engine::Ptr<Engine::Image> _bgImage;
  Engine::Ptr<Engine::Label> _totalPower;
  Engine::Ptr<Engine::SceneObject> _rewardUp;
};
