// How many pieces of each owned interior are still free: those that stand in no room and dress none.
#pragma once
#include "Engine/Core/Event.h"
#include "Engine/Data/Map.h"

struct UserHotelInterior;

class HotelInteriorHasAmountHolder {
 public:
  Engine::Event<int> OnOneAmountUpdated;  // with the interior's id
  Engine::Event<> OnAllRefreshed;

  // From the player's stored data.
  void RefreshAll();
  void RefreshOne(const UserHotelInterior& interior);
  void Refresh(int interiorId, bool onNext);

  // During an edit.
  void Use(int interiorId) { Change(interiorId, -1); }
  void RemoveFromRoom(int interiorId) { Change(interiorId, 1); }

  const Engine::Map<int, int>& Amounts() const { return _hasInteriorAmounts; }
  int AmountOf(int interiorId) const;  // 0 for one that is not owned

 private:
  void Change(int interiorId, int by);
  Engine::Map<int, int> _hasInteriorAmounts;
};
