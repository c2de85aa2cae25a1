// Base of components of a screen that reach their own screen, what it was told, and its changer.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"

class SelfScreenInstanceAccessor : public Engine::Component, public IConstructibleFromScene {
 public:
  Engine::Ptr<ScreenInstance> HostScene;
  SceneParametersPtr Parameters;
  Engine::Ptr<IGetScreenChanger> ChangerGetter;
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override {
    HostScene = hostScene;
    Parameters = parameters;
    ChangerGetter = object()->GetInParents<IGetScreenChanger>();
  }
};
