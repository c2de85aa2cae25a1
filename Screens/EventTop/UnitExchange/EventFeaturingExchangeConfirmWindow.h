// Pays the chosen coins for a guest idol's jewels, then offers the way to the lesson room.
#pragma once
#include "Screens/EventTop/UnitExchange/EventUnitExchangeSelection.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GiftIcon;

class EventFeaturingExchangeConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int eventId, int unitId, const EventUnitExchangeSelection& selection,
                     Engine::Action<APIResult> onResult);
  void Init(int unitId, Engine::Value::Map post, Engine::Action<APIResult> onResult);

 private:
  Engine::Task<> Exchange(Engine::Value::Map post, Engine::Action<APIResult> onResult);

  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Button> _btnClose, _btnExecute;
};
