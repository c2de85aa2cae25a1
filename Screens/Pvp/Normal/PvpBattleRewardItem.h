// One reward for a number of battles.
#pragma once
#include "Engine/Engine.h"

class ItemIcon;

class PvpBattleRewardItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int itemId, int64_t amount, int battleCount);
  // Both false means that the count is not reached yet. The owner does not pass both as true.
  void UpdateView(bool canReceived, bool isReceived);
  void SetReceiveEvent(Engine::Action<> receiveEvent);

 private:
  Engine::Ptr<Engine::SceneObject> _iconRoot;
  Engine::Ptr<Engine::Label> _txtCount;
  float _iconScale = 1;
  // Created by Init and null until then.
  Engine::Ptr<ItemIcon> _itemIcon;
};
