/*
 * Swaps the sprites of stage backgrounds and keeps pictures turned with the main camera.
 */
#include "Screens/Battle/Stage/StageHelpers.h"

using namespace Engine;
COMPONENT(LivePostProcessManager)
COMPONENT(StageBgManager)
COMPONENT(BattleBillboard)

void StageBgManager::ChangeBg(int index) {
  if (index >= 0 && index < int(_bgImageList.size())) SetSprite(_bgImageList[size_t(index)].Sprite);
}
void StageBgManager::SetSprite(const Picture& sprite) {
  for (auto& r : _spriteRenderers)
    if (r) r->sprite = sprite;
}
void BattleBillboard::OnUpdate() {
  auto camera = Camera::Main();
  if (!camera) {
    // The flag lets the warning through once, not in every frame without a camera.
    if (!std::exchange(_isOutputNullMessage, true))
      Log::Write(LogType::WARNING, "no camera for " + object()->name);
    return;
  }
  const float yaw = ToEuler(camera->object()->worldRotation()).y;
  // Only the yaw is taken over, so the picture stays upright when the camera tilts. With
  // _isCullBack it is turned by half a circle: 90 becomes -90.
  object()->rotation = FromEuler({0, _isCullBack ? yaw - 180 : yaw, 0});
}
