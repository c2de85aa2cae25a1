/*
 * Copies the main camera's yaw in each update, less 180 with _isCullBack, and logs a single
 * warning when there is no camera.
 */
#include "Screens/Battle/Stage/Objects/BattleBillboard.h"

using namespace Engine;
COMPONENT(BattleBillboard)

void BattleBillboard::OnUpdate() {
  auto camera = Camera::Main();
  if (!camera) {
    if (!std::exchange(_isOutputNullMessage, true))
      Log::Write(LogType::WARNING, "no camera for " + object()->name);
    return;
  }
  const float yaw = ToEuler(camera->object()->worldRotation()).y;
  object()->rotation = FromEuler({0, _isCullBack ? yaw - 180 : yaw, 0});
}
