// The buttons and gauges around the map.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"

class RewardProgressView;

class DungeonMapSceneView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<>& OnClickBackSceneButton() const { return _buttonBack->clicked; }
  Engine::Event<>& OnClickUnitConfirmButton() const { return _buttonUnit->clicked; }
  Engine::Event<>& OnClickCatalystButton() const { return ButtonCatalyst->clicked; }
  Engine::Event<>& OnClickMenuButton() const { return _buttonMenu->clicked; }
  Engine::Event<>& OnClickStoryLogButton() const { return _buttonLog->clicked; }
  Engine::Event<>& OnClickRewardButton() const { return _buttonReward->clicked; }
  Engine::Event<>& OnClickMissionButton() const { return _buttonMission->clicked; }
  Engine::Ptr<Engine::CanvasGroup> CanvasGroupBag() const { return _canvasGroupBag; }

  static void SetTitleText(int dungeonCategory, const std::string& dungeonName);
  static void SetHelpButton(int dungeonCategory);
  static const char* GetHelpKey(int dungeonCategory);
  void AttachUIPart(DungeonScenarioAPI& chronicle) const;
  void SetRewardProgress(DungeonRewardLists::Progress progress);
  void SetRewardRareProgress(DungeonRewardLists::Progress progress);
  void HideButtons();  // those that only a chronicle has
  void ShowRewardButton() { _buttonReward->object()->SetActive(true); }
  void ShowMissionButton() { _buttonMission->object()->SetActive(true); }
  void SetActiveRootMenu(bool isActive) { _objRootMenu->SetActive(isActive); }
  void HideRootFooter() { _rootFooter->SetActive(false); }

 private:
  Engine::Ptr<Engine::Button> _buttonBack, _buttonUnit, ButtonCatalyst, _buttonMenu, _buttonLog;
  Engine::Ptr<Engine::Button> _buttonMission, _buttonReward, _buttonEnemyChallenge, _buttonExchange;
  Engine::Ptr<Engine::SceneObject> _missionAttentionIcon, _rewardAttentionIcon, _bossChallengeAttentionIcon;
  Engine::Ptr<Engine::SceneObject> _objRootMenu, _rootFooter;
  Engine::Ptr<RewardProgressView> _rewardProgress, _rewardProgressRare;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupBag;
};
