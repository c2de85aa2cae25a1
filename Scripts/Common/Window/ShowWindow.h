// Opens a window with what its Init takes, and gives it back as it closes, to be asked what was chosen:
//   auto window = co_await ShowWindow<NameWindow>("…", isFirst).With(token());
// None when it could not open: a second one of a name is refused.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/Showing.h"
#include "Scripts/Common/Window/WindowManager.h"

// The same for a window of which only the name is known.
inline Showing<Engine::Ptr<VantorWindow>> ShowWindowNamed(WindowKey name,
                                                          WindowManager::OnInit<VantorWindow> onInit = {}) {
  return Common::Inst()->WindowManager->Show<VantorWindow>(LayerName::MAIN, std::move(name),
                                                           std::move(onInit));
}

template <class Window>
consteval std::string_view TemplateOf() {  // a class whose template is called otherwise has a TEMPLATE
  if constexpr (requires { Window::TEMPLATE; })
    return Window::TEMPLATE;
  else
    return Engine::TypeName<Window>();
}

template <class Window, auto init, class Function = decltype(init)>
class WindowOpener;

template <class Window, auto init, class Class, class Result, class... Parameter>
class WindowOpener<Window, init, Result (Class::*)(Parameter...)> {
 public:
  constexpr WindowOpener() = default;
  // For the few that differ: ShowWindow<InfoWindow>.In(LayerName::OVERLAY)(…)
  constexpr WindowOpener In(LayerName layer) const { return {_name, layer}; }
  constexpr WindowOpener As(std::string_view name) const { return {name, _layer}; }

  Showing<Engine::Ptr<Window>> operator()(std::decay_t<Parameter>... given) const {
    return Show(WithAll(std::move(given)...));
  }
  template <class... Given>  // fewer, when Init has defaults
    requires(sizeof...(Given) < sizeof...(Parameter))
  Showing<Engine::Ptr<Window>> operator()(Given&&... given) const {
    return [&]<size_t... I>(std::index_sequence<I...>) {
      using All = std::tuple<std::decay_t<Parameter>...>;
      return Show([some = std::tuple<std::tuple_element_t<I, All>...>(std::forward<Given>(given)...)](
                      Engine::Ptr<Window> window) mutable {
        GoOn([&] {
          return std::apply([&](auto&... some) { return window->Init(std::move(some)...); }, some);
        });
      });
    }(std::index_sequence_for<Given...>());
  }
  // The window as soon as it opens, for a flow that goes on beside it.
  Engine::Task<Engine::Ptr<Window>> Opened(std::decay_t<Parameter>... given) const {
    return Common::Inst()->WindowManager->OpenAsync<Window>(_layer, _name, WithAll(std::move(given)...));
  }

 private:
  constexpr WindowOpener(std::string_view name, LayerName layer) : _name(name), _layer(layer) {}
  static WindowManager::OnInit<Window> WithAll(std::decay_t<Parameter>... given) {
    return [... given = std::move(given)](Engine::Ptr<Window> window) mutable {
      GoOn([&] { return (*window.*init)(std::move(given)...); });
    };
  }
  static void GoOn(auto fill) {  // an Init that waits for something does so while the window opens
    if constexpr (std::is_void_v<Result>)
      fill();
    else
      fill().Forget();
  }
  Showing<Engine::Ptr<Window>> Show(WindowManager::OnInit<Window> onInit) const {
    return Common::Inst()->WindowManager->Show<Window>(_layer, _name, std::move(onInit));
  }

  std::string_view _name = TemplateOf<Window>();
  LayerName _layer = LayerName::MAIN;
};

// One that can be filled in other ways, too: ShowWindow<GiftWindow, &GiftWindow::InitSold>(…)
template <class Window, auto init = &Window::Init>
inline constexpr WindowOpener<Window, init> ShowWindow;
