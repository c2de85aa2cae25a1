#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Map.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"

// A line of what a pack holds.
struct MstGiftPackGiftSet {
  int id = 0;  // line id; a select box's choice is reported against it
  int gift_set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  int is_bonus = 0;  // 1 marks a bonus line (the growth pages look for a bonus unit line)
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, is_bonus)

  GiftData ToGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
  static std::string AddBonusName(const std::string& bonusName, const std::string& name, int64_t amount);
  using SelectDict = Engine::Map<int, int>;  // from the id of a line to that of its choice
  static std::string SerializeSelectBoxSelectDict(const SelectDict& selectIdDic);
  // The choices of the select boxes, line by line: false when one is missing or reported twice.
  static std::pair<bool, SelectDict> ValidateSelectBox(const std::vector<std::pair<int, int>>& choices);
  bool IsExistUnitData() const;  // among the choices of this line
  bool IsAllUnitData() const;
};

// A choice of a select box.
struct MstGiftSelect {
  int id = 0;           // choice id; sent as the chosen value
  int gift_set_id = 0;  // select box the choice belongs to (equals the box line's gift_id)
  int gift_type = 0;    // reward kind of the choice (GiftData::GiftType; UNIT 1 makes it a unit choice)
  int gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  int show_recommend = 0;  // > 0 shows a recommended mark on the choice
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, show_recommend)
  static constexpr auto KEY = &MstGiftSelect::id;

  GiftData ToGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
  bool IsShowRecommend() const;
};

// One selectable reward of a reward pass, a map of the detail's "select_data" list.
struct MstGiftPackRewardSelect {
  int select_id = 0;  // id of the selectable reward; compared with user_select_id
  int reward_id = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0;
  FIELDS(select_id, reward_id, gift_type, gift_id)
};

// One banner tab of the event-pack and gacha-pack pages.
struct MstGiftPackTab {
  int relation_category = 0;  // pack category that the tab shows
  int pack_id = 0;
  int group_id = 0;  // tab group; tabs of one group share a banner row
  std::string tab_name;
  int tab_type = 0;
  std::string banner_path;
  int priority = 0;
  Engine::DateTime open;   // first moment the tab's banner is shown
  Engine::DateTime close;  // moment from which the banner is no longer shown
  FIELDS(relation_category, pack_id, group_id, tab_name, tab_type, banner_path, priority, open, close)

  bool IsSame(const MstGiftPackTab* other) const {
    return other && other->relation_category == relation_category && other->pack_id == pack_id &&
           other->group_id == group_id;
  }
};

// The running daily-purchase roulette campaign.
struct MstGiftPackDailyPaymentBonus {
  int gift_pack_bonus_id = 0;
  int64_t lot_id = 0;       // key of the campaign's roulette cells in MstGiftPackDailyPaymentBonusLot
  int payment_item_id = 0;  // item that one roulette spin costs; its owned amount is the number of spins left
  int image_id = 0;
  Engine::DateTime open, close;
  FIELDS(gift_pack_bonus_id, lot_id, payment_item_id, image_id, open, close)

  bool IsEmpty() const { return !gift_pack_bonus_id || !lot_id; }
};

// One roulette cell.
struct MstGiftPackDailyPaymentBonusLot {
  int64_t lot_id = 0;
  int order_id = 0;    // cell number; drawn cells are recorded by it
  int is_feature = 0;  // non-zero highlights the cell as a featured prize
  int gift_type = 0;   // reward kind (GiftData::GiftType)
  int gift_id = 0;     // reward id (the cells show items)
  int detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(lot_id, order_id, is_feature, gift_type, gift_id, detail_id_1, detail_id_2, amount)

  GiftData ToGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};

struct MstGiftPackEvent {
  int id = 0, category = 0, priority = 0, event_item_id = 0;
  std::string name;
  Engine::DateTime display_close_time, open_time, close_time;
  FIELDS(id, category, priority, event_item_id, name, display_close_time, open_time, close_time)
};

struct MstGiftPackTimeSaleGroup {
  int a_set_gift_pack_id = 0, b_set_gift_pack_id = 0, bg_image_id = 0;
  FIELDS(a_set_gift_pack_id, b_set_gift_pack_id, bg_image_id)
};

// What a pass gives while it runs.
struct MstUserSubscription {
  int subscription_id = 0, subscription_type = 0;
  std::string detail_text;
  FIELDS(subscription_id, subscription_type, detail_text)
  static constexpr auto KEY = &MstUserSubscription::subscription_id;
};

// A pack on sale, built from the map in which a shop lists it. Some of its keys are read when they are asked
// for.
class MstGiftPack {
 public:
  struct RewardLevelData {
    int level = 0, need_point = 0, is_normal_receive = 0, is_premium_receive = 0, is_premium2_receive = 0,
        is_enough_point = 0;
    FIELDS(level, need_point, is_normal_receive, is_premium_receive, is_premium2_receive, is_enough_point)
    std::vector<MstGiftPackGiftSet> normalGift, premiumGift, premium2Gift;
  };
  // The points and levels of a reward pass.
  struct RewardDetailData {
    int item_id = 0, point = 0, min_level = 0, max_level = 0;
    Engine::DateTime reset_time;
    int user_select_id = 0, default_select_id = 0, is_receivable = 0;
    FIELDS(item_id, point, min_level, max_level, reset_time, user_select_id, default_select_id, is_receivable)
    std::vector<MstGiftPackRewardSelect> selectData;
    std::vector<RewardLevelData> LevelList;
    APIResult Raw;
    bool HasSelectReward() const { return !selectData.empty() || user_select_id > 0; }
    bool IsSelectBoxFixed() const { return selectData.empty() && user_select_id > 0; }
  };

  int gift_pack_id = 0;
  int category = 0;                  // GiftPackConst::Category
  int is_premium = 0, tag_type = 0;  // tags: 1 bargain, 2 recommended
  int payment_type = 0;              // 1 the platform's currency, 2 gems, 3 gold
  int64_t price = 0;
  int limit_num = 0;   // purchases in a period; 0 means without limit
  int limit_time = 0;  // beginner packs: minutes since the account was made
  int pack_id = 0;
  std::string name;
  int priority = 0, image_id = 0;
  std::string description;
  Engine::DateTime new_close_time, close_time;
  int purchase_count = 0;
  bool can_purchase = false;
  FIELDS(gift_pack_id, category, is_premium, tag_type, payment_type, price, limit_num, limit_time, pack_id,
         name, priority, image_id, description, new_close_time, close_time, purchase_count, can_purchase)
  APIResult Raw;

  MstGiftPack() = default;
  explicit MstGiftPack(const APIResult& result);

  bool isFree() const { return price == 0; }
  bool isNew() const;
  int LeftCount() const { return limit_num > purchase_count ? limit_num - purchase_count : 0; }
  bool IsOpenCycleDayChanged() const { return (category == 101 && pack_id > 0) || category == 801; }
  bool IsEnoughPrice() const;
  const std::vector<MstGiftPackGiftSet>& GetGiftSetList() const;
  const RewardDetailData& GetRewardDetailData() const;
  // Optional keys: "sale_close_time", "frame_type", "is_open_premium" and others.
  template <class T>
  T GetValue(const std::string& key, T defaultValue) const {
    return Raw[key].Or(defaultValue);
  }
  template <class T>
  bool TryGetValue(const std::string& key, T& value, T defaultValue) const {
    const Engine::Value raw = Raw[key];
    value = raw.Or(defaultValue);
    return !raw.IsNil() && raw.Convert(value) == Engine::Conversion::OK;
  }

 private:
  mutable std::optional<std::vector<MstGiftPackGiftSet>> _giftSetList;
  mutable std::shared_ptr<RewardDetailData> _rewardDetailData;
};
