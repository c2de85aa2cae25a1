/*
 * Groups a unit's effects by their settings object and keeps one item for each. The first effect
 * of a kind creates the item, later ones only add to it. Each change is passed on to the linked
 * view, if there is one, which keeps items of its own.
 */
#include "Screens/Battle/UI/Unit/BattleBuffUI.h"

#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/UI/Unit/BattleBuffUIBuffIconItem.h"
#include "Screens/Battle/UI/Unit/BattleBuffUIBuffLine.h"

using namespace Engine;

COMPONENT(BattleBuffUI)
FIELDS_IN(BattleBuffUI, Component, _buffLine, _linkBuffUI)

void BattleBuffUI::Init() {
  Clean();
  if (_linkBuffUI) _linkBuffUI->Init();
}
void BattleBuffUI::Clean() {
  _buffLine->Clean();
  _activeDic.clear();
  if (_linkBuffUI) _linkBuffUI->Clean();
}

void BattleBuffUI::UpStack(const BaseBasicEffect& basicEffect) {
  if (auto* known = _activeDic.Find(basicEffect.Settings)) {
    (*known)->Add(basicEffect);
  } else {
    auto item = _buffLine->CreateItem(basicEffect);
    _activeDic.Set(basicEffect.Settings, item);
    if (auto button = item->Get<Button>()) button->OnlyOnClick(this, [this, item] { OnClickItem(item); });
  }
  if (_linkBuffUI) _linkBuffUI->UpStack(basicEffect);
}
// An item whose last effect goes stays in the map, hidden by itself, and is used again when the
// same settings return.
void BattleBuffUI::DownStack(const BaseBasicEffect& basicEffect) {
  auto* item = _activeDic.Find(basicEffect.Settings);
  if (!item) return;
  (*item)->Remove(basicEffect);
  if (_linkBuffUI) _linkBuffUI->DownStack(basicEffect);
}

void BattleBuffUI::CopyTo(BattleBuffUI& buffUI) const {
  buffUI.Clean();
  // Raising every single effect, not every item, gives the other view the same counts.
  for (auto& [settings, item] : _activeDic)
    for (auto* effect : item->BasicEffectList()) buffUI.UpStack(*effect);
}
