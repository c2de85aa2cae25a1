// Which camera the interface draws with, and pictures of the screen.
#include "Engine/Draw/Picture.h"
#include "Engine/Ui/Interface.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MainCameraSettings.h"

using namespace Engine;

void Common::SetupCameras() {}
void Common::RefreshCameraList() {}

Task<Picture> Common::Capture(float quality) {
  co_await EndOfFrame();
  Interface::Draw();
  auto& screen = Interface::screen();
  int width = int(float(screen.width()) * quality), height = int(float(screen.height()) * quality);
  co_return screen.Part(0, screen.height() - height, width, height).Copy();
}
void Common::UpdateTotalPower() {
  if (std::exchange(NeedUpdateTotalPower, false)) NetManager->LoadSendOnly("TotalPower", "updateTotalPower").Forget();
}
