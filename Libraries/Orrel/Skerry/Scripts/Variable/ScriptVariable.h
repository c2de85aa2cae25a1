// A value of a script: a whole number, a real one or a text, which can be read as any of the three.
#pragma once
#include <string>
#include <variant>

#include "Engine/Core/Enum.h"

class ScriptVariable {
 public:
  ENUM_IN_CLASS(Type, Int, Float, String)
  ScriptVariable(int value = 0) : _value(value) {}
  ScriptVariable(float value) : _value(value) {}
  ScriptVariable(std::string value) : _value(std::move(value)) {}

  Type VariableType() const { return Type(_value.index()); }
  bool IsNumeric() const;  // a number, or a text that holds one
  // A text that holds no such number is an error.
  int IntValue() const;
  float FloatValue() const;
  std::string StringValue() const;

 private:
  std::variant<int, float, std::string> _value;
};
