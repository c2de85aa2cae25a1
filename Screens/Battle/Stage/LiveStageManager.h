// The two halves of a stage and the objects on them.
#pragma once
#include "Screens/Battle/Data/StageConst.h"
#include "Screens/Battle/Stage/LiveFanManager.h"
#include "Screens/Battle/Stage/LiveStageObj.h"

class BattleMonitor;

class LiveStageController {
 public:
  using Obj = BaseLiveStageObj;
  FIELDS(TeamArea, Fan)
  Engine::Ptr<Engine::SceneObject> TeamArea;
  Engine::Ptr<LiveFanManager> Fan;
  float TimeScale = 1;

  void Init(Engine::Ptr<Engine::Camera> camera3d, int fanCount, float minLightIntensity);
  void AddLiveStageObj(Engine::Ptr<Obj> object) { _liveObjDic[object->Type()].push_back(object); }
  template <class T = Obj>
  std::vector<Engine::Ptr<T>> GetLiveStageObjList(Obj::LiveStageObjType type, Obj::ObjGroupID groupID) const {
    std::vector<Engine::Ptr<T>> out;
    if (auto list = _liveObjDic.find(type); list != _liveObjDic.end())
      for (auto& o : list->second)
        if (o && (int(o->GroupID) & int(groupID))) out.push_back(o.template As<T>());
    return out;
  }
  void SetColor(Obj::LiveStageObjType type, Obj::ObjGroupID groupID, Engine::Tint color, float fadeTime);
  void SetLightIntensity(Obj::LiveStageObjType type, Obj::ObjGroupID groupID, float value, float fadeTime);
  void Play(Obj::LiveStageObjType type, Obj::ObjGroupID groupID, Obj::PatternTrigger trigger,
            float normalizedTime, float timeScale);

 private:
  std::map<Obj::LiveStageObjType, std::vector<Engine::Ptr<Obj>>> _liveObjDic;
  float _minLightIntensity = 0;
};

class LiveStageManager : public Engine::Component {
 public:
  struct LiveStageSettings {
    bool IsCameraWork = true;
    float MinLightIntensity = 0;
    FIELDS(IsCameraWork, MinLightIntensity)
  };
  FIELDS(_settings, PlayerStage, EnemyStage)
  const LiveStageSettings& Settings() const { return _settings; }
  LiveStageController PlayerStage, EnemyStage;
  LiveStageController& Side(BaseLiveStageObj::TeamType team) {
    return team == BaseLiveStageObj::TeamType::ENEMY ? EnemyStage : PlayerStage;
  }
  Engine::Ptr<LiveFanManager> PlayerFan() const { return PlayerStage.Fan; }
  Engine::Ptr<LiveFanManager> EnemyFan() const { return EnemyStage.Fan; }
  std::map<int, Engine::Ptr<BattleMonitor>> MonitorDic;

  void Init(StageConst::StageFieldType fieldType, Engine::Ptr<Engine::Camera> camera3d, float timeScale);
  void SetTimeScale(float timeScale);
  void Pause(), Resume();
  void OnFinishBattle() { SetTimeScale(1); }
  // -1 is every monitor.
  void SetMonitorTexture(int monitorID, const Engine::Picture& texture);
  void FreezeMonitor(int monitorID);
  void SetActiveMonitor(int monitorID, bool isActive);

 private:
  template <class F>
  void EachMonitor(int id, F f) {
    for (auto& [key, monitor] : MonitorDic)
      if (monitor && (id == -1 || id == key)) f(*monitor);
  }
  LiveStageSettings _settings;
};
