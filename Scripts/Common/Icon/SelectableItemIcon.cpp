/*
 * Fills a list entry with a fresh item icon and the owned amount, and swaps two backgrounds to
 * mark the choice.
 */
#include "Scripts/Common/Icon/SelectableItemIcon.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(SelectableItemIcon)
FIELDS_IN(SelectableItemIcon, Component, _rootItemIcon, _textAmount, _rootNonSelectedBg, _rootSelectedBg,
          _btnOnClick)

void SelectableItemIcon::Init(int itemId) {
  // Without this a reused entry would gather one icon on top of another.
  _rootItemIcon->DestroyChildren();
  ItemIcon::Create(_rootItemIcon, .7955f)->Init(itemId, 0);
  // The amount goes here, so the icon itself gets 0.
  _textAmount->text = std::to_string(UserItemManager::GetAmount(itemId, true));
  UpdateView(false);
}

void SelectableItemIcon::UpdateView(bool isSelected) {
  _rootSelectedBg->SetActive(isSelected);
  _rootNonSelectedBg->SetActive(!isSelected);
}
