// The dorm of another player: the visitor may look into its rooms, open the owner's profile and like it.
#pragma once
#include "Engine/Core/Scene.h"

class HotelSceneComponents;
class NowHotelRoomHolder;

class SetUpVisitHotelMode : public Engine::Component {
 public:
  void Construct(Engine::Ptr<HotelSceneComponents> sceneComponents,
                 Engine::Ptr<NowHotelRoomHolder> roomHolder);
  Engine::Task<> SetUp(int roomId);

 private:
  Engine::Task<> Like();

  Engine::Ptr<HotelSceneComponents> _sceneComponents;
  Engine::Ptr<NowHotelRoomHolder> _nowRoomHolder;
};
