/*
 * Runs a figure on the map in two roles, told apart by isEnemy. The player's figure is loaded at
 * once by LoadPlayerUnit and then walks with MoveToSetPosition; an enemy is loaded by the first
 * ShowEnemyUnit that really shows her. Both go through CreateUnit, which needs UnitId set
 * beforehand. The overrides of the base's states hide an enemy once she is greyed out or done.
 */
#include "Screens/Labyrinth/Object/LabyrinthPlayerUnit.h"

#include "Scripts/Common/SDCharacter/SDAnimationControl.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

using namespace SDUnitMotionFileNameConst;
using EffectStatus = LabyrinthEffectController::EffectStatus;

COMPONENT(LabyrinthPlayerUnit)
FIELDS_IN(LabyrinthPlayerUnit, LabyrinthObjectBase, isEnemy, _model, _modelGroup, TotalPowerText, _plateImage,
          _totalPowerObject, _catalystRewardBox, _stage, _levelUpEffect, _healEffect, _plate, _modelScale)

void LabyrinthPlayerUnit::OnCreate() {
  // The bound effects are handed over here, before anything can ask for them by status.
  EffectController.AttachEffect(EffectStatus::LEVEL_UP, _levelUpEffect);
  EffectController.AttachEffect(EffectStatus::HP_HEAL, _healEffect);
  _plateImage->address = _plate;
  _plateImage->object()->SetActive(isEnemy);
  _stage->SetActive(isEnemy);
}
std::string LabyrinthPlayerUnit::Motion(CommonMotionMode motion) const {
  return GetMotionName(motion, _danceType);
}
Task<> LabyrinthPlayerUnit::CreateUnit() {
  // Set before the first wait, so a second request to show her during loading does not start
  // another load.
  _isModelAskedFor = true;
  // Motion builds its names from the dance type, so this has to come before the wait motion is
  // asked for below.
  _danceType = SimpleUiSkeletonView::GetDanceType(UnitId);
  _model->Construct({}, _modelScale);
  co_await _model->Show(UnitId, Motion(CommonMotionMode::WAIT)).With(token());
  // Only the player's figure is flipped; enemies keep the model's own direction.
  _model->SetFlip(!isEnemy);
}
Task<> LabyrinthPlayerUnit::LoadPlayerUnit(int favoriteUnitId, bool hasJustWon) {
  UnitId = favoriteUnitId;
  co_await CreateUnit();
  if (!hasJustWon) co_return;
  _model->ChangeFirstAndLoopMotion(Motion(CommonMotionMode::WAIT), Motion(CommonMotionMode::HAPPY));
  EffectController.PlayEffect(EffectStatus::LEVEL_UP);
}
Task<> LabyrinthPlayerUnit::MoveToSetPosition(float moveTime, Vector2 nextPos,
                                              std::function<void()> updateEvent) {
  // The run takes a fixed 01 ending instead of the figure's dance type, unlike the motions built
  // by Motion.
  _model->ChangeFirstAndLoopMotion(GetMotionName(CommonMotionMode::RUN) + "01");
  auto place = Get<Element>();
  // The lambda copies the element and the callback, as it is called again and again after this
  // line. The callback runs after each new position is set, so it can read the place already
  // reached; it may be empty.
  co_await Animate(this, place->position, nextPos, moveTime, [=](Vector2 position) {
    place->position = position;
    if (updateEvent) updateEvent();
  }).With(token());
  _model->ChangeFirstAndLoopMotion(Motion(CommonMotionMode::WAIT));
}

// Whether she shows is the group's matter, so that the last request holds however long she loads.
Task<> LabyrinthPlayerUnit::ShowEnemyUnit(bool isShow, bool isBeaten) {
  _modelGroup->alpha = isShow ? 1 : 0;
  // Nothing is loaded when she is being hidden, when loading has already begun, or when the cell
  // has no unit. So isBeaten has an effect only in the call that loads her.
  if (!isShow || _isModelAskedFor || UnitId < 1) co_return;
  co_await CreateUnit();
  // The model is looked up again after the wait and may be absent, in which case the beaten pose
  // is skipped.
  if (auto model = _model->SDModel(); model && isBeaten)
    model->AnimationControl->PlayOneTimeAnimation(GetMotionName(LiveMotionMode::FAILED, _danceType),
                                                  SDAnimationControl::Priority::DEFAULT, false, true);
}
void LabyrinthPlayerUnit::SetTotalPower(int64_t power) {
  TotalPowerText->text = VantorTextFormat::ToRoundedStatusText(power);
}
void LabyrinthPlayerUnit::SetGrayOutFlag(bool isGrayOut) {
  LabyrinthObjectBase::SetGrayOutFlag(isGrayOut);
  // Only greying out touches the enemy's parts. Lifting it brings back neither the power nor the
  // figure; the owner has to show those itself.
  if (!isEnemy || !isGrayOut) return;
  ShowObjectByNowAndNextPosition(false);
  // Hiding finishes before any wait, so nothing is left running by letting the task go.
  ShowEnemyUnit(false).Forget();
}
void LabyrinthPlayerUnit::ShowObjectByAlreadyPosition(bool isShow) {
  LabyrinthObjectBase::ShowObjectByAlreadyPosition(isShow);
  // The mark takes the figure's place, but hiding the mark does not bring her back.
  if (isEnemy && isShow) ShowEnemyUnit(false).Forget();
}
