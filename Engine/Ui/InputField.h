// One or more lines that the player types.
#pragma once
#include "Engine/Ui/Button.h"

namespace Engine {
class InputField : public Selectable, public ClickHandler {
 public:
  HAS_FIELDS
  Ptr<Label> textLabel, placeholder;
  int characterLimit = 0;  // in UTF-16 units; 0: none
  bool multiLine = false, password = false;
  Event<std::string> changed;    // after each edit, by the player or by code
  Event<std::string> submitted;  // ended with the enter key
  Event<std::string> ended;      // no longer edited
  const std::string& text() const { return _text; }
  void Set(std::string text);
  void SetSilently(std::string text);
  bool focused() const { return _focused; }
  void Focus(), Unfocus();
  static Ptr<InputField> current();  // the one that is typed into

 protected:
  void OnClick(const Pointer&) override;
  void OnUpdate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Insert(const std::string& text);
  void Erase(bool before);
  void Show();
  std::string _text;
  size_t _caret = 0;  // byte
  bool _focused = false;
  std::string _composed;
  float _blink = 0;
};
}  // namespace Engine
