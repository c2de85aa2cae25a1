// A tour through the screens: opens each, and the windows of its buttons, again and again, and leaves it by the back
// key, by its own button, by the footer, and in the middle of its first request. The frame around it must then be the
// same as at the first visit.
#pragma once
#include <string>

#include "Engine/Core/Task.h"

namespace Sample {
// Some screens, by name, or all. Goes on after a fault; fails at the end if there were any.
Engine::Task<> Walk(std::string screens);
}  // namespace Sample
