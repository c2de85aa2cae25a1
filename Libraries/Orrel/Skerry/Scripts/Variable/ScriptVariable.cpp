#include "Libraries/Orrel/Skerry/Scripts/Variable/ScriptVariable.h"

#include "Engine/Data/Number.h"

using namespace Engine;

bool ScriptVariable::IsNumeric() const {
  auto* text = std::get_if<std::string>(&_value);
  double number;
  return !text || ParseReal(*text, number) == Conversion::OK;
}
int ScriptVariable::IntValue() const {
  if (auto* text = std::get_if<std::string>(&_value)) return Value(*text).To<int>();
  if (auto* real = std::get_if<float>(&_value)) return TowardZero(*real);
  return std::get<int>(_value);
}
float ScriptVariable::FloatValue() const {
  if (auto* text = std::get_if<std::string>(&_value)) return Value(*text).To<float>();
  if (auto* whole = std::get_if<int>(&_value)) return float(*whole);
  return std::get<float>(_value);
}
std::string ScriptVariable::StringValue() const {
  return std::visit([](const auto& value) { return ToText(value); }, _value);
}
