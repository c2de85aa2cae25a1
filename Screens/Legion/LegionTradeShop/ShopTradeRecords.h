// The goods of the tour's trade shop: what is exchanged for coins, and the lots of its lottery.
#pragma once
#include "Scripts/Common/MasterData/MstMarket.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserShopTrade.h"
#include "Scripts/Common/UserData/UserStatus.h"

struct ShopTradeExchange {
  explicit ShopTradeExchange(const APIResult& entry);
  int PurchaseCount() const { return UserShopTradeData ? UserShopTradeData->purchase_count : 0; }
  bool HasLimit() const { return MstShopTradeData.limit_num >= 1; }
  bool CanPurchase() const { return !HasLimit() || PurchaseCount() < MstShopTradeData.limit_num; }

  MstShopTrade MstShopTradeData;
  std::optional<UserShopTrade> UserShopTradeData;
  bool IsBadge;
};

// Everybody who enters draws a number; the largest wins, and the others get their coins back.
struct ShopTradeLegionTrade {
  enum class BidState { IN_PROGRESS = 1, FINISHED };

  explicit ShopTradeLegionTrade(const APIResult& lot);
  BidState State() const { return CanBid ? BidState::IN_PROGRESS : BidState::FINISHED; }
  bool IsOpen() const { return CanBid && !IsOverTime; }
  bool IsTrade() const {
    return IsOverTime && TopScore <= 0 && !TopUserStatus;
  }  // it closed without an entry

  MstShopTrade MstShopTradeData;
  int TradeID;
  int64_t TopUserID;
  int TopScore, MyScore;
  bool CanBid, Bid, IsBadge;
  Engine::DateTime LimitTime;
  bool IsOverTime;  // when it was read
  std::optional<UserStatus> TopUserStatus;
};
