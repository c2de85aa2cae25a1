#include "Engine/Ui/Templates.h"

#include <map>

#include "Engine/Core/Kinds.h"
#include "Engine/Ui/AutoLayout.h"
#include "Engine/Ui/Element.h"

namespace Engine {
namespace {
std::map<std::string, std::string, std::less<>>& Named() {
  static std::map<std::string, std::string, std::less<>> all;
  return all;
}
std::map<std::string, Ptr<SceneObject>, std::less<>> built;
REGISTER OnReset([] { built.clear(); });
}  // namespace

void Templates::Name(std::string address, std::string component) {
  Named()[std::move(address)] = std::move(component);
}
std::string Templates::ClassOf(std::string_view address) {
  if (auto it = Named().find(address); it != Named().end()) return it->second;
  address.remove_prefix(address.rfind('/') + 1);
  return std::string(address.substr(0, address.find('.')));
}
bool Templates::Exists(std::string_view address) { return Kinds::All().contains(ClassOf(address)); }
Ptr<SceneObject> Templates::Get(std::string_view address) {
  std::string name = ClassOf(address);
  auto& root = built[name];
  if (root) return root;
  auto kind = Kinds::All().find(name);
  if (kind == Kinds::All().end())
    throw std::runtime_error("no template at " + std::string(address) + ": there is no component " + name);
  root = SceneObject::Create(name, World::current->Templates());
  root->SetActive(false);
  root->Add<Element>();
  AutoLayout(kind->second(*root));
  return root;
}
}  // namespace Engine
