// The main quest's panel after a win: the rewards, the idols among them, and the next battle if there is one.
#pragma once
#include "Screens/BattleResult/MainQuest/MainQuestContentBase.h"
#include "Scripts/Common/GiftData.h"

class GiftIcon;

class MainQuestWinContent : public MainQuestContentBase {
 public:
  HAS_FIELDS
  static constexpr float WAIT_SECONDS_TO_START_NEW_UNIT_SEQUENCE = 2;
  void Setup(int sceneID, Engine::Value apiResult) override;

 private:
  bool IsWinContent() const override { return true; }
  void SetupReplay();
  void SetupRewards(const APIResult& giftList);
  void SetupNextBattle(const APIResult& apiResult);
  Engine::Task<> PresentNewUnits();

  Engine::Ptr<Engine::SceneObject> _rootReward;
  Engine::Ptr<Engine::Label> _textEmptyOnReplay;
  std::vector<GiftData> _newUnits;
  std::vector<std::pair<int, Engine::Ptr<GiftIcon>>> _newUnitIcons;  // with the unit's id
};
