// Deals new sales jobs: free a few times a day, then for a ticket or, without one, for gems.
#pragma once
#include "Engine/Engine.h"

class CurrencyView;

class DispatchMissionUpdateButton : public Engine::Component {
 public:
  HAS_FIELDS
  struct UpdateCost {
    int itemId = 0, amount = 0;  // free without an amount
  };
  void Init(Engine::Action<> updateMissions);
  void SetUpdateCost(int updateCount);
  static UpdateCost CostAfter(int updateCount);

 private:
  void OnClick();

  Engine::Ptr<Engine::Button> _buttonUpdate;
  Engine::Ptr<Engine::SceneObject> _rootFreeCostText;
  Engine::Ptr<CurrencyView> _rootResourceView;
  UpdateCost _updateCost;
  Engine::Action<> _updateMissions;
};
