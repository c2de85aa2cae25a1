// The room on show: its skins, its interiors and its idols. Whoever wants it changed asks here.
#pragma once
#include "Screens/Hotel/Interiors/HotelInteriorObject.h"
#include "Screens/Hotel/Requests/HotelInteriorChangedLogStocker.h"
#include "Screens/Hotel/Rooms/HotelDepthSorter.h"
#include "Screens/Hotel/Rooms/HotelRoomObject.h"

class HotelRoomController;
class HotelSceneComponents;
class HotelUnitSDModel;
class InEditRoomInfoHolder;
struct UserHotelRoom;

class NowHotelRoomHolder : public Engine::Component {
 public:
  using Interior = Engine::Ptr<HotelInteriorObject>;
  void Construct(Engine::Ptr<HotelSceneComponents> sceneComponents) { _sceneComponents = sceneComponents; }

  // The room before stays until the pictures of the new one have come; the latest call wins.
  Engine::Task<> SwitchRoom(int roomId, Engine::Token token);  // as it is stored, with its idols
  // The room on show as the edit has it so far, without idols. A smaller one begins empty.
  Engine::Task<> SwitchShape(const InEditRoomInfoHolder& edit, const HotelInteriorChangedLogStocker& changes,
                             Engine::Token token);

  std::shared_ptr<UserHotelRoom> Room() const;
  Engine::Ptr<HotelRoomObject> RoomObject() const { return _roomObject; }
  Engine::Ptr<HotelRoomController> RoomController() const { return _roomController; }
  int CurrentShapeId() const { return _shown.ShapeId; }
  int CurrentFloorId() const { return _shown.FloorId; }
  int CurrentWallId() const { return _shown.WallId; }
  int CurrentBackgroundId() const { return _shown.BackgroundId; }
  void SetFloorInterior(int interiorId);
  void SetWallInterior(int interiorId);
  void SetBgInterior(int interiorId);
  void InitCameraOnEditMode();
  Engine::Task<Engine::Picture> Capture();  // without the interface, as large as stored pictures are

  // ---- interiors
  const Engine::PtrList<HotelInteriorObject>& InteriorObjects() const;
  Interior InteriorAt(Engine::Vector2 worldPoint) const;  // the foremost
  // None when its cell lies outside of the room.
  Interior GenerateInterior(const MstHotelInterior& master, HotelInteriorLayoutData layout, int64_t layoutId);
  void MoveInteriorToGridPos(Interior target, HotelInteriorLayoutData layout);
  void DeleteInterior(Interior interior);
  void RefleshInteriors(const HotelInteriorChangedLogStocker& changes);  // only what these have added
  // It would lie inside the room there, and on no other interior; only rugs and furniture may overlap.
  bool IsEnablePutInterior(const HotelInteriorObject& interior, const HotelInteriorLayoutData& layout) const;

  // ---- idols
  void UpdateUnits(int roomId);  // places them afresh
  void RefreshUnits();           // sends them away
  Engine::Ptr<HotelUnitSDModel> UnitAt(Engine::Vector2 worldPoint) const;
  void SetAllUnitInertiaActive(bool isActive);

 protected:
  void OnLateUpdate() override;

 private:
  using Placements = std::vector<HotelInteriorChangedLogStocker::Log>;
  struct Look {
    int ShapeId = 0, FloorId = 0, WallId = 0, BackgroundId = 0;
  };
  Engine::Task<> Build(int roomId, Look look, Placements placements, Engine::Token token);
  Engine::Task<> Rebuild(Look look, Placements placements, Engine::Token token);
  void RefreshInteriorObjects(const Placements& placements);
  void OnInteriorsChanged();
  Engine::Ptr<HotelUnitSDModel> GenerateUnit(int unitId, HotelGridPosition cell);

  Engine::Ptr<HotelSceneComponents> _sceneComponents;
  Engine::Ptr<HotelRoomObject> _roomObject;
  Engine::Ptr<HotelRoomController> _roomController;
  Look _shown;
  HotelDepthSorter _depths;
  Engine::CancelSource _latestSwitch;
};
