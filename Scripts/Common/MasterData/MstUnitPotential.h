#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"

struct Status;

// A node of a job's board.
struct MstUnitPotential {
  int job = 0;              // job whose board holds the node
  int potential_level = 0;  // potential level that unlocks the node
  int need_rank = 0;
  std::string effect;  // effects: pairs of an effect type and a decimal value separated by ":", joined by "#"
  std::string cost;    // costs: pairs of an item id and an amount separated by ":", joined by "#"
  int x = 0, y = 0;    // node position on the board
  int icon_id = 0, star_sprite_index = 0;
  std::string detail;
  FIELDS(job, potential_level, need_rank, effect, cost, x, y, icon_id, star_sprite_index, detail)

  std::vector<std::string> EffectTypeList;  // from effect and cost
  std::vector<int64_t> EffectValueList;
  std::vector<int> CostItemIDList;
  std::vector<int64_t> CostAmountList;

  void Init();  // fills the lists
  void AddStatus(Status& status) const;
  // The share of an idol's potential.
  static void AddStatus(int job, int potentialLevel, Status& status, const Status& baseStatus);
  static Status GetTotalStatus(int job, int potentialLevel);
  static int GetMaxSkillLevel(int unitID);
};
