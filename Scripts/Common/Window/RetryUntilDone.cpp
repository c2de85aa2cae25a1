#include "Scripts/Common/Window/RetryUntilDone.h"

#include "Scripts/Common/ErrorWindow.h"

using namespace Engine;

Task<> RetryUntilDone(Ptr<Component> owner, std::function<Task<>()> attempt) {
  for (;;) {
    try {
      co_return co_await attempt().With(owner->token());
    } catch (const std::exception& e) {
      Log::Write(LogType::ERROR, e.what());
    }
    Completion<> closed{owner.get()};
    ErrorWindow::OpenErrorWindow("エラー", "通信エラーが発生しました\nリトライします", ErrorWindow::OK_ONLY,
                                 [closed](ErrorWindow::Result) { closed.Set(); });
    co_await closed;
  }
}
