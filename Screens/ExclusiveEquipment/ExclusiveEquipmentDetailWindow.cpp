/*
 * Shows a costume's name, icon, status and skill stages, for a unit of the player's, a sample or a
 * mere preview. The two Create functions choose which unit record and which status to show, Init
 * stores them, and SetData fills the window. The reinforce window reports each success back to
 * SetData, so the same fill serves the first display and every later update.
 */
#include "Screens/ExclusiveEquipment/ExclusiveEquipmentDetailWindow.h"

#include "Screens/Equipment/StatusComparisonView.h"
#include "Screens/ExclusiveEquipment/CostumeSkill.h"
#include "Screens/ExclusiveEquipment/ExclusiveEquipmentIcon.h"
#include "Screens/ExclusiveEquipment/ExclusiveEquipmentReinforceWindow.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/Skill/SkillDescriptionTable.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using AppConstData::Unit::Grade;
using EquipmentConst::EXCLUSIVE_EQUIPMENT_LEVEL_MAX;
using enum ExclusiveEquipmentDetailWindow::ExclusiveEquipmentStatus;

COMPONENT(ExclusiveEquipmentDetailWindow)
FIELDS_IN(ExclusiveEquipmentDetailWindow, VantorWindow, _txtExEquipmentName, _txt_btn_reinforce,
          _exEquipmentIcon, _txtTotalPower, _unreleased, _skillDescriptionTable, _statusParamView,
          _btnAboutActiveAttribute, _btn_reinforce)

static void TellNoCostume() { Tell("衣装", "このアイドルは衣装を装備できません"); }

// Makes a record just for display, holding a unit id and a level. The statuses it is used with do
// not look it up in the user data.
static std::shared_ptr<UserUnit> Unreleased(int unitId, int level) {
  return std::make_shared<UserUnit>(UserUnit{.unit_id = unitId, .exclusive_equ_level = level});
}

void ExclusiveEquipmentDetailWindow::Create(std::shared_ptr<UserUnit> userUnit,
                                            std::function<void()> updateAction, bool canReinforce) {
  // From LEGEND up the given unit itself is shown, and being a sample counts before the equip
  // flag. Below that rank, a unit that has the costume or is of Grade3 gets a preview at level 0
  // without reinforcement. The rest get only the message.
  if (userUnit->ReferenceRank() >= int(AppConstData::Unit::Rank::LEGEND))
    ShowWindow<ExclusiveEquipmentDetailWindow>(userUnit,
                                               userUnit->IsSample()           ? FRIEND_SUPPORT
                                               : userUnit->is_exclusive_equip ? UNLOCK
                                                                              : LOCK,
                                               updateAction, canReinforce);
  else if (userUnit->is_exclusive_equip || Grade(userUnit->Grade()) == Grade::Grade3)
    ShowWindow<ExclusiveEquipmentDetailWindow>(Unreleased(userUnit->unit_id, 0), RANK_MISSING, updateAction,
                                               false);
  else
    TellNoCostume();
}

void ExclusiveEquipmentDetailWindow::Create(int grade, int unitId, int level) {
  if (Grade(grade) != Grade::Grade3) return TellNoCostume();
  // There is no update action and no reinforcement, but the given level is kept, and BOOK shows
  // the status values of that level.
  ShowWindow<ExclusiveEquipmentDetailWindow>(Unreleased(unitId, level), BOOK, {}, false);
}

void ExclusiveEquipmentDetailWindow::Init(std::shared_ptr<UserUnit> userUnit, ExclusiveEquipmentStatus status,
                                          std::function<void()> updateAction, bool canReinforce) {
  _userUnit = userUnit;
  _updateAction = updateAction;
  _canReinforce = canReinforce;
  SetData(status);
}

void ExclusiveEquipmentDetailWindow::SetData(ExclusiveEquipmentStatus status) {
  auto& master = MasterData::Inst();
  auto* costume =
      master.MASTER_EXCLUSIVE_EQUIPMENT_LIST.Find(&MstExclusiveEquipment::unit_id, _userUnit->unit_id);
  // Without a costume for the unit nothing is filled and the update action does not run.
  if (!costume) return;
  // Only LOCK and UNLOCK stand for a unit of the player's. Looking it up at each fill picks up
  // what the user data holds after a level-up. For the other statuses `own` stays null, and the
  // record from Create is kept.
  auto own = status == LOCK || status == UNLOCK ? UserData::Inst().GetUserUnitById(_userUnit->user_unit_id)
                                                : nullptr;
  if (own) _userUnit = own;
  const int level = _userUnit->exclusive_equ_level;

  // The caller must allow it, the unit must be the player's with an event_unit_id below 1, and a
  // level must be left to gain. The test of `own` has to precede the access to its field.
  _btn_reinforce->object()->SetActive(_canReinforce && own && own->event_unit_id < 1 &&
                                      level < EXCLUSIVE_EQUIPMENT_LEVEL_MAX);
  _txt_btn_reinforce->text = status == LOCK ? "解放する" : "強化する";
  _btn_reinforce->OnlyOnClick(this, [this] { OpenReinforceWindow(); });
  _btnAboutActiveAttribute->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("EquipmentActiveAttribute"); });

  _txtExEquipmentName->text = costume->name;
  _exEquipmentIcon->Set(costume->exclusive_equipment_id, level, true, true);
  // These two statuses have no costume level in effect, so the values are shown as placeholders.
  ShowStatus(status == LOCK || status == RANK_MISSING);
  if (auto* skill = master.MASTER_SKILL_LIST.Find(costume->skill_id))
    _skillDescriptionTable->Show(
        skill->skill_name, CostumeSkill::Stages(skill->description, _userUnit->is_exclusive_equip, level),
        false, "S{0}");
  // Runs on the first fill from Init too, not only after a reinforcement.
  if (_updateAction) _updateAction();
}

void ExclusiveEquipmentDetailWindow::ShowStatus(bool isPlaceholder) {
  // A placeholder takes the status at the highest level and not at the record's own, and hands it
  // to ShowAsZeros below.
  const Status status = MstExclusiveEquipmentStatus::GetStatus(
      _userUnit->unit_id, isPlaceholder ? EXCLUSIVE_EQUIPMENT_LEVEL_MAX : _userUnit->exclusive_equ_level);
  _txtTotalPower->SetStatus(status.TotalPower());
  // The total power and the unreleased mark exclude each other. Both follow the equip flag and not
  // `isPlaceholder`.
  _txtTotalPower->object()->SetActive(_userUnit->is_exclusive_equip);
  _unreleased->SetActive(!_userUnit->is_exclusive_equip);
  if (isPlaceholder)
    ShowAsZeros(*_statusParamView, status);
  else
    _statusParamView->SetStatusParamItems(status);
}

void ExclusiveEquipmentDetailWindow::OpenReinforceWindow() {
  // The button is shown only when the lookup found the player's unit, so its id is valid here.
  // UNLOCK is passed on success because both a release and a level-up leave the costume released.
  ShowWindow<ExclusiveEquipmentReinforceWindow>(_userUnit->user_unit_id,
                                                Action<>(this, [this] { SetData(UNLOCK); }));
}
