// The panel after a won battle against a venue's party or a guard: its missions, and the energy they give
// back.
#pragma once
#include "Engine/Engine.h"

class APIResult;
class LegionUnitListIcon;

struct LegionBattleMissionData {
  bool is_cleared = false;
  std::string detail;
  FIELDS(is_cleared, detail)
};

class LegionBattleMissionItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionBattleMissionData& mission);

 private:
  Engine::Ptr<Engine::SceneObject> _check;
  Engine::Ptr<Engine::Label> _textDetail;
  Engine::Color _colorNotCleared, _colorCleared;
};

class LegionBattleWinContent : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Legion/BattleResult/LegionBattleWinContent.prefab";
  void Setup(std::string stageName, const APIResult& reply);
  void OnClickNext(std::function<Engine::Task<>()> flow);

 private:
  void ShowMissions(const APIResult& reply);
  void ShowIdols(const APIResult& reply);

  Engine::Ptr<Engine::SceneObject> _rootResult, _rootReward;
  Engine::Ptr<Engine::Button> _buttonNext;
  Engine::Ptr<Engine::Label> _textStage, _textHeal, _textRewardAmount;
  std::vector<Engine::Ptr<LegionUnitListIcon>> _unitIcons;
  std::vector<Engine::Ptr<LegionBattleMissionItemView>> _missionViews;
};
