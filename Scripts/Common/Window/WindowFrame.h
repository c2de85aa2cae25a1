// What a window gets round its own content when it opens. The background is the first child: the back key
// presses it.
#pragma once
#include "Scripts/Common/Window/AbstractWindow.h"

struct WindowFrame {
  WindowFrame(Engine::Ptr<Engine::SceneObject> canvas, const AbstractWindowPartsContainer& parts);

  Engine::Ptr<Engine::Button> Background;
  Engine::Ptr<Engine::Element> ScaleRoot;  // holds the content
  Engine::Ptr<Engine::Image> Barrier;      // lets touches through until the window closes
};
