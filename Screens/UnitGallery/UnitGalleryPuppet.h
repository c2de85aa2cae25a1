// The gallery's tab of the large figure, whose expression the player chooses.
#pragma once
#include "Screens/UnitGallery/UnitGalleryViewer.h"

class PuppetController;
class UnitVisualView;

class UnitGalleryPuppet : public UnitGalleryViewer {
 public:
  HAS_FIELDS
  Engine::Task<> SetView(int unitId);
  void SetExpression(const std::string& expression);

 protected:
  void Place(Engine::Vector2 offset, float scale) override;
  Engine::Vector2 LimitAt(float scale) const override;

 private:
  Engine::Ptr<UnitVisualView> _unitVisualView;
  // SetView and SetExpression look up each button's expression by the button's index with at(), so
  // _expressions needs at least as many entries.
  std::vector<Engine::Ptr<CommonUIButton>> _expressionBtnList;
  std::vector<std::string> _expressions;  // of these buttons
  float _limitXAdjustValue = .5f, _limitYAdjustValue1 = .25f, _limitYAdjustValue2 = .05f;

  Engine::Ptr<PuppetController> _controller;
  // Place adds its offset to the one and multiplies the other, so repeated zooming and dragging
  // does not pile up.
  Engine::Vector3 _defaultPos, _defaultScale;
  Engine::CancelSource _loading;
};
