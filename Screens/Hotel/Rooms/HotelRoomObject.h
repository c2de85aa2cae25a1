// A room of one shape: floor and walls with their grids, and the parents of what stands and walks in it.
#pragma once
#include "Screens/Hotel/Rooms/HotelRoomGridGroup.h"

class HotelPicture;

class HotelRoomObject : public Engine::Component {
 public:
  using GridGroup = Engine::Ptr<HotelRoomGridGroup>;
  static Engine::Ptr<HotelRoomObject> Create(const MstHotelRoomShape& shape,
                                             Engine::Ptr<Engine::SceneObject> parent);

  GridGroup FloorGrids() const { return _grids[0]; }
  GridGroup GetTargetGridGroup(HotelLayoutSpace space) const;
  std::vector<GridGroup> GetTargetGridGroups(HotelInteriorLayer layer) const;
  const HotelRoomGrid* GetTargetGrid(HotelLayoutSpace space, HotelGridPosition position) const {
    return GetTargetGridGroup(space)->GetGrid(position);
  }
  Engine::Vector2 ToRoom(Engine::Vector2 worldPoint) const;
  bool Contains(Engine::Vector2 worldPoint) const;

  void ShowWhiteBoader(HotelInteriorLayer targetLayer);
  void HideWhiteBoader();
  void HideGuide();

  void SetFloorGraphic(int interiorId);
  void SetWallGraphic(int interiorId);
  Engine::Ptr<Engine::SceneObject> InteriorsParent() const { return _interiorParent; }
  Engine::Ptr<Engine::SceneObject> UnitsParent() const { return _unitParent; }

 private:
  std::array<GridGroup, 3> _grids;  // by variety
  Engine::Ptr<HotelPicture> _floorRenderer, _wallRenderer;
  Engine::Ptr<Engine::SceneObject> _interiorParent, _unitParent;
  int _pictureNumber = 0;  // under which the skins fit this shape
};
