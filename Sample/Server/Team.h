// Five idols in their slots, as the sample server sends them into a battle.
#pragma once
#include "Sample/Server/Operation.h"
#include "Scripts/Const/UnitConst.h"

namespace Sample {
struct Fighter {
  int unitId = 0, level = 1;  // unit 0: the slot is empty
  int followSlotId = 0, sdUnitId = 0;
  int rank = 0;        // 0: as is usual for her level
  Call::Map gains{};   // beyond her level, by the names of the figures
  Call::Map skills{};  // that she has learnt and wears, as fields of her battle record
  int catalystRate = 0;

  // From a row of the player's idols, or of those who were lent to her.
  static Fighter Of(const Call& call, const Call::Map& idol);
  // Those of a slot or a bond, if she has one, whatever her own are.
  static int LevelOf(const Call::Map& idol);
  static int RankOf(const Call::Map& idol);
  static int TopLevelOf(const Call& call);  // the highest that one of the player's idols sings at
  void Gain(const Call::Map& status);       // its rates are those of what she has already
  Call::Map Describe(UnitConst::TeamType side, int slot) const;
};
struct Team : std::array<Fighter, 5> {
  // The idols of a stored party that the player owns or was lent; `units` is the table that lists them.
  static Team Of(Call& call, const Call::Map& party, const std::string& units = "UserUnit");
  Team With(const Call::List& catalysts) const;  // rows with catalyst_id and amount
  bool IsEmpty() const;
  int64_t Power() const;
  Call::List Describe(UnitConst::TeamType side) const;  // as the records of battles and previews
};
// Who stands in a slot, from 1; none when the player neither owns her nor was lent her.
Call::Map* MemberIn(Call& call, const Call::Map& party, size_t slot, const std::string& units = "UserUnit");
// The idols on trial, by the ids that parties know them by: of one label, or of all.
Call::List IdolsOnTrial(Call& call, int camp = 0);

// A row for a list of idols that parties are formed from. Her rank and her level are all that she brings.
Call::Map HelperIdol(const Engine::Value& id, const Engine::Value& helper);
// Stores the request's deck, if it has one, in a table of parties: a row for each battle index.
void KeepParties(Call& call, const std::string& table);
Team SavedTeam(Call& call, const std::string& table, int battleIndex = 0);  // empty if there is none
}  // namespace Sample
