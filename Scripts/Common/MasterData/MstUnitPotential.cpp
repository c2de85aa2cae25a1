/*
 * Turns the nodes of a job's potential board into stats. Init has to run first, since the other
 * methods read the parsed lists and not the effect text. For an idol, the nodes up to the
 * potential level are summed into one Status, its rates are applied to the base stats, and the
 * result is added to the caller's status.
 */
#include "Scripts/Common/MasterData/MstUnitPotential.h"

#include <algorithm>

#include "Engine/Data/Number.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/PairList.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Const/UnitPotentialConst.h"

void MstUnitPotential::Init() {
  // Types and values are pushed together, so equal indexes belong to one effect. The lists are
  // appended to, never cleared: a second Init on the same node would double its effects.
  EachPair(effect, [&](std::string_view type, int64_t value) {
    EffectTypeList.emplace_back(type);
    EffectValueList.push_back(value);
  });
  EachPair(cost, [&](std::string_view item, int64_t amount) {
    CostItemIDList.push_back(Engine::ToInt(item));
    CostAmountList.push_back(amount);
  });
}

void MstUnitPotential::AddStatus(Status& status) const {
  // Built once, on the first call. The map can hold only int members; hp, atk and def are handled
  // by name in the loop.
  static const Engine::Map<std::string, int Status::*> FIELDS = {
      {"hp_rate", &Status::hp_rate},
      {"atk_rate", &Status::atk_rate},
      {"def_rate", &Status::def_rate},
      {"agi", &Status::agi},
      {"critical_rate", &Status::critical_rate},
      {"hit_rate", &Status::hit_rate},
      {"avoidance_rate", &Status::avoidance_rate},
      {"physical_resistance", &Status::physical_resistance},
      {"magical_resistance", &Status::magical_resistance},
      {"critical_damage", &Status::critical_damage},
      {"critical_resist", &Status::critical_resist},
      {"insight", &Status::insight},
      {"tenacity", &Status::tenacity},
      {"heal", &Status::heal},
      {"sp_heal", &Status::sp_heal},
      {"drain", &Status::drain}};
  for (size_t i = 0; i < EffectTypeList.size(); ++i) {
    auto& type = EffectTypeList[i];
    int value = int(EffectValueList[i]);
    if (type == "hp")
      status.hp += value;
    else if (type == "atk")
      status.atk += value;
    else if (type == "def")
      status.def += value;
    else if (auto* field = FIELDS.Find(type))
      status.** field += value;
  }
}

void MstUnitPotential::AddStatus(int job, int potentialLevel, Status& status, const Status& baseStatus) {
  // Outside jobs 1 to 5, or without potential, status stays untouched, base rates included.
  if (potentialLevel <= 0 || job < 1 || job > 5) return;
  Status potential = GetTotalStatus(job, potentialLevel);
  // The rates are taken of baseStatus, not of status, so what other sources have already added to
  // status does not enter.
  potential.AddRatesOf(baseStatus, potential.hp_rate, potential.atk_rate, potential.def_rate);
  status += potential;
  // Copied after the sum, replacing whatever base rates status held before.
  status.base_hp_rate = status.hp_rate;
  status.base_atk_rate = status.atk_rate;
  status.base_def_rate = status.def_rate;
}
Status MstUnitPotential::GetTotalStatus(int job, int potentialLevel) {
  Status status;
  if (auto* board = MasterData::Inst().MASTER_UNIT_POTENTIAL_LIST.Find(job))
    for (auto& node : *board)
      if (node.potential_level <= potentialLevel) node.AddStatus(status);
  return status;
}
int MstUnitPotential::GetMaxSkillLevel(int unitID) {
  auto& master = MasterData::Inst();
  auto* unit = master.MASTER_UNIT_LIST.Find(unitID);
  auto* board = unit ? master.MASTER_UNIT_POTENTIAL_LIST.Find(unit->job) : nullptr;
  int level = 0;
  if (board)
    for (auto& node : *board)
      for (size_t i = 0; i < node.EffectTypeList.size(); ++i)
        if (node.EffectTypeList[i].find("skill_level") != std::string::npos)
          level = int(node.EffectValueList[i]);
  return level;
}
