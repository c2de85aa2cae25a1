// The tracks of a song's timeline that direct the stage: objects, fans, idols, the song itself. Class names,
// operations and their parameters are those of the stored timelines.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"
#include "Screens/Battle/Stage/LiveFanManager.h"
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

// Only references and a Ptr to these appear here, so declarations are enough; a source file that
// calls into them includes their headers.
class BattleTeamFormation;
class BattleUnit2D;
class LiveEventManager;

// Common base of the tracks that act on the live event: it looks the manager up once per start and
// keeps it for the commands.
class BaseLiveEventTrack : public TrackCommander {
 public:
  void Start(EventTimeline& timeline) override;
  // Leaves _liveEvent in place, so the pointer lasts until the next Start replaces it.
  void End(EventTimeline&) override {}
  void Reset() override {}

 protected:
  LiveEventManager& LiveEvent() const;  // fails when the main actor has none
  // May be empty after Start; commands go through LiveEvent(), which checks it.
  Engine::Ptr<LiveEventManager> _liveEvent;
};

// Addresses the player's half of the stage, the enemy's, or both.
class BaseStageTeamTrack : public BaseLiveEventTrack {
 public:
  ENUM_IN_CLASS(TeamType, PLAYER, ENEMY, BOTH)
  const Operations& GetOperations() const override;
  // Holds for the commands that follow until the next SetTeam. Start does not put it back to BOTH.
  void SetTeam(TeamType team) { _team = team; }

 protected:
  // The three helpers call f for the player first and then for the enemy, leaving out a side that
  // is not addressed.
  void EachStage(const std::function<void(LiveStageController&)>& f) const;
  void EachFormation(const std::function<void(BattleTeamFormation&)>& f) const;
  void EachFan(const std::function<void(LiveFanManager&)>& f) const;
  // Meant to be asked about one side at a time; with BOTH chosen it is true for PLAYER and for
  // ENEMY.
  bool Addresses(TeamType team) const { return _team == team || _team == TeamType::BOTH; }
  TeamType _team = TeamType::BOTH;
};

// Adds the object type to the team, so that shared code can act on objects without knowing the
// concrete track.
class BaseLiveStageTrack : public BaseStageTeamTrack {
 public:
  using ObjGroupID = BaseLiveStageObj::ObjGroupID;
  using PatternTrigger = BaseLiveStageObj::PatternTrigger;
  virtual StageObjType Type() const = 0;
  // Takes the stage as an argument because callers are already inside a loop over the sides. The
  // item types for monitors and spot lights are passed here too, for the part they share.
  void SetAllInOneItem(LiveStageController& liveStage, const LiveStageParam::AllInOneItemParam& param) const;
};
// The commands common to object tracks, written once against Type() and applied to each addressed
// stage.
class BaseLiveStageBasicTrack : public BaseLiveStageTrack {
 public:
  const Operations& GetOperations() const override;
  void SetColor(ObjGroupID groupID, ColorValueParam color, float fadeTime);
  void SetPatternTrigger(ObjGroupID groupID, PatternTrigger trigger, float normalizedTime, float timeScale);
  void SetAnimatorTrigger(ObjGroupID groupID, PatternTrigger trigger, float timeScale);
  void SetLightIntensity(ObjGroupID groupID, float value, float fadeTime);
  void SetAllInOne(LiveStageParam::AllInOneParam param);
};
// Fixes the type at compile time; instances differ in nothing but the value Type() returns.
template <StageObjType kType>
class LiveStageTrack : public BaseLiveStageBasicTrack {
 public:
  StageObjType Type() const override { return kType; }
};

// Adds movies to the shared commands. SetMovie also starts playback, while the all-in-one form
// only changes the name and leaves playing to its trigger.
class LiveStageMonitorTrack : public LiveStageTrack<StageObjType::MONITOR> {
 public:
  const Operations& GetOperations() const override;
  void SetMovie(LiveStageParam::MonitorParam param);
  void SetAllInOneMonitor(LiveStageParam::AllInOneMonitorParam param);
  static std::string MovieName(int movieID);
};
// Differs from the other object tracks in needing a formation as well as a stage, since lights are
// aimed at units.
class LiveStageSpotLightTrack : public LiveStageTrack<StageObjType::SPOT_LIGHT> {
 public:
  const Operations& GetOperations() const override;
  void SetForcus(LiveStageParam::SpotLightFocusParam param);
  void SetAllInOneSpotLight(LiveStageParam::AllInOneSpotLightParam param);

 private:
  template <class Param, class F>
  void EachSide(const Param& param, F f) const;
  // An absent unit leaves the focus unchanged, whereas a focus type that names no unit clears it.
  static void SetFocus(LiveStageController& liveStage, const BattleTeamFormation& formation,
                       ObjGroupID groupID, SpotLightFocusType focusType);
};

// Carries the object type in each item, so a single track can colour objects of several types.
class ColorTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void SetColor(ColorParam param);
};
class LightIntensityTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void SetLightIntensity(LightIntensityParam param);
};

class FanPenlightTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  // Ignores the team chosen with SetTeam and sets both sides, each with its own colour.
  void SetTeamColor(bool useTeamColor, ColorValueParam player, ColorValueParam enemy, float mergeColor);
  void PlayFanAll(ColorValueParam right, ColorValueParam left, float fadeTime);
  void PlayFanLine(int line, ColorValueParam right, ColorValueParam left, float fadeTime);
};
// Passes commands to the fans themselves and their penlights, where FanPenlightTrack sets penlight
// colours.
class FanUnitTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
  void PlayFanLine(int line, StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
};

class FormationStatusTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  // Sets the formation's spaces, whatever its name says.
  void PlayFanAll(int forwardOffset, int forwardSpace, int sideOffset, int sideShift, int sideSpace,
                  bool isQuick);
  // Items match slots 1 to 5 by place; disabled items and empty slots are left where they stand.
  void SetFormation(FormationParam param);
};
// Plays motions and facial expressions on units picked by column, by slot or by both.
class UnitMotionTrack : public BaseStageTeamTrack {
 public:
  const Operations& GetOperations() const override;
  void SetMotion(SDMotionParam param);

 private:
  void SetMotionForUnit(BattleUnit2D& unit, const SDMotionParam::SDMotionUnitParam& param) const;
};

// Does not address a team, so it has no SetTeam command.
class LiveControlTrack : public BaseLiveEventTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void CallBattleStart();
  void PlayExSkillEffect(int) {}  // recorded in timelines, without effect here
  // Does nothing, but keeps the recorded operation bound to a method of matching parameters.
  void RecordMovie(std::string, float, bool, bool) {}

 private:
  // Set by the first cue and cleared in Start, so each run of the timeline gives one cue.
  bool _isCalledBattleStart = false;
};
// Starts the song and lets its clock drive the live event's position.
class LiveSongPlayTrack : public BaseLiveEventTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void Play(LiveSongPlayParam playParam);

 private:
  // Start of the song minus start of the live event, on the DSP clock; 0 until the song's callback
  // fills it in.
  double _diffStartDspClock = 0;
};
