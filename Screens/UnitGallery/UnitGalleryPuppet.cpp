/*
 * Stands a unit's large figure in the gallery and lets buttons change its expression. SetView
 * loads the figure, keeps the position and scale it arrives with, and only then lets the base
 * class zoom and drag it. Place works from those kept values, so it needs SetView to have got that
 * far.
 */
#include "Screens/UnitGallery/UnitGalleryPuppet.h"

#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(UnitGalleryPuppet, UnitGalleryViewer, _unitVisualView, _expressionBtnList, _expressions,
          _limitXAdjustValue, _limitYAdjustValue1, _limitYAdjustValue2)

static constexpr float CROSS_FADE_SECONDS = .1f;

Task<> UnitGalleryPuppet::SetView(int unitId) {
  for (size_t i = 0; i < _expressionBtnList.size(); ++i)
    _expressionBtnList[i]->Button()->OnlyOnClick(this, [this, i] { SetExpression(_expressions.at(i)); });
  // Holds zoom and drag off while the figure loads, since Place would otherwise reach for a
  // controller that is not there yet.
  EndViewing();
  _unitVisualView->Construct(true, false);
  co_await _unitVisualView->ShowAdvPuppet(unitId, false, _loading.Renew(token()));
  _controller = co_await _unitVisualView->GetPuppetController(0);
  _defaultPos = _controller->object()->position;
  _defaultScale = _controller->object()->scale;
  SetExpression("normal");
  BeginViewing();
  // Close up, every line of her is seen.
  if (auto fine = co_await Figures::LoadAsync(_controller->address + "@2.2").With(_loading.token()))
    if (auto& figure = _controller->Renderer()->figure) figure->model = fine->model;
}
void UnitGalleryPuppet::SetExpression(const std::string& expression) {
  for (size_t i = 0; i < _expressionBtnList.size(); ++i)
    _expressionBtnList[i]->SetSelectButton(_expressions.at(i) == expression);
  if (_controller) _controller->SetExpression(expression, CROSS_FADE_SECONDS);
}
void UnitGalleryPuppet::Place(Vector2 offset, float scale) {
  _controller->object()->position = _defaultPos + Vector3{offset.x, offset.y, 0};
  _controller->object()->scale = _defaultScale * scale;
}
Vector2 UnitGalleryPuppet::LimitAt(float scale) const {
  // The vertical limit grows with the zoom: with the default fields it is .25 * 1 + .05 = .3 at
  // scale 1 and .8 at scale 3.
  return {_limitXAdjustValue, _limitYAdjustValue1 * scale + _limitYAdjustValue2};
}
