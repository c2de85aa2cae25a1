#include "Screens/Gacha/WaitString.h"

using namespace Engine;

COMPONENT(WaitString)

static size_t AfterCharacterAt(const std::string& text, size_t at) {
  do ++at;
  while (at < text.size() && (uint8_t(text[at]) & 0xC0) == 0x80);
  return at;
}

void WaitString::Play(std::string target, std::function<void()> onEnd) {
  Text()->text = target;  // the whole, so that its lines do not break anew with every character
  std::erase(Text()->text, ' ');
  _originText = std::move(target);
  _onEnd = std::move(onEnd);
  _isPlaying = true;
  _timeSpan = 0;
  ShowUpTo(0);
}
void WaitString::OnUpdate() {
  if (!_isPlaying) return;
  _timeSpan += World::current->delta;
  if (_timeSpan >= StringTimeSpan) {
    _timeSpan -= StringTimeSpan;
    ShowUpTo(AfterCharacterAt(_originText, _currentStringIndex));
  }
  if (_currentStringIndex >= _originText.size() || Input::Up()) SkipToEnd();
}
void WaitString::ShowUpTo(size_t end) {
  _currentStringIndex = end;
  std::string shown = _originText.substr(0, end);
  std::erase(shown, ' ');
  Text()->maxVisibleCharacters = LengthOf(shown);
}
void WaitString::SkipToEnd() {
  _isPlaying = false;
  Text()->maxVisibleCharacters = -1;
  if (auto onEnd = std::exchange(_onEnd, {})) onEnd();
}
