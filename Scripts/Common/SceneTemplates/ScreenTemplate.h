// The template of a screen: `REGISTER ScreenTemplate<HomeScreen>(ScreenName::Home);`
// A new one needs no member of ScreenName: `REGISTER ScreenTemplate<FooScreen>(ScreenName(421), "Foo");`
// Its root is a surface with the screen's manager, which has the look of its template file.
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
          Engine::AutoLayout(root->Add<Manager>());
        }) {}
  ScreenTemplate(ScreenName number, std::string name)
      : ScreenTemplate(ScreenNameToPathConverter::Add(number, std::move(name))) {}
};
