// Lets the player drag and turn one interior, as long as it lives. The interior goes only where it fits, and
// the grids show its cells and those of the others.
#pragma once
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/EntryPoints/HotelInputBlocker.h"
#include "Screens/Hotel/Interiors/HotelInteriorObject.h"

class MoveInteriorFlow : public Engine::Object {
 public:
  MoveInteriorFlow(Engine::Ptr<HotelEditState> edit, Engine::Ptr<HotelInteriorObject> target);
  ~MoveInteriorFlow() override;

 private:
  void OnTouch(HotelInputBlocker::WorldTouch touch);
  void Flip();
  void TryMove(HotelInteriorLayoutData layout);
  void RefreshSelectedGridGuide();

  Engine::Ptr<NowHotelRoomHolder> _nowRoomHolder;
  Engine::Ptr<HotelInteriorObject> _target;
  std::optional<Engine::Vector2> _grip;  // from the pointer to the interior's own cell
};
