// Marks an object that shows a mesh. It has no behaviour.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class MeshRendererHelper : public Engine::Component {};
