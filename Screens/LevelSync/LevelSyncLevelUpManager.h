// A working copy of the common level. Presses advance it at once; the server hears of many of them together.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

class LevelSyncLevelUpManager : public Engine::Object {
 public:
  using Amounts = std::array<int64_t, 3>;  // of CURRENCIES
  static constexpr std::array CURRENCIES{AppConstData::Item::ItemId::GOLD,
                                         AppConstData::Item::ItemId::UNIT_EXPERIENCE,
                                         AppConstData::Item::ItemId::UNIT_ESSENCE};

  void Init();  // as the server knows it
  const LevelSyncStatus& TempStatus() const { return _tempStatus; }
  const Amounts& TempAmounts() const { return _tempAmounts; }
  static std::optional<Amounts> NeedMaterial(int level, int step);
  std::optional<Amounts> NextPrice() const { return NeedMaterial(_tempStatus.level, _tempStatus.step); }
  bool IsAtLimit() const { return _tempStatus.level >= _tempStatus.level_limit; }
  std::vector<int> MissingItems() const;

  bool CanStepUp() const;
  bool CanLevelUp() const;
  bool StepUp();
  bool LevelUp();

  bool CanReflect() const;
  // A request that is on its way ends first. What is pressed meanwhile stays to be sent.
  Engine::Task<> ReflectToServer();

 private:
  bool CanPay() const;
  void Pay();

  LevelSyncStatus _currentStatus, _tempStatus;
  Amounts _tempAmounts{};
  int _unsentAdvances = 0;
  bool _isSending = false;
};
