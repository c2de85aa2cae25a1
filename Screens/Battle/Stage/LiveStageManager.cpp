/*
 * Sets up both halves of a stage and passes time scale, pauses and monitor commands on to them.
 * Init prepares the halves, then clones the monitors, then applies the time scale. The monitor
 * methods look for their targets in MonitorDic and do nothing while it is empty.
 */
#include "Screens/Battle/Stage/LiveStageManager.h"

#include "Screens/Battle/Stage/BattleMonitor.h"
#include "Screens/Battle/Stage/Fans/LiveFanManager.h"

using namespace Engine;
COMPONENT(LiveStageManager)

void LiveStageManager::Init(StageConst::StageFieldType fieldType, Ptr<Camera> camera3d, float timeScale) {
  using enum StageConst::StageFieldType;
  constexpr int DEFAULT_FANS = 0, NO_FANS = -1;
  const bool isArena = fieldType == IDOL_VS_IDOL;
  if (isArena || fieldType == IDOL_VS_FAN || fieldType == IDOL_VS_FAN_BOSS) {
    PlayerStage.Init(camera3d, DEFAULT_FANS, _settings.MinLightIntensity);
    // In the two fan battles the enemy half gets -1 as its fan count. Field types outside the
    // condition initialise neither half, so no light floor is set for them.
    EnemyStage.Init(camera3d, isArena ? DEFAULT_FANS : NO_FANS, _settings.MinLightIntensity);
  }
  PutUpMonitors();
  SetTimeScale(timeScale);
}
void LiveStageManager::PutUpMonitors() {
  for (auto& placement : BgMonitors) {
    // Of several placements with one MonitorID, the first that yields a monitor wins, and a second
    // Init doesn't clone it again.
    if (!placement.Enabled || !placement.MonitorTemplate || MonitorDic.contains(placement.MonitorID))
      continue;
    auto monitor = placement.MonitorTemplate->Clone(object())->Get<BattleMonitor>();
    if (!monitor) continue;
    monitor->Init(placement);
    MonitorDic[placement.MonitorID] = monitor;
  }
}
void LiveStageManager::SetTimeScale(float timeScale) {
  for (auto* side : {&PlayerStage, &EnemyStage}) {
    if (side->Fan) side->Fan->SetTimeScale(timeScale);
    side->TimeScale = timeScale;
  }
}
void LiveStageManager::Pause() {
  for (auto& fan : {PlayerFan(), EnemyFan()})
    if (fan) fan->Pause();
}
void LiveStageManager::Resume() {
  for (auto& fan : {PlayerFan(), EnemyFan()})
    if (fan) fan->Resume();
}
void LiveStageManager::SetMonitorTexture(int monitorID, const Picture& texture) {
  // An empty picture changes nothing.
  if (texture) EachMonitor(monitorID, [&](BattleMonitor& m) { m.SetTexture(texture); });
}
void LiveStageManager::FreezeMonitor(int monitorID) {
  EachMonitor(monitorID, [](BattleMonitor& m) {
    if (auto camera = m.CutInRenderCamera()) camera->SetEnabled(false);
  });
}
void LiveStageManager::SetActiveMonitor(int monitorID, bool isActive) {
  EachMonitor(monitorID, [&](BattleMonitor& m) { isActive ? m.TurnON() : m.TurnOFF(); });
}
