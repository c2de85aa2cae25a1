// The short way to a window of the main layer:
//   OpenWindow<NewsWindow>(WindowName::NEWS, [](auto window) { ... }, {this, &Entry::CheckShowBadge});
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

template <class Window = VantorWindow>
void OpenWindow(WindowName name, std::type_identity_t<WindowManager::OnInit<Window>> onInit = {},
                Engine::Action<> onClose = {}) {
  auto closed = [onClose](Engine::Ptr<Window>) {
    onClose();
    return []() -> Engine::Task<> { co_return; }();
  };
  Common::Inst()->WindowManager->Open<Window>(LayerName::MAIN, name, std::move(onInit), closed);
}
