#include "Screens/KeepGacha/KeepGachaState.h"

using namespace Engine;

int UserKeepGachaResult::CountBefore(int index, int unitID) const {
  int count = 0;
  for (int i = 1; i < index; ++i) count += GetUnitID(i) == unitID;
  return count;
}

void KeepGachaState::Read(const APIResult& reply) {
  if (reply.ContainsKey("MstKeepGacha")) {
    Fill(Gacha, reply["MstKeepGacha"]);
    RecoverList = ReadRecords<MstKeepGachaRecover>(reply["MstKeepGachaRecover"]);
    UnitExpList = ReadRecords<MstKeepGachaUnitExp>(reply["MstKeepGachaUnitExp"]);
  }
  if (reply.ContainsKey("UserKeepGachaStatus")) Fill(Status, reply["UserKeepGachaStatus"]);
  Result = UserKeepGachaResult(reply.GetNestResult("UserKeepGachaResult"));
  UnitList = ReadRecords<UserKeepGachaUnit>(reply["UserKeepGachaUnit"]);
  MaxDrawCount = reply.GetValue("MaxDrawCount", DRAW_COUNT_DEFAULT);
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
  auto found = std::ranges::find(UnitList, slotID, &UserKeepGachaUnit::slot_id);
  return found == UnitList.end() ? UserKeepGachaUnit() : *found;
}
bool KeepGachaState::IsMerged(int resultIndex) const {
  const int unitID = Result.GetUnitID(resultIndex);
  return Result.GetExp(resultIndex) < 0 || Result.IsCompound(resultIndex, unitID) ||
         (unitID != 0 && std::ranges::count(UnitList, unitID, &UserKeepGachaUnit::unit_id));
}
int KeepGachaState::GetAddExp(int slotID) const {
  const int unitID = Kept(slotID).unit_id;
  auto row = std::ranges::find(UnitExpList, unitID, &MstKeepGachaUnitExp::unit_id);
  return unitID == 0 || row == UnitExpList.end() ? 0
                                                 : std::max(Result.GetSameUnitCount(unitID) * row->exp, 0);
}
