// Makes the objects that the lines of an authored template describe, and points fields at them.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
// Gives the component the look of its template file. False if it has none. `text` is its caption.
bool BuildOwnLook(Ptr<Component> component, const std::string& text);
}  // namespace Engine
