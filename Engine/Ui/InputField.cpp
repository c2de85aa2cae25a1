#include "Engine/Ui/InputField.h"

#include <cmath>

#include "Engine/Data/Text.h"
#include "Engine/Data/Written.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/Interface.h"

namespace Engine {
FIELDS_IN(InputField, Selectable, textLabel, placeholder, characterLimit, multiLine, password, _text)

static Ptr<InputField>& Current() {
  static Ptr<InputField> field;
  return field;
}
Ptr<InputField> InputField::current() { return Current(); }

static size_t Before(const std::string& s, size_t i) {
  while (i > 0 && (s[--i] & 0xc0) == 0x80) {
  }
  return i;
}
static size_t Behind(const std::string& s, size_t i) {
  if (i < s.size()) ++i;
  while (i < s.size() && (s[i] & 0xc0) == 0x80) ++i;
  return i;
}
void InputField::SetSilently(std::string text) {
  _text = AsTyped(std::move(text));
  while (characterLimit > 0 && LengthOf(_text) > characterLimit) _text.resize(Before(_text, _text.size()));
  _caret = _text.size();
  Show();
}
void InputField::Set(std::string text) {
  std::string old = _text;
  SetSilently(std::move(text));
  if (_text != old) changed(_text);
}
void InputField::Insert(const std::string& text) {
  std::string fresh;
  for (size_t i = 0; i < text.size();) {
    size_t next = Behind(text, i);
    std::string one = text.substr(i, next - i);
    i = next;
    if (one == "\n" ? !multiLine : uint8_t(one[0]) < 32) continue;
    if (characterLimit > 0 && LengthOf(_text) + LengthOf(fresh) + LengthOf(one) > characterLimit) break;
    fresh += one;
  }
  if (fresh.empty()) return;
  _text.insert(_caret, fresh);
  _caret += fresh.size();
  Show();
  changed(_text);
}
void InputField::Erase(bool before) {
  size_t from = before ? Before(_text, _caret) : _caret, to = before ? _caret : Behind(_text, _caret);
  if (from == to) return;
  _text.erase(from, to - from);
  _caret = from;
  Show();
  changed(_text);
}
void InputField::Focus() {
  if (_focused || !IsInteractable()) return;
  if (auto other = Current()) other->Unfocus();
  Current() = this;
  _focused = true;
  _caret = _text.size();
  _blink = 0;
  Input::Compose("");
  Show();
}
void InputField::Unfocus() {
  if (!_focused) return;
  _focused = false;
  Current() = {};
  Insert(Input::TakeTyped() + Input::TakeComposed());  // people click on without confirming it
  Show();
  ended(_text);
}
void InputField::OnClick(const Pointer&) { Focus(); }
void InputField::OnEnable() { Show(); }
void InputField::OnDisable() {
  Selectable::OnDisable();
  Unfocus();
}
void InputField::OnUpdate() {
  if (!_focused) return;
  Insert(Input::TakeTyped());
  if (!_focused) return;  // a listener ended it
  if (Input::KeyDown(KeyCode::BACKSPACE)) Erase(true);
  if (Input::KeyDown(KeyCode::DELETE)) Erase(false);
  size_t caret = _caret;
  if (Input::KeyDown(KeyCode::LEFT)) _caret = Before(_text, _caret);
  if (Input::KeyDown(KeyCode::RIGHT)) _caret = Behind(_text, _caret);
  if (Input::KeyDown(KeyCode::HOME)) _caret = 0;
  if (Input::KeyDown(KeyCode::END)) _caret = _text.size();
  if (Input::KeyDown(KeyCode::ENTER)) {
    if (!multiLine) {
      submitted(_text);
      Unfocus();
      return;
    }
    Insert("\n");
  }
  float old = _blink;
  _blink = std::fmod(_blink + World::current->unscaledDelta, 1.f);
  if (_caret != caret) _blink = 0;
  if (_caret != caret || (old < .5f) != (_blink < .5f) || _composed != Input::composed()) Show();
}
void InputField::Show() {
  if (!textLabel) return;
  _composed = _focused ? Input::composed() : "";
  auto shown = [&](const std::string& s) {
    std::string out = s;
    if (password) out.assign(size_t(LengthOf(s)), '*');
    return out;
  };
  textLabel->wrap = multiLine;
  for (const auto& label : {textLabel, placeholder})
    if (label && multiLine) {  // more lines will follow below the first
      label->vertical = VerticalAlign::TOP;
      label->Get<Element>()->Fill(28, 20, 28, 12);
    }
  textLabel->text = Written(shown(_text.substr(0, _caret))) +
                    (_composed.empty() ? "" : "<u>" + Written(shown(_composed)) + "</u>") +
                    (_focused && _blink < .5f ? "|" : "") + Written(shown(_text.substr(_caret)));
  if (placeholder) placeholder->object()->SetActive(_text.empty() && !_focused);
}
}  // namespace Engine
