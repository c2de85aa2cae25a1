/*
 * Fills the accessory slots of a page and runs the actions that change them. Construct stores the
 * view and connects the bulk buttons; EntryNewUnit then chooses between the fill for a sample idol
 * and that for an owned one. The actions share one pattern: WornNow records the slots beforehand,
 * a window or request does its work, and ShowChange fills the slots again, plays effects where
 * something new is worn and tells the owner.
 */
#include "Screens/Unit/Equipment/UnitReinforceEquipmentEntryProcess.h"

#include "Screens/Equipment/EquipEquipmentWindow.h"
#include "Screens/Equipment/EquipmentDetailWindow.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Screens/Unit/Equipment/UnitBulkEquipButtonView.h"
#include "Screens/Unit/Equipment/UnitEquipmentView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using EquipmentConst::EQUIPMENT_COUNT;

void UnitReinforceEquipmentEntryProcess::Construct(Ptr<UnitEquipmentView> view,
                                                   Ptr<UnitBulkEquipButtonView> bulkButtons,
                                                   Action<> onEquipmentChanged, GearAccess access) {
  _unitEquipmentView = view;
  _unitBulkEquipButtonView = bulkButtons;
  _onEquipmentChanged = std::move(onEquipmentChanged);
  _access = access;
  if (!bulkButtons) return;
  // Clears old handlers first, so that a second Construct does not make one tap run a flow twice.
  bulkButtons->Initialize();
  bulkButtons->EquipButton()->onClick().Add(this, &UnitReinforceEquipmentEntryProcess::BulkEquipFlow);
  bulkButtons->ReleaseButton()->onClick().Add(this,
                                              &UnitReinforceEquipmentEntryProcess::TakeOffAllEquipmentsFlow);
}
void UnitReinforceEquipmentEntryProcess::EntryNewUnit(std::shared_ptr<UserUnit> userUnit, bool isSampleUnit) {
  _userUnit = std::move(userUnit);
  // A sample idol's gear cannot be changed, so the bulk buttons vanish with her and return with
  // the next owned idol.
  if (_unitBulkEquipButtonView) _unitBulkEquipButtonView->object()->SetActive(!isSampleUnit);
  isSampleUnit ? ShowSampleUnitEquipments() : ShowUnitEquipments();
}

void UnitReinforceEquipmentEntryProcess::ShowSampleUnitEquipments() {
  auto info = [](int id, int level, int camp) {
    // The tier is derived from the id, as only id, level and camp are read from the sample row.
    return EquipmentInfo{
        .Id = id, .Level = level, .Camp = camp, .Tier = UserUnitEquipment::GetTierFromEquipmentID(id)};
  };
  std::vector<EquipmentInfo> infos;
  // Without a sample row the list stays empty, and the view draws the slots as empty.
  if (auto s = UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(_userUnit->event_unit_id))
    infos = {info(s->user_equipment_id_1, s->user_equipment_level_1, s->user_equipment_camp_1),
             info(s->user_equipment_id_2, s->user_equipment_level_2, s->user_equipment_camp_2),
             info(s->user_equipment_id_3, s->user_equipment_level_3, s->user_equipment_camp_3),
             info(s->user_equipment_id_4, s->user_equipment_level_4, s->user_equipment_camp_4)};
  _unitEquipmentView->ApplyEquipments(infos, {});
  OnNoticeBadgeEnableChanged(false);
}
void UnitReinforceEquipmentEntryProcess::ShowUnitEquipments() {
  std::vector<EquipmentInfo> infos;
  bool wearsAny = false, canImprove = false;
  // Adds one entry for each position, worn or not, so that entry 0 belongs to position 1 and the
  // view puts each in its slot.
  for (int position = 1; position <= EQUIPMENT_COUNT; ++position) {
    const bool hasBetter = UserEquipmentManager::CanBetterEquipEquipment(_userUnit->user_unit_id, position);
    auto worn = _userUnit->GetUserUnitEquipByPositionIndex(position);
    // Gathered apart from the slot badges, since IsShowBadge can refuse a badge for a low rank
    // although something better exists.
    canImprove |= hasBetter;
    wearsAny |= worn != nullptr;
    if (worn)
      infos.push_back({worn->equipment_id, worn->level, worn->camp, worn->Tier(),
                       IsShowBadge(*worn, *_userUnit, position)});
    else
      infos.push_back({.IsShowBadge = hasBetter});
  }
  _unitEquipmentView->ApplyEquipments(
      infos, {this, [this](int position, EquipmentInfo) { OpenEquipmentMenu(position); }});
  if (_unitBulkEquipButtonView) {
    // Taking off needs at least one worn accessory.
    _unitBulkEquipButtonView->ReleaseButton()->SetInteractable(wearsAny);
    _unitBulkEquipButtonView->SetEquipButtonBadgeActive(canImprove);
  }
  // Joins both sources: something better to wear, or a slot badge that may stand for a rank up
  // only.
  OnNoticeBadgeEnableChanged(canImprove || std::ranges::any_of(infos, &EquipmentInfo::IsShowBadge));
}
// Below the legendary ranks only the bulk button tells of something better.
bool UnitReinforceEquipmentEntryProcess::IsShowBadge(const UserUnitEquipment& worn, const UserUnit& unit,
                                                     int positionIndex) {
  using EquipmentConst::Rank;
  if (unit.IsSample() || worn.Rank() < int(Rank::LEGEND)) return false;
  if (UserEquipmentManager::CanBetterEquipEquipment(unit.user_unit_id, positionIndex)) return true;
  // An accessory is foreign when it has a camp and that camp is not the idol's; one without a camp
  // is not foreign.
  const bool isForeign = EquipmentConst::IsCamp(worn.camp) && worn.camp != int(unit.CampId());
  // Above LEGEND_T1 an accessory that is not foreign gets no badge from here on, while a foreign
  // one goes on to the hammer and rank up checks.
  if (!isForeign && worn.Rank() > int(Rank::LEGEND_T1)) return false;
  // One hammer is enough for the badge; without it a foreign accessory still depends on the rank
  // up check.
  if (isForeign && UserItemManager::GetAmount(AppConstData::Item::ItemId::ALTER_HAMMER, true) > 0)
    return true;
  return UserEquipmentManager::CanRankUpLegendaryEquipment(worn.user_equipment_id);
}

// Records ids rather than pointers, so that a later comparison does not follow changed data. The
// result has EQUIPMENT_COUNT entries, with index 0 for position 1.
UnitReinforceEquipmentEntryProcess::Worn UnitReinforceEquipmentEntryProcess::WornNow() const {
  Worn ids;
  for (int position = 1; position <= EQUIPMENT_COUNT; ++position) {
    auto worn = _userUnit->GetUserUnitEquipByPositionIndex(position);
    ids.push_back(worn ? worn->user_equipment_id : 0);
  }
  return ids;
}
void UnitReinforceEquipmentEntryProcess::ShowChange(const Worn& before) {
  ShowUnitEquipments();
  const Worn now = WornNow();
  // Only slots with a new accessory play: from {5, 0, 7, 0} to {5, 9, 0, 0} it is position 2
  // alone, since the first is unchanged and the third was emptied.
  for (size_t i = 0; i < now.size(); ++i)
    if (now[i] && now[i] != before[i]) _unitEquipmentView->PlayEquipEffect(int(i) + 1);
  _onEquipmentChanged();
}

void UnitReinforceEquipmentEntryProcess::OpenEquipmentMenu(int positionIndex) {
  // Taken before the window opens, for ShowChange to compare with.
  const Worn before = WornNow();
  const int64_t worn = before.at(size_t(positionIndex - 1));
  const int64_t userUnitId = _userUnit->user_unit_id;
  const bool canEdit = _access == GearAccess::EDIT;
  // Keeps its own copy of before, as the window outlives this call.
  const Action<> showChange(this, [this, before] { ShowChange(before); });
  if (worn)
    ShowWindow<EquipmentDetailWindow>(userUnitId, worn, positionIndex,
                                      {canEdit, canEdit, canEdit, canEdit, canEdit})
        .Then(showChange);
  else if (canEdit)
    ShowWindow<EquipEquipmentWindow>(userUnitId, positionIndex).Then(showChange);
}
Task<> UnitReinforceEquipmentEntryProcess::BulkEquipFlow() {
  SoundManager::Inst()->PlayCommonSE("se_sys_equip_wear");
  // Has to come before the request, or the new gear would be compared with itself and no effect
  // would play.
  const Worn before = WornNow();
  co_await UserEquipmentManager::SendBulkEquipRequest(_userUnit->user_unit_id).With(token());
  ShowChange(before);
}
Task<> UnitReinforceEquipmentEntryProcess::TakeOffAllEquipmentsFlow() {
  SoundManager::Inst()->PlayButtonSE();
  const Worn before = WornNow();
  // With 0 in each slot there is nothing to take off, so no request is sent and the owner is not
  // told.
  if (std::ranges::count(before, 0) == EQUIPMENT_COUNT) co_return;
  co_await UserEquipmentManager::SendTakeOffAllEquipmentsRequest(_userUnit->user_unit_id).With(token());
  ShowChange(before);
}
