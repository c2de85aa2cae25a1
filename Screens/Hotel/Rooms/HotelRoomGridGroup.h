// The cells of the floor or of one wall. It draws their marks while an interior is being moved.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Screens/Hotel/Interiors/HotelInteriorLayoutData.h"

class HotelInteriorObject;

enum class HotelRoomGridVariety { Floor, LeftWall, RightWall };
namespace HotelRoomGridVarietyExtension {
bool CanPut(HotelRoomGridVariety gridVariety, HotelInteriorLayer interiorLayer);
}

struct HotelRoomGrid {
  enum class RenderState { None, Selected, Owned };
  HotelGridPosition GridPosition;
  RenderState State = RenderState::None;
  Engine::Ptr<HotelInteriorObject> Interior;  // furniture rather than the rug below it
};

class HotelRoomGridGroup : public Engine::Renderer {
 public:
  void Construct(HotelRoomGridVariety variety, const MstHotelRoomShape& shape);
  HotelRoomGridVariety GridVariety() const { return _gridVariety; }
  HotelLayoutSpace Space() const;
  HotelLayoutDirection OverrideDirection() const;  // what hangs on a wall faces away from it

  const std::vector<HotelRoomGrid>& Grids() const { return _grids; }  // row by row
  const HotelRoomGrid* GetGrid(HotelGridPosition position) const;     // none outside
  const HotelRoomGrid* GridAt(Engine::Vector2 roomPoint) const;
  Engine::Vector2 PointOf(HotelGridPosition position) const;  // the middle of the cell, in the room
  Engine::Vector2 Clamp(Engine::Vector2 place) const;         // between the outermost cells' middles

  void Clear();
  void Claim(HotelGridPosition position, Engine::Ptr<HotelInteriorObject> interior);
  void ShowGuide(HotelGridPosition position, HotelRoomGrid::RenderState state);
  void HideGuide();
  void ShowWhiteBoader(bool isShown) { _isBorderShown = isShown; }
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;

 private:
  HotelRoomGrid* Find(HotelGridPosition position);

  HotelRoomGridVariety _gridVariety{};
  HotelGridPosition _beginGridIndex, _count;
  Engine::Vector2 _corner, _across, _up;  // of the first cell
  std::vector<HotelRoomGrid> _grids;
  Engine::Picture _guide, _border;
  bool _isBorderShown = false;
};
