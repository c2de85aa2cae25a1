#include "Screens/LevelSync/LevelSyncSlotIcon.h"

#include "Screens/LevelSync/LevelSyncRules.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;
using SlotState = LevelSyncRules::SlotState;

COMPONENT(LevelSyncSlotIcon)
FIELDS_IN(LevelSyncSlotIcon, Component, _icon, _look, _txtLeftTimeCoolDown, _reinforceEffects)

static constexpr float COUNTDOWN_INTERVAL = .5f, LOCKED_ALPHA = .4f;

void LevelSyncSlotIcon::Show(int slotId, bool isShowTotalPower) {
  _slotId = slotId;
  InitIcon();
  const SlotState state = LevelSyncRules::StateOf(slotId);
  object()->name = std::array{"LockedSlot", "OccupiedSlot", "CoolingSlot", "OpenSlot"}[size_t(state)];
  switch (state) {
    case SlotState::OCCUPIED:
      return SetCharaIcon(isShowTotalPower);
    case SlotState::COOL_TIME:
      return SetAsCoolTimeSlot().Forget();
    case SlotState::OPEN:
      return SetAsOpenSlot();
    case SlotState::LOCKED:
      return SetAsLockSlot();
  }
}
void LevelSyncSlotIcon::SetOnClick(std::function<void()> onClick) {
  _icon->RegisterOnClickAction(std::move(onClick));
}
void LevelSyncSlotIcon::PlayReinforceEffectEvent() {
  if (!LevelSyncRules::UnitIn(_slotId)) return;
  for (auto& effect : _reinforceEffects) {
    effect->object()->SetActive(true);
    effect->Play();
  }
}

void LevelSyncSlotIcon::InitIcon() {
  _countdown.Renew(token());
  _txtLeftTimeCoolDown->text = "";
  _look->alpha = 1;
  _icon->SetBlank();
}
void LevelSyncSlotIcon::SetCharaIcon(bool isShowTotalPower) {
  _icon->ShowUnitMaxLevel(true);
  _icon->Set(LevelSyncRules::UnitIn(_slotId));
  if (isShowTotalPower) _icon->ShowUnitTotalPowerText();
}
Task<> LevelSyncSlotIcon::SetAsCoolTimeSlot() {
  SetAsLockSlot();
  const Token shown = _countdown.token();
  for (TimeSpan left; (left = LevelSyncRules::RemainingCoolTime(_slotId)) > TimeSpan();) {
    _txtLeftTimeCoolDown->text =
        Format("{0:D2}:{1:D2}:{2:D2}", int(left.TotalHours()), left.Minutes(), left.Seconds());
    co_await Seconds(COUNTDOWN_INTERVAL, shown);
  }
  Show(_slotId, false);
}
void LevelSyncSlotIcon::SetAsOpenSlot() {
  _icon->SetPlusIndicator(true);
  _icon->SetBadgeActive(true);
}
void LevelSyncSlotIcon::SetAsLockSlot() {
  _icon->SetBgGrayOut(true);
  _icon->SetLockIndicatorActive(true);
  _look->alpha = LOCKED_ALPHA;
}
