// Renames the tour community: the game server checks the name, the platform registers it, and the game server
// stores its id.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LegionNameWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* CHANGE_LEGION_NAME_MESSAGE_TITLE = "ツアーコミュニティ名変更";
  // `onExecute` gets the reply of a change.
  void Init(std::string currentName, int minLength, int maxLength, Engine::Action<APIResult> onExecute);

 private:
  Engine::Task<> UpdateLegionName(int minLength, int maxLength, Engine::Action<APIResult> onExecute);

  Engine::Ptr<Engine::InputField> _inputName;
  Engine::Ptr<Engine::Button> _buttonYes;
};
