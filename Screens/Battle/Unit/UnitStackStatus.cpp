#include "Screens/Battle/Unit/UnitStackStatus.h"

#include <algorithm>
#include <climits>
#include <cmath>

std::string UnitStackStatus::GetStackTypeText(StackType type) {
  if (type == StackType::UNIT_STACK) return "ユニット固有能力スタック1";
  if (type == StackType::UNIT_STACK2) return "ユニット固有能力スタック2";
  return {};
}
const int* UnitStackStatus::Find(const Dic& dic, StackType type) {
  for (auto& [key, value] : dic)
    if (key == type) return &value;
  return nullptr;
}
int& UnitStackStatus::At(Dic& dic, StackType type) {
  if (auto* found = Find(dic, type)) return const_cast<int&>(*found);
  return dic.emplace_back(type, 0).second;
}
int UnitStackStatus::GetMax(StackType type) {
  if (!Find(MaxStackDic, type)) At(MaxStackDic, type) = INT_MAX;
  return At(MaxStackDic, type);
}
int UnitStackStatus::Get(StackType type) const {
  auto* found = Find(StackDic, type);
  return found ? *found : 0;
}
void UnitStackStatus::Set(StackType type, int value) { At(StackDic, type) = value, Adjust(type); }
void UnitStackStatus::Delta(StackType type, int value) {
  Set(type, int(std::min<int64_t>(int64_t(Get(type)) + value, INT_MAX)));
}
void UnitStackStatus::Ratio(StackType type, float ratio) {
  if (!Find(StackDic, type)) {
    At(StackDic, type) = 0;
    return;
  }
  float scaled = std::floor(float(Get(type)) * ratio);
  int value = std::isfinite(scaled) ? int(std::clamp(scaled, -2147483648.f, 2147483520.f)) : 0;
  Set(type, int16_t(value));
}
bool UnitStackStatus::IsMax(StackType type) const {
  auto* max = Find(MaxStackDic, type);
  return max && Get(type) == *max;
}
void UnitStackStatus::Adjust(StackType type) {
  auto* value = const_cast<int*>(Find(StackDic, type));
  if (!value) return;
  if (*value < 0)
    *value = 0;
  else if (auto* max = Find(MaxStackDic, type); max && *value > *max)
    *value = *max;
}
std::string UnitStackStatus::ToLog() const {
  std::string text = "ユニット保持スタック\n";
  for (auto& [type, value] : StackDic)
    text += " " + GetStackTypeText(type) + ": " + std::to_string(value) + "\n";
  return text;
}
