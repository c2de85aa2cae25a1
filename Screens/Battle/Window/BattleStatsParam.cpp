#include "Screens/Battle/Window/BattleStatsParam.h"

#include "Engine/Core/Errors.h"
#include "Screens/Battle/Unit/BattleUnitStatus.h"
#include "Scripts/Common/Network/APIResult.h"

REGISTER Engine::OnNewPlayer([] { BattleRelatedStatsCacher::Init(); });

BattleStatsUnitStatus::BattleStatsUnitStatus(const BattleUnitStatus& status)
    : UnitId(status.UnitId),
      Rank(status.Rank),
      Level(status.Level),
      FireTotalDamage(status.Record.FireData.TotalDamage),
      TargetTotalDamage(status.Record.TargetData.TotalDamage),
      TotalRecovery(status.Record.FireData.TotalRecovery),
      TotalCc(status.Record.FireData.TotalCc),
      ActivityTag(int(status.Record.ActivityTag)) {}

BattleStatsParam BattleStatsParam::GetBattleStatsParamFromJson(const std::string& json) {
  return APIResult::OfJson(json).As<BattleStatsParam>();
}

const BattleStatsUnitStatus* BattleStatsParam::GetMVP(bool isLeft) const {
  auto value = [type = isLeft ? LeftMVPType : RightMVPType](const BattleStatsUnitStatus& unit) -> int64_t {
    if (type == MVPAttack) return unit.FireTotalDamage;
    if (type == MVPDamaged) return unit.TargetTotalDamage;
    if (type == MVPHeal) return unit.TotalRecovery;
    return type == MVPCC ? unit.TotalCc : -1;
  };
  const BattleStatsUnitStatus* best = nullptr;
  for (auto& unit : isLeft ? LeftStatusList : RightStatusList)
    if (value(unit) >= 0 && (!best || value(unit) > value(*best))) best = &unit;
  return best;
}
