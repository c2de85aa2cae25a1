#include "Screens/LevelSync/LevelSyncSlotIcon.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/LevelSync/LevelSyncRules.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;
using SlotState = LevelSyncRules::SlotState;

COMPONENT(LevelSyncSlotIcon)
FIELDS_IN(LevelSyncSlotIcon, Component, _icon, _look, _txtLeftTimeCoolDown, _reinforceEffects)

static constexpr float LOCKED_ALPHA = .4f;

void LevelSyncSlotIcon::Show(int slotId, bool isShowTotalPower) {
  _slotId = slotId;
  InitIcon();
  const SlotState state = LevelSyncRules::StateOf(slotId);
  object()->name = std::array{"LockedSlot", "OccupiedSlot", "CoolingSlot", "OpenSlot"}[size_t(state)];
  switch (state) {
    case SlotState::OCCUPIED:
      return SetCharaIcon(isShowTotalPower);
    case SlotState::COOL_TIME:
      return SetAsCoolTimeSlot();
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
  CountDown(_txtLeftTimeCoolDown, {});
  _txtLeftTimeCoolDown->text = "";
  _look->alpha = 1;
  _icon->SetBlank();
}
void LevelSyncSlotIcon::SetCharaIcon(bool isShowTotalPower) {
  _icon->ShowUnitMaxLevel(true);
  _icon->Set(LevelSyncRules::UnitIn(_slotId));
  if (isShowTotalPower) _icon->ShowUnitTotalPowerText();
}
void LevelSyncSlotIcon::SetAsCoolTimeSlot() {
  SetAsLockSlot();
  CountDown(_txtLeftTimeCoolDown, ServerTimeKeeper::Inst().Now() + LevelSyncRules::RemainingCoolTime(_slotId),
            TimeSpanExtensions::ToClockString, {this, [this] { Show(_slotId, false); }});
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
