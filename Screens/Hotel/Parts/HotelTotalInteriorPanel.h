// How many interiors the player owns, of how many there is room for, with a button that makes more room.
#pragma once
#include "Engine/Engine.h"

class HotelTotalInteriorPanel : public Engine::Component {
 public:
  HAS_FIELDS
  static int TotalAmount();  // placed ones included

  // Within the dorm screen, which knows the cap.
  void Init(Engine::Action<> onAdd = {});
  void UpdateView();
  // Outside of it.
  void UpdateInteriorAmount(int maxInteriorAmount);
  void OverrideOnClickAddBtn(Engine::Action<> onClick);

 private:
  Engine::Ptr<Engine::Label> _textTotal;
  Engine::Ptr<Engine::Button> _btnAddUserInteriorStorage;
  bool _isWhiteBg = true;
};
