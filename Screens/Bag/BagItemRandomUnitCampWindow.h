// Uses an item that brings a random idol of the label that the player chooses.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class BagItemHeadView;
class BagItemRandomUnitCampParts;

class BagItemRandomUnitCampWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int itemId, int64_t amount, Engine::Action<> onClick);  // `onClick` runs after a use

 private:
  void UpdatePartsSelectedAndView(int campId);
  Engine::Task<> ExecuteUse(int itemId, Engine::Action<> onClick);

  Engine::Ptr<BagItemHeadView> _head;
  std::vector<Engine::Ptr<BagItemRandomUnitCampParts>> unitCampParts;  // by label, from 1
  Engine::Ptr<Engine::Button> btnUse, btnProbability;

  int _campId = 0;
};
