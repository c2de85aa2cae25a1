// The tour's map: five layers of tiles around the camera, the venue that was touched last, and the views over
// the cells.
#pragma once
#include "Screens/Legion/LegionCellPos.h"
#include "Screens/Legion/LegionMap/LegionTileLayer.h"
#include "Scripts/Const/ConstLegion.h"

class LegionCellOverlays;

class LegionTileMapManager : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int CAMP_ID = 9001, OTHER_CAMP_ID = 9002;
  Engine::Event<LegionCell*> OnTouchCell;  // the root of the venue
  Engine::Reactive<int> OnChangedCurrentAreaId{ConstLegion::NONE_AREA_ID};

  Engine::Task<> Init(LegionCellPos center, Engine::Token cancel);
  Engine::Ptr<LegionCameraController> Camera() const { return _cameraController; }
  void UpdateStateProcess();  // after a change of the store
  void MoveToPos(int x, int y);
  void CreateCellOccupancyEffect(int x, int y);
  Engine::Task<> PlayCollectEnergyAnimation(Engine::Vector2 buttonPos);
  static LegionCell* GetLegionCellByWorldPos(Engine::Vector2 place);  // the root of the nearest venue
  static Engine::TimeSpan CalcLeftHealTime(const LegionCell& cell);   // until a defeated boss is back

 private:
  using Tile = LegionTileLayer::Tile;
  using Tiles = Engine::Map<int, Engine::Picture>;
  using GroundState = ConstLegion::LEGION_GROUND_CELL_STATE;
  Engine::Task<> LoadTiles(Engine::Token cancel);
  void InitLayers();
  void InitDragBounds();
  void UpdateMapView();
  void Repaint();
  Tile ObjectTile(const LegionCell& cell) const;
  Tile HighlightTile(const LegionCell& cell) const;
  Tile StateTile(GroundState state) const { return {_dicStateTile.Find(int(state))}; }

  void Touch(Engine::Vector2 place);
  GroundState UpdateTouchCell(const LegionCell& venue);  // answers the touch, and tells its mark
  void ResetPrevTouchCell();

  Engine::Ptr<LegionTileLayer> _layerGround, _layerState, _layerHighlight, _layerObject, _layerClose;
  Engine::Ptr<LegionCameraController> _cameraController;
  Engine::Ptr<LegionCellOverlays> _overlays;
  float _transparentAlphaValue = .4f, _highlightTileDisplayDistance = 30;

  bool isInitialized = false;
  Tiles _dicGroundTile, _dicObjectTile, _dicStateTile, _dicHighlightTile, _dicCampTile;
  std::shared_ptr<LegionTileLayer::Cells> _legionCellDrawList = std::make_shared<LegionTileLayer::Cells>();
  const LegionCell* _prevTouchCell = nullptr;
  GroundState _touchMark = GroundState::NONE;
  std::vector<LegionCell*> _prevTouchCellNeighborList;  // large venues that are seen through
};
