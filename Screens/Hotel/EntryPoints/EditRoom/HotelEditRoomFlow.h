// The layout mode from start to end: the player picks interiors, moves them and changes the room's shape;
// then the room is saved, or shown again as it was.
#pragma once
#include "Screens/Hotel/EntryPoints/EditRoom/SelectEditInteriorFlow.h"

class HotelEditRoomComponents;

class HotelEditRoomFlow : public Engine::Component {
 public:
  void Construct(Engine::Ptr<HotelEditState> edit);
  Engine::Task<> BootFlow(Engine::Token token);

 private:
  using Action = IFinishEditInteriorProcess::Action;
  Engine::Task<bool> EditUntilDecided(Engine::Token token);  // whether it was confirmed
  Engine::Task<> EditLoop(Engine::Token token);
  Engine::Task<> RoomShapeChangeFlow(Engine::Token token);
  Engine::Task<PickedInterior> SelectEditInteriorFlow(Engine::Token token);
  Engine::Task<Action> AwaitFinishEdit(Engine::Ptr<HotelInteriorObject> interior, Engine::Token token);
  void Submit(IFinishEditInteriorProcess& process);
  Engine::Task<bool> SaveLayout(Engine::Token token);  // false when the player has dropped the request
  HotelInteriorChangedLogStocker ChangesOnShow() const;

  Engine::Ptr<HotelEditState> _edit;
  Engine::Ptr<HotelEditRoomComponents> _hud;
};
