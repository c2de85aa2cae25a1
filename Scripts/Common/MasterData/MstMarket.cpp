#include "Scripts/Common/MasterData/MstMarket.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/NumberList.h"

MstMarketCategory::MstMarketCategory(const APIResult& reply)
    : market_category(reply["market_category"].Or(0)),
      name(reply["name"].Or("")),
      update_type(reply["update_type"].Or(0)),
      update_max(reply["update_max"].Or(0)),
      reset_item_amounts(NumbersOf<int64_t>(reply["reset_item_amount"].Or(""))) {}
