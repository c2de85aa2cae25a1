// The odds of the campaign's draw, by rarity and by idol.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ProbabilityList;

class PreregisterProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Entries = std::vector<MstPreregisterGachaLot>;
  void Init(const Entries& entries, Engine::Action<int64_t> onClickUnitIconEvent);

 private:
  Engine::Ptr<ProbabilityList> _list;
  Engine::Ptr<Engine::Button> _buttonClose;
};
