// The short way to a window of the main layer, for flows that go on once it is there.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

// None when a window of that name is open already.
template <class Window>
Engine::Task<Engine::Ptr<Window>> OpenWindowAsync(WindowName name,
                                                  std::type_identity_t<WindowManager::OnInit<Window>> onInit,
                                                  Engine::Token token = {}) {
  return Common::Inst()->WindowManager->OpenAsync<Window>(LayerName::MAIN, name, std::move(onInit), {}, true,
                                                          std::move(token));
}
