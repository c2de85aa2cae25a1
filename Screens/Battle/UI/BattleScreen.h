// The screen of a watched battle. The battle itself belongs to the launcher and outlives it.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

// Makes a class the root of a screen template: `static const ScreenKind<BattleScreen> kind("Battle");`
template <class T>
struct ScreenKind {
  explicit ScreenKind(const char* name) {
    Engine::Kinds::All()[name] = [](Engine::SceneObject& o) {
      o.Add<Engine::Element>()->Fill();
      o.Add<Engine::Canvas>();
      o.Add<ScreenInstance>();
      return Engine::Ptr<Engine::Component>(o.Add<T>());
    };
  }
};

class BattleScreen : public Engine::Component {
 protected:
  void OnCreate() override;
  void OnDestroy() override;
};
