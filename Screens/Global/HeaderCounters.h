// The counters of the header that a screen wants in place of the usual ones. They follow the player's items,
// and the usual ones return before the next screen sets up its own.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

class HeaderCounters : public Engine::Object {
 public:
  void ShowOnly(std::vector<AppConstData::Item::ItemId> items);
  void Hide();

 private:
  void Refresh() const;
  void Restore();

  std::vector<AppConstData::Item::ItemId> _items;
  bool _isListening = false;
};
