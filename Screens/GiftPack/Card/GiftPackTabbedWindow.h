// Sells packs outside the shop.
#pragma once
#include "Screens/GiftPack/Card/GiftPackListContentManager.h"
#include "Scripts/Common/Window/VantorWindow.h"

class APIResult;

class GiftPackTabbedWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const APIResult& apiResult, GiftPackListContentManager::Seller seller);

 private:
  Engine::Ptr<GiftPackListContentManager> giftPackTabbedContentManager;
};
