/*
 * Sends the request that uses or sells an item, then presents what came back. The results are read
 * from the user data after the request, so the order of steps in Send matters. Another function
 * counts usable stock, taking limited and permanent items from different places.
 */
#include "Screens/Bag/ItemUse.h"

#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItem.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

namespace ItemUse {

static std::vector<GiftData> GiftsOf(const RecordList<UserRandomItemResult>& results) {
  std::vector<GiftData> gifts;
  for (auto& result : results)
    gifts.emplace_back(GiftData::GiftType(result->gift_type), result->gift_id, result->amount,
                       result->detail_id_1, result->detail_id_2);
  return gifts;
}

// The arguments are taken by value because the coroutine goes on after the call that started it
// has returned.
Task<> Send(std::string operation, Value::Map parameters, Action<> onUsed, Token cancel, Idols idols) {
  auto& user = UserData::Inst();
  // Taken before the request, as afterwards the list could already hold the idols just gained and
  // none would look new.
  const auto known = user.USER_UNIT_STATUS_LIST;
  co_await Server::Change("Item", std::move(operation), std::move(parameters));
  Common::Inst()->GlobalMenu()->UpdateView();

  std::vector<GiftData> added = GiftsOf(user.USER_RANDOM_ITEM_RESULT_LIST), newIdols;
  for (auto& gift : added) {
    if (gift.Type != GiftData::GiftType::UNIT) continue;
    // Done before the gift is copied below, so that both lists show level 1.
    if (idols == Idols::AT_FIRST_LEVEL) gift.DetailID2 = 1;
    // An idol drawn twice in one request is introduced once, yet both draws stay among the added
    // rewards.
    if (known.Contains(gift.ID) || std::ranges::count(newIdols, gift.ID, &GiftData::ID)) continue;
    newIdols.push_back(idols == Idols::NEW_AS_ELITE
                           ? GiftData(gift.Type, gift.ID, 1, int(AppConstData::Unit::Rank::ELITE), 1)
                           : gift);
  }
  ShowRewards(
      {.added = added, .sent = GiftsOf(user.USER_RANDOM_ITEM_SEND_RESULT_LIST), .newUnits = newIdols});
  // Runs before the token is checked, so a caller that has been cancelled meanwhile still learns
  // that the item was used.
  onUsed();
  cancel.Check();
}

int64_t OwnedAmount(const MstItem& item) {
  return item.IsLimitedItem() ? UserItemManager::GetAmountLimited(item.base_item_id)
                              : UserItemManager::GetAmount(item.item_id, true);
}

}  // namespace ItemUse
