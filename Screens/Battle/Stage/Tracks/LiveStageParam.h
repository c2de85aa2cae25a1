// The arguments of the stage's tracks, with what a stored text leaves out.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventParameters.h"
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"
#include "Scripts/Const/SDMotionConst.h"

ENUM(SpotLightFocusType, NONE = 0, UNIT_1 = 1, UNIT_2, UNIT_3, UNIT_4, UNIT_5, RIGHT_2 = 10, RIGHT_1, CENTER,
     LEFT_1, LEFT_2)

namespace LiveStageParam {
using GroupID = BaseLiveStageObj::ObjGroupID;
using Trigger = BaseLiveStageObj::PatternTrigger;
template <class Item>
struct FiveItems {
  Item ItemParam1, ItemParam2, ItemParam3, ItemParam4, ItemParam5;
  FIELDS(ItemParam1, ItemParam2, ItemParam3, ItemParam4, ItemParam5)
  template <class F>
  void EachEnabled(F f) const {
    for (auto* item : {&ItemParam1, &ItemParam2, &ItemParam3, &ItemParam4, &ItemParam5})
      if (item->Enabled) f(*item);
  }
};
struct SpotLightFocusItemParam {
  bool Enabled = false;
  LiveStageParam::GroupID GroupID = LiveStageParam::GroupID::ALL;
  SpotLightFocusType FocusType = SpotLightFocusType::NONE;
  FIELDS(Enabled, GroupID, FocusType)
};
struct MonitorItemParam {
  bool Enabled = false;
  LiveStageParam::GroupID GroupID = LiveStageParam::GroupID::ALL;
  int MovieID = 1;
  FIELDS(Enabled, GroupID, MovieID)
};
struct AllInOneItemParam {
  bool Enabled = false;
  LiveStageParam::GroupID GroupID = LiveStageParam::GroupID::NONE;
  bool EnabledTrigger = false;
  LiveStageParam::Trigger Trigger = LiveStageParam::Trigger::SHOW;
  float TriggerNormalizedTime = 0, TriggerTimeScale = 1;
  bool EnabledColor = false;
  ColorValueParam Color;
  float ColorFadeTime = 1;
  bool EnabledLightIntensity = false;
  float LightIntensityValue = 1, LightIntensityFadeTime = 1;
  FIELDS(Enabled, GroupID, EnabledTrigger, Trigger, TriggerNormalizedTime, TriggerTimeScale, EnabledColor,
         Color, ColorFadeTime, EnabledLightIntensity, LightIntensityValue, LightIntensityFadeTime)
};
struct AllInOneSpotLightItemParam : AllInOneItemParam {
  bool EnabledFocus = false;
  SpotLightFocusType FocusType = SpotLightFocusType::NONE;
  FIELDS_OF(AllInOneItemParam, EnabledFocus, FocusType)
};
struct AllInOneMonitorItemParam : AllInOneItemParam {
  bool EnabledMovie = false;
  int MovieID = 1;
  FIELDS_OF(AllInOneItemParam, EnabledMovie, MovieID)
};
using SpotLightFocusParam = FiveItems<SpotLightFocusItemParam>;
using MonitorParam = FiveItems<MonitorItemParam>;
using AllInOneParam = FiveItems<AllInOneItemParam>;
using AllInOneSpotLightParam = FiveItems<AllInOneSpotLightItemParam>;
struct AllInOneMonitorParam : AllInOneItemParam {
  AllInOneMonitorItemParam ItemParam1, ItemParam2, ItemParam3, ItemParam4, ItemParam5;
  FIELDS_OF(AllInOneItemParam, ItemParam1, ItemParam2, ItemParam3, ItemParam4, ItemParam5)
};
}  // namespace LiveStageParam

// One item for each kind of stage object.
template <class T>
struct StageKindsParam {
  struct ItemParam {
    bool Enabled = false;
    T Value = Full();
    BaseLiveStageObj::ObjGroupID GroupID = BaseLiveStageObj::ObjGroupID::ALL;
    float FadeTime = 1;
    FIELDS(Enabled, Value, GroupID, FadeTime)
  };
  ItemParam Bg, Sky, Floor, Deco, Monitor, Laser, Light, SpotLight, Effect, OneShot, Skeleton;
  FIELDS(Bg, Sky, Floor, Deco, Monitor, Laser, Light, SpotLight, Effect, OneShot, Skeleton)

  template <class F>
  void EachEnabled(F f) const {
    using enum StageObjType;
    const std::pair<StageObjType, const ItemParam*> items[] = {
        {BG, &Bg},           {SKY, &Sky},          {FLOOR, &Floor},      {DECO, &Deco},
        {MONITOR, &Monitor}, {LIGHT, &Light},      {LASER, &Laser},      {SPOT_LIGHT, &SpotLight},
        {EFFECT, &Effect},   {ONE_SHOT, &OneShot}, {SKELETON, &Skeleton}};
    for (auto& [type, item] : items)
      if (item->Enabled) f(type, *item);
  }

 private:
  static T Full() {
    if constexpr (std::is_same_v<T, float>)
      return 1;
    else
      return {1, 1, 1, 1};
  }
};
using ColorParam = StageKindsParam<ColorValueParam>;
using LightIntensityParam = StageKindsParam<float>;

struct FormationParam {
  struct Cell {
    int x = 0, y = 0;
    FIELDS(x, y)
  };
  struct FormationUnitParam {
    bool Enabled = false;
    Cell Pos;
    float Duration = 1;
    FIELDS(Enabled, Pos, Duration)
    FormationUnitParam() = default;
    FormationUnitParam(int x, int y) : Pos{x, y} {}
  };
  FormationUnitParam Unit1{-2, 1}, Unit2{-1, 0}, Unit3{0, 1}, Unit4{1, 0}, Unit5{2, 1};
  FIELDS(Unit1, Unit2, Unit3, Unit4, Unit5)
};

struct LiveSongPlayParam {
  double LoopStartTime = 0, LoopEndTime = 0;
  int LoopCount = 0;
  FIELDS(LoopStartTime, LoopEndTime, LoopCount)
};

struct SDMotionParam {
  struct SDMotionUnitParam {
    struct MotionParam {
      bool Enabled = false, UseDanceType = true;
      SDMotionConst::MotionName AnimationName = SDMotionConst::MotionName::tresk_cmn_wait_XX;
      SDMotionConst::MotionNameRaw AnimationNameRaw = SDMotionConst::MotionNameRaw::tresk_cmn_wait_01;
      bool IsLoop = false, IsHoldEndPose = false;
      float TimeScale = 1, Delay = 0;
      FIELDS(Enabled, UseDanceType, AnimationName, AnimationNameRaw, IsLoop, IsHoldEndPose, TimeScale, Delay)
      void ToCopy(MotionParam& target) const { target = *this; }
    };
    template <class Name, Name initial>
    struct FacialParam {
      bool Enabled = false;
      Name AnimationName = initial;
      float MixDuration = .2f;
      bool IsForce = false;
      FIELDS(Enabled, AnimationName, MixDuration, IsForce)
      void ToCopy(FacialParam& target) const { target = *this; }
    };
    using FacialUpParam =
        FacialParam<SDMotionConst::FacialUpName, SDMotionConst::FacialUpName::tresk_fa_normal_up>;
    using FacialLowParam =
        FacialParam<SDMotionConst::FacialLowName, SDMotionConst::FacialLowName::tresk_fa_normal_low>;
    bool Enabled = false;
    MotionParam Motion;
    FacialUpParam FacialUp;
    FacialLowParam FacialLow;
    FIELDS(Enabled, Motion, FacialUp, FacialLow)
  };
  bool ByPosition = false;
  SDMotionUnitParam Right2, Right1, Center, Left1, Left2;
  bool ByUnit = false;
  SDMotionUnitParam Unit1, Unit2, Unit3, Unit4, Unit5;
  FIELDS(ByPosition, Right2, Right1, Center, Left1, Left2, ByUnit, Unit1, Unit2, Unit3, Unit4, Unit5)
};

// One entry for each light of a group, by its place; one that is not valid leaves its light alone.
struct StageLightsActivate {
  struct Params {
    bool IsValid = false, IsActivate = false;
    FIELDS(IsValid, IsActivate)
  };
  int Count = 0;
  std::vector<Params> IsActives;
  FIELDS(Count, IsActives)
};
struct StageLightsColor {
  struct Params {
    bool IsValid = false;
    ColorValueParam Color;
    FIELDS(IsValid, Color)
  };
  int Count = 0;
  std::vector<Params> Colors;
  FIELDS(Count, Colors)
};
struct StageLightsAnimationParam {
  struct Params {
    bool IsValid = false;
    float StartTime = 0, PlaySpeed = 0;
    FIELDS(IsValid, StartTime, PlaySpeed)
  };
  int Count = 0;
  std::vector<Params> Offsets;
  FIELDS(Count, Offsets)
};
