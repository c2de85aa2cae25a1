#include "Scripts/Common/Window/RetryUntilDone.h"

#include "Engine/Device/OwnFiles.h"
#include "Scripts/Common/ErrorWindow.h"

using namespace Engine;

std::string LoadFailed(const std::string& whatFollows) {
  return (HasRoom() ? "通信エラーが発生しました\n" : "端末の空き容量が不足しています\n") + whatFollows;
}
Task<> RetryUntilDone(Ptr<Component> owner, std::function<Task<>()> attempt) {
  for (;;) {
    try {
      co_return co_await Start(owner.get(), attempt).With(owner->token());
    } catch (const std::exception& e) {
      Log::Write(LogType::ERROR, e.what());
    }
    Completion<> closed{owner.get()};
    ErrorWindow::OpenErrorWindow("エラー", LoadFailed("リトライします"), ErrorWindow::OK_ONLY,
                                 [closed](ErrorWindow::Result) { closed.Set(); });
    co_await closed;
  }
}
