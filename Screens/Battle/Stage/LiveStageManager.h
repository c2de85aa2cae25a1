// The two halves of a stage and the objects on them.
#pragma once
#include "Screens/Battle/Data/StageConst.h"
#include "Screens/Battle/Stage/LiveStageController.h"
#include "Screens/Battle/Stage/StageData.h"

class BattleMonitor;

class LiveStageManager : public Engine::Component {
 public:
  struct LiveStageSettings {
    bool IsCameraWork = true;
    // Init hands this floor to both halves. With 0 their lights can go fully dark.
    float MinLightIntensity = 0;
    FIELDS(IsCameraWork, MinLightIntensity)
  };
  FIELDS(_settings, PlayerStage, EnemyStage, BgMonitors)
  const LiveStageSettings& Settings() const { return _settings; }
  LiveStageController PlayerStage, EnemyStage;
  // Stage objects call this once, as they are created, to enter themselves in a half. Changing an
  // object's Team afterwards doesn't move it to the other one.
  LiveStageController& Side(BaseLiveStageObj::TeamType team) {
    return team == BaseLiveStageObj::TeamType::ENEMY ? EnemyStage : PlayerStage;
  }
  Engine::Ptr<LiveFanManager> PlayerFan() const { return PlayerStage.Fan; }
  Engine::Ptr<LiveFanManager> EnemyFan() const { return EnemyStage.Fan; }
  std::vector<BgEffectData::BgMonitor> BgMonitors;  // put up by Init
  // Keyed by MonitorID and filled by PutUpMonitors.
  std::map<int, Engine::Ptr<BattleMonitor>> MonitorDic;

  void Init(StageConst::StageFieldType fieldType, Engine::Ptr<Engine::Camera> camera3d, float timeScale);
  void SetTimeScale(float timeScale);
  void Pause(), Resume();
  // Brings the fans and the later Play calls of both halves back to normal speed.
  void OnFinishBattle() { SetTimeScale(1); }
  // -1 is every monitor.
  void SetMonitorTexture(int monitorID, const Engine::Picture& texture);
  void FreezeMonitor(int monitorID);
  void SetActiveMonitor(int monitorID, bool isActive);

 private:
  void PutUpMonitors();
  template <class F>
  void EachMonitor(int id, F f) {
    // An ID other than -1 reaches at most one monitor, as the keys are unique. An unknown ID is
    // passed over silently.
    for (auto& [key, monitor] : MonitorDic)
      if (monitor && (id == -1 || id == key)) f(*monitor);
  }
  LiveStageSettings _settings;
};
