#include "Scripts/Common/Window/CatalogWindowLoader.h"

using namespace Engine;

Task<Ptr<AbstractWindow>> CatalogWindowLoader::Load(WindowName name, Token token) {
  std::string member = *NamesOf(name).Find(int64_t(name)), address = _converter->Convert(name);
  Ptr<SceneObject> root;
  if (_converter->IsEmbedded(name) || !_catalog) {
    co_await NextFrame(token);
    if (Templates::Exists(address)) root = Templates::Get(address);
  } else {
    auto operation = _catalog->LoadAsset<Ptr<SceneObject>>(address);
    root = co_await operation.AsTask(token, false);
    _loaded.emplace(name, operation);
  }
  if (!root) throw std::runtime_error(member + "で指定したWindowをロードできませんでした。");
  auto window = root->Get<AbstractWindow>();
  if (!window)
    throw std::runtime_error(member + "でロードしたオブジェクトをAbstractWindowにキャストできませんでした。");
  co_return window;
}
void CatalogWindowLoader::Unload(WindowName name) {
  auto it = _loaded.find(name);
  if (it == _loaded.end()) return;
  it->second.Dispose();
  _loaded.erase(it);
}
