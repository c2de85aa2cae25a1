// Tells what a team of one label earns, and which of it the tapped team has.
#pragma once
#include "Screens/PartyEdit/PartyEditSceneUtil.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CampBonusIcon;

// One level of the bonus for idols of the same label.
class PartyBonusContentView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::string bonusText) { _textBonus->text = std::move(bonusText); }
  void SetBgColor(bool isActiveBonus);
  void SetCampBonusIcon(int firstMemberCount, int secondMemberCount);

 private:
  Engine::Ptr<Engine::Image> _imageBgWhite;
  Engine::Ptr<CampBonusIcon> _campBonusIcon;
  Engine::Ptr<Engine::Label> _textBonus;
};

class PartyBonusDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(PartyEditSceneUtil::PartyBonusShowType type);

 private:
  void ShowSameCampBonuses(PartyEditSceneUtil::SameCampPartyBonusType kind);
  void ShowKeldraBonuses(int keldraCount);

  std::vector<Engine::Ptr<PartyBonusContentView>> _partyBonusContentViews;
  std::vector<Engine::Ptr<Engine::Label>> _textKeldraBonusTexts;
  std::vector<Engine::Ptr<Engine::Image>> _imageKeldraBonusBgWhite;
  Engine::Ptr<Engine::Button> _btnClose;
};
