/*
 * Chains the dialogs that follow a reward: what was credited, then what went to the mailbox, then
 * the caller's callback. Each step hangs on the closing of the one before, and a step whose list
 * is empty is passed over. Both public entries on `GiftData` go through `Open` and differ only in
 * the effect flag.
 */
#include "Scripts/Common/GiftWindows.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/RewardSendMailBoxWindow.h"

using Next = GiftData::Next;

static void Call(const Next& next) {
  if (next) next();
}
void GiftWindows::OpenAddAndSendGiftWindow(ReceiveWindow::WindowParam param,
                                           std::vector<GiftData> sendGifts) {
  // The caller's callback is taken out first, because `OnClose` is needed for the mail step below.
  Next end = std::move(param.OnClose);
  Next tellOfMail = [sent = std::move(sendGifts), end] {
    // On the way back to the title neither the mail dialog nor the callback follows.
    if (Common::Inst()->IsReturningTitle()) return;  // it has closed the window before
    if (sent.empty())
      Call(end);
    else
      RewardSendMailBoxWindow::Create(sent, end);
  };
  if (param.AddGifts.empty()) return tellOfMail();
  param.OnClose = std::move(tellOfMail);
  ReceiveWindow::Create(std::move(param));
}
static void Open(std::vector<GiftData> added, std::vector<GiftData> sent, int size, std::string title,
                 Next onEnd, Next onAddEnd, bool showEffect) {
  // With nothing credited there is no first dialog whose end could be told, so `onAddEnd` is
  // dropped and the plain path below goes straight to the mail step.
  if (added.empty()) onAddEnd = {};
  ReceiveWindow::WindowParam param{
      .AddGifts = std::move(added), .Size = size, .Title = std::move(title), .ShowEffect = showEffect};
  if (!onAddEnd) {
    param.OnClose = std::move(onEnd);
    return GiftWindows::OpenAddAndSendGiftWindow(std::move(param), std::move(sent));
  }
  // The order is first dialog, `onAddEnd`, mail dialog, `onEnd`. The inner call carries no
  // `AddGifts`, so it opens no second reward dialog.
  param.OnClose = [=] {
    Call(onAddEnd);
    GiftWindows::OpenAddAndSendGiftWindow({.OnClose = onEnd}, sent);
  };
  ReceiveWindow::Create(std::move(param));
}
void GiftData::OpenAddAndSendGiftWindow(std::vector<GiftData> added, std::vector<GiftData> sent, int size,
                                        std::string title, Next onEndEvent, Next onAddEndEvent) {
  Open(std::move(added), std::move(sent), size, std::move(title), std::move(onEndEvent),
       std::move(onAddEndEvent), false);
}
void GiftData::OpenAddAndSendGiftWindowHasEffect(std::vector<GiftData> added, std::vector<GiftData> sent,
                                                 int size, std::string title, Next onEndEvent,
                                                 Next onAddEndEvent) {
  Open(std::move(added), std::move(sent), size, std::move(title), std::move(onEndEvent),
       std::move(onAddEndEvent), true);
}
