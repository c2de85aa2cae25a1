/*
 * Fills one row with a step's goal, progress, gifts and claim button. What a click does is left to
 * the action that the caller hands in.
 */
#include "Screens/GiftPack/StageProgress/GiftPackLessonItemManager.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/StageProgress/GiftPackStageProgress.h"

using namespace Engine;

COMPONENT(GiftPackLessonItemManager)
FIELDS_IN(GiftPackLessonItemManager, Component, rootGiftIcon, clearedMask, receivedObject, btnReceive,
          imgGaugeProgress, txtDetail, txtReceive, txtProgress)

void GiftPackLessonItemManager::Init(const GiftPackStageProgressItem& item, Action<> onClick) {
  // A cleared step shows its goal as reached whatever ClearValue holds: a goal of 10 with a value
  // of 12 shows 10/10. An uncleared one with 4 shows 4/10 and a gauge of .4.
  const int goal = item.Step.clear_condition, value = item.Clear ? goal : item.ClearValue;
  object()->name = Format("Step{0}", item.Step.stage_progress_id);
  txtDetail->text = item.Step.detail;
  txtProgress->text = Format("{0}/{1}", value, goal);
  // A goal of 0 leaves the gauge empty instead of dividing by zero.
  imgGaugeProgress->fillAmount = goal > 0 ? float(value) / float(goal) : 0;
  GiftPackGifts::ShowIn(rootGiftIcon, GiftPackGifts::Of(item.GiftSetDataList), IconSize::GOODS);

  // Shown while the step is not cleared, contrary to what the name suggests.
  clearedMask->SetActive(!item.Clear);
  receivedObject->SetActive(item.IsReceived);
  btnReceive->object()->SetActive(!item.IsReceived);
  btnReceive->interactable = item.Clear;
  btnReceive->OnlyOnClick(this, onClick);
  txtReceive->text = item.Clear ? "受け取る" : "未達成";
}
