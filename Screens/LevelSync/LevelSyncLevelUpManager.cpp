#include "Screens/LevelSync/LevelSyncLevelUpManager.h"

#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstLevelSync.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;
using AppConstData::LevelSync::STEP_MAX;
using AppConstData::LevelSync::STEP_MIN;

void LevelSyncLevelUpManager::Init() {
  _currentStatus = _tempStatus = *UserData::Inst().USER_LEVEL_SYNC_STATUS;
  for (size_t i = 0; i < CURRENCIES.size(); ++i)
    _tempAmounts[i] = UserItemManager::GetAmount(CURRENCIES[i], true);
  _unsentAdvances = 0;
}
std::optional<LevelSyncLevelUpManager::Amounts> LevelSyncLevelUpManager::NeedMaterial(int level, int step) {
  using Row = MstLevelSyncReinforceMaterial;
  auto* row = MasterData::Inst().MASTER_LEVEL_SYNC_REINFORCE.Find(&Row::level, level, &Row::step, step);
  if (!row) return {};
  return Amounts{row->coin_amount, row->exp_amount, row->essence_amount};
}
std::vector<int> LevelSyncLevelUpManager::MissingItems() const {
  std::vector<int> missing;
  if (auto price = NextPrice())
    for (size_t i = 0; i < CURRENCIES.size(); ++i)
      if (_tempAmounts[i] < (*price)[i]) missing.push_back(int(CURRENCIES[i]));
  return missing;
}

bool LevelSyncLevelUpManager::CanPay() const { return !IsAtLimit() && NextPrice() && MissingItems().empty(); }
bool LevelSyncLevelUpManager::CanStepUp() const { return _tempStatus.step < STEP_MAX && CanPay(); }
bool LevelSyncLevelUpManager::CanLevelUp() const { return _tempStatus.step == STEP_MAX && CanPay(); }
void LevelSyncLevelUpManager::Pay() {
  const Amounts price = *NextPrice();
  for (size_t i = 0; i < price.size(); ++i) _tempAmounts[i] -= price[i];
  ++_unsentAdvances;
}
bool LevelSyncLevelUpManager::StepUp() {
  if (!CanStepUp()) return false;
  Pay();
  ++_tempStatus.step;
  return true;
}
bool LevelSyncLevelUpManager::LevelUp() {
  if (!CanLevelUp()) return false;
  Pay();
  ++_tempStatus.level;
  _tempStatus.step = STEP_MIN;
  return true;
}

bool LevelSyncLevelUpManager::CanReflect() const {
  return _tempStatus.level != _currentStatus.level || _tempStatus.step != _currentStatus.step;
}
Task<> LevelSyncLevelUpManager::ReflectToServer() {
  co_await Until([this] { return !_isSending; }, token());
  if (!CanReflect()) co_return;
  _isSending = true;
  _unsentAdvances = 0;
  bool isAnswered = false;
  Finally startOver([&] {
    _isSending = false;
    int later = isAnswered ? _unsentAdvances : 0;
    Init();
    while (later-- > 0 && (StepUp() || LevelUp())) {
    }
  });
  co_await LevelSyncAPI::Reinforce(_tempStatus.level, _tempStatus.step).With(token());
  isAnswered = true;
}
