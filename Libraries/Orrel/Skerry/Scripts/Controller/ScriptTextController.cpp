#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTextController.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptRubyController.h"

using namespace Engine;

FIELDS_IN(ScriptTextController, Component, _textSerif, _textOwner, _panelOwner, _panelWaitMark, _iconWaitMark,
          _canvasGroup, _baloonTypes)

void ScriptTextController::OnStart() {
  constexpr float BOB_PIXELS = 8, BOB_SECONDS = .5f;
  const float rest = _iconWaitMark->position.y;
  Animate(this, rest, rest - BOB_PIXELS, BOB_SECONDS, [this](float y) {
    _iconWaitMark->position.y = y;
  }).SetRepeat(-1, Repeat::BACK_AND_FORTH);
}
// What was cleared while it was hidden does not come back for a frame.
void ScriptTextController::OnEnable() {
  if (_fixedSerif.empty() && _liveSerif.empty()) _canvasGroup->alpha = 0;
}

void ScriptTextController::ClearAll() {
  IsSelecting = false;
  SetOwner({});
  ClearText();
}
void ScriptTextController::ClearText() {
  _textSerif->margin = {};
  _fixedSerif.clear();
  _liveSerif.clear();
  _isUpdate = true;
}

// ---------------------------------------------------------------- the speaker
void ScriptTextController::SetOwner(const std::string& owner) {
  _textOwner->text = _owner = owner;
  RefreshWindowType();
}
void ScriptTextController::SetWindowType(int idx) {
  if (!ScriptTextBalloon::Select(_baloonTypes, idx, "ScriptTextController")) return;
  _lastWindowFrameIndex = idx;
  RefreshWindowType();
}
void ScriptTextController::RefreshWindowType() {
  const bool isShown = !_owner.empty() && !IsSelecting;
  _panelOwner->SetActive(isShown);
  ScriptTextBalloon::ShowOwnerFrame(_baloonTypes, isShown);
}

// ---------------------------------------------------------------- the text
std::vector<std::string> ScriptTextController::CreateUnClosedRichTextTagStack(std::string_view text) {
  constexpr std::string_view NEVER_CLOSED = "space";
  std::vector<std::string> openings, closings;
  for (size_t at = 0;;) {
    const size_t open = text.find('<', at), close = text.find('>', open);
    if (close == text.npos) break;
    at = close + 1;
    const std::string_view tag = text.substr(open + 1, close - open - 1), name = tag.substr(0, tag.find('='));
    if (tag.starts_with('/'))
      closings.emplace_back(tag.substr(1));
    else if (!tag.empty() && name != NEVER_CLOSED)
      openings.emplace_back(name);
  }
  for (auto& name : closings)
    if (auto opening = std::ranges::find(openings, name); opening != openings.end()) openings.erase(opening);
  return openings;
}
std::string ScriptTextController::WithTagsClosed(std::string text) {
  for (auto open = CreateUnClosedRichTextTagStack(text); !open.empty(); open.pop_back())
    text += "</" + open.back() + ">";
  return text;
}
void ScriptTextController::SetLiveSerif(const std::string& text) {
  _liveSerif = WithTagsClosed(text);
  _isUpdate = true;
}

void ScriptTextController::OnUpdate() {
  if (std::exchange(_isUpdate, false)) Redraw();
  constexpr float FADE_SECONDS = .15f;
  const float step = World::current->unscaledDelta / FADE_SECONDS;
  _canvasGroup->alpha = std::clamp(_canvasGroup->alpha + (_textSerif->text.empty() ? -step : step), 0.f, 1.f);
}
void ScriptTextController::Redraw() {
  const std::string serif = _fixedSerif + _liveSerif;
  auto rubies = Get<ScriptRubyController>();
  _textSerif->text = rubies ? rubies->ReplaceWithRuby(serif) : serif;
  if (_textSerif->text == serif) return;

  _textSerif->text.insert(0, "<line-height=1em>");
  const int firstBreak = IndexOf(serif, "\n");
  auto isInFirstLine = [&](const ScriptRuby& ruby) { return firstBreak < 0 || ruby.TextPos <= firstBreak; };
  if (std::ranges::any_of(rubies->RubyList(), isInFirstLine)) SetMarginTopForRuby();
}
// A reading makes the first line taller; this keeps its words where they were.
void ScriptTextController::SetMarginTopForRuby() {
  constexpr float RUBY_HEIGHT = 18;
  _textSerif->margin.top = -RUBY_HEIGHT;
}
