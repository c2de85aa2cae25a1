// The variables of a script, and its expressions and conditions. "$name" lives as long as the script,
// "$$name" as long as the program; "$_APP.key" belongs to the game, "$_MATH.key" is computed.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Skerry/Scripts/Variable/ScriptVariable.h"

class ScriptVariableManager : public Engine::Component {
 public:
  FIELDS(_isDebugLogging)
  using VariableDict = Engine::Map<std::string, ScriptVariable>;
  class IScriptAppVariableConnector {
   public:
    virtual ~IScriptAppVariableConnector() = default;
    virtual std::optional<ScriptVariable> OnGetVariable(const std::string& key) = 0;
    virtual bool OnSetVariable(const std::string& key, const ScriptVariable& value) = 0;
  };
  using Connector = std::shared_ptr<IScriptAppVariableConnector>;
  static constexpr std::string_view VARIABLE_APP = "$_APP.", VARIABLE_MATH = "$_MATH.";

  // One operand: a variable, a text in single quotes, a number, or a bare word.
  ScriptVariable ConvertVariable(const std::string& text) const;
  int ConvertVariableAsInt(const std::string& text) const { return ConvertVariable(text).IntValue(); }
  float ConvertVariableAsFloat(const std::string& text) const { return ConvertVariable(text).FloatValue(); }
  std::string ConvertVariableAsString(const std::string& text) const {
    return ConvertVariable(text).StringValue();
  }
  // Operators bind from loose to tight in the order + - * / %. There are no brackets.
  ScriptVariable ComputeVariable(const std::string& text) const;
  void AssignWithCompute(const std::string& text);
  void AssignVariable(const std::string& text);  // "$name = expression"
  bool VerifyConditional(const std::string& text) const;

  std::string Dump() const;
  void Clear() { _varDict.clear(); }
  void SetAppVariableConnector(Connector connector) { _appVarConnector = std::move(connector); }
  static std::optional<ScriptVariable> GetMath(std::string_view key);
  static bool CanUseVariableName(std::string_view text) { return text.starts_with('$'); }

 private:
  std::optional<ScriptVariable> FindVariable(const std::string& name) const;
  IScriptAppVariableConnector& AppConnector() const;
  ScriptVariable ComputeLevel(const std::string& text, size_t level) const;
  ScriptVariable Compute(ScriptVariable::Type type, const ScriptVariable& left, std::string_view operation,
                         const ScriptVariable& right) const;
  bool JudgeOr(const std::string& text) const;
  bool JudgeAnd(const std::string& text) const;
  bool VerifyEqual(const std::string& text) const;
  bool Compare(const ScriptVariable& left, std::string_view operation, const ScriptVariable& right) const;
  void Trace(std::string_view operation, std::string_view text) const;

  bool _isDebugLogging = false;
  VariableDict _varDict;
  Connector _appVarConnector;
};
