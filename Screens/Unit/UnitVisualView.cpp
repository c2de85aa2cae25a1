#include "Screens/Unit/UnitVisualView.h"

#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(UnitVisualView, Component, _img_unit, _puppet_unit, _modelSwitchButton, _joyButton)

static constexpr float WHOLE = .82f, LOWERED = -.15f;  // her head stays clear of the title bar

void UnitVisualView::Construct(bool isPuppetView, bool isPlayVoice) {
  _isPuppetView = isPuppetView;
  _modelSwitchButton->OnlyOnClick(this, [this] {
    _isPuppetView = !_isPuppetView;
    if (_nowShowUnitId != -1) Show(_nowShowUnitId);
  });
  _joyButton->clicked.Clear();
  if (isPlayVoice)
    _joyButton->clicked.Add(this, [this]() -> Task<> {
      if (_nowShowUnitId != -1) co_await PlayJoyUnit(_nowShowUnitId);
    });
  HidePicture();
  HidePuppet();
}
void UnitVisualView::Show(int unitId) {
  _nowShowUnitId = unitId;
  Token latest = _showCancellation.Renew(token());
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
  auto puppet = co_await Common::Inst()->AssetLoader->UnitPuppet.LoadPuppetAsync(unitId, cancellation);
  _puppet_unit->object()->SetActive(true);
  _puppet_unit->Cleanup();
  if (isAutoHeight)
    _puppet_unit->OnShowRenderBefore.Add(this, [image = _puppet_unit](Ptr<SceneObject> model) {
      const Vector3 at = image->CalculateHeadPos() + Vector3{0, 0, 1};
      image->SetModelPositionOffset(at.x, at.y, at.z);
      model->position = at;
    });
  else {
    _puppet_unit->SetScale(WHOLE);
    _puppet_unit->SetModelPositionOffset(0, LOWERED, 0);
  }
  _puppet_unit->Show(puppet, 1, unitId);
  for (auto& controller : _puppet_unit->Controllers) controller->StartAutoEyeBlink();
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
  SoundManager::Inst()->StopVoice(.1f);
  const std::string voice = Format(UNIT_RANDOM_VOICE_PATH[Random::Shared().Range(0, 5)], unitId);
  co_await SoundManager::Inst()->PreloadVoice(voice);
  if (!destroyed()) SoundManager::Inst()->PlayVoice(unitId, voice);
}

Ptr<UnitVisualView> UnitVisualView::Build(Ptr<SceneObject> parent, Ptr<SceneObject> buttons) {
  auto root = Make::Node("UnitVisualView", parent);
  root->Fill();
  auto view = root->object()->Add<UnitVisualView>();
  view->_img_unit = Make::Box("ImageUnit", root->object(), BoxStyle::Flat({}));
  view->_img_unit->element()->Fill(0, 0, 0, 96);
  view->_img_unit->preserveAspect = true;
  view->_img_unit->raycastTarget = false;
  auto puppet = Make::Node("PuppetImage", root->object());
  puppet->Fill();
  puppet->object()->Add<RawImage>()->raycastTarget = false;
  view->_puppet_unit = puppet->object()->Add<PuppetImage>();
  view->_modelSwitchButton = Make::Round("ModelSwitch", buttons, "cached", 76);
  view->_joyButton = Make::Round("Joy", buttons, "record_voice_over", 76);
  return view;
}
