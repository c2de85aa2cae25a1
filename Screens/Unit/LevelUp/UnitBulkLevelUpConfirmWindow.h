// Asks before an idol is raised by many levels at once, and shows what that takes.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;

class UnitBulkLevelUpConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int fromLevel, int toLevel, int64_t nowGoldAmount, int64_t nowExpAmount,
            int64_t nowEssenceAmount);
  Engine::Task<bool> WhenAnswered(Engine::Token token);  // closed in any other way: no
  void Close() override;

 private:
  void ShowUseResourceAmount(Engine::Ptr<CurrencyFluctuationView> targetView, int itemId,
                             int64_t nowResourceAmount, int64_t needResourceAmount);
  Engine::Ptr<Engine::Label> _txt_fromLevel, _txt_toLevel;
  Engine::Ptr<CurrencyFluctuationView> _goldViewPair, _expViewPair, _essenceViewPair;
  Engine::Ptr<Engine::Button> _btn_cancel, _btn_execute;
  Engine::Completion<bool> _answer{this};
};
