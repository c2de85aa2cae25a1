// Shows what is left of a guest idol without her bond, and ends it for gems when the player agrees.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class RankChangeView;

class UnitUnsetGrowthSyncConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t baseUserUnitRefId, int baseUserUnitRefType, Engine::Action<> onExecuteUnsetEvent);

 private:
  static Engine::Task<> ExecuteUnsetGrowthSync(int64_t baseUserUnitRefId, int baseUserUnitRefType,
                                               Engine::Action<> onFinishEvent);

  Engine::Ptr<RankChangeView> _changeView;
  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<CurrencyFluctuationView> _gemView;
  Engine::Ptr<Engine::Button> _buttonExecute, _buttonCancel;
};
