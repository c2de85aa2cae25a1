// Which camera the interface goes with, and pictures of the screen.
#include "Engine/Ui/Interface.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MainCameraSettings.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

void Common::SetupCameras() {
  MainCamera = _defaultCamera;
  _defaultCameraSettings = std::make_unique<MainCameraSettings>(*_defaultCamera);
}
void Common::RefreshCameraList() {
  auto cameras = Camera::All();
  if (!SceneChanger || !SceneChanger->CheckCurrentScene("Main")) {
    Ptr<Camera> candidate;
    for (auto& camera : cameras) {
      auto& name = camera->object()->name;
      bool special = name.starts_with("RT") || name == "ADVCameraView";
      if (!candidate && camera != _defaultCamera && !camera->targetTexture && !special) candidate = camera;
    }
    _defaultCamera->SetEnabled(!candidate);
    MainCamera = candidate ? candidate : _defaultCamera;
    return;
  }
  // In the main scene the hub's own camera draws; on the battle screen as that screen's interface camera
  // would.
  const bool isBattle = ScreenFlows::Current() == ScreenName::Battle;
  if (isBattle)
    for (auto& camera : cameras)
      if (camera->object()->name.starts_with("BattleUICamera")) {
        camera->SetEnabled(false);
        _battleCameraSettings = std::make_unique<MainCameraSettings>(*camera, 1.f);
        break;
      }
  MainCamera = _defaultCamera;
  MainCameraSettings::Apply(
      *_defaultCamera, isBattle && _battleCameraSettings ? *_battleCameraSettings : *_defaultCameraSettings);
}

Task<Picture> Common::Capture(float quality) {
  co_await EndOfFrame();
  Interface::Draw();
  auto screen = Cameras::Capture();
  int width = int(float(screen.width()) * quality), height = int(float(screen.height()) * quality);
  co_return quality == 1 ? screen : screen.Part(0, screen.height() - height, width, height).Copy();
}
Vector2 Common::GetSameUIPosition(Ptr<SceneObject> original, Ptr<Element> copy, Ptr<Camera> sceneMainCamera) {
  auto screen = sceneMainCamera->WorldToScreenPoint(original->worldPosition());
  float scale = Interface::WIDTH / float(std::max(1, sceneMainCamera->pixelWidth()));
  return copy->ToLocal({screen.x * scale, screen.y * scale});
}
void Common::UpdateTotalPower() {
  if (std::exchange(NeedUpdateTotalPower, false))
    NetManager->LoadSendOnly("TotalPower", "updateTotalPower").Forget();
}
