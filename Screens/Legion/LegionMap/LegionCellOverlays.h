// The small views that float over cells of the tour's map, and move and grow with it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Legion/LegionCellPos.h"

class LegionCameraController;
class LegionCell;
class UnitListIcon;
struct LegionBossMapViewData;

// Counts down to the return of a defeated boss.
class CellOverlayLegionBossHealTime : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionCell& cell);

 private:
  Engine::Ptr<Engine::Label> _txtHealTime;
};

// A boss with its level, its guards, and how far the community has come against it.
class CellOverlayLegionBossHpGauge : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionBossMapViewData& boss, bool isDefeat);

 private:
  Engine::Ptr<UnitListIcon> icon;
  Engine::Ptr<Engine::SceneObject> _objRootIconGrayout, _objRootBossInfo, _objRootImgSuccess;
  Engine::Ptr<Engine::Image> _imgBossScoreGauge;
  Engine::Ptr<Engine::Label> _txtGuardEnemyCount, _txtBossLevel;
};

class LegionCellOverlays : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<LegionCameraController> camera);
  void Refresh();  // of all cells
  void PlayOccupancyEffect(LegionCellPos position);
  Engine::Task<> PlayCollectEnergyAnimation(Engine::Vector2 buttonPos);

 private:
  using View = Engine::Ptr<Engine::SceneObject>;
  struct CellOverlayContainer {
    View energy, battleIcon, bossHealTime, campName, bossHpGauge;
    FIELDS(energy, battleIcon, bossHealTime, campName, bossHpGauge)
  };
  void Follow();
  void UpdateCellOverlayContainer(const LegionCell& cell);
  View Show(View CellOverlayContainer::* kind, const LegionCell& cell, bool isShown);  // none unless shown
  View Place(View pattern, LegionCellPos position) const;
  static Engine::Tween CreateTrailEffect(Engine::Vector2 startPos, Engine::Vector2 endPos);

  CellOverlayContainer _cellOverlayTemplate;  // each is copied beside itself
  View _objOccupancyGroundEffectTemplate;
  Engine::Ptr<LegionCameraController> _camera;
  float _pixelsPerUnit = 0;  // at the first zoom
  Engine::Map<int, CellOverlayContainer> _cellOverlayObjectDict;
};
