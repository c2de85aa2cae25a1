// What hears of every tap on a button or switch that could be pressed, after its own listeners: the sound of
// clicks.
#pragma once
#include <functional>

#include "Engine/Core/Object.h"

namespace Engine {
class Selectable;
inline std::function<void(const Ptr<Selectable>&)> heardClick;
}  // namespace Engine
