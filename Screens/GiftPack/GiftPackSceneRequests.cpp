// The purchases and claims of the premium shop.
#include "Screens/EventScenario/ChronicleLinks.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/Market/MarketCategories.h"
#include "Screens/Unit/Memory/MemoryPieceDetailWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Payment/PaymentHandler.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

static void OfferToOpenMemory(const std::vector<GiftData>& added) {
  const auto first = std::ranges::find(added, GiftData::GiftType::ITEM, &GiftData::Type);
  auto* item = first != added.end() ? MasterData::Inst().MASTER_ITEM_LIST.Find(first->ID) : nullptr;
  if (!item || !item->IsMemoryPiece()) return;
  AskYesNo({.Title = "確認",
            .Message = "メモリーピースを獲得しました\n使用すると、メモリーが解放されます",
            .YesButtonText = "使用する"})
      .IfYes([id = item->item_id] { ShowWindow<MemoryPieceDetailWindow>(id); });
}

// The way back from the stories leads to the same pass.
Task<> GiftPackSceneManager::OfferToReadStory(int eventId, int selectSubMenuKey) {
  const bool isWanted = co_await AskYesNo({.Title = "ストーリー解放",
                                           .Message = "ストーリーが解放されました",
                                           .YesButtonText = "ストーリーへ"})
                            .With(token());
  if (!isWanted || !ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_THEATER_ROOM))
    co_return;
  _parameters->SetValue(GiftPackConst::SelectSubMenuKey, selectSubMenuKey);
  co_await ChronicleLinks::OpenStories(eventId);
}

void GiftPackSceneManager::ShowReward(const GiftData::AddAndSend& gifts) {
  GiftPackGifts::Present(gifts, {this, [added = gifts.added] { OfferToOpenMemory(added); }});
}

Task<> GiftPackSceneManager::RequestPurchase(MstGiftPack giftPack, Choices selectIdDic, bool isContinuous) {
  const auto purchase =
      co_await PaymentHandler::RequestPurchase(std::move(giftPack), token(), {}, std::move(selectIdDic));
  if (!purchase.IsBought()) co_return;
  RefreshApiResult(purchase.Result);
  if (!isContinuous) ShowReward(purchase.Gifts);
}

Task<> GiftPackSceneManager::Refresh(std::string operation) {
  RefreshApiResult(co_await Server::Change("GiftPack", std::move(operation)).With(token()));
}

Task<> GiftPackSceneManager::UpdateGiftPackDataByPassingLimitTime() {
  Tell(GiftPackConst::OVER_CLOSE_TIME_ERROR_MESSAGE);
  return Refresh("UpdateGiftPackData");
}

Task<> GiftPackSceneManager::SelectReward(int giftPackId, int selectId) {
  const APIResult reply = co_await Server::Change("GiftPack", "setRewardSelect",
                                                  {{"gift_pack_id", giftPackId}, {"select_id", selectId}})
                              .With(token());
  _catalog.MarkChosen(giftPackId);
  RefreshApiResult(reply);
}

// ---------------------------------------------------------------- claims
Task<> GiftPackSceneManager::Claim(std::string operation, Value::Map parameters) {
  const auto [reply, gifts] =
      co_await GiftPackGifts::Claim(std::move(operation), std::move(parameters), token());
  RefreshApiResult(reply);
  ShowReward(gifts);
}

Task<> GiftPackSceneManager::GetGiftPackStageProgress(int giftPackId, int stageProgressId) {
  return Claim("receiveGiftPackStageProgress",
               {{"gift_pack_id", giftPackId}, {"stage_progress_id", stageProgressId}});
}

Task<> GiftPackSceneManager::GetGiftPackStageProgressAll(int giftPackId,
                                                         std::vector<int> stageProgressIdList) {
  return Claim("receiveAllGiftPackStageProgress",
               {{"gift_pack_id", giftPackId}, {"stage_progress_id_list", Join("_", stageProgressIdList)}});
}

Task<> GiftPackSceneManager::GetGiftMonthlyLicense(int giftPackId) {
  return Claim("getGiftMonthlyLicense", {{"gift_pack_id", giftPackId}});
}

Task<> GiftPackSceneManager::AddRewardPack(int giftPackId, int level, int selectSubMenuKey) {
  return AddGiftRewardRoutine("addGiftReward", {{"gift_pack_id", giftPackId}, {"level", level}},
                              selectSubMenuKey, {});
}

Task<> GiftPackSceneManager::GetAllGiftRoutine(int giftPackId, int selectSubMenuKey, Action<> accept) {
  return AddGiftRewardRoutine("getAllGift", {{"gift_pack_id", giftPackId}}, selectSubMenuKey, accept);
}

// A story is no reward to show: the player is asked afterwards whether to read it.
Task<> GiftPackSceneManager::AddGiftRewardRoutine(std::string operation, Value::Map parameters,
                                                  int selectSubMenuKey, Action<> accept) {
  auto [reply, gifts] = co_await GiftPackGifts::Claim(std::move(operation), std::move(parameters), token());
  auto isStory = [](const GiftData& gift) { return gift.Type == GiftData::GiftType::SCENARIO; };
  Action<> onEnd;
  if (auto story = std::ranges::find_if(gifts.added, isStory); story != gifts.added.end())
    onEnd = {this, [this, selectSubMenuKey, eventId = story->DetailID1] {
               return OfferToReadStory(eventId, selectSubMenuKey);
             }};
  std::erase_if(gifts.added, isStory);
  ShowRewards({.added = gifts.added, .sent = gifts.sent}).Then(onEnd);
  accept();
  RefreshApiResult(reply);
}
