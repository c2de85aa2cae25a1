// What a stage is decorated with: data assets that are authored with it.
#pragma once
#include "Engine/Draw/Picture.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"

// StageLightStr uses these values as places in its table, so a new type needs a label at the same
// place.
ENUM(StageLightType, None, Perlight, Spotlight, Backlight, Lazerlight, Designlight, Confetti, Kira)

struct BgEffectData {
  using Template = Engine::Ptr<Engine::SceneObject>;
  // StageBgManager picks an image by its place in the list, not by ID.
  struct StageBgImage {
    std::string Tag;
    bool Enabled = true;
    int ID = 0;
    Engine::Picture Sprite;
    std::string ToString() const;
  };
  // StageLightManager::Init makes one group of lights from each enabled set. Sets may share a
  // GroupID; their groups then answer to the same calls.
  struct StageLightDataSet {
    std::string Tag;
    bool Enabled = true;
    int GroupID = 0;
    // Lights of another type within the group are left out of its list and are not steered.
    StageLightType MainStageLightType{};
    // Cloned, not used in place. A set without a template is skipped.
    Template GroupTemplate;
    std::string ToString() const;
  };
  // Holds for one GroupID the kinds of values that StageLightGroup::SetLightActive and SetColor
  // take: a list of params, a fade time and a flag that fixes the result.
  struct BattleEffectSetting {
    std::string Tag;
    bool Enabled = true;
    int GroupID = 0;
    bool IsFixActivate = false;
    // The groups match params to lights by position, so the order matters.
    std::vector<StageLightsActivate::Params> ActivateParams;
    float ActivateFadeTime = 0;
    bool IsFixColors = false;
    std::vector<StageLightsColor::Params> ColorParams;
    float ColorFadeTime = 0;
    FIELDS(Tag, Enabled, GroupID, IsFixActivate, ActivateParams, ActivateFadeTime, IsFixColors, ColorParams,
           ColorFadeTime)
    std::string ToString() const;
  };
  struct BgMonitor {
    std::string Tag;
    bool Enabled = true;
    int MonitorID = 0;
    Vector3Param Position, EulerAngles, Scale{1, 1, 1};
    Template MonitorTemplate;
    FIELDS(Tag, Enabled, MonitorID, Position, EulerAngles, Scale, MonitorTemplate)
    std::string ToString() const;
  };
  struct PositionRange {
    Vector2Param X, Y, Z;  // least and most
    FIELDS(X, Y, Z)
  };
  struct PenlightSpawnParams {
    Template PointTemplate;
    PositionRange SpawnRange;
    int Spawns = 0;
  };
  std::vector<StageBgImage> BgImages;
  std::vector<StageLightDataSet> StageLightDatasets;
  std::vector<BattleEffectSetting> BattleEffectSettings;
  std::vector<BgMonitor> BgMonitors;
};

struct StageEffectData {
  struct LightSet {
    StageLightType LightType{};
    Engine::Ptr<Engine::SceneObject> Template;
  };
  std::vector<LightSet> LightSets;
  static const char* StageLightStr(StageLightType type);
};
