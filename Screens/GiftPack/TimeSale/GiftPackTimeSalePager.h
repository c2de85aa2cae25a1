// Shows one of some time sales, with arrows to the others.
#pragma once
#include "Engine/Engine.h"
#include "Screens/GiftPack/TimeSale/GiftPackTimeSaleItem.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

class GiftPackTimeSalePager : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(std::vector<MstGiftPack> packs, GiftPackTimeSaleItem::Seller seller, bool hasArrows);

 private:
  void ShowAt(int index);

  Engine::Ptr<GiftPackTimeSaleItem> timeSaleItem;
  Engine::Ptr<Engine::SceneObject> rootArrowButton;
  Engine::Ptr<Engine::Button> buttonLeftArrow, buttonRightArrow;

  std::vector<MstGiftPack> _packs;
  GiftPackTimeSaleItem::Seller _seller;
};
