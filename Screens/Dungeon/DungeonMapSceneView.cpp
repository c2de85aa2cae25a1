#include "Screens/Dungeon/DungeonMapSceneView.h"

#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/Dungeon/EventTop/RewardProgressView.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(DungeonMapSceneView)
FIELDS_IN(DungeonMapSceneView, Component, _buttonBack, _buttonUnit, ButtonCatalyst, _buttonMenu, _buttonLog,
          _buttonMission, _buttonReward, _buttonEnemyChallenge, _buttonExchange, _missionAttentionIcon,
          _rewardAttentionIcon, _bossChallengeAttentionIcon, _objRootMenu, _rootFooter, _rewardProgress,
          _rewardProgressRare, _canvasGroupBag)

void DungeonMapSceneView::SetTitleText(int dungeonCategory, const std::string& dungeonName) {
  const std::string title = Format("{0}\n{1}", DungeonConst::GetTitleName(dungeonCategory), dungeonName);
  Common::Inst()->GlobalMenu()->panelTitleView->Show({title, HeaderColorMode::FIELD}, true, true);
}
const char* DungeonMapSceneView::GetHelpKey(int dungeonCategory) {
  if (dungeonCategory == DungeonConst::DUNGEON_CATEGORY_SCENARIO) return "EventChronicle";
  if (dungeonCategory == DungeonConst::DUNGEON_CATEGORY_SAMPLE) return "DungeonSample";
  return dungeonCategory < DungeonConst::DUNGEON_CATEGORY_EVENT ? "Dungeon" : "DungeonEvent";
}
void DungeonMapSceneView::SetHelpButton(int dungeonCategory) {
  Common::Inst()->GlobalMenu()->SetHelpButton(
      [dungeonCategory] { ShowWindow<InfoWindow>(GetHelpKey(dungeonCategory)); });
}
void DungeonMapSceneView::AttachUIPart(DungeonScenarioAPI& chronicle) const {
  chronicle.MissionAttention = _missionAttentionIcon;
  chronicle.BossChallengeAttention = _bossChallengeAttentionIcon;
  chronicle.RewardAttention = _rewardAttentionIcon;
}
void DungeonMapSceneView::SetRewardProgress(DungeonRewardLists::Progress progress) {
  _rewardProgress->SetView(progress);
}
void DungeonMapSceneView::SetRewardRareProgress(DungeonRewardLists::Progress progress) {
  _rewardProgressRare->SetView(progress);
}
void DungeonMapSceneView::HideButtons() {
  for (auto& button : {_buttonMission, _buttonReward, _buttonEnemyChallenge, _buttonExchange})
    button->object()->SetActive(false);
}
