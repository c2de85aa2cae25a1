// The player's own dorm: it is shown, edited and photographed, and its buttons lead to the dorm's services.
#pragma once
#include "Engine/Core/Scene.h"

class HotelEditRoomFlow;
class HotelEditState;
class HotelSceneComponents;
class NowHotelRoomHolder;

class SetUpMyselfHotelMode : public Engine::Component {
 public:
  void Construct(Engine::Ptr<HotelSceneComponents> sceneComponents,
                 Engine::Ptr<NowHotelRoomHolder> roomHolder);
  Engine::Task<> SetUp(int roomId);  // at the start, and after every visit

 private:
  void BindServices();
  void UpdateBadges();
  Engine::Task<> OfferToMoveIn();  // to a room in which nobody lives
  Engine::Task<> GoBack();
  Engine::Task<> Edit();
  Engine::Task<> TakePictures();

  Engine::Ptr<HotelSceneComponents> _sceneComponents;
  Engine::Ptr<NowHotelRoomHolder> _nowRoomHolder;
  Engine::Ptr<HotelEditState> _editState;
  Engine::Ptr<HotelEditRoomFlow> _editRoomFlow;
};
