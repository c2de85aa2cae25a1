#include "Screens/Tower/Road/TowerSkeletonVisualView.h"

#include "Scripts/Common/UI/SimpleUiFadeSkeletonView.h"

using namespace Engine;
using SDUnitMotionFileNameConst::GetMotionName;

FIELDS_IN(TowerSkeletonVisualView, Component, _rawCanvasGroup, _originalRootRect, _skeletonView,
          _waitNormalMotion, _waitAllClearMotion, _clearStageMotion, _skeletonOffSetPos, _skeletonScaleValue)

Task<> TowerSkeletonVisualView::Init(int unitId) {
  SetEnable(false);
  _danceType = SimpleUiSkeletonView::GetDanceType(unitId);
  _skeletonView->Construct(_skeletonOffSetPos, _skeletonScaleValue);
  return _skeletonView->Show(unitId, GetMotionName(LiveMotionMode::WAIT_1, _danceType));
}
Ptr<Element> TowerSkeletonVisualView::SkeletonTransform() const { return _skeletonView->Get<Element>(); }
void TowerSkeletonVisualView::ResetPosition() {
  auto figure = SkeletonTransform();
  figure->object()->SetParent(_originalRootRect->object());
  figure->SetAnchors(.5f, .5f, .5f, .5f);
  figure->position = {};
}
std::string TowerSkeletonVisualView::WaitMotion(bool isStageAllClear) const {
  return GetMotionName(isStageAllClear ? _waitAllClearMotion : _waitNormalMotion, _danceType);
}
void TowerSkeletonVisualView::PlayWaitMotion(bool isStageAllClear) {
  _skeletonView->ChangeFirstAndLoopMotion(WaitMotion(isStageAllClear));
}
void TowerSkeletonVisualView::PlayClearMotion(bool isStageAllClear) {
  _skeletonView->ChangeFirstAndLoopMotion(WaitMotion(isStageAllClear),
                                          GetMotionName(_clearStageMotion, _danceType));
}
Task<> TowerSkeletonVisualView::FadeOut(float duration, Token token) {
  return Animate(this, 1.f, 0.f, duration, [this](float alpha) { _rawCanvasGroup->alpha = alpha; })
      .With(token, OnCancel::COMPLETE);
}
