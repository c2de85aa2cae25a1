#include "Screens/Battle/Stage/Tracks/BaseLiveStageBasicTrack.h"

using namespace Engine;
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::BG>>("Brackwell.Orrel.EVTL.LiveStageBgTrack");
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::SKY>>("Brackwell.Orrel.EVTL.LiveStageSkyTrack");
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::FLOOR>>(
    "Brackwell.Orrel.EVTL.LiveStageFloorTrack");
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::DECO>>("Brackwell.Orrel.EVTL.LiveStageDecoTrack");
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::LIGHT>>(
    "Brackwell.Orrel.EVTL.LiveStageLightTrack");
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::EFFECT>>(
    "Brackwell.Orrel.EVTL.LiveStageEffectTrack");
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::LASER>>(
    "Brackwell.Orrel.EVTL.LiveStageLaserTrack");
REGISTER TrackCommander::Kind<LiveStageTrack<StageObjType::ONE_SHOT>>(
    "Brackwell.Orrel.EVTL.LiveStageOneShotTrack");

void BaseLiveStageBasicTrack::SetAllInOneItem(LiveStageController& liveStage,
                                              const LiveStageParam::AllInOneItemParam& p) const {
  if (p.EnabledTrigger)
    liveStage.Play(Type(), p.GroupID, p.Trigger, p.TriggerNormalizedTime, p.TriggerTimeScale);
  if (p.EnabledColor) liveStage.SetColor(Type(), p.GroupID, p.Color, p.ColorFadeTime);
  if (p.EnabledLightIntensity)
    liveStage.SetLightIntensity(Type(), p.GroupID, p.LightIntensityValue, p.LightIntensityFadeTime);
}

const TrackCommander::Operations& BaseLiveStageBasicTrack::GetOperations() const {
  using T = BaseLiveStageBasicTrack;
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(),
           {Command("SetColor", &T::SetColor, {{"groupID", ObjGroupID::ALL}, {"color"}, {"fadeTime"}}),
            Command("SetPatternTrigger", &T::SetPatternTrigger,
                    {{"groupID", ObjGroupID::ALL}, {"trigger"}, {"normalizedTime"}, {"timeScale", 1.f}}),
            Command("SetAnimatorTrigger", &T::SetAnimatorTrigger,
                    {{"groupID", ObjGroupID::ALL}, {"trigger"}, {"timeScale", 1.f}}),
            Command("SetLightIntensity", &T::SetLightIntensity,
                    {{"groupID", ObjGroupID::ALL}, {"value", 1.f}, {"fadeTime"}}),
            Command("SetAllInOne", &T::SetAllInOne, {{"param"}})});
  return all;
}
void BaseLiveStageBasicTrack::SetColor(ObjGroupID groupID, ColorValueParam color, float fadeTime) {
  EachStage([&](auto& stage) { stage.SetColor(Type(), groupID, color, fadeTime); });
}
void BaseLiveStageBasicTrack::SetPatternTrigger(ObjGroupID groupID, PatternTrigger trigger,
                                                float normalizedTime, float timeScale) {
  EachStage([&](auto& stage) { stage.Play(Type(), groupID, trigger, normalizedTime, timeScale); });
}
void BaseLiveStageBasicTrack::SetAnimatorTrigger(ObjGroupID groupID, PatternTrigger trigger,
                                                 float timeScale) {
  SetPatternTrigger(groupID, trigger, 0, timeScale);
}
void BaseLiveStageBasicTrack::SetLightIntensity(ObjGroupID groupID, float value, float fadeTime) {
  EachStage([&](auto& stage) { stage.SetLightIntensity(Type(), groupID, value, fadeTime); });
}
void BaseLiveStageBasicTrack::SetAllInOne(LiveStageParam::AllInOneParam param) {
  EachStage([&](auto& stage) { param.EachEnabled([&](auto& item) { SetAllInOneItem(stage, item); }); });
}
