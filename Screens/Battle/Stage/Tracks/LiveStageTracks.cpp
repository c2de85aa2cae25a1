/*
 * Turns the commands of a song's timeline into calls on the stage, its fans, its idols and the
 * song player. Start looks up the live event manager below the timeline's main actor, and the
 * commands reach everything else through it. Tracks that address a team run their work through
 * EachStage, EachFormation or EachFan, which apply the team last chosen with SetTeam. Object
 * tracks add a stage object type to that, while the song track works the other way round as well:
 * once the song plays, its callbacks move the live event along with it.
 */
#include "Screens/Battle/Stage/Tracks/LiveStageTracks.h"

#include "Screens/Battle/Stage/LiveEventManager.h"
#include "Screens/Battle/Stage/LiveSongManager.h"
#include "Screens/Battle/Stage/Unit/BattleUnit2D.h"

using namespace Engine;
using Operations = TrackCommander::Operations;

// The class name is pasted into both the variable and the registered string, so renaming a class
// here also changes the name under which stored timelines look for it.
#define TRACK(Class) static const TrackCommander::Kind<Class> k##Class("Brackwell.Orrel.EVTL." #Class);
// For tracks without a class of their own: Name supplies only the registered string, and the class
// is the LiveStageTrack instance for TYPE. LiveStageSkyTrack, for example, is registered as
// LiveStageTrack<StageObjType::SKY>.
#define STAGE_TRACK(Name, TYPE)                                                  \
  static const TrackCommander::Kind<LiveStageTrack<StageObjType::TYPE>> k##Name( \
      "Brackwell.Orrel.EVTL." #Name);
// These types need just the shared object commands; a track with additional commands has its own
// class and is registered with TRACK.
STAGE_TRACK(LiveStageBgTrack, BG)
STAGE_TRACK(LiveStageSkyTrack, SKY)
STAGE_TRACK(LiveStageFloorTrack, FLOOR)
STAGE_TRACK(LiveStageDecoTrack, DECO)
STAGE_TRACK(LiveStageLightTrack, LIGHT)
STAGE_TRACK(LiveStageEffectTrack, EFFECT)
STAGE_TRACK(LiveStageLaserTrack, LASER)
STAGE_TRACK(LiveStageOneShotTrack, ONE_SHOT)
TRACK(LiveStageMonitorTrack)
TRACK(LiveStageSpotLightTrack)
TRACK(ColorTrack)
TRACK(LightIntensityTrack)
TRACK(FanPenlightTrack)
TRACK(FanUnitTrack)
TRACK(FormationStatusTrack)
TRACK(UnitMotionTrack)
TRACK(LiveControlTrack)
TRACK(LiveSongPlayTrack)

// ---------------------------------------------------------------- whom a track addresses
void BaseLiveEventTrack::Start(EventTimeline& timeline) {
  // A missing actor is no error yet. The pointer is left empty and the first command that needs
  // the manager fails in LiveEvent.
  auto actor = timeline.MainActor();
  _liveEvent = actor ? actor->GetInChildren<LiveEventManager>() : Ptr<LiveEventManager>();
}
LiveEventManager& BaseLiveEventTrack::LiveEvent() const {
  // Commands rely on this check and use the returned reference without testing it.
  if (!_liveEvent) throw std::runtime_error("the timeline's main actor has no live event manager");
  return *_liveEvent;
}
const Operations& BaseStageTeamTrack::GetOperations() const {
  // Built on the first call and then shared by all instances. The table belongs to the kind of
  // track, so it must not hold anything specific to one instance.
  static const Operations all{Command("SetTeam", &BaseStageTeamTrack::SetTeam, {{"team"}})};
  return all;
}
// Runs f before returning, player's half first, which is why callers may pass lambdas that capture
// their locals by reference. With BOTH, f runs twice.
void BaseStageTeamTrack::EachStage(const std::function<void(LiveStageController&)>& f) const {
  auto& stage = *LiveEvent().LiveStage;
  if (Addresses(TeamType::PLAYER)) f(stage.PlayerStage);
  if (Addresses(TeamType::ENEMY)) f(stage.EnemyStage);
}
void BaseStageTeamTrack::EachFormation(const std::function<void(BattleTeamFormation&)>& f) const {
  // A formation may be absent, in which case its side is passed over silently.
  if (auto& team = LiveEvent().PlayerFormation; Addresses(TeamType::PLAYER) && team) f(*team);
  if (auto& team = LiveEvent().EnemyFormation; Addresses(TeamType::ENEMY) && team) f(*team);
}
void BaseStageTeamTrack::EachFan(const std::function<void(LiveFanManager&)>& f) const {
  auto& stage = *LiveEvent().LiveStage;
  // Like formations, fans are optional on each side; the stage itself is not and has to be set.
  if (auto fan = stage.PlayerFan(); Addresses(TeamType::PLAYER) && fan) f(*fan);
  if (auto fan = stage.EnemyFan(); Addresses(TeamType::ENEMY) && fan) f(*fan);
}

// ---------------------------------------------------------------- stage objects
void BaseLiveStageTrack::SetAllInOneItem(LiveStageController& liveStage,
                                         const LiveStageParam::AllInOneItemParam& p) const {
  // Each part has its own flag, so one item can start a trigger and leave colour and intensity as
  // they are. A part that is switched off is not reset to a default.
  if (p.EnabledTrigger)
    liveStage.Play(Type(), p.GroupID, p.Trigger, p.TriggerNormalizedTime, p.TriggerTimeScale);
  if (p.EnabledColor) liveStage.SetColor(Type(), p.GroupID, p.Color, p.ColorFadeTime);
  if (p.EnabledLightIntensity)
    liveStage.SetLightIntensity(Type(), p.GroupID, p.LightIntensityValue, p.LightIntensityFadeTime);
}
const Operations& BaseLiveStageBasicTrack::GetOperations() const {
  using T = BaseLiveStageBasicTrack;
  // Extends the table of the base class, so SetTeam stays available on each object track. A
  // derived track that overrides this must build on it in the same way or lose the shared
  // commands.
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
  // The same as a pattern trigger with a normalized time of 0, the one value this command does not
  // take from the timeline.
  SetPatternTrigger(groupID, trigger, 0, timeScale);
}
void BaseLiveStageBasicTrack::SetLightIntensity(ObjGroupID groupID, float value, float fadeTime) {
  EachStage([&](auto& stage) { stage.SetLightIntensity(Type(), groupID, value, fadeTime); });
}
void BaseLiveStageBasicTrack::SetAllInOne(LiveStageParam::AllInOneParam param) {
  // The items are walked once per addressed stage, so with BOTH an enabled item is applied to each
  // half.
  EachStage([&](auto& stage) { param.EachEnabled([&](auto& item) { SetAllInOneItem(stage, item); }); });
}

const Operations& LiveStageMonitorTrack::GetOperations() const {
  static const Operations all =
      With(BaseLiveStageBasicTrack::GetOperations(),
           {Command("SetMovie", &LiveStageMonitorTrack::SetMovie, {{"param"}}),
            Command("SetAllInOneMonitor", &LiveStageMonitorTrack::SetAllInOneMonitor, {{"param"}})});
  return all;
}
// The number is padded to four digits: ID 7 gives live_monitor_0007. Both movie commands build the
// name here, so they agree on it.
std::string LiveStageMonitorTrack::MovieName(int movieID) { return Format("live_monitor_{0:D4}", movieID); }
void LiveStageMonitorTrack::SetMovie(LiveStageParam::MonitorParam param) {
  EachStage([&](auto& stage) {
    param.EachEnabled([&](auto& item) {
      // The word template is required because stage is a deduced type in a generic lambda; without
      // it the < would be read as a comparison.
      for (auto& m : stage.template GetLiveStageObjList<LiveStageObjMonitor>(Type(), item.GroupID)) {
        // The name is set first so that Play starts the new movie and not the one before it.
        m->SetMovieName(MovieName(item.MovieID));
        m->Play();
      }
    });
  });
}
void LiveStageMonitorTrack::SetAllInOneMonitor(LiveStageParam::AllInOneMonitorParam p) {
  EachStage([&](auto& stage) {
    // The pointers refer to the by-value parameter p, which lives until the call ends, so no item
    // is copied.
    for (auto* item : {&p.ItemParam1, &p.ItemParam2, &p.ItemParam3, &p.ItemParam4, &p.ItemParam5}) {
      if (!item->Enabled) continue;
      // Sets the name without calling Play on the monitor, unlike SetMovie; playing is left to the
      // item's trigger.
      if (item->EnabledMovie)
        for (auto& m : stage.template GetLiveStageObjList<LiveStageObjMonitor>(Type(), item->GroupID))
          m->SetMovieName(MovieName(item->MovieID));
      // Comes after the movie name, so a trigger in the same item already finds the new name in
      // place. It runs even when EnabledMovie is off.
      SetAllInOneItem(stage, *item);
    }
  });
}

const Operations& LiveStageSpotLightTrack::GetOperations() const {
  using T = LiveStageSpotLightTrack;
  // The spelling SetForcus is the stored operation name and has to stay as it is.
  static const Operations all =
      With(BaseLiveStageBasicTrack::GetOperations(),
           {Command("SetForcus", &T::SetForcus, {{"param"}}),
            Command("SetAllInOneSpotLight", &T::SetAllInOneSpotLight, {{"param"}})});
  return all;
}
template <class Param, class F>
void LiveStageSpotLightTrack::EachSide(const Param& param, F f) const {
  auto& live = LiveEvent();
  // Stage and formation are passed as a pair, so a light on one half is never aimed at a unit of
  // the other.
  auto side = [&](TeamType team, LiveStageController& stage, const Ptr<BattleTeamFormation>& formation) {
    // EachStage would not do here, since a focus needs the formation too; a side lacking one gets
    // none of the items.
    if (Addresses(team) && formation) param.EachEnabled([&](auto& item) { f(stage, *formation, item); });
  };
  side(TeamType::PLAYER, live.LiveStage->PlayerStage, live.PlayerFormation);
  side(TeamType::ENEMY, live.LiveStage->EnemyStage, live.EnemyFormation);
}
void LiveStageSpotLightTrack::SetFocus(LiveStageController& liveStage, const BattleTeamFormation& formation,
                                       ObjGroupID groupID, SpotLightFocusType focusType) {
  constexpr float DURATION = 1;
  const int focus = int(focusType);
  // Two separate ranges share one enum: 1 to 5 name a slot, 10 to 14 a column. Anything else, for
  // example 0 or 7, names no unit and means that the focus is to be cleared.
  const bool isUnit = focus >= 1 && focus <= 5, isColumn = focus >= 10 && focus <= 14;
  // A slot number is passed on unchanged, so 3 asks for slot 3. A column is passed as its signed
  // distance from CENTER, so CENTER itself asks for column 0.
  Ptr<BattleUnit2D> unit = isUnit     ? formation.FindSlot(focus)
                           : isColumn ? formation.FindColumn(focus - int(SpotLightFocusType::CENTER))
                                      : Ptr<BattleUnit2D>();
  // Separates a unit that was asked for but is not there from a request to clear. Without this
  // return, an empty slot would fall through to ClearFocusObject and release the lights.
  if ((isUnit || isColumn) && !unit) return;
  // All lights of the group get the same target, and both aiming and releasing take the same
  // DURATION.
  for (auto& light : liveStage.GetLiveStageObjList<LiveStageObjSpotLight>(StageObjType::SPOT_LIGHT, groupID))
    unit ? light->SetFocusObject(unit->object(), DURATION) : light->ClearFocusObject(DURATION);
}
void LiveStageSpotLightTrack::SetForcus(LiveStageParam::SpotLightFocusParam param) {
  EachSide(param,
           [](auto& stage, auto& team, auto& item) { SetFocus(stage, team, item.GroupID, item.FocusType); });
}
void LiveStageSpotLightTrack::SetAllInOneSpotLight(LiveStageParam::AllInOneSpotLightParam param) {
  EachSide(param, [this](auto& stage, auto& team, auto& item) {
    // Aims before the shared part runs; if the unit is missing, SetFocus returns and the rest of
    // the item is still applied.
    if (item.EnabledFocus) SetFocus(stage, team, item.GroupID, item.FocusType);
    SetAllInOneItem(stage, item);
  });
}

const Operations& ColorTrack::GetOperations() const {
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(), {Command("SetColor", &ColorTrack::SetColor, {{"param"}})});
  return all;
}
void ColorTrack::SetColor(ColorParam param) {
  EachStage([&](auto& stage) {
    // The callback also receives the object type, so one command can colour several types at once,
    // where an object track is bound to its own Type().
    param.EachEnabled(
        [&](auto type, auto& item) { stage.SetColor(type, item.GroupID, item.Value, item.FadeTime); });
  });
}
const Operations& LightIntensityTrack::GetOperations() const {
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(),
           {Command("SetLightIntensity", &LightIntensityTrack::SetLightIntensity, {{"param"}})});
  return all;
}
void LightIntensityTrack::SetLightIntensity(LightIntensityParam param) {
  EachStage([&](auto& stage) {
    // As in ColorTrack, the type comes with the item and not from the track.
    param.EachEnabled([&](auto type, auto& item) {
      stage.SetLightIntensity(type, item.GroupID, item.Value, item.FadeTime);
    });
  });
}

// ---------------------------------------------------------------- fans
const Operations& FanPenlightTrack::GetOperations() const {
  using T = FanPenlightTrack;
  // Only SetTeam is inherited here; the object commands, with their group IDs, have no meaning for
  // fans.
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(),
           {Command("SetTeamColor", &T::SetTeamColor,
                    {{"useTeamColor"}, {"player"}, {"enemy"}, {"mergeColor", .5f}}),
            Command("PlayFanAll", &T::PlayFanAll, {{"right"}, {"left"}, {"fadeTime"}}),
            Command("PlayFanLine", &T::PlayFanLine, {{"line"}, {"right"}, {"left"}, {"fadeTime"}})});
  return all;
}
void FanPenlightTrack::SetTeamColor(bool useTeamColor, ColorValueParam player, ColorValueParam enemy,
                                    float mergeColor) {
  auto& stage = *LiveEvent().LiveStage;
  // Both sides are set whatever SetTeam chose, because the command carries a separate colour for
  // each. The other two commands go through EachFan and do respect the team.
  if (auto fan = stage.PlayerFan()) fan->SetMergeColor(useTeamColor, player, mergeColor);
  if (auto fan = stage.EnemyFan()) fan->SetMergeColor(useTeamColor, enemy, mergeColor);
}
void FanPenlightTrack::PlayFanAll(ColorValueParam right, ColorValueParam left, float fadeTime) {
  EachFan([&](auto& fan) { fan.SetPenlightAll(right, left, fadeTime); });
}
void FanPenlightTrack::PlayFanLine(int line, ColorValueParam right, ColorValueParam left, float fadeTime) {
  EachFan([&](auto& fan) { fan.SetPenlightLine(line, right, left, fadeTime); });
}
const Operations& FanUnitTrack::GetOperations() const {
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(),
           {Command("PlayFanAll", &FanUnitTrack::PlayFanAll, {{"fanCmd"}, {"penCmd"}}),
            Command("PlayFanLine", &FanUnitTrack::PlayFanLine, {{"line"}, {"fanCmd"}, {"penCmd"}})});
  return all;
}
void FanUnitTrack::PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd) {
  EachFan([&](auto& fan) { fan.PlayFanAll(fanCmd, penCmd); });
}
void FanUnitTrack::PlayFanLine(int line, StageFanUnit::FanCommand fanCmd,
                               StageFanUnit::PenlightCommand penCmd) {
  EachFan([&](auto& fan) { fan.PlayFanLine(line, fanCmd, penCmd); });
}

// ---------------------------------------------------------------- idols
const Operations& FormationStatusTrack::GetOperations() const {
  using T = FormationStatusTrack;
  // The stored name PlayFanAll stands for the change of spacing, so it must not be confused with
  // the fan tracks' commands of the same name.
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(), {Command("PlayFanAll", &T::PlayFanAll,
                                                         {{"forwardOffset"},
                                                          {"forwardSpace", 3},
                                                          {"sideOffset"},
                                                          {"sideShift"},
                                                          {"sideSpace", 3},
                                                          {"isQuick"}}),
                                                 Command("SetFormation", &T::SetFormation, {{"param"}})});
  return all;
}
void FormationStatusTrack::PlayFanAll(int forwardOffset, int forwardSpace, int sideOffset, int sideShift,
                                      int sideSpace, bool isQuick) {
  EachFormation([&](auto& team) {
    team.ChangeFormationStatus(forwardOffset, forwardSpace, sideOffset, sideShift, sideSpace, isQuick);
  });
}
void FormationStatusTrack::SetFormation(FormationParam p) {
  EachFormation([&](auto& team) {
    // Slots count from 1, so the counter is raised before each lookup.
    int slot = 0;
    for (auto* item : {&p.Unit1, &p.Unit2, &p.Unit3, &p.Unit4, &p.Unit5}) {
      // Raised for disabled items too: with Unit2 switched off, Unit3 still goes to slot 3 and
      // does not move up to slot 2.
      auto unit = team.FindSlot(++slot);
      if (!item->Enabled || !unit) continue;
      // The vertical part of Pos is the depth in the formation and the horizontal part the side.
      // Both are set before MoveToLayout, which then moves the unit over the item's own duration.
      unit->SetForward(item->Pos.y);
      unit->SetSide(item->Pos.x);
      unit->MoveToLayout(item->Duration, 0);
    }
  });
}
const Operations& UnitMotionTrack::GetOperations() const {
  static const Operations all = With(BaseStageTeamTrack::GetOperations(),
                                     {Command("SetMotion", &UnitMotionTrack::SetMotion, {{"param"}})});
  return all;
}
void UnitMotionTrack::SetMotion(SDMotionParam p) {
  EachFormation([&](auto& team) {
    if (p.ByPosition) {
      // Columns run from -2 for Right2 through 0 for Center to 2 for Left2, so the order of the
      // list below is what ties each item to its column.
      int column = -2;
      for (auto* item : {&p.Right2, &p.Right1, &p.Center, &p.Left1, &p.Left2}) {
        if (item->Enabled)
          for (auto& unit : team.TeamUnitList)
            if (unit && unit->Position.Layout.x == column) SetMotionForUnit(*unit, *item);
        // Outside the test for Enabled, so a disabled item still uses up its column and the later
        // ones keep theirs.
        ++column;
      }
    }
    // Both modes may be on together. This one runs second, so a unit reached by column and by slot
    // receives its slot's motion last.
    if (p.ByUnit) {
      int slot = 0;
      for (auto* item : {&p.Unit1, &p.Unit2, &p.Unit3, &p.Unit4, &p.Unit5})
        if (auto unit = team.FindSlot(++slot); unit && item->Enabled) SetMotionForUnit(*unit, *item);
    }
  });
}
// Finds the name of an enum value in that enum's table. A value with no entry yields an empty name
// instead of an error.
template <class E>
static const std::string& NameOf(E value) {
  // Static because the function returns a reference; a local string would be gone by the time the
  // caller read it.
  static const std::string none;
  auto* name = NamesOf(value).Find(int64_t(value));
  return name ? *name : none;
}
void UnitMotionTrack::SetMotionForUnit(BattleUnit2D& unit, const SDMotionParam::SDMotionUnitParam& p) const {
  auto& figure = *unit.Unit2DGraphic;
  // Without a model there is nothing to animate, so the facial parts are skipped as well.
  if (!figure.SDModel()) return;
  // Body, upper face and lower face are enabled separately, so an item may change an expression
  // and leave the running motion alone.
  if (auto& m = p.Motion; m.Enabled) {
    // The dance lookup takes the unit's ID, so one item may give different units different
    // animations; the raw name is the same for all of them.
    const std::string name = m.UseDanceType
                                 ? SDMotionConst::GetMotionString(m.AnimationName, unit.Unit->Status.UnitId)
                                 : NameOf(m.AnimationNameRaw);
    // A late event begins where it would be by now.
    if (m.IsLoop)
      figure.AnimationControl().PlayLoopAnimation(name, false, true, _evDeltaTime);
    else
      figure.AnimationControl().PlayOneTimeAnimation(name, SDAnimationControl::Priority::DEFAULT, false,
                                                     m.IsHoldEndPose, _evDeltaTime, m.TimeScale, m.Delay);
  }
  // Time scale, delay and end pose apply to one-time motions only, and the event's lateness is not
  // passed on to the face.
  auto& face = figure.FacialControl();
  if (auto& f = p.FacialUp; f.Enabled)
    face.FacialUpTrackControl.Set(NameOf(f.AnimationName), f.MixDuration, 0, f.IsForce);
  if (auto& f = p.FacialLow; f.Enabled)
    face.FacialLowTrackControl.Set(NameOf(f.AnimationName), f.MixDuration, 0, f.IsForce);
}

// ---------------------------------------------------------------- battle and song
void LiveControlTrack::Start(EventTimeline& timeline) {
  // The base must still run, since it finds the live event manager that CallBattleStart uses.
  BaseLiveEventTrack::Start(timeline);
  _isCalledBattleStart = false;  // the song begins anew, and with it the wait for the cue
}
const Operations& LiveControlTrack::GetOperations() const {
  using T = LiveControlTrack;
  static const Operations all{Command("CallBattleStart", &T::CallBattleStart, {}),
                              Command("PlayExSkillEffect", &T::PlayExSkillEffect, {{"slotId"}}),
                              Command("RecordMovie", &T::RecordMovie,
                                      {{"fileName"}, {"bitRate"}, {"isAudio"}, {"isRecording"}}, true)};
  return all;
}
void LiveControlTrack::CallBattleStart() {
  // Lets the cue through once per start of the timeline, however many such events it holds.
  if (_isCalledBattleStart) return;
  // The handler is optional. With none set, the call still counts as made, and a handler added
  // later is not called until the timeline starts again.
  if (auto& request = LiveEvent().OnReceiveBattleStartRequest) request();
  _isCalledBattleStart = true;
}

void LiveSongPlayTrack::Start(EventTimeline& timeline) {
  IsForceEnable = true;
  BaseLiveEventTrack::Start(timeline);
}
const Operations& LiveSongPlayTrack::GetOperations() const {
  static const Operations all{Command("Play", &LiveSongPlayTrack::Play, {{"playParam"}}, true)};
  return all;
}
void LiveSongPlayTrack::Play(LiveSongPlayParam playParam) {
  auto song = LiveEvent().SongManager();
  // A repeated Play event does not restart a song that is under way or change its loop.
  if (!song || song->IsPlaying) return;
  // The callbacks hold their own copy, so they keep to this live event even if a later Start
  // replaces the member.
  auto live = _liveEvent;
  // Converts song time to live event time by adding the distance between the two starts. If the
  // live event started at 10 and the song at 12.5, the difference is 2.5, and song time 4 seeks to
  // 6.5. The lambda captures this, so the track has to outlive its use by the song.
  auto follow = [this, live](double playTime) {
    if (live) live->Seek(_diffStartDspClock + playTime);
  };
  // The first callback records the difference that follow reads, so it has to run before follow
  // for the seek to be right. A late event passes its delay as the first argument.
  song->Play(
      _evDeltaTime,
      [this, song, live](double) { _diffStartDspClock = song->StartDspClock() - live->StartDspClock(); },
      follow, follow);
  // One non-zero value is enough to select a part: a start of 30 and an end of 60 loop that
  // stretch even with a count of 0. With all three at 0 the range is the entire song.
  const bool isPart = playParam.LoopCount != 0 || playParam.LoopStartTime != 0 || playParam.LoopEndTime != 0;
  if (isPart)
    song->SetLoop(playParam.LoopStartTime, playParam.LoopEndTime, playParam.LoopCount);
  else
    song->SetLoop(0, song->Length, 0);
}
