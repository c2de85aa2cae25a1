// The teams of the party screen and the rules for filling them. An idol stands in one team only.
#pragma once
#include <array>
#include <functional>
#include <memory>
#include <span>

#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/PartyEdit/PartyEditSceneUtil.h"
#include "Scripts/Common/MasterData/Table.h"

struct UserPartyVantor;
struct UserUnit;

class PartyTeams {
 public:
  static constexpr int PARTY_UNIT_MAX = 5, PARTY_MAX = 3, PARTY_FRONT_UNIT_COUNT = 2,
                       PARTY_BACK_UNIT_COUNT = 3, FRONT_INDEX_1 = 1, FRONT_INDEX_2 = 3;
  // In the order in which they are filled.
  static constexpr int PARTY_ORDER_FRONT_INDEX_LIST[]{FRONT_INDEX_1, FRONT_INDEX_2},
      PARTY_ORDER_BACK_INDEX_LIST[]{0, 2, 4};
  using Unit = std::shared_ptr<UserUnit>;
  using Team = std::array<PartySlotData, PARTY_UNIT_MAX>;
  struct Place {
    int team = -1, slot = -1;
    explicit operator bool() const { return team >= 0; }
  };

  void SetUnits(std::vector<Unit> units);  // all who may be formed here
  const std::vector<Unit>& Units() const { return _units; }
  Unit Find(const PartySlotData& slot) const;
  static PartySlotData SlotOf(const UserUnit& unit);

  int Count() const { return _count; }
  void SetCount(int count) { _count = std::clamp(count, 1, PARTY_MAX); }
  const Team& At(int team) const { return _teams[size_t(team)]; }
  const PartySlotData& At(int team, int slot) const { return _teams[size_t(team)][size_t(slot)]; }
  Unit UnitAt(int team, int slot) const { return Find(At(team, slot)); }
  int FollowIndexAt(int team, int slot) const { return Follow.GetFollowUserUnitIndex(At(team, slot)); }
  std::vector<Place> PlacesInOtherTeams(int team, const UserPartyVantor& party) const;  // of its idols
  Place Where(const PartySlotData& slot) const;
  int FreeSlot(int team) const;  // -1: full
  bool IsEmpty(int team) const;
  bool IsReady() const;                                       // nobody goes on stage without a team
  BattleStartParams::RequestParams::DeckParams Deck() const;  // as a battle and the server take them

  // Whoever stands in another team already, or may not be formed here or beside the others, is left out.
  void Load(const RecordList<UserPartyVantor>& parties);
  void Load(int team, const UserPartyVantor& party);
  void Set(int team, int slot, const PartySlotData& unit);  // who leaves the slot follows nobody any more
  void Swap(int team, int from, int to);                    // whoever follows one of them keeps following her
  void Clear(int team);
  void Reorder(std::span<const int> oldIndexes);  // for each new place

  // The partner in growth, or the idol for whom a lent one stands, is on stage already.
  bool IsGrowthSyncedUnitInParty(const PartySlotData& unit) const;
  bool IsAlreadyInParty(const UserUnit& unit) const;  // somebody in the same costume, or she herself
  // The strongest, fighters and defenders in front.
  void AutoEdit(int team, const std::function<bool(const UserUnit&)>& isAllowed = {});

  PartyEditSceneUtil::FollowUserUnitData Follow;

 private:
  std::vector<Unit> _units;
  std::map<PartySlotData, Unit> _byRef;
  std::array<Team, PARTY_MAX> _teams;
  int _count = 1;
};
