// Buttons that start a flow which must not run twice.
#pragma once
#include "Engine/Engine.h"

// In place of the listeners before. Taps are dropped until the flow has ended, in whatever way.
template <class Owner, class Flow>
void OnAwaitedClick(const Engine::Ptr<Engine::Button>& button, Owner* owner, Flow flow) {
  button->OnlyOnClick(owner, [=, isRunning = false]() mutable -> Engine::Task<> {
    if (std::exchange(isRunning, true)) co_return;
    Engine::Finally release([&] { isRunning = false; });
    if constexpr (std::is_member_function_pointer_v<Flow>)
      co_await (owner->*flow)();
    else
      co_await flow();
  });
}
