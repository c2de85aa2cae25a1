#include "Screens/GiftPack/TimeSale/GiftPackTimeSalePager.h"

using namespace Engine;

COMPONENT(GiftPackTimeSalePager)
FIELDS_IN(GiftPackTimeSalePager, Component, timeSaleItem, rootArrowButton, buttonLeftArrow, buttonRightArrow)

void GiftPackTimeSalePager::Show(std::vector<MstGiftPack> packs, GiftPackTimeSaleItem::Seller seller,
                                 bool hasArrows) {
  _packs = std::move(packs);
  _seller = std::move(seller);
  rootArrowButton->SetActive(hasArrows);
  if (!_packs.empty()) ShowAt(0);
}

void GiftPackTimeSalePager::ShowAt(int index) {
  timeSaleItem->SetUI(_packs.at(index), _seller);
  buttonLeftArrow->interactable = index > 0;
  buttonRightArrow->interactable = index + 1 < std::ssize(_packs);
  buttonLeftArrow->OnlyOnClick(this, [this, index] { ShowAt(index - 1); });
  buttonRightArrow->OnlyOnClick(this, [this, index] { ShowAt(index + 1); });
}
