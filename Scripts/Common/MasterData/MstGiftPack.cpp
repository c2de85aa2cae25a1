#include "Scripts/Common/MasterData/MstGiftPack.h"

#include "Engine/Data/Text.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserItemManager.h"

std::string MstGiftPackGiftSet::AddBonusName(const std::string& bonusName, const std::string& name,
                                             int64_t amount) {
  return bonusName + (bonusName.empty() ? "" : ",") + name + "x" + std::to_string(amount);
}
std::string MstGiftPackGiftSet::SerializeSelectBoxSelectDict(const SelectDict& selectIdDic) {
  std::string text;
  for (auto& [line, choice] : selectIdDic)
    text += (text.empty() ? "" : "_") + std::to_string(line) + "_" + std::to_string(choice);
  return text;
}
std::pair<bool, MstGiftPackGiftSet::SelectDict> MstGiftPackGiftSet::ValidateSelectBox(
    const std::vector<std::pair<int, int>>& choices) {
  SelectDict dict;
  for (auto [line, choice] : choices)
    if (!line || !choice || !dict.TryAdd(line, choice)) return {false, dict};
  return {true, dict};
}
bool MstGiftPackGiftSet::IsExistUnitData() const {
  return MasterData::Inst().MASTER_GIFT_SELECT.Find(&MstGiftSelect::gift_set_id, gift_id,
                                                    &MstGiftSelect::gift_type, 1);
}
bool MstGiftPackGiftSet::IsAllUnitData() const {
  for (auto& choice : MasterData::Inst().MASTER_GIFT_SELECT.All(&MstGiftSelect::gift_set_id, gift_id))
    if (choice.gift_type != 1) return false;
  return true;
}
bool MstGiftSelect::IsShowRecommend() const {
  return show_recommend > 0 || (gift_type == 3 && (gift_id == 3070001 || gift_id == 3070002));
}

// Values that do not fit read as their defaults: a pack with an odd key is still a pack.
MstGiftPack::MstGiftPack(const Engine::Value& result) : Raw(result) {
  auto number = [&](const char* key, int& field) { field = result[key].Or(0); };
  number("gift_pack_id", gift_pack_id);
  number("category", category);
  number("is_premium", is_premium);
  number("tag_type", tag_type);
  number("payment_type", payment_type);
  number("limit_num", limit_num);
  number("limit_time", limit_time);
  number("pack_id", pack_id);
  number("priority", priority);
  number("image_id", image_id);
  number("purchase_count", purchase_count);
  price = result["price"].Or(int64_t(0));
  name = result["name"].Or("");
  description = result["description"].Or("");
  new_close_time = result["new_close_time"].Or(Engine::DateTime());
  close_time = result["close_time"].Or(Engine::DateTime());
  can_purchase = result["can_purchase"].Or(false);
}
bool MstGiftPack::isNew() const { return !ServerTimeKeeper::Inst().IsCheckOver(new_close_time); }
bool MstGiftPack::IsEnoughPrice() const {
  switch (payment_type) {
    case 1:
      return true;
    case 2:
      return UserItemManager::GetTotalGemAmount() >= price;
    case 3:
      return UserItemManager::GetAmount(AppConstData::Item::ItemId::GOLD, true) >= price;
    default:
      return false;
  }
}
static std::vector<MstGiftPackGiftSet> GiftSetsOf(const Engine::Value& list) {
  Table<MstGiftPackGiftSet> rows(list);
  return {rows.begin(), rows.end()};
}
const std::vector<MstGiftPackGiftSet>& MstGiftPack::GetGiftSetList() const {
  if (!_giftSetList) _giftSetList = GiftSetsOf(Raw["gift_set_data"]);
  return *_giftSetList;
}
const MstGiftPack::RewardDetailData& MstGiftPack::GetRewardDetailData() const {
  if (_rewardDetailData) return *_rewardDetailData;
  _rewardDetailData = std::make_shared<RewardDetailData>();
  auto& detail = *_rewardDetailData;
  detail.Raw = Raw["reward_detail_data"];
  if (detail.Raw.IsNil()) return detail;
  Engine::Fill(detail, detail.Raw);
  for (auto& item : APIResult(detail.Raw).GetNestResultList("items")) {
    auto& level = detail.LevelList.emplace_back();
    Engine::Fill(level, item);
    level.normalGift = GiftSetsOf(item["normal"]);
    level.premiumGift = GiftSetsOf(item["premium"]);
    level.premium2Gift = GiftSetsOf(item["premium2"]);
  }
  Table<MstGiftPackRewardSelect> choices(detail.Raw["select_data"]);
  detail.selectData = {choices.begin(), choices.end()};
  return detail;
}

MASTER_TABLE("MstGiftSelect", MASTER_GIFT_SELECT)
