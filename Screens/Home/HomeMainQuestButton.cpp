#include "Screens/Home/HomeMainQuestButton.h"

#include "Screens/Home/ChapterTransitionWindow.h"
#include "Screens/Mission/MissionWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;

FIELDS_IN(HomeMainQuestButton, Component, _buttonQuest, _buttonNotReleaseStage, _btnStageRewardOn,
          _btnStageRewardOff, _objQuestRewardUp, _objProgress, _objArea, _objAreaText, _objLine, _textQuest,
          _txtUserAreaStage, _textRemainStage)

static void TellAllCleared() { Tell("すべてのステージをクリアしました\n今後のアップデートをお待ちください"); }
void HomeMainQuestButton::SetAreaAndStageText(int areaId, int stageId) {
  _txtUserAreaStage->text = Format("{0} - {1}", areaId, stageId);
}
void HomeMainQuestButton::SetButtonQuestWordImage(bool isDirectingTransformArea) {
  _textQuest->text = isDirectingTransformArea ? "次の章へ" : "ライブ開始";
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

  for (auto& button : {_btnStageRewardOn, _btnStageRewardOff})
    button->OnlyOnClick(this, [this] { ShowStageRewardMissionWindow(); });
  _buttonQuest->object()->SetActive(true);
  _buttonQuest->OnlyOnClick(this, [this, hasNext, before] {
    if (!hasNext) return TellAllCleared();
    if (std::exchange(_isTransitionPending, false)) {
      SetButtonQuestWordImage(false);
      if (OnShowProgressStage) OnShowProgressStage();
      return void(ShowWindow<ChapterTransitionWindow>(before));
    }
    if (OnPlayBattleEvent) OnPlayBattleEvent();
  });
  _buttonNotReleaseStage->object()->SetActive(!hasNext);
  _buttonNotReleaseStage->OnlyOnClick(this, TellAllCleared);
}
void HomeMainQuestButton::UpdateMissionRewardView(int count) {
  const bool isReleased =
      ContentLock::IsOpen(int(AppConstData::ContentRelease::ContentID::CONTENT_ID_MISSION));
  auto& now = *UserData::Inst().USER_AREA_STAGE;
  const bool isOver = now.IsAreaClear(now.area_id);  // no stage brings a further reward
  _textRemainStage->object()->parent()->SetActive(isReleased && (count < 1 || !isOver));
  _btnStageRewardOn->object()->SetActive(isReleased && count < 1);
  _btnStageRewardOff->object()->SetActive(isReleased && count > 0);
  _textRemainStage->text = count < 1
                               ? "<color=#ffe68c>受け取ってね！</color>"
                               : Format("あと<color=#ffe68c><size=28>{0}</size></color>ステージ", count);
}
void HomeMainQuestButton::ShowStageRewardMissionWindow() {
  ShowWindow<MissionWindow>({MissionConst::MissionType::MAIN});
}
