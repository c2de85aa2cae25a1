/*
 * Shows a unit in full: looks, profile, rank, status, skills, gear and potential. The Create
 * overloads turn an id, a rank and level, or a player's unit into one WindowParam, and Init builds
 * the views from it. How much is known decides the rest: the player's own unit shows all its gear,
 * another player's unit its real status, and a bare id only base values.
 */
#include "Screens/Bag/UnitDetailWindow.h"

#include "Screens/Unit/Equipment/UnitEquipArtifactView.h"
#include "Screens/Unit/Equipment/UnitEquipmentView.h"
#include "Screens/Unit/Equipment/UnitExclusiveEquipmentView.h"
#include "Screens/Unit/Equipment/UnitReinforceArtifactEntryProcess.h"
#include "Screens/Unit/Equipment/UnitReinforceEquipmentEntryProcess.h"
#include "Screens/Unit/Equipment/UnitReinforceExclusiveEquipmentEntryProcess.h"
#include "Screens/Unit/Skill/UnitDetailSkillEntryProcess.h"
#include "Screens/Unit/Status/UnitStatusDetailWindow.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Screens/UnitPotential/UnitPotentialLevelBuffDescriptionWindow.h"
#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UnitRarityView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/EquipmentConst.h"
#include "Scripts/Const/UnitPotentialConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using WindowParam = UnitDetailWindow::WindowParam;

COMPONENT(UnitDetailWindow)
REGISTER GiftDetail(GiftData::GiftType::UNIT, [](const GiftData& gift, bool) {
  // For a unit gift the first detail id is its rank and the second its level.
  UnitDetailWindow::Create(gift.ID, gift.DetailID1, gift.DetailID2);
});
FIELDS_IN(UnitDetailWindow, VantorWindow, _unitVisualView, _profileView, _rankView, _statusView,
          _maxRankMaxLevelIndicator, _unitPotentialButton, _buttonClose, _skillView, _ownGear, _equipmentView,
          _equipArtifactView, _exEquipmentView)

static bool IsOwn(const WindowParam& param) {
  // Unit data alone is not enough, since it can also describe a unit that is not the player's.
  return param.UserUnitData &&
         param.UserUnitData->UserUnitRefType == int(AppConstData::Unit::UnitRefType::SELF);
}

int WindowParam::InteriorSkillLevel() const {
  return UnitPotentialData
             ? UnitPotentialConst::GetInterirorSkillLevel(UnitId, UnitPotentialData->UnitPotentialLevel)
             : 0;
}
// The unit must not be null. Level and rank are the reference values rather than the raw fields,
// and the unit is kept in the parameter so that status and gear can be read from it later.
WindowParam WindowParam::ConvertWindowParam(std::shared_ptr<UserUnit> unit) {
  WindowParam param{.UnitId = unit->unit_id,
                    .Level = unit->ReferenceLevel(),
                    .Rank = unit->ReferenceRank(),
                    .UserUnitData = unit};
  param.AddExEquipmentData(unit->is_exclusive_equip == 1, unit->exclusive_equ_level);
  param.AddUnitPotentialData(unit->potential_level());
  return param;
}
// Goes from grade to highest rank and from that rank to highest level, with level 1 if the rank
// has no entry. No unit data is set, so the window shows base status; the flag makes the exclusive
// gear appear at its maximum.
WindowParam WindowParam::AtBest(const MstUnit& unit) {
  const auto rank = AppConstData::Unit::MaxRank_Grade.GetOrDefault(unit.grade, {});
  WindowParam param{.UnitId = unit.unit_id,
                    .Level = AppConstData::Unit::MaxLevel_RankDict.GetOrDefault(rank, 1),
                    .Rank = int(rank),
                    .IsShowMaxRankAndLevel = true};
  param.AddUnitPotentialData(UnitPotentialConst::MaxLevel);
  return param;
}

void UnitDetailWindow::Create(WindowParam param, Action onCloseWindow) {
  // The callback is optional, so it is tested when the window has closed.
  ShowWindow<UnitDetailWindow>(param).Then([onCloseWindow] {
    if (onCloseWindow) onCloseWindow();
  });
}
void UnitDetailWindow::Create(int unitID, int rank, int level, Action onCloseWindow) {
  Create(WindowParam{.UnitId = unitID, .Level = level, .Rank = rank}, std::move(onCloseWindow));
}
void UnitDetailWindow::Create(int64_t userUnitId, Action onCloseWindow) {
  // An id that the player does not have opens no window.
  if (auto unit = UserData::Inst().USER_UNIT_LIST.Find(userUnitId)) Create(unit, std::move(onCloseWindow));
}
void UnitDetailWindow::Create(std::shared_ptr<UserUnit> userUnit, Action onCloseWindow) {
  Create(WindowParam::ConvertWindowParam(std::move(userUnit)), std::move(onCloseWindow));
}

void UnitDetailWindow::Init(const WindowParam& param) {
  // Bound before the lookup, so that the window can be closed even when the unit is unknown.
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(param.UnitId);
  if (!unit) return;
  _unitVisualView->Construct(false, false);
  _unitVisualView->Show(param.UnitId);
  _profileView->Show(*unit, param.Rank, param.Level);
  _rankView->ShowWord(param.Rank);
  _maxRankMaxLevelIndicator->SetActive(param.IsShowMaxRankAndLevel);
  SetupStatus(param);
  UnitDetailSkillEntryProcess(_skillView)
      .EntryNewUnit(*unit, param.Rank, param.Level, param.InteriorSkillLevel(), 0);
  // The gear objects are switched before any gear view is filled. Without own gear, only the
  // exclusive equipment is set up.
  for (auto& gear : _ownGear) gear->SetActive(IsOwn(param));
  if (IsOwn(param))
    SetupUnitEquipmentAllView(param.UserUnitData);
  else
    SetupExEquipmentView(param, *unit);
  // The handler runs long after Init has returned, so it keeps copies of the parameter and the
  // grade instead of references.
  _unitPotentialButton->OnlyOnClick(
      this, [param, grade = unit->grade] { OpenUnitPotentialDetailWindow(param, grade); });
}
void UnitDetailWindow::SetupStatus(const WindowParam& param) {
  // Without a player's unit there is no gear or bonus to add up, so the status comes from id, rank
  // and level alone.
  if (!param.UserUnitData) return _statusView->ShowBaseStatus(param.UnitId, param.Rank, param.Level);
  const Status total = param.UserUnitData->GetTotalStatusByRefType();
  _statusView->Show(total, false);
  _statusView->ShowLevel(param.Level);
  // The breakdown by source is computed only for the player's own unit, and only on a click. For
  // others the window gets the total with an empty breakdown.
  _statusView->OpenStatusDetailButton()->OnlyOnClick(this, [param, total] {
    ShowWindow<UnitStatusDetailWindow>(
        total, IsOwn(param) ? UnitStatusCalcUtil::GetTotalStatusByLevelDict(*param.UserUnitData)
                            : UnitStatusDetailWindow::Breakdown());
  });
}
// Reuses the processes of the reinforcement screens, added as components to this window's object.
// Each is constructed with VIEW access before it is given the unit.
void UnitDetailWindow::SetupUnitEquipmentAllView(std::shared_ptr<UserUnit> unit) {
  auto accessories = object()->Add<UnitReinforceEquipmentEntryProcess>();
  accessories->Construct(_equipmentView, {}, {}, GearAccess::VIEW);
  accessories->EntryNewUnit(unit, unit->event_unit_id > 0);
  auto costume = object()->Add<UnitReinforceExclusiveEquipmentEntryProcess>();
  costume->Construct(_exEquipmentView, {}, GearAccess::VIEW);
  costume->EntryNewUnit(unit);
  auto charm = object()->Add<UnitReinforceArtifactEntryProcess>();
  charm->Construct(_equipArtifactView, {}, GearAccess::VIEW, true);
  charm->EntryNewUnit(unit);
}
void UnitDetailWindow::SetupExEquipmentView(const WindowParam& param, const MstUnit& unit) {
  // Without data the default values are shown. The flag for maximum rank and level overrides both,
  // so AtBest need not supply any equipment data.
  auto costume = param.ExEquipmentData.value_or(WindowParam::OptionExEquipmentData());
  if (param.IsShowMaxRankAndLevel) costume = {true, EquipmentConst::EXCLUSIVE_EQUIPMENT_LEVEL_MAX};
  _exEquipmentView->ShowForViewing(unit, costume.IsExclusiveEquip, costume.ExclusiveEquLevel);
}
// Where nothing is known of her potential, the window tells all that it could be.
void UnitDetailWindow::OpenUnitPotentialDetailWindow(const WindowParam& param, int grade) {
  int level = UnitPotentialConst::MaxLevel;
  // Known potential is held to the real rules: a grade and rank that do not allow it end here
  // silently, and level 0 gives a message instead of a window. A unit opened by id, rank and level
  // alone skips this and keeps the maximum.
  if (param.UserUnitData || param.UnitPotentialData) {
    if (!UnitPotentialUtil::CheckAvailable(grade, param.Rank)) return;
    // The unit's own record takes precedence over the separate potential data; the test above
    // makes sure that one of them exists.
    level = param.UserUnitData ? param.UserUnitData->potential_level()
                               : param.UnitPotentialData->UnitPotentialLevel;
    if (level < 1) return void(Tell("才能開花のレベルが0です"));
  }
  UnitPotentialLevelBuffDescriptionWindow::Create(grade, param.UnitId, level);
}
