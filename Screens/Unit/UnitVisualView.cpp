#include "Screens/Unit/UnitVisualView.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(UnitVisualView)
FIELDS_IN(UnitVisualView, Component, _img_unit, _puppet_unit, _modelSwitchButton, _joyButton, _modelScale,
          _modelOffset)

void UnitVisualView::Construct(bool isPuppetView, bool isPlayVoice) {
  _isPuppetView = isPuppetView;
  HidePicture();
  HidePuppet();
  if (_modelSwitchButton)
    _modelSwitchButton->OnlyOnClick(this, [this] {
      _isPuppetView = !_isPuppetView;
      if (_nowShowUnitId != NOBODY) Show(_nowShowUnitId);
    });
  if (!_joyButton) return;
  _joyButton->object()->SetActive(isPlayVoice);
  _joyButton->OnlyOnClick(this, [this] {
    if (_nowShowUnitId != NOBODY) PlayJoyUnit(_nowShowUnitId).Forget();
  });
}

void UnitVisualView::Show(int unitId) {
  _nowShowUnitId = unitId;
  const Token latest = _showCancellation.Renew(token());
  if (_isPuppetView)
    ShowAdvPuppet(unitId, false, latest).Forget();
  else
    ShowPicture(unitId, latest);
}
void UnitVisualView::ShowWithAutoHeightAdjustment(int unitId) {
  _nowShowUnitId = unitId;
  ShowAdvPuppet(unitId, true, _showCancellation.Renew(token())).Forget();
}
Task<> UnitVisualView::ShowAdvPuppet(int unitId, bool isAutoHeight, Token cancellation) {
  HidePicture();
  auto puppet =
      co_await OrWithout(Common::Inst()->AssetLoader->UnitPuppet.LoadPuppetAsync(unitId, cancellation));
  _puppet_unit->object()->SetActive(bool(puppet));  // rather nobody than the idol shown before
  _puppet_unit->Cleanup();
  if (!puppet) co_return;
  _puppet_unit->OnShowRenderBefore.Remove(_heightAdjustment);
  if (isAutoHeight)
    _heightAdjustment = _puppet_unit->OnShowRenderBefore.Add(this, &UnitVisualView::CentreHead);
  _puppet_unit->SetScale(_modelScale);
  _puppet_unit->SetModelPositionOffset(_modelOffset.x, _modelOffset.y, 0);
  _puppet_unit->Show(puppet, 1, unitId);
  for (auto& controller : _puppet_unit->Controllers) controller->StartAutoEyeBlink();
}
void UnitVisualView::CentreHead(Ptr<SceneObject> model) {
  const Vector3 at = _puppet_unit->CalculateHeadPos() + Vector3{0, 0, 1};
  _puppet_unit->SetModelPositionOffset(at.x, at.y, at.z);
  model->position = at;
}
void UnitVisualView::ShowPicture(int unitId, Token cancellation) {
  _puppet_unit->Cleanup();
  HidePuppet();
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_img_unit, unitId, cancellation);
  _img_unit->SetEnabled(true);
}
void UnitVisualView::HidePuppet() { _puppet_unit->object()->SetActive(false); }
void UnitVisualView::Hide() { _isPuppetView ? HidePuppet() : HidePicture(); }

Task<Ptr<PuppetController>> UnitVisualView::GetPuppetController(int index) {
  co_await Until([this, index] { return int(_puppet_unit->Controllers.size()) > index; }, token());
  co_return _puppet_unit->Controllers[size_t(index)];
}
Task<> UnitVisualView::PlayJoyUnit(int unitId) {
  auto sound = SoundManager::Inst();
  sound->StopVoice();
  const int choice = Random::Shared().Range(0, int(std::size(UNIT_RANDOM_VOICE_PATH)));
  const std::string voice = Format(UNIT_RANDOM_VOICE_PATH[choice], unitId);
  co_await sound->PreloadVoice(voice).With(token());
  if (unitId == _nowShowUnitId) sound->PlayVoice(unitId, voice);
}
