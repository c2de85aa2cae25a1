// The numbers of a unit in words, for logs and tools. No rule of the battle depends on them.
#include "Engine/Data/Format.h"
#include "Screens/Battle/Config/BattleUnitParamBuffSettings.h"
#include "Screens/Battle/Unit/BattleUnitStatus.h"
#include "Screens/Battle/Unit/BattleValue.h"

using Engine::Format;

// "{0:#}" stands for the number format of the type: ratios read as percent.
template <class T, class... A>
static std::string Numbers(const char* text, const A&... numbers) {
  return Format(Engine::Replace(text, "#", std::is_floating_point_v<T> ? "0.###%" : "0.###"), numbers...);
}
template <class E>
static std::string NameOf(E value) {
  auto* name = NamesOf(value).Find(int64_t(value));
  return name ? *name : std::to_string(int64_t(value));
}
template <class T>
static std::string CapText(const char* text, bool isCap, T cap1, T cap2) {
  return isCap ? Format(text, cap1, cap2) : "";
}
constexpr auto LOWER_CAP = "　下方キャップ ( 1次: {0}　2次: {1} )",
               UPPER_CAP = "　上方キャップ ( 1次: {0}　2次: {1} )",
               LOWER_CAP_LINE = "  　下方キャップ ( 1次: {0}　2次: {1} )\n",
               UPPER_CAP_LINE = "　  上方キャップ ( 1次: {0}　2次: {1} )\n";

template <class T>
std::string BattleUnitParamBuffSettings<T>::ToString() const {
  return Format(" 最小値: {0}　最大値: {1}{2}{3}", Min, Max,
                CapText(LOWER_CAP, IsLowerCap, LowerCap1, LowerCap2),
                CapText(UPPER_CAP, IsUpperCap, UpperCap1, UpperCap2));
}
template <class T>
std::string BattleUnitParamOrgBuffSettings<T>::ToString() const {
  return Format("初期値: {0}　最小値: {1}　最大値: {2}{3}{4}", Org, Min, Max,
                CapText(LOWER_CAP, IsLowerCap, LowerCap1, LowerCap2),
                CapText(UPPER_CAP, IsUpperCap, UpperCap1, UpperCap2));
}

namespace BattleValue {
template <class T>
std::string BaseBuff<T>::IgnoredText() const {
  return std::string(_ignoreBuffCount > 0 ? " 《バフ無効》" : "") +
         (_ignoreDebuffCount > 0 ? " 《デバフ無効》" : "");
}
template <class T>
std::string BaseBuff<T>::ToString() const {
  using enum BuffAttachType;
  std::string text =
      Numbers<T>("初期値:{0:#}  最小:{1:#} ～ 最大:{2:#} ", Org, _min, _max) + IgnoredText() + "\n";
  for (size_t i = 0; i < _action.size(); ++i) {
    auto& entry = _action[i];
    const std::string at = "  at " + NameOf(i ? BuffAttachType(int(NORMAL_ATTACK) + int(i) - 1) : UNIT);
    auto line = [&](const std::string& whom, const BaseRatio<T>& ratio) {
      if (ratio.Buff != T() || ratio.Debuff != T())
        text += at + whom + Numbers<T>("  バフ:{0:#}  デバフ:{1:#}\n", ratio.Buff, ratio.Debuff);
    };
    line("", entry);
    if (entry.UnitType)
      for (auto& [type, ratio] : *entry.UnitType) line(" & " + NameOf(type), ratio);
    if (entry.Target)
      for (auto& [unit, ratio] : *entry.Target)
        line(" & [" + std::to_string(unit->BattleUnitId) + "]" + unit->UnitName + "限定", ratio);
  }
  return text;
}
template <class T>
std::string BaseBuff<T>::OneLine(bool hasDelta, const char* format) const {
  auto share = [&](const char* name, T value) {
    return " ＋ " + std::string(name) + "[" + Format("{0:" + std::string(format) + "}", value) + "]";
  };
  const bool isForUnitType = bool(_action[0].UnitType), isForTarget = bool(_action[0].Target);
  std::string text =
      Format(Engine::Replace("最終値[{0:#}] ＝ 初期値[{1:#}]", "#", format), LastCurrent, Org) +
      share("バフ", LastUnit);
  if (isForUnitType) text += share("種族バフ", LastUnitType);
  if (isForTarget) text += share("特定対象バフ", LastTarget);
  if (_action.size() > 1) {
    text += share("行動バフ", LastAction);
    if (isForUnitType) text += share("行動種族バフ", LastActionUnitType);
    if (isForTarget) text += share("行動特定対象バフ", LastActionTarget);
  }
  if (hasDelta) text += share("調整値", LastDelta);
  return text + IgnoredText();
}
std::string BuffDoubleWithCap::ToString() const {
  return BaseBuff::ToString() + CapText(LOWER_CAP_LINE, _isLowerCap, _lowerCap1, _lowerCap2) +
         CapText(UPPER_CAP_LINE, _isUpperCap, _upperCap1, _upperCap2);
}

static std::string Line(const char* name, double value) { return Format("    {0} : {1,-10}\n", name, value); }
template <class T, bool reversed>
std::string BaseCachedValue<T, reversed>::ToString() const {
  return Line("現在値", double(_value)) + Line("初期値", double(_org)) + Line("最小値", double(_min)) +
         Line("バフ値", double(_buff)) + Line("デバフ値", double(_debuff));
}
std::string BuffSpeed::ToString() const {
  return Line("現在値", GetCurrent()) + Line("初期値", _org) + Line("最小値", _min) + Line("最大値", _max) +
         Line("バフ値", Buff) + Line("デバフ値", Debuff) +
         CapText(LOWER_CAP_LINE, _isLowerCap, _lowerCap1, _lowerCap2) +
         CapText(UPPER_CAP_LINE, _isUpperCap, _upperCap1, _upperCap2);
}

template std::string BaseBuff<double>::IgnoredText() const;
template std::string BaseBuff<float>::IgnoredText() const;
template std::string BaseBuff<int>::IgnoredText() const;
template std::string BaseBuff<int64_t>::IgnoredText() const;
template std::string BaseBuff<double>::ToString() const;
template std::string BaseBuff<float>::ToString() const;
template std::string BaseBuff<int>::ToString() const;
template std::string BaseBuff<int64_t>::ToString() const;
template std::string BaseBuff<double>::OneLine(bool, const char*) const;
template std::string BaseBuff<float>::OneLine(bool, const char*) const;
template std::string BaseBuff<int>::OneLine(bool, const char*) const;
template std::string BaseBuff<int64_t>::OneLine(bool, const char*) const;
template std::string BaseCachedValue<int, false>::ToString() const;
template std::string BaseCachedValue<int, true>::ToString() const;
template std::string BaseCachedValue<int64_t, false>::ToString() const;
template std::string BaseCachedValue<float, false>::ToString() const;
template std::string BaseCachedValue<float, true>::ToString() const;
template std::string BaseCachedValue<double, false>::ToString() const;
}  // namespace BattleValue
template struct BattleUnitParamBuffSettings<int>;
template struct BattleUnitParamBuffSettings<float>;
template struct BattleUnitParamBuffSettings<double>;
template struct BattleUnitParamOrgBuffSettings<int>;
template struct BattleUnitParamOrgBuffSettings<float>;
template struct BattleUnitParamOrgBuffSettings<double>;
