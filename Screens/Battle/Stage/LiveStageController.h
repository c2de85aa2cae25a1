// One half of a stage: the area of a team, its crowd, and its objects by kind and group.
#pragma once
#include "Screens/Battle/Stage/Fans/LiveFanManager.h"
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"

class LiveStageController {
 public:
  using Obj = BaseLiveStageObj;
  FIELDS(TeamArea, Fan)
  Engine::Ptr<Engine::SceneObject> TeamArea;
  Engine::Ptr<LiveFanManager> Fan;
  // Read at the moment of Play, so a new value doesn't touch animators that are already running.
  float TimeScale = 1;

  void Init(Engine::Ptr<Engine::Camera> camera3d, int fanCount, float minLightIntensity);
  void AddLiveStageObj(Engine::Ptr<Obj> object) { _liveObjDic[object->Type()].push_back(object); }
  template <class T = Obj>
  std::vector<Engine::Ptr<T>> GetLiveStageObjList(Obj::LiveStageObjType type, Obj::ObjGroupID groupID) const {
    // Groups are bits: a request for ALL (127) finds CENTER (1) as well as BACK (64), while an
    // object left at NONE (0) matches no request. An unknown kind gives an empty list.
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
  // Filed under what Type() returns when the object is added. Nothing here takes entries out, so
  // the lookup skips empty pointers.
  std::map<Obj::LiveStageObjType, std::vector<Engine::Ptr<Obj>>> _liveObjDic;
  // 0 leaves intensities as they are given.
  float _minLightIntensity = 0;
};
