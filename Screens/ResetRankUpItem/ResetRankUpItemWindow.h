// Takes a raised crystal apart, for gems, and shows what that gives back.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class RewardListView;

class ResetRankUpItemWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char *TEXT_DESCRIPTION = "{0}ジェムを消費して結晶を分解します",
                              *TEXT_CANT_RESET_BY_RANK = "{0}未満の結晶は分解できません",
                              *TEXT_CONFIRM_RANK_RESET =
                                  "この結晶を分解します\nこの操作は取り消せません\n\n本当によろしいですか？";
  static void Create(int targetItemId,
                     std::function<void()> onReset);  // only says so when its rank is too low
  void Init(int targetItemId, std::function<void()> onReset);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Task<> RankReset();

  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<RewardListView> _returnItems;
  Engine::Ptr<CurrencyFluctuationView> _useCostView;
  Engine::Ptr<Engine::Button> _btnOK;
  int _targetItemId = 0;
  std::function<void()> _onReset;
};
