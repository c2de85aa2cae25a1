#include "Screens/Home/HomeMainQuestButton.h"

#include "Screens/Home/ChapterTransitionWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

FIELDS_IN(HomeMainQuestButton, Component, buttonQuest, buttonNotReleaseStage, btnStageRewardOn,
          btnStageRewardOff, objQuestRewardUp, objProgress, objArea, objAreaText, objLine, textQuest,
          txtUserAreaStage, textRemainStage)

static void TellAllCleared() {
  MiniMessageWindow::Create("すべてのステージをクリアしました\n今後のアップデートをお待ちください");
}
void HomeMainQuestButton::SetAreaAndStageText(int areaId, int stageId) {
  txtUserAreaStage->text = Format("{0} - {1}", areaId, stageId);
}
void HomeMainQuestButton::SetButtonQuestWordImage(bool isDirectingTransformArea) {
  textQuest->text = isDirectingTransformArea ? "次の章へ" : "ライブ開始";
}
void HomeMainQuestButton::UpdateView() {
  auto& now = *UserData::Inst().USER_AREA_STAGE;
  const int area = now.area_id, stage = now.stage_id, before = area - 1;
  auto& stages = MasterData::Inst().MASTER_AREA_STAGE_LIST;
  const bool hasNext = stages.Find(&MstAreaStage::area_id, area, &MstAreaStage::stage_id, stage);
  int lastBefore = 0;
  for (auto& row : stages.All(&MstAreaStage::area_id, before)) lastBefore = row.stage_id;
  _isTransitionPending = now.cleared_area_id < before;
  SetButtonQuestWordImage(_isTransitionPending);
  if (!hasNext)
    SetAreaAndStageText(area, stage - 1);
  else if (_isTransitionPending)
    SetAreaAndStageText(before, lastBefore);
  else
    SetAreaAndStageText(area, stage);

  for (auto& button : {btnStageRewardOn, btnStageRewardOff})
    button->OnlyOnClick(this, [this] { ShowStageRewardMissionWindow(); });
  buttonQuest->object()->SetActive(true);
  buttonQuest->OnlyOnClick(this, [this, hasNext, before] {
    if (!hasNext) return TellAllCleared();
    if (std::exchange(_isTransitionPending, false)) {
      SetButtonQuestWordImage(false);
      if (OnShowProgressStage) OnShowProgressStage();
      return ChapterTransitionWindow::Create(before);
    }
    Common::Inst()->Fade->SetTouchGuardArea(true, FadeController::FLAG_TOUCH_GUARD_SELF);
    if (OnPlayBattleEvent) OnPlayBattleEvent();
  });
  buttonNotReleaseStage->object()->SetActive(!hasNext);
  buttonNotReleaseStage->OnlyOnClick(this, TellAllCleared);
}
void HomeMainQuestButton::UpdateMissionRewardView(int count) {
  const bool isReleased =
      UserContentRelease::IsContentRelease(int(AppConstData::ContentRelease::ContentID::CONTENT_ID_MISSION));
  textRemainStage->object()->parent()->SetActive(isReleased);
  btnStageRewardOn->object()->SetActive(isReleased && count < 1);
  btnStageRewardOff->object()->SetActive(isReleased && count > 0);
  textRemainStage->text = count < 1 ? "<color=#ffe68c>受け取ってね！</color>"
                                    : Format("あと<color=#ffe68c><size=28>{0}</size></color>ステージ", count);
}
void HomeMainQuestButton::ShowStageRewardMissionWindow() {
  Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, WindowName::MISSION);
}
