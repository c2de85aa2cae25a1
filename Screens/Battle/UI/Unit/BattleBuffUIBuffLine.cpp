/*
 * Clones the template beside itself for each new item and keeps the clones in a list. The
 * placeholder for an empty line gives way to the first item and returns with Clean.
 */
#include "Screens/Battle/UI/Unit/BattleBuffUIBuffLine.h"

#include "Screens/Battle/UI/Unit/BattleBuffUIBuffIconItem.h"

using namespace Engine;

FIELDS_IN(BattleBuffUIBuffLine, Component, _orgBuffItem, _objEmptyItem)

Ptr<BattleBuffUIBuffIconItem> BattleBuffUIBuffLine::CreateItem(const BaseBasicEffect& basicEffect) {
  auto origin = _orgBuffItem->object();
  auto item = _itemList.emplace_back(origin->Clone(origin->parent())->Get<BattleBuffUIBuffIconItem>());
  item->Init(basicEffect);
  if (_objEmptyItem) _objEmptyItem->SetActive(false);
  return item;
}
void BattleBuffUIBuffLine::Clean() {
  // The list is emptied before the first item is destroyed, so it never holds a destroyed one.
  for (auto& item : std::exchange(_itemList, {})) item->object()->Destroy();
  if (_objEmptyItem) _objEmptyItem->SetActive(true);
}
