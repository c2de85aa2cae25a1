#include "Scripts/Common/Window/BaseWindow.h"

#include "Scripts/Common/Window/OldWindowManager.h"
#include "Scripts/Common/Window/WindowFrame.h"

using namespace Engine;

void BaseWindow::RegisterOnCloseEvent(OnClose routine, CloseAttribute attribute) {
  OldWindowManager::Inst()->RegisterOnCloseEvent(_layer, _name, std::move(routine), attribute);
}

Task<> BaseWindow::Setup() {
  _canvasGroup = object()->GetOrAdd<CanvasGroup>();
  _canvasGroup->alpha = 0;
  co_await Init();
}
void BaseWindow::Open() {
  const WindowFrame frame(object(), OldWindowManager::Inst()->Parts());
  frame.Background->clicked.Add(this, [this] { Close(); });
  _windowScaleRoot = frame.ScaleRoot;
  _barragePanel = frame.Barrier;
  FadeIn().Forget();
}
void BaseWindow::Close(CloseAttribute attribute) {
  if (std::exchange(_isCloseCalled, true)) return;
  if (_barragePanel) _barragePanel->raycastTarget = true;
  OldWindowManager::Inst()->Close(this, attribute).Forget();
}

Task<> BaseWindow::FadeIn() {
  co_await Move({START_ALPHA, WINDOW_SCALE_MIN}, {1, WINDOW_SCALE_MAX});
  co_await Move({1, WINDOW_SCALE_MAX}, {1, WINDOW_SCALE_BASE});
  AfterOpen();
}
Task<> BaseWindow::FadeOut() {
  if (!_windowScaleRoot) co_return;  // it has never shown
  co_await Move({1, WINDOW_SCALE_BASE}, {START_ALPHA, WINDOW_SCALE_MIN});
  _canvasGroup->alpha = 0;
}
Task<> BaseWindow::Move(Pose from, Pose to) {
  const Token latest = _moving.Renew(token());
  Tween move = AnimatePart(this, STEP_TIME, [this, from, to](float t) {
    const float scale = std::lerp(from.scale, to.scale, t);
    _canvasGroup->alpha = std::lerp(from.alpha, to.alpha, t);
    _windowScaleRoot->scale = {scale, scale};
  });
  co_await move.SetEase(Ease::LINEAR).SetClock(IsUnscaledTime ? Clock::UNSCALED : Clock::GAME).With(latest);
}
