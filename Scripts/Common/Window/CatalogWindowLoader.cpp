#include "Scripts/Common/Window/CatalogWindowLoader.h"

using namespace Engine;

Task<Ptr<AbstractWindow>> CatalogWindowLoader::Load(WindowKey name, Token token) {
  const std::string address = _converter->Convert(name);
  Ptr<SceneObject> root;
  if (!Templates::Exists(address))
    root = Templates::Get("UnfinishedWindow");
  else if (_converter->IsEmbedded(name) || !_catalog) {
    co_await NextFrame(token);
    root = Templates::Get(address);
  } else {
    auto operation = _catalog->LoadAsset<Ptr<SceneObject>>(address);
    root = co_await operation.AsTask(token, false);
    _loaded.emplace(name.Template, operation);
  }
  if (!root) throw std::runtime_error(name.Template + "で指定したWindowをロードできませんでした。");
  auto window = root->Get<AbstractWindow>();
  if (!window)
    throw std::runtime_error(name.Template + "でロードしたオブジェクトをAbstractWindowにキャストできませんでした。");
  co_return window;
}
void CatalogWindowLoader::Unload(WindowKey name) {
  auto it = _loaded.find(name.Template);
  if (it == _loaded.end()) return;
  it->second.Dispose();
  _loaded.erase(it);
}
