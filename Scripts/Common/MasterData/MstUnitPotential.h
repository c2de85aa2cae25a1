#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// One potential node.
struct MstUnitPotential {
  int job = 0;              // job whose board holds the node
  int potential_level = 0;  // potential level that unlocks the node
  int need_rank = 0;
  std::string effect;  // effects: pairs of an effect type and a decimal value separated by ":", joined by "#"
  std::string cost;    // costs: pairs of an item id and an amount separated by ":", joined by "#"
  int x = 0;           // node position on the board
  int y = 0;           // node position on the board
  int icon_id = 0, star_sprite_index = 0;
  std::string detail;
  TODO /*list of text*/ EffectTypeList;    // effect types, filled by Init
  TODO /*list of int64*/ EffectValueList;  // effect values, parallel to the types
  TODO /*list of int32*/ CostItemIDList;   // cost item ids, filled by Init
  TODO /*list of int64*/ CostAmountList;   // cost amounts, parallel to the ids
  FIELDS(job, potential_level, need_rank, effect, cost, x, y, icon_id, star_sprite_index, detail,
         EffectTypeList, EffectValueList, CostItemIDList, CostAmountList)
};
