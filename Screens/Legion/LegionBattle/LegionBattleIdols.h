// Who may fight a battle of the tour: an idol needs the energy that it costs, and fights once at a venue.
#pragma once
#include "Engine/Engine.h"

class LegionStore;
struct UserUnit;

struct LegionBattleIdols {
  using Idol = std::shared_ptr<UserUnit>;
  int venueKey = 0, cost = 0;

  bool IsEnoughStamina(const LegionStore& store, int64_t userUnitId) const;
  bool IsUsedUnit(const LegionStore& store, int64_t userUnitId) const;
  bool CanFight(const LegionStore& store, const UserUnit& idol) const;
  // The candidates as the tour's own, those who can fight first.
  std::vector<Idol> GetActivePlayerUserUnitList(const LegionStore& store, std::vector<Idol> candidates) const;
  // Adds energy and refusal to an icon of the party screen.
  void SetLegionStatus(const LegionStore& store, Engine::Ptr<Engine::Element> item,
                       const UserUnit& idol) const;
};
