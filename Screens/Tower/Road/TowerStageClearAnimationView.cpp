#include "Screens/Tower/Road/TowerStageClearAnimationView.h"

#include "Screens/Tower/Road/TowerSkeletonVisualView.h"
#include "Screens/Tower/Road/TowerStageInfoScrollView.h"

using namespace Engine;

FIELDS_IN(TowerStageClearAnimationView, Component, _scrollView, _skeletonView, _tapGuard,
          _stageClearAnimDuration, _waitForTapDuration, _waitClearMotionDuration, _skeletonFadeDuration)

Task<> TowerStageClearAnimationView::PlayStageClearAsync(int prevStageId, int nextStageId,
                                                         bool isStageAllClear, Token outer) {
  const Token token = _cts.Renew(outer, this->token());
  Finally lower([this] { TapGuardActive(false); });
  _skeletonView->ResetPosition();
  co_await Celebrate(isStageAllClear, token);
  Tween scroll = _scrollView->GetStageClearTween(prevStageId, nextStageId, _stageClearAnimDuration);
  CancelSource race(token);
  co_await WhenAny(race, scroll.With(race.token(), OnCancel::COMPLETE), WaitForTap(race.token()));
}
Task<> TowerStageClearAnimationView::PlayAreaClearAsync(bool isStageAllClear, Token outer) {
  const Token token = _cts.Renew(outer, this->token());
  Finally lower([this] { TapGuardActive(false); });
  co_await Celebrate(isStageAllClear, token);
  co_await _skeletonView->FadeOut(_skeletonFadeDuration, token);
}
Task<> TowerStageClearAnimationView::Celebrate(bool isStageAllClear, Token token) {
  TapGuardActive(true);
  _skeletonView->SetEnable(true);
  _skeletonView->PlayClearMotion(isStageAllClear);
  co_await Seconds(_waitClearMotionDuration, token);
}
Task<> TowerStageClearAnimationView::WaitForTap(Token token) {
  co_await Seconds(_waitForTapDuration, token);
  Completion<> tapped(this);
  _tapGuard->OnlyOnClick(this, [tapped] { tapped.Set(); });
  co_await tapped.With(token);
}
void TowerStageClearAnimationView::TapGuardActive(bool isActive) {
  if (_tapGuard) _tapGuard->object()->SetActive(isActive);
}
