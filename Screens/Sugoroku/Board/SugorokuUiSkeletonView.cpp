#include "Screens/Sugoroku/Board/SugorokuUiSkeletonView.h"

#include "Screens/Sugoroku/Board/SugorokuMapScroller.h"

using namespace Engine;
using namespace SDUnitMotionFileNameConst;

Task<> SugorokuUiSkeletonView::Show(int unitId, int motionIndex) {
  constexpr float ModelScale = 3 * SugorokuMapScroller::WholeScale;
  _danceType = SimpleUiSkeletonView::GetDanceType(unitId);
  const std::string motions[] = {GetMotionName(CommonMotion::WAIT, _danceType),
                                 GetMotionName(CommonMotion::HAPPY, _danceType),
                                 GetMotionName(LiveMotionMode::IDLE, _danceType),
                                 GetMotionName(LiveMotionMode::STEP_STANDARD, _danceType)};
  if (motionIndex < 0) motionIndex = Random::Shared().Range(0, int(std::size(motions)));
  Construct({0, SugorokuMapScroller::SkeletonViewOffset.y, 0}, ModelScale);
  co_await SimpleUiSkeletonView::Show(unitId, motions[motionIndex]);
  if (_sdModel) _sdModel->SkeletonAnimation()->raycastTarget = false;
}
void SugorokuUiSkeletonView::PlayLoopAnimation(CommonMotion motion) {
  if (_sdModel && std::exchange(_loop, motion) != motion)
    _sdModel->AnimationControl->PlayLoopAnimation(GetMotionName(motion, _danceType), true);
}
void SugorokuUiSkeletonView::PlayOneShotAnimation(CommonMotion motion) {
  if (_sdModel)
    _sdModel->AnimationControl->PlayOneTimeAnimation(GetMotionName(motion, _danceType),
                                                     SDAnimationControl::Priority::DEFAULT, true);
}
void SugorokuUiSkeletonView::SetInertiaActive(bool active) {
  if (!_sdModel || std::exchange(_isInertiaActive, active) == active) return;
  Vector2& factor = _sdModel->Skeleton().followMove;
  if (active)
    factor = _positionInheritanceFactor;
  else
    _positionInheritanceFactor = std::exchange(factor, {});
}
