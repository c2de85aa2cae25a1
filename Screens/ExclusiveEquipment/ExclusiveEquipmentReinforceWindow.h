// Releases an idol's costume or raises it by a level, and stays open for the next step.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class ExclusiveEquipmentIcon;
class StatusComparisonView;
struct UserUnit;

class ExclusiveEquipmentReinforceWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t userUnitId, Engine::Action<> onLevelUpSucceeded);

 protected:
  Engine::Task<> OnWindowClosed(Engine::Token token) override;

 private:
  bool Set();  // false when there is no further step
  void ShowNextSkill(bool isReleased, int level);
  Engine::Task<> Reinforce();

  Engine::Ptr<Engine::Label> _txtMessage, _txtCurrentLevel, _txtNextLevel, _txtNextUnlockSkill;
  Engine::Ptr<ExclusiveEquipmentIcon> _beforeExclusiveEquipmentIcon, _afterExclusiveEquipmentIcon;
  Engine::Ptr<StatusComparisonView> _statusView;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<Engine::Button> _btnExecute;
  Engine::Color SKILL_RELEASE_TEXT_COLOR{220, 175, 10}, SKILL_UNLOCK_TEXT_COLOR{255, 130, 40};

  int64_t _userUnitId = 0;
  std::shared_ptr<UserUnit> _userUnit;
  Engine::Action<> _onLevelUpSucceeded;
};
