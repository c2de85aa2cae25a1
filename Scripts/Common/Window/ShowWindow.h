// Opens a window with what its Init takes, and gives it back as it closes, to be asked at once what was chosen:
//   auto window = co_await ShowWindow<NameWindow>("…", isFirst).With(token());
// None when it could not open: a second one of a name is refused.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/Showing.h"
#include "Scripts/Common/Window/WindowManager.h"

template <class Window>
constexpr auto InitOf() {
  if constexpr (requires { &Window::Init; })
    return &Window::Init;
  else
    return nullptr;
}
template <class Window, class Init = decltype(InitOf<Window>())>
class WindowOpener {
 public:
  Showing<Engine::Ptr<Window>> operator()(
      WindowName name, std::type_identity_t<WindowManager::OnInit<Window>> onInit = {},
      LayerName layer = LayerName::MAIN) const {
    return Common::Inst()->WindowManager->Show<Window>(layer, name, std::move(onInit));
  }
};
template <class Window, class Class, class Result, class... Parameter>
class WindowOpener<Window, Result (Class::*)(Parameter...)> : public WindowOpener<Window, void> {
 public:
  constexpr WindowOpener() = default;
  using WindowOpener<Window, void>::operator();
  Showing<Engine::Ptr<Window>> operator()(std::decay_t<Parameter>... parameters) const {
    auto init = [... parameters = std::move(parameters)](Engine::Ptr<Window> window) mutable {
      if constexpr (std::is_void_v<Result>)
        window->Init(std::move(parameters)...);
      else
        window->Init(std::move(parameters)...).Forget();  // it goes on while the window opens
    };
    return Common::Inst()->WindowManager->Show<Window>(_layer, _name, std::move(init));
  }
  // For the few that differ: ShowWindow<HelpWindow>.In(LayerName::OVERLAY)(…)
  constexpr WindowOpener In(LayerName layer) const { return {_name, layer}; }
  constexpr WindowOpener As(std::string_view name) const { return {name, _layer}; }

 private:
  constexpr WindowOpener(std::string_view name, LayerName layer) : _name(name), _layer(layer) {}
  std::string_view _name = Engine::TypeName<Window>();
  LayerName _layer = LayerName::MAIN;
};
template <class Window>
inline constexpr WindowOpener<Window> ShowWindow;

// The same for a window of which only the name is known.
inline Showing<Engine::Ptr<VantorWindow>> ShowWindowNamed(
    WindowKey name, WindowManager::OnInit<VantorWindow> onInit = {}) {
  return Common::Inst()->WindowManager->Show<VantorWindow>(LayerName::MAIN, name, std::move(onInit));
}
