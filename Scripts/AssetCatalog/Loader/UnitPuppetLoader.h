// Templates of the large figures.
#pragma once
#include "Engine/Figure/FigureStore.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class UnitPuppetLoader {
 public:
  using Template = Engine::Ptr<Engine::SceneObject>;
  static constexpr const char *GroupName = "UnitPuppet", *Extension = ".template";
  static std::string AssetPath(int unitId) {
    return Engine::Format("{0}/unit_puppet_{1:D6}/unit_puppet_{1:D6}{2}", GroupName, unitId, Extension);
  }
  // The template stays loaded after the token has fired.
  Engine::Task<Template> LoadPuppetAsync(int unitId, Engine::Token cancellationToken = {},
                                         std::function<void(Template)> onLoaded = {}) const {
    return Load(AssetPath(unitId), std::move(cancellationToken), std::move(onLoaded));
  }

 private:
  static Engine::Task<Template> Load(std::string address, Engine::Token token,
                                     std::function<void(Template)> onLoaded) {
    auto op = AssetCatalogManager::Inst()->LoadAsset<Template>(address);
    auto puppet = co_await op.AsTask(token, false);
    co_await Engine::Figures::LoadAsync(address);  // the template stays, her figure may be gone
    token.Check();
    if (onLoaded) onLoaded(puppet);
    co_return puppet;
  }
};
