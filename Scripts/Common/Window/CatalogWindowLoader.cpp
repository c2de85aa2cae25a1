#include "Scripts/Common/Window/CatalogWindowLoader.h"

using namespace Engine;

static std::string ClassOf(WindowName name) {  // YES_NO is the YesNoWindow
  std::string out;
  bool up = true;
  for (char c : *NamesOf(name).Find(int64_t(name))) {
    if (c != '_') out += up ? c : char(std::tolower(c));
    up = c == '_';
  }
  return out.ends_with("Window") ? out : out + "Window";
}
Task<Ptr<AbstractWindow>> CatalogWindowLoader::Load(WindowName name, Token token) {
  co_await NextFrame(token);
  auto kind = Kinds::All().find(ClassOf(name));
  if (kind == Kinds::All().end())
    throw std::runtime_error(*NamesOf(name).Find(int64_t(name)) + "で指定したWindowをロードできませんでした。");
  auto root = SceneObject::Create(kind->first, World::current->Templates());
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto window = kind->second(*root);
  AutoLayout(window);
  _loaded[name] = root;
  co_return window.As<AbstractWindow>();
}
void CatalogWindowLoader::Unload(WindowName name) {
  auto it = _loaded.find(name);
  if (it == _loaded.end()) return;
  if (it->second) it->second->Destroy();
  _loaded.erase(it);
}
