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

MstGiftPack::MstGiftPack(const APIResult& result) : Raw(result) { result.Into(*this); }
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
const std::vector<MstGiftPackGiftSet>& MstGiftPack::GetGiftSetList() const {
  if (!_giftSetList) _giftSetList = Raw["gift_set_data"].Rows<MstGiftPackGiftSet>();
  return *_giftSetList;
}
const MstGiftPack::RewardDetailData& MstGiftPack::GetRewardDetailData() const {
  if (_rewardDetailData) return *_rewardDetailData;
  _rewardDetailData = std::make_shared<RewardDetailData>();
  auto& detail = *_rewardDetailData;
  detail.Raw = Raw["reward_detail_data"];
  if (detail.Raw.IsNil()) return detail;
  detail.Raw.Into(detail);
  for (auto& item : detail.Raw["items"].Rows()) {
    auto& level = detail.LevelList.emplace_back();
    item.Into(level);
    level.normalGift = item["normal"].Rows<MstGiftPackGiftSet>();
    level.premiumGift = item["premium"].Rows<MstGiftPackGiftSet>();
    level.premium2Gift = item["premium2"].Rows<MstGiftPackGiftSet>();
  }
  detail.selectData = detail.Raw["select_data"].Rows<MstGiftPackRewardSelect>();
  return detail;
}

MASTER_TABLE("MstGiftSelect", MASTER_GIFT_SELECT)
