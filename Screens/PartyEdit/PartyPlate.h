// A team in a list: its name, its power and its five idols, on a plate that can be chosen.
#pragma once
#include "Engine/Engine.h"

class PartyIconRow;

class PartyPlate : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> Btn() const { return _button; }
  int PartyId() const { return _partyId; }
  void UpdateView(bool isSelected);

 protected:
  void Show(int partyId, std::string name, int64_t totalPower);
  Engine::Ptr<PartyIconRow> _icons;

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<Engine::Label> _textPartyName, _textTotalPower;
  int _partyId = 0;
};
