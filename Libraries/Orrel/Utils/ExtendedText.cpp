/*
 * A label that breaks its own lines, fits its height to them and can reveal its text bit by bit.
 * SetText leads through these in order: the breaks decide the height, and the revealing starts on
 * the finished text. The revealing is a small state machine that OnUpdate moves on by at most one
 * step a frame.
 */
#include "Libraries/Orrel/Utils/ExtendedText.h"

#include <span>

#include "Engine/Data/Format.h"
#include "Engine/Data/Text.h"

using namespace Engine;

COMPONENT(ExtendedText)
FIELDS_IN(ExtendedText, Label, IsAutoResize, IsAutoHyphenation, _progressDelay)

namespace {
using Line = std::vector<std::string_view>;  // of characters

bool IsIn(std::string_view table, std::string_view character) { return table.find(character) != table.npos; }
int TrailingRun(const Line& line, std::string_view table) {
  return int(std::find_if_not(line.rbegin(), line.rend(), [&](auto c) { return IsIn(table, c); }) -
             line.rbegin());
}
// How many characters from the end of a full line go down with the one that does not fit any more.
int CarriedDown(const Line& line, std::string_view next) {
  // If the next character is in HYP_FRONT and the line ends with two more of these, three go down:
  // the two and the one before them, which then begins the new line.
  int count = IsIn(ExtendedText::HYP_FRONT, next) ? TrailingRun(line, ExtendedText::HYP_FRONT) + 1 : 0;
  if (int openings = TrailingRun(line, ExtendedText::HYP_BACK)) return count + openings;
  // A run of HYP_BACK2 is not torn from a next character that continues it.
  return IsIn(ExtendedText::HYP_BACK2, next) ? count + TrailingRun(line, ExtendedText::HYP_BACK2) : count;
}
std::string TextOf(std::span<const std::string_view> characters) {
  std::string text;
  for (auto character : characters) text += character;
  return text;
}
}  // namespace

void ExtendedText::SetText(std::string value) {
  // Stops the progress first, since ApplyHyphenation refuses to work while it runs. It starts over
  // below.
  bool wasPlaying = std::exchange(_progressStep, ProgressStep::INVALID) != ProgressStep::INVALID;
  text = std::move(value);
  if (IsAutoHyphenation) ApplyHyphenation();
  if (IsAutoResize) Resize();
  if (wasPlaying) PlayProgress();
}
void ExtendedText::ApplyHyphenation() {
  if (IsPlayingProgress()) return Log::Write(LogType::ERROR, "プログレス表示中は禁則処理を行えません");
  const float width = element()->width();
  if (width <= 0) return;
  // A copy, as the views in the line point into it while text is overwritten for measuring.
  const std::string source = text;
  std::string built;
  Line line;
  // Two characters at the beginning and after a written line break, one after a break made here.
  // The start and position only serve the error message.
  int least = 2, start = -1, position = 0;  // the characters that this line must keep; where it begins
  for (auto character : Characters(source)) {
    if (character == "\n") {
      built += TextOf(std::exchange(line, {})) + "\n";
      least = 2;
      start = position++;
      continue;
    }
    text = TextOf(line) + std::string(character);
    if (preferredWidth() > width) {
      int carried = CarriedDown(line, character), kept = int(line.size()) - carried;
      // Also catches a width too small for a single character: an empty line keeps 0. The text is
      // then put back unbroken.
      if (kept < least) {
        text = source;
        return Log::Write(LogType::ERROR, Format("禁則処理に失敗しました - [name={0} start={1} pos={2}] {3}",
                                                 object()->name, start, position - carried - 1, source));
      }
      // With six characters in the line and two carried down, four are written out and two begin
      // the next line, before the new character.
      built += TextOf(std::span(line).first(kept)) + "\n";
      line.erase(line.begin(), line.begin() + kept);
      least = 1;
      start = position - carried - 2;
    }
    line.push_back(character);
    position++;
  }
  text = built + TextOf(line);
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
  // A paused progress returns before it looks at the skip.
  IsProgressPause = false;
  IsSkipProgress = true;
}
float ExtendedText::ProgressRatio() const {
  float whole = ProgressDelay() * float(_progressLength);
  // Ten characters at 0.05 take 0.5 seconds, so 0.25 gives 0.5. Without a length or delay it is 0.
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
      // At 0.05 a character, 0.12 seconds show two.
      _progress = int(_progressTime / ProgressDelay());
      // Greater, not equal: the whole text stands for one more delay before the end.
      if (std::exchange(IsSkipProgress, false) || _progress > _progressLength) {
        _progressStep = ProgressStep::END;
        return;
      }
      maxVisibleCharacters = _progress;
      _progressTime += World::current->delta;
      return;
    case ProgressStep::END:
      // A skip that came after the last playing step must not cut the next text short.
      IsSkipProgress = false;
      maxVisibleCharacters = -1;
      _progressStep = ProgressStep::INVALID;
      OnProgressEnd();  // last: it may set the next text
  }
}
