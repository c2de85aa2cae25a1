#include "Screens/PartyEdit/Stock/PartyLoadStock.h"

#include "Screens/PartyEdit/PartyIconRow.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

COMPONENT(PartyLoadStock)

void PartyLoadStock::Set(const UserPartyStockVantor& stock) {
  Show(stock.party_id, stock.party_name, stock.GetPartyTotalPower());
  _icons->SetParty(stock);
}
void PartyLoadStock::SetFromUserUnitIds(const PartyLoadWindow::CurrentPartyParams& party) {
  int64_t power = 0;
  for (int i = 0; auto& unit : party.UnitParamsList) {
    _icons->SetUnit(i++, unit.UnitId, unit.Rank, unit.Level, unit.IsSupport(), unit.SkinId);
    if (auto owned = UserData::Inst().GetUserUnitById(unit.UserUnitId))
      power += UnitStatusCalcUtil::GetTotalPower(*owned);
  }
  Show(0, "現在のユニット", power);
  Btn()->SetEnabled(false);
}
