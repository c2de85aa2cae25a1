#include "Screens/Preregister/PreregisterUnitPuppetView.h"

#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/AssetCatalog/Loader/UnitPuppetLoader.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/Puppet/PuppetImageEventHandler.h"

using namespace Engine;

COMPONENT(PreregisterUnitPuppetView)
FIELDS_IN(PreregisterUnitPuppetView, Component, _puppetImage, _modelScale, _heightAdjustment)

static constexpr float CAMERA_SIZE = 9, EXPRESSION_FADE_SECONDS = .1f;

Task<> PreregisterUnitPuppetView::ShowPuppet(int unitId, bool isAdjustHeight) {
  const Token latest = _load.Renew(token());
  if (std::ranges::count(_puppetImage->UnitIds, unitId)) co_return;  // she stays without a blink
  auto puppet = co_await OrWithout(UnitPuppetLoader().LoadPuppetAsync(unitId, latest));
  latest.Check();  // a load that fails late leaves the next one alone
  const Picture last = _puppetImage->GetRenderTexture();
  _puppetImage->Cleanup();
  _puppetImage->SetScale(_modelScale);
  _puppetImage->SetCameraSize(CAMERA_SIZE);
  _puppetImage->SetModelPositionOffset(0, isAdjustHeight ? 0 : _heightAdjustment, 0);
  if (isAdjustHeight)
    _puppetImage->OnShowRenderBefore.Add(this, [this](Ptr<SceneObject> model) {
      model->position = _puppetImage->CalculateHeadPos() + Vector3{0, _heightAdjustment, 1};
    });
  _puppetImage->Show(puppet, 1, unitId);
  for (auto& controller : _puppetImage->Controllers) {
    controller->EnableRaycaster();
    controller->StartAutoEyeBlink();
  }
  // She is first seen in the next frame; until then the last one's picture stays.
  _puppetImage->GetRawImage()->texture = last;
  co_await NextFrame(token());
  _puppetImage->GetRawImage()->texture = _puppetImage->GetRenderTexture();
}
void PreregisterUnitPuppetView::Hide() {
  _load.Renew(token());
  _puppetImage->Cleanup();
}
void PreregisterUnitPuppetView::SetExpression(const std::string& expression) {
  for (auto& controller : _puppetImage->Controllers)
    controller->SetExpression(expression, EXPRESSION_FADE_SECONDS);
}

PreregisterUnitPuppetView::SerifType PreregisterUnitPuppetView::GetSerifType() const {
  if (_puppetImage->Controllers.empty()) return SERIF_TYPE_BODY;
  const auto ray = PuppetImageEventHandler::RayUnderPointer(*_puppetImage);
  if (!ray) return SERIF_TYPE_NONE;
  const auto areas = _puppetImage->Controllers[0]->TryGetRaycaster(*ray);
  if (areas.empty()) return SERIF_TYPE_NONE;
  return std::ranges::count(areas, PuppetController::HITNAME_HEAD) ? SERIF_TYPE_HEAD : SERIF_TYPE_BODY;
}
