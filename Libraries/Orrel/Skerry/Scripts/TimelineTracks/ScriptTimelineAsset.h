// A stored timeline of a story: tracks of clips that act on the stage, and markers that divide it into the
// sections through which a script steps.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"
#include "Libraries/Orrel/Skerry/Scripts/TimelineTracks/ScriptMotionPath.h"

class BaseScriptResourceImage;
class ScriptCurtainController;

struct ScriptClipTarget {  // found once, when the timeline starts; either may be none
  Engine::Ptr<BaseScriptResourceImage> Resource;
  Engine::Ptr<ScriptCurtainController> Curtain;
};

struct ScriptClipAsset {
  FIELDS(Start, Duration)
  double Start = 0, Duration = 1;  // seconds
  virtual ~ScriptClipAsset() = default;
  virtual void OnPlay(const ScriptClipTarget&) const {}  // each time the timeline enters it
  virtual void ProcessFrame(const ScriptClipTarget&, [[maybe_unused]] float progress) const {}
};

struct ScriptCurtainAsset : ScriptClipAsset {
  ENUM_IN_CLASS(CurtainMethod, Open, Close, Opened, Closed)
  FIELDS_OF(ScriptClipAsset, Method, Speed, IsWhite)
  CurtainMethod Method{};
  float Speed = 1;  // fades in a second
  bool IsWhite = false;
  void OnPlay(const ScriptClipTarget& target) const override;
};

// What it starts fades in over the length of the clip, and goes on by itself.
struct ScriptPuppetControlAsset : ScriptClipAsset {
  ENUM_IN_CLASS(Motion, WAIT, LOOP_01, LOOP_02, FINISH, FINISH_LOOP)
  ENUM_IN_CLASS(ParamMethod, Set, Add, Mul, Unset)
  struct ParameterSet {
    FIELDS(Name, Value, Method, Easing, Loop, LoopCount)
    std::string Name;
    float Value = 0;
    ParamMethod Method{};
    BaseScriptStageEffect::EasingType Easing{};
    BaseScriptStageEffect::LoopType Loop{};
    int LoopCount = 1;
  };
  FIELDS_OF(ScriptClipAsset, IsSetMotion, MotionValue, IsSetExpression, ExpressionValue, ParameterSets)
  bool IsSetMotion = false, IsSetExpression = false;
  Motion MotionValue{};
  int ExpressionValue = 0;
  std::vector<ParameterSet> ParameterSets;
  void OnPlay(const ScriptClipTarget& target) const override;
};

struct ScriptMotionPathAsset : ScriptClipAsset {
  FIELDS_OF(ScriptClipAsset, PathPoints, IsLoop, EasingType)
  std::vector<ScriptMotionPath::Point> PathPoints;
  bool IsLoop = false;
  BaseScriptStageEffect::EasingType EasingType{};
  void ProcessFrame(const ScriptClipTarget& target, float progress) const override;
};

struct ScriptScaleCurveAsset : ScriptClipAsset {
  struct Key {
    FIELDS(time, value, inTangent, outTangent)
    float time = 0, value = 0, inTangent = 0, outTangent = 0;
  };
  FIELDS_OF(ScriptClipAsset, ScaleFrom, ScaleTo, EasingCurve)
  ScriptVector ScaleFrom{1, 1, 1}, ScaleTo{1, 1, 1};
  std::vector<Key> EasingCurve{{0, 1}, {1, 1}};
  void ProcessFrame(const ScriptClipTarget& target, float progress) const override;
};

// Holds its target in one place.
struct ScriptTransformControlAsset : ScriptClipAsset {
  FIELDS_OF(ScriptClipAsset, StagePosition, EulerAngleZ, Scale)
  ScriptVector StagePosition, Scale{1, 1, 1};
  float EulerAngleZ = 0;  // only puppets turn
  void ProcessFrame(const ScriptClipTarget& target, float progress) const override;
};

template <class Clip>
struct ScriptTrack {
  FIELDS(TargetName, Clips)
  std::string TargetName;  // of a character or a background
  std::vector<Clip> Clips;
};

struct ScriptTimelineTabMarker {
  FIELDS(Time, TabName)
  double Time = 0;
  std::string TabName;
};

struct ScriptTimelineAsset {
  FIELDS(CurtainTracks, PuppetControlTracks, MotionPathTracks, ScaleCurveTracks, TransformControlTracks,
         TabMarkers, LoopPointMarkers)
  std::vector<ScriptTrack<ScriptCurtainAsset>> CurtainTracks;
  std::vector<ScriptTrack<ScriptPuppetControlAsset>> PuppetControlTracks;
  std::vector<ScriptTrack<ScriptMotionPathAsset>> MotionPathTracks;
  std::vector<ScriptTrack<ScriptScaleCurveAsset>> ScaleCurveTracks;
  std::vector<ScriptTrack<ScriptTransformControlAsset>> TransformControlTracks;
  std::vector<ScriptTimelineTabMarker> TabMarkers;
  std::vector<double> LoopPointMarkers;  // seconds
};
