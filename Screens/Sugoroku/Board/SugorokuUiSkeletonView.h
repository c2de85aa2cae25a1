// An idol on the board: the player's, who walks, or that of a visitor or of the map's owner.
#pragma once
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

class SugorokuUiSkeletonView : public SimpleUiSkeletonView {
 public:
  using CommonMotion = SDUnitMotionFileNameConst::CommonMotionMode;
  static constexpr int RANDOM_MOTION = -1;

  // `motionIndex`: waiting, happy, swaying or dancing.
  Engine::Task<> Show(int unitId, int motionIndex);
  void PlayLoopAnimation(CommonMotion motion);
  void PlayOneShotAnimation(CommonMotion motion);
  // Off, her hair and skirt do not notice that she is moved: for when it is the map that moves.
  void SetInertiaActive(bool active);
  bool IsInertiaActive() const { return _isInertiaActive; }

 private:
  int _danceType = 1;
  bool _isInertiaActive = true;
  Engine::Vector2 _positionInheritanceFactor;  // while inertia is off
  std::optional<CommonMotion> _loop;
};
