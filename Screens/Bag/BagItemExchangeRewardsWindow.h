// Opens a chosen number of boxes at once: those with a fixed reward, the pieces that make an idol, and random
// boxes.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class BagItemHeadView;
class CurrencyFluctuationView;
class ItemCountSlider;
struct MstItem;

class BagItemExchangeRewardsWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int targetItemId, Engine::Action<> onClick);

 private:
  bool HasFixedReward() const;
  int ItemsPerUse() const;
  void ChangeValue(int64_t count);
  Engine::Task<> Use(Engine::Action<> onClick);

  Engine::Ptr<BagItemHeadView> _head;
  Engine::Ptr<ItemCountSlider> _slider;
  Engine::Ptr<CurrencyFluctuationView> _yieldView;
  Engine::Ptr<Engine::SceneObject> _capNotice;
  Engine::Ptr<Engine::Button> _buttonUse, _buttonProbability;

  const MstItem* _targetItem = nullptr;
};
