/*
 * Lists what a unit could wear in one slot and sends the player's pick to the server. Init
 * remembers the unit, the slot and the accessory now in it, shows that one, and makes a row for
 * each entry of Candidates. A row's button leads to PutOn, which relies on the ids that Init has
 * stored.
 */
#include "Screens/Equipment/EquipEquipmentWindow.h"

#include "Screens/Equipment/EquipmentEquipExchangeListItem.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(EquipEquipmentWindow)
FIELDS_IN(EquipEquipmentWindow, VantorWindow, _noEquipment, _currentEquipment, _noCandidates, _currentIcon,
          _textCurrentName, _textCurrentPower, _rowTemplate)

static bool IsAlike(const UserUnitEquipment& a, const UserUnitEquipment& b) {
  // The equality by which free copies share a row and by which copies of the current accessory are
  // dropped.
  return a.equipment_id == b.equipment_id && a.camp == b.camp && a.level == b.level;
}

std::vector<EquipEquipmentWindow::Candidate> EquipEquipmentWindow::Candidates(const UserUnit& unit,
                                                                              int positionIndex) {
  using Accessory = UserUnitEquipment;
  const auto current = unit.GetUserUnitEquipByPositionIndex(positionIndex);
  std::vector<std::shared_ptr<Accessory>> worn, spare;
  for (auto& accessory : UserData::Inst().USER_UNIT_EQUIPMENT_LIST) {
    if (accessory->EquipType() != int(unit.TypeId()) || accessory->PositionIndex() != positionIndex) continue;
    // Leaves out what she wears herself and whatever is just like the accessory in this slot, as
    // that swap would change nothing.
    if (accessory->equip_user_unit_id == unit.user_unit_id || (current && IsAlike(*accessory, *current)))
      continue;
    (accessory->equip_user_unit_id != 0 ? worn : spare).push_back(accessory);
  }
  SortBy(worn, Descending{&Accessory::Rank}, Descending{&Accessory::level}, &Accessory::equipment_id);
  // The keys cover the fields of IsAlike, so copies that are alike end up side by side. The
  // merging below looks at the last row only: camps 2, 3, 2 would give three rows, but sorted as
  // 2, 2, 3 they give two.
  SortBy(spare, Descending{&Accessory::Rank}, Descending{&Accessory::level}, &Accessory::equipment_id,
         &Accessory::camp);

  std::vector<Candidate> rows;
  for (auto& accessory : worn) rows.push_back({accessory});
  // The size check makes sure that the last row is a free one. Without it, a free copy like the
  // last worn accessory would be counted in that row and could not be picked.
  for (auto& accessory : spare)
    if (rows.size() > worn.size() && IsAlike(*rows.back().accessory, *accessory))
      ++rows.back().count;
    else
      rows.push_back({accessory});
  return rows;
}

void EquipEquipmentWindow::Init(int64_t focusUserUnitId, int positionIndex) {
  const std::shared_ptr<UserUnit> unit = UserData::Inst().GetUserUnitById(focusUserUnitId);
  if (!unit) return;
  const auto current = unit->GetUserUnitEquipByPositionIndex(positionIndex);
  _userUnitId = focusUserUnitId;
  _positionIndex = positionIndex;
  // Zero stands for an empty slot; PutOn picks its request by it.
  _currentId = current ? current->user_equipment_id : 0;
  ShowCurrent(current.get());

  const auto candidates = Candidates(*unit, positionIndex);
  _noCandidates->SetActive(candidates.empty());
  for (auto& [accessory, count] : candidates) {
    auto row = CopyView(_rowTemplate);
    row->Init(*accessory, count);
    // The equip button needs an empty slot and a free accessory; otherwise the row shows the
    // exchange button. The handler keeps the id by value, since the candidates are gone once Init
    // returns.
    row->SetButtonViewAndEvent(!current && accessory->equip_user_unit_id == 0,
                               {this, [this, id = accessory->user_equipment_id] { return PutOn(id); }});
  }
}

void EquipEquipmentWindow::ShowCurrent(const UserUnitEquipment* current) {
  // An empty slot and an accessory without master data look the same: the empty view is shown and
  // the details are left alone.
  const MstEquipment* master = current ? current->MstEquipment() : nullptr;
  _noEquipment->SetActive(!master);
  _currentEquipment->SetActive(master);
  if (!master) return;
  _currentIcon->Set(current->user_equipment_id);
  _textCurrentName->text = master->name;
  _textCurrentPower->text = VantorTextFormat::ToRoundedStatusText(current->TotalPower());
}

Task<> EquipEquipmentWindow::PutOn(int64_t userEquipmentId) {
  SoundManager::Inst()->PlayCommonSE("se_sys_equip_wear");
  // An exchange names the two accessories. An empty slot has nothing to swap, so that request
  // names the unit and the position, even if another idol wears the pick.
  if (_currentId)
    co_await UserEquipmentManager::SendExchangeEquipmentRequest(_currentId, userEquipmentId).With(token());
  else
    co_await UserEquipmentManager::EquipEquipment(_userUnitId, _positionIndex, userEquipmentId).With(token());
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
}
