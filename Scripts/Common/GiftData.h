// A reward as the game server describes it: a kind, the id of the thing, an amount and two details.
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"

class APIResult;
struct UserUnitStatus;
template <class R>
class RecordList;

struct GiftData {
  ENUM_IN_CLASS(GiftType, UNIT = 1, EQUIP, ITEM, USER_EXP, TREASURE, ARTIFACT, FAVORITE_ICON_FRAME, BADGE,
                TYPE_SELECT_BOX = 10, VIP_POINT = 12, INTERIOR, MEDAL, EXTRA_ICON_FRAME, SCENARIO,
                ACHIEVEMENT_POINT, SUGOROKU, MUSIC = 20, DREAM_TOUR_ENERGY)
  static constexpr int VIP_IMAGE_RANK = 4, GUILD_FUND_IMAGE_RANK = 4;  // the frames they are drawn with

  GiftType Type = GiftType::ITEM;
  int ID = 0;
  int64_t Amount = 0;
  int DetailID1 = 0, DetailID2 = 0;  // rank and level of a unit, camp and level of an equipment
  bool IsGet = false;                // already received
  bool IsRewardUp = false;           // raised by an event

  GiftData() = default;
  GiftData(GiftType type, int id, int64_t amount, int detail1 = 0, int detail2 = 0, bool isGet = false,
           bool isRewardUp = false)
      : Type(type),
        ID(id),
        Amount(amount),
        DetailID1(detail1),
        DetailID2(detail2),
        IsGet(isGet),
        IsRewardUp(isRewardUp) {}
  explicit GiftData(const APIResult& reply, bool isGet = false);
  bool operator==(const GiftData&) const = default;

  static std::vector<GiftData> SetGiftDataListFromAPIResultList(const APIResult& list);  // `Rows<GiftData>`
  // What a reply has credited, what it has sent to the mailbox, and the idols that are new to the player.
  struct AddAndSend {
    std::vector<GiftData> added, sent, newUnits;
  };
  // For lists under keys of their own; `GrantedBy` knows the usual ones.
  static AddAndSend SetGiftDataAddAndSendList(const APIResult& reply, const std::string& addKey,
                                              const std::string& sendKey);
  static AddAndSend SetGiftDataAddAndSendList(const APIResult& reply, const std::string& addKey,
                                              const std::string& sendKey,
                                              const RecordList<UserUnitStatus>& beforeUserUnitStatusList);
  // Equal rewards as one, except units.
  static std::vector<GiftData> MergeSameGift(const std::vector<GiftData>& giftDataList);

  static std::string GetGiftName(GiftType type, int id);
  static std::string GetGiftDescription(GiftType type, int id);
};

// The rewards that a reply, or a map in it, brings under "AddGift" and "SendGift", in whatever case.
GiftData::AddAndSend GrantedBy(const APIResult& reply);
GiftData::AddAndSend GrantedBy(const APIResult& reply, const RecordList<UserUnitStatus>& idolsBefore);
