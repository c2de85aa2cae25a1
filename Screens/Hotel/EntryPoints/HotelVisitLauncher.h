// Shows the dorm of another player. Meanwhile the player's data hold that player's rooms; the own ones are
// put back when the visit or the screen ends.
#pragma once
#include "Engine/Core/Scene.h"
#include "Screens/Hotel/HotelStore.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserHotel.h"

class HotelSceneComponents;
class NowHotelRoomHolder;
class SetUpVisitHotelMode;

class HotelVisitLauncher : public Engine::Component, public HotelStore<HotelVisitLauncher> {
 public:
  void Construct(Engine::Ptr<HotelSceneComponents> sceneComponents,
                 Engine::Ptr<NowHotelRoomHolder> roomHolder);
  Engine::Task<> OpenAsync(int64_t targetUserId);
  Engine::Task<> CloseAsync();  // fetches the own dorm; showing it is the caller's

 protected:
  void OnDestroy() override;

 private:
  struct OwnRooms {
    RecordList<UserHotelRoom> Rooms;
    RecordList<UserHotelRoomLayout> Layouts;
    RecordList<UserHotelInterior> Interiors;
  };
  Engine::Ptr<SetUpVisitHotelMode> _setUp;
  std::optional<OwnRooms> _own;  // during a visit
};
