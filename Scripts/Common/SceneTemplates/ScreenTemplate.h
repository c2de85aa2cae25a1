// The template of a screen that the program builds itself:
//   static const ScreenTemplate<HomeScreen> home(ScreenName::Home);
// Its root is a surface with the screen's component, the manager, and what `HomeScreen::Build(root)` puts
// below.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"

template <class Manager>
struct ScreenTemplate : MadeTemplate {
  explicit ScreenTemplate(ScreenName name)
      : MadeTemplate(ScreenNameToPathConverter::ToPath(name), [](Engine::Ptr<Engine::SceneObject> root) {
          root->Add<Engine::Element>()->Fill();
          root->Add<Engine::Canvas>();
          root->Add<ScreenInstance>();
          auto manager = root->Add<Manager>();
          if constexpr (requires { Manager::Build(manager); })
            Manager::Build(manager);
          else
            Engine::AutoLayout(manager);
        }) {}
};
