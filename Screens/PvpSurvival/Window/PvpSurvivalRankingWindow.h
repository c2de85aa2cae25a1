// Who has gained the most coin in the season, and where the player stands.
#pragma once
#include "Screens/Pvp/Shared/PvpListWindow.h"

class CurrencyView;
class PanelValueView;

class PvpSurvivalRankingWindow : public PvpListWindow {
 public:
  HAS_FIELDS
  void Init(const Engine::Value& ranking);

 private:
  Engine::Ptr<Engine::Label> _myRank;
  Engine::Ptr<Engine::SceneObject> _myRankUnit;
  Engine::Ptr<PanelValueView> _myTotalPower;
  Engine::Ptr<CurrencyView> _myCoinGainValue;
  Engine::Ptr<Engine::Button> _rewardButton;
};
