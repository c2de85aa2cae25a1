/*
 * Runs the news board in its two forms, a one-line ticker and a full list. Init keeps the logs,
 * wires the buttons and starts the ticker, which goes on until the component's token ends it. The
 * group's message is read from GuildAPI each time, so a change reaches the ticker as well as the
 * text, while the logs stay those given to Init.
 */
#include "Screens/Guild/GuildNews/GuildNewsController.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/Window/GuildCommentWindow.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(GuildNewsController)
FIELDS_IN(GuildNewsController, Component, _oneLineButton, _foldButton, _inputButton, _fullView, _rowTemplate,
          _rootNotExist, _tickerText, _textMessage, _textUpdateTime, _list)

static constexpr auto NO_MESSAGE = "メッセージはありません";
// With the message before them, the ticker has up to five lines.
static constexpr size_t TICKER_LOGS = 4;
// Seconds of standing still, units moved per second, and the width that a line may fill without
// moving.
static constexpr float TICKER_WAIT = 7, TICKER_SPEED = 100, TICKER_WIDTH = 720;

static std::string GroupMessage() { return GuildAPI::Inst().Guild.value_or(Guild()).message; }

void GuildNewsController::Init(std::vector<GuildLog> logs, Action<std::string> saveMessage) {
  _logs = std::move(logs);
  _list->Init(_rowTemplate, _rootNotExist);
  _oneLineButton->OnlyOnClick(this, [this] { Unfold(true); });
  _foldButton->OnlyOnClick(this, [this] { Unfold(false); });
  // The message is read at the tap, so the input starts from the present text.
  _inputButton->OnlyOnClick(
      this, [=] { GuildCommentWindow::CreateGuildCommentWindow(GroupMessage(), saveMessage); });
  GuildAPI::UpdateEvent.Add(this, &GuildNewsController::ShowMessage);
  // The event tells of later updates, so the first text is set by hand.
  ShowMessage();
  RunTicker().Forget();
}
void GuildNewsController::Unfold(bool isFull) {
  _oneLineButton->object()->SetActive(!isFull);
  _fullView->SetActive(isFull);
  if (isFull) _list->Show<GuildLogParts>(GuildLogView::WithHeadings(_logs));
}
void GuildNewsController::ShowMessage() {
  auto& guild = GuildAPI::Inst().Guild;
  if (!guild) return;
  const DateTime time = guild->update_time;
  _inputButton->object()->SetActive(GuildAPI::Inst().CanManage());
  _textMessage->text = guild->message.empty() ? NO_MESSAGE : guild->message;
  _textUpdateTime->text =
      Format("{0}/{1}/{2} {3}:{4}更新", time.Year(), time.Month(), time.Day(), time.Hour(), time.Minute());
}
std::vector<std::string> GuildNewsController::TickerLines() const {
  std::vector<std::string> lines;
  if (auto message = GroupMessage(); !message.empty()) lines.push_back(std::move(message));
  for (size_t i = 0; i < std::min(_logs.size(), TICKER_LOGS); ++i)
    lines.push_back(
        Format("{0:MM/dd HH:mm} {1} {2}", _logs[i].create_time, _logs[i].name, WithoutTags(_logs[i].log)));
  // RunTicker divides by the number of lines, so there must be at least one.
  if (lines.empty()) lines.push_back(NO_MESSAGE);
  return lines;
}
// A line that is too long moves to its end and stands there as long again.
Task<> GuildNewsController::RunTicker() {
  float& x = _tickerText->element()->position.x;
  for (size_t index = 0;; ++index) {
    // Built anew for each line, and the index is wrapped afterwards, as the list may have become
    // shorter.
    const auto lines = TickerLines();
    index %= lines.size();
    _tickerText->text = lines[index];
    x = 0;
    co_await Seconds(TICKER_WAIT, token());
    // The position at which the line's right end meets the edge. A width of 900 gives -180,
    // reached in 1.8 seconds; a line that fits gives 0 or more and stays.
    const float end = TICKER_WIDTH - _tickerText->preferredWidth();
    if (end >= 0) continue;
    // max stops a long frame from carrying the line past its end.
    for (; x > end; x = std::max(end, x - TICKER_SPEED * World::current->delta)) co_await NextFrame(token());
    co_await Seconds(TICKER_WAIT, token());
  }
}
