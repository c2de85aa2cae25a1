/*
 * Takes a costume one step further at a time: a release if it is not yet released, otherwise one
 * level. Set reads the unit from the user data, draws the state before and after the step, and
 * decides whether it can be paid. Reinforce sends the request, tells the opener and calls Set
 * again, so the window moves on to the next step or closes when there is none.
 */
#include "Screens/ExclusiveEquipment/ExclusiveEquipmentReinforceWindow.h"

#include "Screens/Equipment/StatusComparisonView.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Screens/ExclusiveEquipment/CostumeSkill.h"
#include "Screens/ExclusiveEquipment/ExclusiveEquipmentIcon.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(ExclusiveEquipmentReinforceWindow)
FIELDS_IN(ExclusiveEquipmentReinforceWindow, VantorWindow, _txtMessage, _txtCurrentLevel, _txtNextLevel,
          _txtNextUnlockSkill, _beforeExclusiveEquipmentIcon, _afterExclusiveEquipmentIcon, _statusView,
          _currencyFluctuationView, _btnExecute, SKILL_RELEASE_TEXT_COLOR, SKILL_UNLOCK_TEXT_COLOR)

static constexpr const char* LEVEL_TEXT = "<size=32>Lv</size>{0}";

void ExclusiveEquipmentReinforceWindow::Init(int64_t userUnitId, Action<> onLevelUpSucceeded) {
  _userUnitId = userUnitId;
  _onLevelUpSucceeded = std::move(onLevelUpSucceeded);
  _btnExecute->OnlyOnClick(this, [this] { return Reinforce(); });
  Set();
}

Task<> ExclusiveEquipmentReinforceWindow::OnWindowClosed(Token) {
  // Ends the voice line that a release may have started.
  SoundManager::Inst()->StopVoice();
  co_return;
}

bool ExclusiveEquipmentReinforceWindow::Set() {
  // Turned off first, so that the early returns below leave it off. Only a full fill with enough
  // material turns it on again.
  _btnExecute->interactable = false;
  _userUnit = UserData::Inst().GetUserUnitById(_userUnitId);
  if (!_userUnit) return false;
  const bool isReleased = _userUnit->is_exclusive_equip;
  // A release leads to level 0, so current and next are both 0 then. A released costume at level 4
  // has 5 as its next.
  const int unitId = _userUnit->unit_id, level = isReleased ? _userUnit->exclusive_equ_level : 0,
            next = isReleased ? level + 1 : 0;
  auto* costume =
      MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_LIST.Find(&MstExclusiveEquipment::unit_id, unitId);
  auto* cost = UserEquipmentManager::CostumeMaterial(*_userUnit, level);
  // A missing cost row means that there is no further step from this level.
  if (!costume || !cost) return false;

  _txtMessage->text = isReleased ? "以下の内容で強化を開始します" : "以下の衣装を解放します";
  _beforeExclusiveEquipmentIcon->Set(costume->exclusive_equipment_id, level, true, isReleased);
  _afterExclusiveEquipmentIcon->Set(costume->exclusive_equipment_id, next, true, isReleased);
  _txtCurrentLevel->text = isReleased ? Format(LEVEL_TEXT, level) : "";
  _txtNextLevel->text = isReleased ? Format(LEVEL_TEXT, next) : "";
  const Status after = MstExclusiveEquipmentStatus::GetStatus(unitId, next);
  // Before the release the costume has no values to compare with, so the result is shown against
  // nothing and not against level 0.
  if (isReleased)
    _statusView->Show(MstExclusiveEquipmentStatus::GetStatus(unitId, level), after, true);
  else
    _statusView->ShowFromNothing(after);
  ShowNextSkill(isReleased, level);

  const int64_t owned = UserItemManager::GetAmount(cost->item_id, true);
  _currencyFluctuationView->SetItemIcon(cost->item_id);
  // The remainder may be negative: owning 30 at a cost of 50 outputs -20, and the button stays
  // disabled.
  _currencyFluctuationView->Output(owned, owned - cost->amount);
  _btnExecute->interactable = owned >= cost->amount;
  return true;
}

void ExclusiveEquipmentReinforceWindow::ShowNextSkill(bool isReleased, int level) {
  // Looks for the stage after the one reached. If stage 2 opens at level 5, a costume at level 4
  // is one step away and reads "【S2】解放", while at level 3 it reads "Lv5で【S2】解放".
  const int stage = CostumeSkill::StageAt(level) + 1;
  const auto opening = CostumeSkill::LevelThatOpens(stage);
  // An empty `opening` equals no level, so past the last stage a released costume falls through to
  // the blank text.
  const bool isNext = !isReleased || opening == level + 1;
  _txtNextUnlockSkill->color = isNext ? SKILL_UNLOCK_TEXT_COLOR : SKILL_RELEASE_TEXT_COLOR;
  if (!isReleased)
    _txtNextUnlockSkill->text = "初期スキル解放";
  else if (isNext)
    _txtNextUnlockSkill->text = Format("【S{0}】解放", stage);
  else
    _txtNextUnlockSkill->text = opening ? Format("Lv{0}で【S{1}】解放", *opening, stage) : "";
}

Task<> ExclusiveEquipmentReinforceWindow::Reinforce() {
  SoundManager::Inst()->PlayCommonSE("se_sys_exclusive_equip_evolution");
  // The flag is read before either request is sent, so it still tells which step this is. A failed
  // request leaves the window open and unchanged, without telling the opener.
  if (_userUnit->is_exclusive_equip) {
    if (!co_await UserEquipmentManager::SendLevelUpExclusiveEquipmentRequest(_userUnitId).With(token()))
      co_return;
  } else {
    if (!co_await UserEquipmentManager::SendEquipExclusiveEquipmentRequest(_userUnitId).With(token()))
      co_return;
    UtilSystemVoice::PlayVoice(Format(UtilSystemVoice::EQUIP_EXCLUSIVE_EQUIPMENT, _userUnit->unit_id),
                               token());
  }
  // The opener refreshes first, whether or not this window then closes.
  _onLevelUpSucceeded();
  // Set has just redrawn the icons for the following step when the effect plays. It returns false
  // once no further step exists, as after the last level, and the window closes.
  if (Set())
    _afterExclusiveEquipmentIcon->ReinforceEffect.PlayEffect(token());
  else
    Close();
}
