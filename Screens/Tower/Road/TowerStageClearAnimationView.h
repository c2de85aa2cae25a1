// After a cleared stage the figure celebrates; then the road moves on, or she leaves for the next area.
#pragma once
#include "Engine/Engine.h"

class TowerSkeletonVisualView;
class TowerStageInfoScrollView;

class TowerStageClearAnimationView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> PlayStageClearAsync(int prevStageId, int nextStageId, bool isStageAllClear,
                                     Engine::Token token);
  Engine::Task<> PlayAreaClearAsync(bool isStageAllClear, Engine::Token token);

 private:
  Engine::Task<> Celebrate(bool isStageAllClear, Engine::Token token);
  Engine::Task<> WaitForTap(Engine::Token token);
  void TapGuardActive(bool isActive);

  Engine::Ptr<TowerStageInfoScrollView> _scrollView;
  Engine::Ptr<TowerSkeletonVisualView> _skeletonView;
  Engine::Ptr<Engine::Button> _tapGuard;
  float _stageClearAnimDuration = 0, _waitForTapDuration = 2, _waitClearMotionDuration = 1,
        _skeletonFadeDuration = 1;
  Engine::CancelSource _cts;
};
