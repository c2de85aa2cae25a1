// Takes an idol's level or rank back. It shows what returns and what that costs, or why she cannot be reset.
#pragma once
#include "Screens/Unit/Reset/UnitResetAPI.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class ToggleTab;
struct UserUnit;

class UnitResetWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Mode = UnitResetAPI::Mode;
  void Init(std::shared_ptr<UnitResetAPI> unitResetAPI, std::shared_ptr<UserUnit> userUnit,
            Engine::Action<> onReset);
  static std::string Refusal(Mode mode, const UserUnit& unit);  // empty: she can be reset

 private:
  Engine::Task<> Prepare(Engine::Token token) override;
  Engine::Task<> SetUpMode(Mode mode);
  void ShowGifts(const std::vector<GiftData>& gifts);
  void ShowCost(Mode mode, const UnitResetAPI::Terms& terms);
  Engine::Task<> ResetFlow(Mode mode);

  Engine::Ptr<ToggleTab> _menuTab;
  Engine::Ptr<Engine::Label> _descriptionText, _txt_invalidMessage;
  Engine::Ptr<Engine::SceneObject> _giftItemContentHost, _noCostResetRoot, _enableResetContent;
  Engine::Ptr<CurrencyFluctuationView> _useCostView;
  Engine::Ptr<Engine::Button> _btn_submit;

  std::shared_ptr<UnitResetAPI> _unitResetAPI;
  std::shared_ptr<UserUnit> _userUnit;
  Engine::Action<> _onReset;
  Engine::CancelSource _setUp;
};
