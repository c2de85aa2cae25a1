#include "Screens/Adv/AppVariableConnector.h"

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

std::string AppVariableConnector::PlayerName() {
  auto& status = UserData::Inst().USER_STATUS;
  return status ? status->name : "";
}

std::optional<ScriptVariable> AppVariableConnector::OnGetVariable(const std::string& key) {
  if (key == "PLAYER_NAME") return PlayerName();
  if (key == "IS_NGWORD") return isNgword;
  if (key == "PROGRESS") return progress;
  return std::nullopt;
}
bool AppVariableConnector::OnSetVariable(const std::string& key, const ScriptVariable& value) {
  if (key != "PROGRESS") return false;
  progress = value.IntValue();
  return true;
}
