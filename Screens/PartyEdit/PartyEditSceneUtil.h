// What a team is worth as a team: the bonus that idols of one label earn together, and who follows whom.
#pragma once
#include <array>
#include <map>
#include <span>
#include <utility>

#include "Scripts/Common/AppConstData.h"

// Who stands in a slot; empty when the id is 0.
struct PartySlotData {
  int64_t UserUnitRefId = 0;
  int UserUnitRefType = 0;  // AppConstData::Unit::UnitRefType
  bool IsEmpty() const { return UserUnitRefId <= 0; }
  auto operator<=>(const PartySlotData&) const = default;
};

class PartyEditSceneUtil {
 public:
  using Camp = AppConstData::Unit::Camp;
  using CampAndCount = std::pair<Camp, int>;
  ENUM_IN_CLASS(SameCampPartyBonusType, NO_BONUS, THREE, FULL_HOUSE, FOUR, FIVE)
  // The size of the largest group, KELDRA left out, then the number of KELDRA idols.
  ENUM_IN_CLASS(PartyBonusShowType, NO_BONUS, NOT_KELDRA_0_KELDRA_1, NOT_KELDRA_0_KELDRA_2,
                NOT_KELDRA_0_KELDRA_3, NOT_KELDRA_0_KELDRA_4, NOT_KELDRA_0_KELDRA_5, NOT_KELDRA_3_KELDRA_0,
                NOT_KELDRA_3_KELDRA_1, NOT_KELDRA_3_KELDRA_2, NOT_KELDRA_3_NOT_KELDRA_2,
                NOT_KELDRA_4_KELDRA_0, NOT_KELDRA_4_KELDRA_1, NOT_KELDRA_5_KELDRA_0)

  // The two groups that the icon shows; the camp ALL and 0 for none.
  static std::pair<CampAndCount, CampAndCount> GetBonusCampAndCountFromUnitIDList(
      std::span<const int> unitIds);
  using CampCounts = std::array<int, 8>;  // how many idols there are of each camp
  static PartyBonusShowType GetPartyBonusShowType(const CampCounts& counts);
  static PartyBonusShowType GetPartyBonusShowTypeFromUnitIDList(std::span<const int> unitIds);
  static PartyBonusShowType GetPartyBonusShowTypeFromUserUnitIDList(std::span<const int64_t> userUnitIds);
  static SameCampPartyBonusType GetSameCampPartyBonusType(PartyBonusShowType type);
  static int GetKeldraUnitCount(PartyBonusShowType type);

  // The slot whose idol a follower follows.
  class FollowUserUnitData {
   public:
    void Add(const PartySlotData& follower, int followedSlotIndex) { _dict[follower] = followedSlotIndex; }
    void Clear() { _dict.clear(); }
    void RemoveByUserUnitID(const PartySlotData& follower) { _dict.erase(follower); }
    // Only of this team: the others count their own slots.
    void RemoveByFollowUserUnitID(std::span<const PartySlotData> team, int slotIndex);
    int GetFollowUserUnitIndex(const PartySlotData& follower) const;  // -1: nobody
    const std::map<PartySlotData, int>& Get() const { return _dict; }

   private:
    std::map<PartySlotData, int> _dict;
  };
};
