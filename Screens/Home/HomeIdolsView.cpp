#include "Screens/Home/HomeIdolsView.h"

#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Interface.h"
#include "Screens/Home/HomeUnitSettingDataTable.h"
#include "Screens/Unit/UnitListVisualView.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;
using DistanceMode = ConstHomeSetting::DistanceMode;

FIELDS_IN(HomeIdolsView, Component, _homeBg, _unitListVisualView)

namespace {
constexpr float BASE_SCALE = 8.4375f, CAMERA_SIZE = 9;

// Alone she comes so near that her place is reckoned from her head.
UnitListVisualView::BeforeRender PlaceByHead(Ptr<PuppetImage> image, Vector3 basePos) {
  return [image, basePos](Ptr<SceneObject> model) {
    const Vector3 at =
        basePos + image->CalculateHeadPos() + Vector3{0, HomeIdolsView::HomeUnitDistanceShortOffset, 1};
    image->SetModelPositionOffset(at.x, at.y, at.z);
    model->position = at;
  };
}
}  // namespace

Task<> HomeIdolsView::UpdateHomeSetting(UserHomeSetting setting) {
  const Token latest = _update.Renew(token());
  _unitListVisualView->Construct(true, false);
  co_await WhenAll(ShowHomeBg(setting.bg_path, latest), CreateHomeUnit(setting, latest));
  _unitListVisualView->Puppets()->object()->SetActive(true);
  SetFilming(true);
  StartTouches();
}
Task<> HomeIdolsView::ShowHomeBg(std::string address, Token latest) {
  co_await ImageAttach::LoadAsync(_homeBg, ImageAttach::Hide::NONE, address).With(latest);
}
Task<> HomeIdolsView::CreateHomeUnit(UserHomeSetting setting, Token latest) {
  const auto& place = HomeUnitSettingDataTable::Of(setting.distance_mode);
  const bool isShort = setting.distance_mode == int(DistanceMode::SHORT);
  const Vector3 first = isShort ? Vector3() : place.BasePos;
  auto image = _unitListVisualView->Puppets();
  image->Cleanup();
  image->SetScale(place.UnitScale * BASE_SCALE);
  image->SetCameraSize(CAMERA_SIZE);
  image->SetModelPositionOffset(first.x, first.y, first.z);
  co_await _unitListVisualView
      ->LoadUnitView(setting.UnitIdAt(0), isShort ? PlaceByHead(image, place.BasePos) : nullptr)
      .With(latest);
  for (size_t slot = 1; auto& offset : place.OffSetPos)
    co_await _unitListVisualView->AddLoadUnitView(setting.UnitIdAt(slot++), offset).With(latest);
  image->GetRenderCamera()->object()->position.z = 0;
  for (auto& controller : image->Controllers) {
    controller->EnableRaycaster();
    controller->StartAutoEyeBlink();
  }
}

void HomeIdolsView::StartTouches() {
  _imagePuppetEventHandler.Construct(_unitListVisualView->Puppets());
  _imagePuppetEventHandler.OnTouchMultiUnitImageEvent = [this](const std::string& hitArea, int unitId) {
    const bool isHead = hitArea == PuppetController::HITNAME_HEAD;
    if (!Interface::IsPointerOver()) OnTouchUnit(isHead ? Touch::TOUCH_HEAD : Touch::TOUCH_BODY, unitId);
  };
  _imagePuppetEventHandler.StartTouchMultiUnitImageEvent();
}
void HomeIdolsView::SetFilming(bool isOn) {
  _unitListVisualView->Puppets()->GetRenderCamera()->SetEnabled(isOn);
}
