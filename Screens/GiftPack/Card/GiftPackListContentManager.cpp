#include "Screens/GiftPack/Card/GiftPackListContentManager.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/Card/GiftPackConfirmWindow.h"
#include "Screens/GiftPack/Card/GiftPackContent.h"
#include "Screens/GiftPack/GiftPackCatalog.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/Countdown.h"

using namespace Engine;

COMPONENT(GiftPackListContentManager)
FIELDS_IN(GiftPackListContentManager, Component, _countdown, _cards)

GiftPackListContentManager::GiftPackListContentData::GiftPackListContentData(const APIResult& record)
    : GiftPackListContentData(WithLineBreaks(record["label"].Or("")),
                              GiftPackCatalog::PacksOf(record["items"]),
                              record["close_time"].Or(DateTime())) {}

void GiftPackListContentManager::Init(const APIResult& apiResult, Seller seller) {
  _seller = std::move(seller);
  for (auto& list : _seller.AcquireTabContent(apiResult)) _closeTime = std::max(_closeTime, list.CloseTime);
  _countdown->TextFunction = [](TimeSpan left) { return TimeSpanExtensions::ToDaysAndClock(left); };
  _countdown->CountTo(_closeTime);
  RefreshGiftPackList(apiResult);
}

void GiftPackListContentManager::RefreshGiftPackList(const APIResult& result) {
  std::vector<MstGiftPack> packs;
  for (auto& list : _seller.AcquireTabContent(result))
    std::ranges::move(list.MstGiftPackList, std::back_inserter(packs));
  _cards->DestroyChildren();
  for (auto& pack : GiftPackContent::PremiumFirst(std::move(packs))) {
    auto card = GiftPackContent::Create(_cards);
    card->Init(pack, {this, [this, pack] { Purchase(pack); }});
    card->RefuseAfterClose(pack, _seller.OnOverCloseTime);
  }
}

bool GiftPackListContentManager::TellIfClosed() {
  const bool isClosed = ServerTimeKeeper::Inst().IsCheckOver(_closeTime);
  if (isClosed) _seller.OnOverCloseTime();
  return isClosed;
}

void GiftPackListContentManager::Purchase(const MstGiftPack& pack) {
  if (TellIfClosed()) return;
  GiftPackConfirmWindow::ConfirmUnlessFree(
      pack, pack.can_purchase && pack.IsEnoughPrice(),
      {this, [this, pack](const GiftPackConfirmWindow::Choices& choices) {
         if (!TellIfClosed()) _seller.OnPurchase(pack, choices, this);
       }});
}
