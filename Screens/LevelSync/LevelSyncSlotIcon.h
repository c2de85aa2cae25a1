// One slot of the level sync: its idol, the time until it can be used again, a plus, or a lock.
#pragma once
#include "Engine/Engine.h"

class UIParticle;
class UnitListIcon;

class LevelSyncSlotIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(int slotId, bool isShowTotalPower);
  int SlotId() const { return _slotId; }
  void SetOnClick(std::function<void()> onClick);
  void PlayReinforceEffectEvent();  // if an idol is in it

 private:
  void InitIcon();
  void SetCharaIcon(bool isShowTotalPower);
  void SetAsCoolTimeSlot();
  void SetAsOpenSlot();
  void SetAsLockSlot();

  Engine::Ptr<UnitListIcon> _icon;
  Engine::Ptr<Engine::CanvasGroup> _look;
  Engine::Ptr<Engine::Label> _txtLeftTimeCoolDown;
  std::vector<Engine::Ptr<UIParticle>> _reinforceEffects;
  int _slotId = 0;
};
