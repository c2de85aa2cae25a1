// What a story's script can ask the game, as "$_APP.KEY".
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Variable/ScriptVariableManager.h"

class AppVariableConnector : public ScriptVariableManager::IScriptAppVariableConnector {
 public:
  int isNgword = 0, progress = 0;
  static std::string PlayerName();
  std::optional<ScriptVariable> OnGetVariable(const std::string& key) override;
  bool OnSetVariable(const std::string& key, const ScriptVariable& value) override;
};
