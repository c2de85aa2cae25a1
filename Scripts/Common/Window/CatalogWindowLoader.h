// Gets the templates of windows by their names.
#pragma once
#include "Scripts/Common/Window/WindowManager.h"

class CatalogWindowLoader : public Engine::Object, public ILoadWindowTemplate {
 public:
  Engine::Task<Engine::Ptr<AbstractWindow>> Load(WindowName name, Engine::Token token) override;
  void Unload(WindowName name) override;

 private:
  std::map<WindowName, Engine::Ptr<Engine::SceneObject>> _loaded;
};
