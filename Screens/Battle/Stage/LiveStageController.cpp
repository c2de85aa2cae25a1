/*
 * Passes each call on to the stage objects that match a kind and a group, as GetLiveStageObjList
 * finds them at that moment. Init keeps the light floor that SetLightIntensity applies later, and
 * Play multiplies the caller's speed by TimeScale.
 */
#include "Screens/Battle/Stage/LiveStageController.h"

using namespace Engine;

void LiveStageController::Init(Ptr<Camera> camera3d, int fanCount, float minLightIntensity) {
  if (Fan) Fan->Init(camera3d, fanCount);
  _minLightIntensity = minLightIntensity;
  for (auto& o : GetLiveStageObjList(Obj::LiveStageObjType::SKELETON, Obj::ObjGroupID::ALL))
    o->OnInitLiveStage();
}
void LiveStageController::SetColor(Obj::LiveStageObjType type, Obj::ObjGroupID groupID, Tint color,
                                   float fadeTime) {
  for (auto& o : GetLiveStageObjList(type, groupID)) o->SetColor(color, fadeTime);
}
void LiveStageController::SetLightIntensity(Obj::LiveStageObjType type, Obj::ObjGroupID groupID, float value,
                                            float fadeTime) {
  // Maps 0 to 1 onto the range from the floor to 1: with a floor of 0.2, a value of 0.5 becomes
  // 0.6 and 1 stays 1.
  if (_minLightIntensity != 0) value = _minLightIntensity + (1 - _minLightIntensity) * value;
  for (auto& o : GetLiveStageObjList(type, groupID)) o->SetLightIntensity(value, fadeTime);
}
void LiveStageController::Play(Obj::LiveStageObjType type, Obj::ObjGroupID groupID,
                               Obj::PatternTrigger trigger, float normalizedTime, float timeScale) {
  for (auto& o : GetLiveStageObjList(type, groupID)) o->Play(trigger, normalizedTime, timeScale * TimeScale);
}
