#include "Libraries/Orrel/Utils/ExtendedText.h"

using namespace Engine;

COMPONENT(ExtendedText)
FIELDS_IN(ExtendedText, Label, IsAutoResize, IsAutoHyphenation, _progressDelay)

void ExtendedText::SetText(std::string value) {
  text = std::move(value);
  if (IsAutoHyphenation) wrap = true;
  if (IsAutoResize) Resize();
  if (!IsPlayingProgress()) return;
  maxVisibleCharacters = 0;
  _progressStep = ProgressStep::START;
}
void ExtendedText::Resize() {
  element()->SetHeight(preferredHeight());
  OnResize(element()->RectSize());
}
void ExtendedText::PlayProgress() {
  if (IsPlayingProgress()) return;
  maxVisibleCharacters = 0;
  _progressStep = ProgressStep::START;
}
void ExtendedText::SkipProgress() {
  if (!IsPlayingProgress()) return;
  IsProgressPause = false;
  IsSkipProgress = true;
}
float ExtendedText::ProgressRatio() const {
  float whole = ProgressDelay() * float(_progressLength);
  return whole > 0 ? std::clamp(_progressTime / whole, 0.f, 1.f) : 0;
}
void ExtendedText::OnUpdate() {
  switch (_progressStep) {
    case ProgressStep::INVALID:
      return;
    case ProgressStep::START:
      _progress = 0;
      _progressTime = 0;
      _progressLength = CharacterCount();
      _progressStep = ProgressStep::PLAYING;
      return;
    case ProgressStep::PLAYING:
      if (IsProgressPause) return;
      _progress = int(_progressTime / ProgressDelay());
      if (std::exchange(IsSkipProgress, false) || _progress > _progressLength) {
        _progressStep = ProgressStep::END;
        return;
      }
      maxVisibleCharacters = _progress;
      _progressTime += World::current->delta;
      return;
    case ProgressStep::END:
      IsSkipProgress = false;
      maxVisibleCharacters = -1;
      _progressStep = ProgressStep::INVALID;
      OnProgressEnd();  // last: it may set the next text
  }
}
