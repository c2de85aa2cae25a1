#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Map.h"
#include "Scripts/Const/ConstLegion.h"

// A cell of the community's map.
struct UserLegionMapStatus {
  int64_t legion_id = 0;  // tour community whose map this is
  int x = 0, y = 0;
  ConstLegion::UserCellState state{};
  int64_t user_id = 0;       // player who holds the cell or fights for it; 0 for nobody
  int is_camp = 0;           // above 0 when the cell is its holder's camp
  int64_t user_unit_id = 0;  // owned-unit id of the idol stationed on the cell; 0 for none
  int battle_progress = 0;
  bool is_battle_started = false;    // a battle for the cell has been started
  Engine::DateTime get_energy_time;  // when the holder last collected the cell's energy
  Engine::DateTime get_weapon_time;  // when the holder last collected the cell's materials
  Engine::DateTime last_battle_time;
  int64_t energy_base_amount_per_hour = 0;
  int energy_amount_up_rate = 0;     // yield factor in ten-thousandths (10000 = × 1)
  Engine::DateTime energy_end_time;  // the cell yields nothing after this time
  FIELDS(legion_id, x, y, state, user_id, is_camp, user_unit_id, battle_progress, is_battle_started,
         get_energy_time, get_weapon_time, last_battle_time, energy_base_amount_per_hour,
         energy_amount_up_rate, energy_end_time)

  bool IsBattle() const { return state == ConstLegion::UserCellState::BATTLE; }
  bool IsOccupied() const { return state == ConstLegion::UserCellState::OCCUPIED; }
  bool IsBossDefeated() const { return state == ConstLegion::UserCellState::BOSS_DEFEAT; }
  bool CanCollectEnergy() const;  // held by the player
  int64_t GetBaseEnergyAmountPerHour() const { return energy_base_amount_per_hour; }
  float GetBaseEnergyAmountPerMinute() const { return float(energy_base_amount_per_hour) / 60; }
  float GetBaseEnergyAmountPerSecond() const { return float(energy_base_amount_per_hour) / 3600; }
  float GetEnergyAmountUpRate() const { return float(energy_amount_up_rate) / 10000; }
  double GetTotalEnergyAmount() const;  // gathered since it was last collected
};

// Who holds what on the community's map, by the keys of cells.
class UserLegionMapStatusList {
 public:
  using Ref = std::shared_ptr<UserLegionMapStatus>;
  Engine::Map<int, Ref> MapDict;
  Engine::Map<int64_t, std::vector<Ref>> UserMapDict;  // the occupied cells of each player

  void UpdateStatus(const std::vector<Ref>& statuses);  // cells that are not named stay as they are
  Ref GetCell(int x, int y) const;
  const std::vector<Ref>& GetUserCell(int64_t userId) const;
  // A cell of the player has gathered energy for more than five minutes.
  bool CanAcquireEnergy(int64_t userId, Engine::DateTime endStoppingEnergyTime) const;
};
