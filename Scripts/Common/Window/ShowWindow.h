// Opens a window with what its Init takes, and gives it back as it closes, to be asked what was chosen:
//   auto window = co_await ShowWindow<NameWindow>("…", isFirst).With(token());
// None when it could not open: a second one of a name is refused.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/Showing.h"
#include "Scripts/Common/Window/WindowManager.h"

// The same for a window of which the program that opens it knows only the name.
template <class Window = VantorWindow>
Showing<Engine::Ptr<Window>> ShowWindowNamed(WindowKey name,
                                             std::type_identity_t<WindowManager::OnInit<Window>> onInit = {},
                                             LayerName layer = LayerName::MAIN) {
  return Common::Inst()->WindowManager->Show<Window>(layer, std::move(name), std::move(onInit));
}

template <class Window, auto init, class Function = decltype(init)>
class WindowOpener;

template <class Window, auto init, class Class, class Result, class... Parameter>
class WindowOpener<Window, init, Result (Class::*)(Parameter...)> {
  using All = std::tuple<std::decay_t<Parameter>...>;

 public:
  constexpr WindowOpener() = default;
  // For the few that differ: ShowWindow<InfoWindow>.In(LayerName::OVERLAY)(…)
  constexpr WindowOpener In(LayerName layer) const { return {_name, layer}; }
  constexpr WindowOpener As(std::string_view name) const { return {name, _layer}; }

  Showing<Engine::Ptr<Window>> operator()(std::decay_t<Parameter>... given) const {
    return Open(All(std::move(given)...),
                [](Window& window, auto&... all) { return (window.*init)(std::move(all)...); });
  }
  template <class... Given>  // and Init has defaults for the rest
    requires(sizeof...(Given) < sizeof...(Parameter))
  Showing<Engine::Ptr<Window>> operator()(Given&&... given) const {
    return [&]<size_t... I>(std::index_sequence<I...>) {
      return Open(std::tuple<std::tuple_element_t<I, All>...>(std::forward<Given>(given)...),
                  [](Window& window, auto&... some) { return window.Init(std::move(some)...); });
    }(std::index_sequence_for<Given...>());
  }

 private:
  constexpr WindowOpener(std::string_view name, LayerName layer) : _name(name), _layer(layer) {}
  template <class Given, class Fill>
  Showing<Engine::Ptr<Window>> Open(Given given, Fill fill) const {
    auto onInit = [given = std::move(given), fill](Engine::Ptr<Window> window) mutable {
      auto filled = [&](auto&... each) { return fill(*window, each...); };
      if constexpr (std::is_void_v<Result>)
        std::apply(filled, given);
      else
        std::apply(filled, given).Forget();  // it goes on while the window opens
    };
    return ShowWindowNamed<Window>(_name, std::move(onInit), _layer);
  }
  std::string_view _name = Engine::TypeName<Window>();
  LayerName _layer = LayerName::MAIN;
};

// One that can be filled in other ways, too: ShowWindow<GiftWindow, &GiftWindow::InitSold>(…)
template <class Window, auto init = &Window::Init>
inline constexpr WindowOpener<Window, init> ShowWindow;
