// The odds of the interiors: first those with an effect, then the plain ones.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ProbabilityList;

class InteriorGachaProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct InteriorGachaProb {
    int interior_id = 0;
    int probability = 0;  // a weight
    FIELDS(interior_id, probability)
  };
  void Init(std::vector<InteriorGachaProb> gachaProbList);

 private:
  Engine::Ptr<ProbabilityList> _list;
  Engine::Ptr<Engine::Label> _attentionText;
  Engine::Ptr<Engine::Button> _btnClose;
};
