// Marks the object on which a developer's build plays the game through by itself. Here it does nothing.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class DebugAutoPlayController : public Engine::Component {};
