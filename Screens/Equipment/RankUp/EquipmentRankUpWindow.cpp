/*
 * Previews the next tier of an accessory and performs the rank-up. Init wires the button, and Set
 * fills in both icons, the ranks, the change of status and the cost, then decides whether the
 * button works. After a successful rank-up the caller is told and the window closes.
 */
#include "Screens/Equipment/RankUp/EquipmentRankUpWindow.h"

#include "Screens/Equipment/StatusComparisonView.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using EquipmentConst::Rank;

COMPONENT(EquipmentRankUpWindow)
FIELDS_IN(EquipmentRankUpWindow, VantorWindow, _beforeIcon, _afterIcon, _textCurrentRank, _textNextRank,
          _statusView, _costView, _buttonExecute)

void EquipmentRankUpWindow::Init(int64_t userEquipmentId, Action<> onRankUpSucceeded) {
  // Off until Set has checked the cost, and so also when the accessory is not found.
  _buttonExecute->interactable = false;
  _buttonExecute->OnlyOnClick(
      this, [=, this] { return RankUpLegendaryEquipmentRoutine(userEquipmentId, onRankUpSucceeded); });
  if (auto accessory = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(userEquipmentId)) Set(*accessory);
}

void EquipmentRankUpWindow::Set(const UserUnitEquipment& accessory) {
  _beforeIcon->Set(accessory.user_equipment_id);
  _afterIcon->Set(accessory.equipment_id, 1, accessory.level, accessory.Tier() + 1, accessory.camp);
  _beforeIcon->SetButtonEnabled(false);
  _afterIcon->SetButtonEnabled(false);

  auto* cost = UserEquipmentManager::RankUpMaterial(accessory);
  auto* next = MasterData::Inst().MASTER_LEGENDARY_EQUIPMENT_RANK_UP_LIST.Find(accessory.equipment_id);
  if (!cost || !next) return;
  const Rank rank = Rank(accessory.Rank());
  _textCurrentRank->text = rank == Rank::LEGEND ? "" : EquipmentConst::RankTextDict.at(rank);
  _textNextRank->text = EquipmentConst::RankTextDict.at(Rank(int(rank) + 1));
  // Both sides use the current level, so the difference comes from the conversion alone.
  _statusView->Show(accessory.GetStatusByLevel(accessory.level),
                    MstEquipment::GetStatus(next->convert_equipment_id, accessory.level), true);

  const int64_t owned = UserItemManager::GetAmount(cost->item_id, true);
  _costView->SetItemIcon(cost->item_id);
  // With 3 owned and a cost of 5 the view gets 3 and -2, and the button stays off; owning exactly
  // 5 is enough.
  _costView->Output(owned, owned - cost->amount);
  _buttonExecute->interactable = rank != Rank::LEGEND_T2 && owned >= cost->amount;
}

Task<> EquipmentRankUpWindow::RankUpLegendaryEquipmentRoutine(int64_t userEquipmentId,
                                                              Action<> onRankUpSucceeded) {
  SoundManager::Inst()->PlayCommonSE("se_sys_equip_evolution");
  // A failed rank-up leaves the window open and the callback uncalled.
  if (!co_await UserEquipmentManager::RankUpLegendaryEquipment(userEquipmentId)) co_return;
  onRankUpSucceeded();
  Close();
}
