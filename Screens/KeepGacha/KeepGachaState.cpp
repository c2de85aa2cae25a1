#include "Screens/KeepGacha/KeepGachaState.h"

#include "Engine/Data/Find.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

int UserKeepGachaResult::CountBefore(int index, int unitID) const {
  int count = 0;
  for (int i = 1; i < index; ++i) count += GetUnitID(i) == unitID;
  return count;
}

void KeepGachaState::Read(const APIResult& reply) {
  ReadReply(reply, {{"MstKeepGacha", Gacha},
                    {"MstKeepGachaRecover", RecoverList},
                    {"MstKeepGachaUnitExp", UnitExpList},
                    {"UserKeepGachaStatus", Status}});
  Result = UserKeepGachaResult(reply["UserKeepGachaResult"]);
  UnitList = reply["UserKeepGachaUnit"].Rows<UserKeepGachaUnit>();
  MaxDrawCount = reply["MaxDrawCount"].Or(DRAW_COUNT_DEFAULT);
}
DateTime KeepGachaState::GetResetTime(DateTime now) const {
  auto today = [now](DateTime time) { return now.Date() + (time - time.Date()); };
  for (auto& period : RecoverList)
    if (const DateTime end = today(period.period_to).AddSeconds(1);
        today(period.period_from) <= now && now < end)
      return end;
  return {};
}
UserKeepGachaUnit KeepGachaState::Kept(int slotID) const {
  auto* unit = FindBy(UnitList, &UserKeepGachaUnit::slot_id, slotID);
  return unit ? *unit : UserKeepGachaUnit();
}
bool KeepGachaState::IsMerged(int resultIndex) const {
  const int unitID = Result.GetUnitID(resultIndex);
  return Result.GetExp(resultIndex) < 0 || Result.IsCompound(resultIndex, unitID) ||
         (unitID != 0 && std::ranges::count(UnitList, unitID, &UserKeepGachaUnit::unit_id));
}
int KeepGachaState::GetAddExp(int slotID) const {
  const int unitID = Kept(slotID).unit_id;
  auto* row = FindBy(UnitExpList, &MstKeepGachaUnitExp::unit_id, unitID);
  return unitID && row ? std::max(Result.GetSameUnitCount(unitID) * row->exp, 0) : 0;
}
