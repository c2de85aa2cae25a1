// Chooses how many purchases to make: as many as the player can pay and the shop's limit allows.
#pragma once
#include "Engine/Engine.h"

class MarketFallRiseButton : public Engine::Component {
 public:
  HAS_FIELDS
  struct Range {
    int64_t min = 0, max = 0;
    bool operator==(const Range&) const = default;
  };
  // A negative limit is none.
  static Range CountRange(int64_t limitNum, int64_t boughtCount, int64_t ownedAmount, int64_t paymentAmount);

  void Init(int64_t limitNum, int64_t boughtCount, int paymentItemId, int64_t paymentAmount);
  Engine::Reactive<int64_t>& CurrentExchangeCount() { return _currentExchangeCount; }
  int64_t OwnPaymentAmount() const { return _paymentItemOwnAmount; }
  int64_t PaymentCostCount() const { return _paymentItemAmount * std::max<int64_t>(1, Count()); }
  bool CanCountUp() const { return Count() < _range.max; }
  bool CanCountDown() const { return _range.min < Count(); }

 private:
  int64_t Count() const { return _currentExchangeCount.value(); }
  void SetupButtonFallRise();
  void SetCount(int64_t count);
  void UpdateUI();

  Engine::Ptr<Engine::Button> _buttonFall, _buttonRise, _buttonBulkFall, _buttonBulkRise;
  Engine::Ptr<Engine::Label> _textExchangeCount;

  int64_t _paymentItemOwnAmount = 0, _paymentItemAmount = 0;
  Range _range;
  Engine::Reactive<int64_t> _currentExchangeCount;
};
