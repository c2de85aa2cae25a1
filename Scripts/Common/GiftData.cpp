/*
 * Turns the reward lists of server replies into records, and looks up the names and descriptions
 * of rewards in the master tables. `GrantedBy` finds the spelling of the keys and passes them on
 * to the functions that read the lists; given the idols owned earlier, these also pick out the new
 * ones. Merging and the text lookups work on the finished records and need no reply.
 */
#include "Scripts/Common/GiftData.h"

#include <algorithm>
#include <tuple>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstProfile.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserUnit.h"

// Fields that a reply leaves out fall back to an item with id 0 and amount 0. `isGet` comes from
// the caller and is not read from the reply.
GiftData::GiftData(const APIResult& reply, bool isGet)
    : Type(GiftType(reply["gift_type"].Or(int(GiftType::ITEM)))),
      ID(reply["gift_id"].Or(0)),
      Amount(reply["amount"].Or(int64_t(0))),
      DetailID1(reply["detail_id_1"].Or(0)),
      DetailID2(reply["detail_id_2"].Or(0)),
      IsGet(isGet),
      IsRewardUp(reply["is_reward_up"].Or(0) != 0) {}

std::vector<GiftData> GiftData::SetGiftDataListFromAPIResultList(const APIResult& list) {
  return list.Rows<GiftData>();
}
GiftData::AddAndSend GiftData::SetGiftDataAddAndSendList(const APIResult& reply, const std::string& addKey,
                                                         const std::string& sendKey) {
  return {reply[addKey].Rows<GiftData>(), reply[sendKey].Rows<GiftData>(), {}};
}
GiftData::AddAndSend GiftData::SetGiftDataAddAndSendList(const APIResult& reply, const std::string& addKey,
                                                         const std::string& sendKey,
                                                         const RecordList<UserUnitStatus>& before) {
  auto gifts = SetGiftDataAddAndSendList(reply, addKey, sendKey);
  // Only credited units count as new, not those sent to the mailbox. `before` must be the list as
  // it was before this reply was taken into it, or no idol would look new. The search by ID keeps
  // an idol that comes twice in one reply from being listed twice: units 7, 7 and 9 with 9 already
  // owned give just one entry, for 7.
  for (auto& gift : gifts.added)
    if (gift.Type == GiftType::UNIT && !before.Contains(gift.ID) &&
        std::ranges::find(gifts.newUnits, gift.ID, &GiftData::ID) == gifts.newUnits.end())
      gifts.newUnits.push_back(gift);
  return gifts;
}

// The `other` spelling wins if the reply has both; `usual` is also the answer when it has neither.
static const char* KeyOf(const APIResult& reply, const char* usual, const char* other) {
  return reply.ContainsKey(other) ? other : usual;
}
GiftData::AddAndSend GrantedBy(const APIResult& reply) {
  return GiftData::SetGiftDataAddAndSendList(reply, KeyOf(reply, "AddGift", "addGift"),
                                             KeyOf(reply, "SendGift", "sendGift"));
}
GiftData::AddAndSend GrantedBy(const APIResult& reply, const RecordList<UserUnitStatus>& idolsBefore) {
  return GiftData::SetGiftDataAddAndSendList(reply, KeyOf(reply, "AddGift", "addGift"),
                                             KeyOf(reply, "SendGift", "sendGift"), idolsBefore);
}

// Groups keep the place of their first reward.
std::vector<GiftData> GiftData::MergeSameGift(const std::vector<GiftData>& giftDataList) {
  // Rewards are the same if kind, id, both details and `IsGet` agree. `IsRewardUp` is no part of
  // the key, so a merged reward keeps the flag of the first one in its group.
  Engine::Map<std::tuple<int, int, int, int, int>, std::vector<GiftData>> groups;
  for (auto& gift : giftDataList) {
    auto& group = groups[{int(gift.Type), gift.ID, gift.DetailID1, gift.DetailID2, int(gift.IsGet)}];
    // Units are appended one by one, so equal ones end up side by side but stay separate. Others
    // add to the first entry: item 5 x3, item 7 x1, item 5 x2 become item 5 x5, item 7 x1.
    if (group.empty() || gift.Type == GiftType::UNIT)
      group.push_back(gift);
    else
      group[0].Amount += gift.Amount;
  }
  std::vector<GiftData> merged;
  for (auto& [key, group] : groups) merged.insert(merged.end(), group.begin(), group.end());
  return merged;
}

// An id without a row gives an empty text, so callers need no check of their own. This works for
// any table whose rows have a `name`.
template <class R>
static std::string NameOf(const R* row) {
  return row ? row->name : "";
}
template <class R>
static std::string DescriptionOf(const R* row) {
  return row ? row->description : "";
}
std::string GiftData::GetGiftName(GiftType type, int id) {
  auto& master = MasterData::Inst();
  switch (type) {
    case GiftType::UNIT: {
      auto* unit = master.MASTER_UNIT_LIST.Find(id);
      // An idol is told apart by her dress, which follows her name in brackets; enemies go by the
      // name alone.
      return !unit ? "" : unit->is_enemy ? unit->name : unit->name + "【" + unit->dress_name + "】";
    }
    case GiftType::EQUIP:
      return NameOf(master.MASTER_EQUIPMENT_LIST.Find(id));
    case GiftType::ITEM:
      return NameOf(master.MASTER_ITEM_LIST.Find(id));
    case GiftType::ARTIFACT:
      return NameOf(master.MASTER_ARTIFACT_LIST.Find(id));
    case GiftType::FAVORITE_ICON_FRAME:
      return NameOf(master.MASTER_FAVORITE_ICON_FRAME_LIST.Find(id));
    case GiftType::BADGE:
      return NameOf(master.MASTER_EVENT_BADGE_LIST.Find(id));
    case GiftType::INTERIOR:
      return NameOf(master.MASTER_HOTEL_INTERIOR.Find(id));
    // Points have no table, so the id is not looked at.
    case GiftType::VIP_POINT:
      return "VIPポイント";
    default:
      return "";
  }
}
// Covers fewer kinds than `GetGiftName`: a badge or an interior, for instance, has a name there
// but an empty description here.
std::string GiftData::GetGiftDescription(GiftType type, int id) {
  auto& master = MasterData::Inst();
  switch (type) {
    case GiftType::UNIT:
      return DescriptionOf(master.MASTER_UNIT_LIST.Find(id));
    case GiftType::EQUIP:
      return DescriptionOf(master.MASTER_EQUIPMENT_LIST.Find(id));
    case GiftType::ITEM:
      return DescriptionOf(master.MASTER_ITEM_LIST.Find(id));
    case GiftType::ARTIFACT:
      return DescriptionOf(master.MASTER_ARTIFACT_LIST.Find(id));
    default:
      return "";
  }
}
