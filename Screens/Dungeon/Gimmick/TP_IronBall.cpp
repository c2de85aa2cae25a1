/*
 * Keeps the ball spinning until it is stopped, which also plays the crash sound. Both methods
 * share one tween, so a new start replaces the spin that is running.
 */
#include "Screens/Dungeon/Gimmick/TP_IronBall.h"

#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(TP_IronBall)

void TP_IronBall::PlayIronBallAnimation(int directionIndex) {
  constexpr float DEGREES_PER_SECOND = 360;
  const float from = _ballObject->rotation;
  // A first component below 1 turns by +360 degrees, any other by -360.
  const float turn =
      DungeonConst::GetDirection(directionIndex).first < 1 ? DEGREES_PER_SECOND : -DEGREES_PER_SECOND;
  _currentSequence.Kill();
  // A whole turn ends on the angle where it began, so the repeats join without a jump, and the
  // linear ease keeps the speed even.
  _currentSequence = Animate(this, from, from + turn, 1, [this](float now) { _ballObject->rotation = now; })
                         .SetEase(Ease::LINEAR)
                         .SetRepeat(-1);
}
void TP_IronBall::StopIronBallAnimation() {
  _currentSequence.Kill();
  SoundManager::Inst()->PlaySE("se_promotion_punch_clash");
}
