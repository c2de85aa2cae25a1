/*
 * Shows a unit's small figure in the gallery and lets each button play a motion. SetView keeps the
 * unit id first, because the name of a motion depends on the unit's dance type, then shows the
 * figure waiting and hands zoom and drag to the base class.
 */
#include "Screens/UnitGallery/UnitGallerySkeleton.h"

#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

using namespace Engine;

FIELDS_IN(UnitGallerySkeleton, UnitGalleryViewer, _simpleSkeletonView, _motionBtnList, _modelScale,
          _limitXAdjustValue, _limitYAdjustValue)

void UnitGallerySkeleton::SetView(int unitId) {
  _unitId = unitId;
  for (int i = 0; auto& button : _motionBtnList)
    button->Button()->OnlyOnClick(this, [this, motion = Motion(i++)] { SetExpression(motion); });
  _simpleSkeletonView->Construct({}, _modelScale);
  _simpleSkeletonView->Show(unitId, NameOf(Motion::WAIT)).Forget();
  SetExpression(Motion::WAIT);
  BeginViewing();
}
void UnitGallerySkeleton::SetExpression(Motion motion) {
  for (int i = 0; auto& button : _motionBtnList) button->SetSelectButton(Motion(i++) == motion);
  _simpleSkeletonView->ChangeFirstAndLoopMotion(NameOf(motion));
}
std::string UnitGallerySkeleton::NameOf(Motion motion) const {
  return SDUnitMotionFileNameConst::GetMotionName(motion, SimpleUiSkeletonView::GetDanceType(_unitId));
}
void UnitGallerySkeleton::Place(Vector2 offset, float scale) {
  auto figure = _simpleSkeletonView->Get<Element>();
  // Offset and scale are set outright, so a reset puts the figure at position zero and at the
  // smallest scale.
  figure->position = offset;
  figure->scale = {scale, scale};
}
