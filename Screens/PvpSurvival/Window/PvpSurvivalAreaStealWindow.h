// Shows the holder of an area and her party, and asks whether to fight her for it.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Screens/PvpSurvival/PvpSurvivalModel.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PanelValueView;
class PvpSurvivalPBMCoinView;
class UnitListIcon;

class PvpSurvivalAreaStealWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const AreaInfo& area, const Rival& rival, Engine::Ptr<PvpSurvivalModel> model,
            Engine::Action<> onYes);

 private:
  void ShowParty(const Rival::Party& party);

  Engine::Ptr<Engine::Label> _txtMessage, _txtUserName, _txtTotalAmount;
  Engine::Ptr<PanelValueView> _totalPowerView;
  Engine::Ptr<PvpSurvivalPBMCoinView> _coinAmountView;
  std::vector<Engine::Ptr<UnitListIcon>> _charaIcons;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};
