// Where a message is written, with a table of face stamps. It keeps the text until a post has succeeded.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ChatInputField;
class CommonUIButton;
class InputFieldTextCount;

class ChatPostWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Send = std::function<Engine::Task<bool>(std::string)>;  // whether the text was posted
  void Init(Send send);
  void Close() override;  // an open table of face stamps goes first

 private:
  void AddFaceStampButtons();
  void ChangeTextLimit(const std::string& text);
  void OpenEmojiTable(bool isOpen);
  Engine::Task<> Post();

  Engine::Ptr<ChatInputField> _inputField;
  Engine::Ptr<InputFieldTextCount> _textCount;
  Engine::Ptr<Engine::Button> _postButton, _closeButton, _stampCloseButton;
  Engine::Ptr<CommonUIButton> _stampButton;
  Engine::Ptr<Engine::SceneObject> _emojiTable, _emojiContent, _textStampButtonTemplate;
  int _textLimit = 50;

  Send _send;
  bool _isPosting = false;
};
