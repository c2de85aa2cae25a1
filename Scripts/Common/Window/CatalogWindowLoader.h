// Gets the templates of windows by their names: from the content catalog, or from the program itself for
// those that must open before there is any content. A window that does not exist yet opens as one that says
// so.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowNameToAddressConverter.h"

class CatalogWindowLoader : public Engine::Object, public ILoadWindowTemplate {
 public:
  explicit CatalogWindowLoader(Engine::Ptr<AssetCatalogManager> catalog = {},
                               std::unique_ptr<IConvertWindowNameToAddress> converter =
                                   std::make_unique<WindowNameToAddressConverter>())
      : _catalog(catalog), _converter(std::move(converter)) {}
  Engine::Task<Engine::Ptr<AbstractWindow>> Load(WindowKey name, Engine::Token token) override;
  void Unload(WindowKey name) override;

 private:
  using Operation = LoadAssetOperation<Engine::Ptr<Engine::SceneObject>>;
  Engine::Ptr<AssetCatalogManager> _catalog;  // none: every template comes from the program
  std::unique_ptr<IConvertWindowNameToAddress> _converter;
  std::multimap<std::string, Operation> _loaded;  // one for each open window
};
