// The idols of the home screen, and the picture behind them.
#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Interface.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Screens/Home/HomeMessageController.h"
#include "Screens/Home/HomeSceneManager.h"
#include "Screens/Unit/UnitListVisualView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Puppet/PuppetImage.h"

using namespace Engine;

// By distance: one, two, three or five of them.
const HomeUnitSettingDataTable HomeSceneManager::homeUnitSettingDataTable{{
    {.2f, {-1.5f, -.5f, 0}, {}},
    {.15f, {-6.2f, -.2f, 0}, {{8.8f, 0, 0}}},
    {.125f, {-.8f, .5f, 0}, {{-6.6f, -.3f, 1}, {6.6f, -.3f, 1}}},
    {.1f, {0, .6f, 0}, {{-4.5f, .2f, 1}, {4.5f, .2f, 1}, {-8.7f, .6f, 2}, {8.7f, .6f, 2}}},
}};

Task<> HomeSceneManager::ShowHomeBg(std::string address) {
  auto picture = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(address, token());
  homeBg->sprite = picture;
  homeBg->SetEnabled(true);
}
Task<> HomeSceneManager::UpdateHomeSetting(UserHomeSetting setting, bool isLoadBg) {
  const int mine = ++_settings;
  userHomeSettingData = setting;
  auto image = unitListVisualView->Puppets();
  co_await CreateHomeUnit(setting.distance_mode, image, setting);
  if (mine != _settings) co_return;
  image->object()->SetActive(true);
  _imagePuppetEventHandler.StartTouchMultiUnitImageEvent();
  cameraPuppet->SetEnabled(true);
  homeBg->SetEnabled(true);
  unitIllustBg->SetEnabled(false);
  if (isLoadBg) co_await ShowHomeBg(setting.bg_path);
}

Task<> HomeSceneManager::CreateHomeUnit(int distanceMode, Ptr<PuppetImage> image, UserHomeSetting setting) {
  constexpr float BASE_SCALE = 8.4375f, CAMERA_SIZE = 9;
  const int mine = _settings;
  auto& table = homeUnitSettingDataTable.RecordList;
  auto& place = table[size_t(std::clamp(distanceMode, 0, int(table.size()) - 1))];
  cameraPuppet = image->GetRenderCamera();
  image->Cleanup();
  image->SetScale(place.UnitScale * BASE_SCALE);
  image->SetCameraSize(CAMERA_SIZE);
  UnitListVisualView::BeforeRender hook;
  if (distanceMode == int(ConstHomeSetting::DistanceMode::SHORT)) {
    image->SetModelPositionOffset(0, 0, 0);
    hook = [image, base = place.BasePos](Ptr<SceneObject> model) {  // her head stands where it is seen best
      const Vector3 at =
          Vector3{0, 0, 1} + base + image->CalculateHeadPos() + Vector3{0, HomeUnitDistanceShortOffset, 0};
      image->SetModelPositionOffset(at.x, at.y, at.z);
      model->position = at;
    };
  } else
    image->SetModelPositionOffset(place.BasePos.x, place.BasePos.y, place.BasePos.z);
  co_await unitListVisualView->LoadUnitView(setting.UnitIdAt(0), hook);
  for (size_t i = 0; i < place.OffSetPos.size() && mine == _settings; ++i)
    co_await unitListVisualView->AddLoadUnitView(setting.UnitIdAt(i + 1), place.OffSetPos[i]);
  if (mine != _settings) co_return;
  cameraPuppet->object()->position.z = 0;
  image->object()->SetActive(false);
  for (auto& controller : image->Controllers) {
    controller->EnableRaycaster();
    controller->StartAutoEyeBlink();
  }
  _imagePuppetEventHandler.Construct(image);
  _imagePuppetEventHandler.OnTouchMultiUnitImageEvent = [this](std::string area, int unitId) {
    OnTouchUnit(area, unitId);
  };
}
void HomeSceneManager::OnTouchUnit(const std::string& area, int unitId) {
  using enum ConstHomeSetting::HomeSerifType;
  if (Interface::IsPointerOver()) return;
  ConstHomeSetting::HomeSerifType type;
  if (area == PuppetController::HITNAME_HEAD)
    type = TOUCH_HEAD;
  else if (area == PuppetController::HITNAME_BODY)
    type = TOUCH_BODY;
  else if (area == PuppetController::HITNAME_BREAST)
    type = TOUCH_BREAST;
  else
    return;
  homeMessageController->SetHomeMessageWithJump(
      type, unitId, [talk = homeMessageController] { talk->StartLoopGroupTalk(); });
}
