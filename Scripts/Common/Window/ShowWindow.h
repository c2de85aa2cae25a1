// Opens a window, and gives it back as it closes, to be asked at once what was chosen:
//   auto window = co_await ShowWindow<NameWindow>(WindowName::NAME, [](auto window) { ... }).With(token());
// None when it could not open: a second one of a name is refused.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/Showing.h"
#include "Scripts/Common/Window/WindowManager.h"

template <class Window = VantorWindow>
Showing<Engine::Ptr<Window>> ShowWindow(WindowName name,
                                        std::type_identity_t<WindowManager::OnInit<Window>> onInit = {},
                                        LayerName layer = LayerName::MAIN) {
  return Common::Inst()->WindowManager->Show<Window>(layer, name, std::move(onInit));
}
