/*
 * Shows an idol's figure through a skeleton view, turning motions into the names the view knows
 * and hex directions into a flip. Init builds the view before it shows the unit, so it has to come
 * first.
 */
#include "Screens/Dungeon/Map/DungeonUnitModelController.h"

#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Const/DungeonConst.h"
#include "Scripts/Const/SDMotionConst.h"

using namespace Engine;

COMPONENT(DungeonUnitModelController)
FIELDS_IN(DungeonUnitModelController, Component, _model, _speech, _modelScale)

static std::string NameOf(DungeonUnitModelController::Motion motion) {
  constexpr int DANCE_TYPE = 0;
  return SDUnitMotionFileNameConst::GetMotionName(motion, DANCE_TYPE);
}

Task<> DungeonUnitModelController::Init(int unitId) {
  _model->Construct({}, _modelScale);
  co_await _model->Show(unitId, NameOf(ANIM_IDLE));
  SetFlip(false);
}
void DungeonUnitModelController::PlayMotion(Motion animID, bool isResetIdleAnim) {
  if (isResetIdleAnim)
    _model->ChangeFirstAndLoopMotion(NameOf(ANIM_IDLE), NameOf(animID));
  else
    _model->ChangeFirstAndLoopMotion(NameOf(animID));
}
void DungeonUnitModelController::SetFlip(bool isFlipped) { _model->SetFlip(isFlipped); }
// A direction with a positive x step flips the figure; the others leave it unflipped.
void DungeonUnitModelController::Face(int direction) {
  SetFlip(DungeonConst::GetDirection(direction).first > 0);
}
