/*
 * Implements the handle of a load and the entry behind it. Copies of a request share one State,
 * which holds the entry until one of them releases it or a watched token fires. The load calls End
 * when it is over, which signals the listeners first and then the waiters.
 */
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentRequest.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/EncryptedAssetBundleProvider.h"

using namespace Engine;

void ContentEntry::End(std::exception_ptr error) {
  // The result must stand before the signals are set, since those woken read it.
  failure = std::move(error);
  done = true;
  announced.Set();
  ended.Set();
}
DownloadStatus ContentEntry::Status() const {
  DownloadStatus all{0, 0, done};
  for (auto& b : bundles) {
    auto one = b->GetDownloadStatus();
    all.TotalBytes += one.TotalBytes;
    all.DownloadedBytes += one.DownloadedBytes;
  }
  return all;
}

struct ContentRequest::OnFire final : CancelNode {
  State* state;
  explicit OnFire(State* s) : state(s) {}
  void Fire() override { state->Release(); }  // which frees this node: nothing may follow
};
void ContentRequest::State::Release() {
  // Both are emptied first and destroyed at the end, so a Release met on the way finds nothing.
  auto held = std::exchange(entry, nullptr);
  auto nodes = std::exchange(watching, {});
}

ContentRequest::ContentRequest(std::shared_ptr<ContentEntry> entry) : _s(std::make_shared<State>()) {
  _s->entry = std::move(entry);
}
float ContentRequest::PercentComplete() const {
  if (!IsValid()) return 0;
  // Half of the bytes give 0.45.
  return IsDone() ? 1 : GetDownloadStatus().Percent() * 0.9f;  // then it is still read
}
void ContentRequest::Release() const {
  if (auto s = _s) s->Release();
}
static Task<> CallAtEnd(std::shared_ptr<ContentEntry> entry, std::function<void(std::exception_ptr)> f) {
  if (entry->done)
    co_await NextFrame();
  else
    co_await entry->announced;
  f(entry->failure);
}
void ContentRequest::OnCompleted(std::function<void(std::exception_ptr)> f) const {
  if (IsValid()) CallAtEnd(_s->entry, std::move(f)).Forget();
}
void ContentRequest::ReleaseWith(const Token& token) const {
  if (!IsValid()) return;
  if (token.cancelled()) return Release();
  token.Watch(*_s->watching.emplace_back(std::make_shared<OnFire>(_s.get())));
}
Task<> ContentRequest::Wait(Token token) const {
  if (!IsValid()) throw OrrelException("a released load was awaited");
  // WaitFor holds the entry itself, so releasing the request does not end a wait already begun.
  return WaitFor(_s->entry, std::move(token));
}
Task<> ContentRequest::WaitFor(std::shared_ptr<ContentEntry> entry, Token token) {
  token.Check();
  if (!entry->done) co_await entry->ended.With(token);
  if (entry->failure) std::rethrow_exception(entry->failure);
}
