// Takes the lesson of a position back to its start, for gems, and shows what that gives back.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class RewardListView;

class JobBuffLevelResetWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(AppConstData::Unit::Job jobId, Engine::Action<> onReset);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Task<> Reset();

  Engine::Ptr<RewardListView> _returnedItems;
  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<Engine::Button> _btnReset;
  AppConstData::Unit::Job _job{};
  Engine::Action<> _onReset;
};
