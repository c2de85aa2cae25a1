// What a draw would be paid with just now: its tickets while there are enough of them, else its main
// currency.
#pragma once
#include <cstdint>
#include <string>

struct MstGacha;

struct GachaPayment {
  int ItemId = 0;
  int64_t Price = 0;

  // Without `mayUseMainItem` only tickets are left, however few there are.
  static GachaPayment Of(const MstGacha& gacha, bool mayUseMainItem = true);
  static int GetRemainingFreeDrawCount(const MstGacha& gacha);
  bool IsAffordable() const;
  std::string ItemName() const;
};
