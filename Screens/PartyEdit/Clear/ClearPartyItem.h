// One player's clear of a stage: who it was, and the team of each battle that it took.
#pragma once
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/PartyEdit/Clear/ClearPartyWindow.h"

class FavoriteIcon;
class PagerSpaceListView;
class PartyIconRow;

class ClearPartyItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const ClearRecord& record, BattleStartParams::ResultProc winProc);
  static std::vector<BattleStatsParam> ReadStats(const std::string& json);  // none when it cannot be read

 private:
  void SetupPages();
  void UpdateRelatedView(int partyIndex);  // beyond either end it goes round
  void OpenStats(const BattleStartParams::ResultProc& winProc) const;

  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textUserName, _textTotalPower;
  Engine::Ptr<PartyIconRow> _unitListIcons;
  Engine::Ptr<PagerSpaceListView> _pagerSpaceListView;
  Engine::Ptr<Engine::Button> _buttonDetail, _leftButton, _rightButton;
  std::vector<BattleStatsParam> _stats;
  int _currentPartyIndex = 0;
};
