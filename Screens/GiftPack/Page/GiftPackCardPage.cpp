/*
 * Replaces the cards and the shop's empty notice in one go. The returned cards stand in the order
 * of packs, so pages can pair the two by index to add handlers.
 */
#include "Screens/GiftPack/Page/GiftPackCardPage.h"

#include "Screens/GiftPack/Card/GiftPackContent.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"

using namespace Engine;

FIELDS_IN(GiftPackCardPage, Component, _scroll, _cards)

std::vector<Ptr<GiftPackContent>> GiftPackCardPage::ShowCards(const std::vector<MstGiftPack>& packs) {
  using enum GiftPackSceneManager::EmptyNotice;
  _cards->DestroyChildren();
  std::vector<Ptr<GiftPackContent>> cards;
  for (auto& pack : packs) cards.push_back(_shop->CreateScrollContent(pack, _cards));
  _scroll->SetVerticalNormalizedPosition(1);
  _shop->SwitchNotExistPack(packs.empty() ? DEFAULT : NONE);
  return cards;
}
