#include "Libraries/Orrel/Skerry/Scripts/Variable/ScriptVariableManager.h"

#include "Engine/Data/Number.h"
#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineUtil.h"
#include "Libraries/Orrel/Utils/LogUtil.h"

using namespace Engine;
using ValueType = ScriptVariable::Type;

namespace {
constexpr char STRING_SEP = '\'';
constexpr std::string_view COMPARE_SEP[] = {"==", "!=", ">=", "<=", ">", "<"};
constexpr std::string_view ESC_COMPARE_SEP[] = {"__eq__", "__ne__", "__ge__", "__le__", "__gt__", "__lt__"};
constexpr std::string_view COMPUTE_SEP[] = {"+", "-", "*", "/", "%"};
constexpr std::string_view ESC_COMPUTE_SEP[] = {"__ad__", "__su__", "__mu__", "__di__", "__re__"};
constexpr std::string_view SHARED = "$$", RESERVED = "$_";

ScriptVariableManager::VariableDict _globalVarDict;
REGISTER OnReset([] { _globalVarDict.clear(); });

int ComputeInt(int64_t a, char operation, int64_t b) {  // wraps around
  switch (operation) {
    case '+':
      return int(a + b);
    case '-':
      return int(a - b);
    case '*':
      return int(a * b);
    case '/':
      return b == 0 ? 0 : int(a / b);
    default:
      return int(b == 0 ? a : a % b);
  }
}
float ComputeFloat(float a, char operation, float b) {
  switch (operation) {
    case '+':
      return a + b;
    case '-':
      return a - b;
    case '*':
      return a * b;
    case '/':
      return a / b;
    default:
      return std::fmod(a, b);
  }
}
template <class T>
bool Holds(const T& a, std::string_view operation, const T& b) {
  if (operation == "==") return a == b;
  if (operation == "!=") return a != b;
  if (operation == ">=") return a >= b;
  if (operation == "<=") return a <= b;
  return operation == ">" ? a > b : a < b;
}
}  // namespace

void ScriptVariableManager::Trace(std::string_view operation, std::string_view text) const {
  if (_isDebugLogging) LogUtil::LogFormat("UnitScriptVariableManager:{0}({1})", operation, text);
}

// ---------------------------------------------------------------- operands
ScriptVariableManager::IScriptAppVariableConnector& ScriptVariableManager::AppConnector() const {
  if (!_appVarConnector) throw ScriptVariableException("AppVariableListenerが設定されていません。");
  return *_appVarConnector;
}
std::optional<ScriptVariable> ScriptVariableManager::GetMath(std::string_view key) {
  if (key == "RANDOM_100") return Random::Shared().Range(0, 100);
  return {};
}
std::optional<ScriptVariable> ScriptVariableManager::FindVariable(const std::string& name) const {
  if (name.starts_with(VARIABLE_APP)) return AppConnector().OnGetVariable(name.substr(VARIABLE_APP.size()));
  if (name.starts_with(VARIABLE_MATH)) return GetMath(name.substr(VARIABLE_MATH.size()));
  auto* variable = (name.starts_with(SHARED) ? _globalVarDict : _varDict).Find(name);
  return variable ? std::optional(*variable) : std::nullopt;
}
ScriptVariable ScriptVariableManager::ConvertVariable(const std::string& text) const {
  Trace("ConvertVariable", text);
  const std::string word = Trim(text);
  if (CanUseVariableName(word)) {
    if (auto variable = FindVariable(word)) return *variable;
    throw std::runtime_error("変数" + word + "は定義されていません。");
  }
  if (word.size() >= 2 && word.front() == STRING_SEP && word.back() == STRING_SEP)
    return word.substr(1, word.size() - 2);
  if (word.contains('.')) return ScriptVariable(word).FloatValue();
  int64_t number;
  if (ParseInteger(word, number) == Conversion::OK && number == int(number)) return int(number);
  return word;
}

// ---------------------------------------------------------------- expressions
ScriptVariable ScriptVariableManager::ComputeVariable(const std::string& text) const {
  const auto result = ComputeLevel(
      ScriptEngineUtil::EscapeSpecialString(text, STRING_SEP, COMPUTE_SEP, ESC_COMPUTE_SEP, false), 0);
  if (result.VariableType() != ValueType::String) return result;
  return ScriptEngineUtil::UnEscapeSpecialString(result.StringValue(), ESC_COMPUTE_SEP, COMPUTE_SEP);
}
ScriptVariable ScriptVariableManager::ComputeLevel(const std::string& text, size_t level) const {
  const bool isOperand = level == std::size(COMPUTE_SEP);
  Trace("ComputeVariable", Format("{0}, {1}", text, isOperand ? "over" : COMPUTE_SEP[level]));
  if (isOperand) return ConvertVariable(text);
  if (text.empty()) return text;

  std::vector<ScriptVariable> pieces;
  ValueType type = ValueType::Int;
  for (auto& piece : Split(text, COMPUTE_SEP[level])) {
    pieces.push_back(ComputeLevel(piece, level + 1));
    type = std::max(type, pieces.back().VariableType());
  }
  ScriptVariable result = pieces.front();
  for (size_t i = 1; i < pieces.size(); ++i) result = Compute(type, result, COMPUTE_SEP[level], pieces[i]);
  return result;
}
ScriptVariable ScriptVariableManager::Compute(ValueType type, const ScriptVariable& left,
                                              std::string_view operation, const ScriptVariable& right) const {
  const std::string written = Format("{0}{1}{2}", left.StringValue(), operation, right.StringValue());
  Trace(Format("Compute{0}", type), written);
  if (type == ValueType::Int) return ComputeInt(left.IntValue(), operation[0], right.IntValue());
  if (type == ValueType::Float) return ComputeFloat(left.FloatValue(), operation[0], right.FloatValue());
  return operation == "+" ? left.StringValue() + right.StringValue() : written;
}

void ScriptVariableManager::AssignWithCompute(const std::string& text) {
  Trace("AssignWithCompute", text);
  AssignVariable(text);
}
void ScriptVariableManager::AssignVariable(const std::string& text) {
  Trace("AssignVariable", text);
  const auto sides = Split(text, "=");
  if (sides.size() != 2 || !CanUseVariableName(Trim(sides[0])))
    throw ScriptVariableException("代入式として解析できませんでした。" + text);
  const std::string name = Trim(sides[0]);
  std::string expression = Trim(sides[1]);
  if (expression.starts_with('-')) expression.insert(0, "0");

  if (name.starts_with(VARIABLE_APP)) {
    if (!AppConnector().OnSetVariable(name.substr(VARIABLE_APP.size()), ComputeVariable(expression)))
      throw ScriptVariableException("指定された変数は存在しません。" + text);
  } else if (!name.starts_with(RESERVED)) {
    (name.starts_with(SHARED) ? _globalVarDict : _varDict).Set(name, ComputeVariable(expression));
  }
}

// ---------------------------------------------------------------- conditions
bool ScriptVariableManager::VerifyConditional(const std::string& text) const {
  Trace("VerifyConditional", text);
  return JudgeOr(
      ScriptEngineUtil::EscapeSpecialString(text, STRING_SEP, COMPARE_SEP, ESC_COMPARE_SEP, false));
}
bool ScriptVariableManager::JudgeOr(const std::string& text) const {
  Trace("JudgeOr", text);
  return std::ranges::any_of(Split(text, "||"), [this](auto& alternative) { return JudgeAnd(alternative); });
}
bool ScriptVariableManager::JudgeAnd(const std::string& text) const {
  Trace("JudgeAnd", text);
  return std::ranges::all_of(Split(text, "&&"), [this](auto& part) { return VerifyEqual(part); });
}
bool ScriptVariableManager::VerifyEqual(const std::string& text) const {
  Trace("VerifyEqual", text);
  auto compute = [this](const std::string& side) {
    return ComputeVariable(ScriptEngineUtil::UnEscapeSpecialString(side, ESC_COMPARE_SEP, COMPARE_SEP));
  };
  for (auto operation : COMPARE_SEP)
    if (auto sides = Split(text, operation); sides.size() == 2)
      return Compare(compute(sides[0]), operation, compute(sides[1]));
  throw std::runtime_error("条件が解析できませんでした。" + text);
}
bool ScriptVariableManager::Compare(const ScriptVariable& left, std::string_view operation,
                                    const ScriptVariable& right) const {
  const std::string written = Format("{0}{1}{2}", left.StringValue(), operation, right.StringValue());
  if (!left.IsNumeric() || !right.IsNumeric()) {
    if (operation != "==" && operation != "!=")
      throw ScriptVariableException("未知の比較演算子が指定されました。" + written);
    return Holds(left.StringValue(), operation, right.StringValue());
  }
  const bool isFloat = left.VariableType() == ValueType::Float || right.VariableType() == ValueType::Float;
  Trace(isFloat ? "VerifyEqualFloat" : "VerifyEqualInt", written);
  return isFloat ? Holds(left.FloatValue(), operation, right.FloatValue())
                 : Holds(left.IntValue(), operation, right.IntValue());
}

std::string ScriptVariableManager::Dump() const {
  std::string dump;
  for (const VariableDict* variables : {&_varDict, &std::as_const(_globalVarDict)})
    for (auto& [name, value] : *variables)
      dump += Format("{0}({1}) = {2}\n", name, value.VariableType(), value.StringValue());
  return dump;
}
