// For flows that go on after a window of the main layer has closed, in whatever way:
//   auto window = co_await ShowWindow<NameWindow>(WindowName::NAME, [](auto window) { ... }, token());
// The result is the window as it fades, to be asked at once what was chosen; none if it could not open.
#pragma once
#include "Scripts/Common/Window/OpenWindowAsync.h"

template <class Window>
Engine::Task<Engine::Ptr<Window>> UntilClosed(Engine::Task<Engine::Ptr<Window>> opening, Engine::Token flow) {
  Engine::Ptr<Window> window;
  try {
    window = co_await opening.With(flow);
  } catch (const std::exception&) {
    Engine::Errors::Report(std::current_exception());
  }
  co_await Engine::Until([&window] { return !window || window->IsCloseCalled(); }, flow);
  co_return window;
}

template <class Window>
Engine::Task<Engine::Ptr<Window>> ShowWindow(WindowName name,
                                             std::type_identity_t<WindowManager::OnInit<Window>> onInit,
                                             Engine::Token flow) {
  return UntilClosed(OpenWindowAsync<Window>(name, std::move(onInit), flow), flow);
}
