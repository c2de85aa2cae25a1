// Where the items of a buff view live. They are hidden when their effects end, and destroyed only by `Clean`.
#pragma once
#include "Engine/Engine.h"

class BaseBasicEffect;
class BattleBuffUIBuffIconItem;

class BattleBuffUIBuffLine : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<BattleBuffUIBuffIconItem> CreateItem(const BaseBasicEffect& basicEffect);
  void Clean();

 private:
  Engine::Ptr<BattleBuffUIBuffIconItem> _orgBuffItem;
  Engine::Ptr<Engine::SceneObject> _objEmptyItem;  // shown while there are no items; may be left out
  std::vector<Engine::Ptr<BattleBuffUIBuffIconItem>> _itemList;
};
