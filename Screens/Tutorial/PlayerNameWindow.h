// Where the player chooses a name, the first one or another. The platform inspects it; the game server gets
// its number.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InputFieldTextCount;
class VuvirUserText;

class PlayerNameWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int NAME_LENGTH_MIN = 2, NAME_LENGTH_MAX = 12;
  // Without a close button the player has to save a name.
  static void Create(std::string userName, std::function<void()> onSaveName, bool isShowCloseBtn);
  void Init(std::string userName, std::function<void()> onSaveName, bool isShowCloseBtn);
  // The server's own check of the typed name, for callers that want one besides the platform's.
  Engine::Task<> CheckUserNameNGWord(std::function<void()> resultAction, std::function<void()> rejectAction);
  Engine::Task<> SetUserName(std::string textID);

 protected:
  void OnOpenCompleted() override;
  void OnDestroy() override;

 private:
  Engine::Task<> Confirm();
  Engine::Task<> Save(std::string name);

  Engine::Ptr<Engine::Label> _textMessage, _subMessage;
  Engine::Ptr<Engine::InputField> _inputName;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonClose;
  Engine::Ptr<InputFieldTextCount> _textInput;
  std::function<void()> _onSaveName;
  Engine::Ptr<VuvirUserText> _VuvirUserText;
  bool _isSaving = false, _isShowCloseBtn = true;
};
