/*
 * Keeps a table of address prefixes with their loaders and runs the first that matches, in order
 * of registration.
 */
#include "Libraries/Orrel/AssetCatalog/Scripts/TemplateParts.h"

using namespace Engine;

static std::vector<std::pair<const char*, Task<TemplateParts::Parts> (*)(std::string)>>& PartLoaders() {
  // A local static exists from its first use, so registering objects may be built in whatever
  // order.
  static std::vector<std::pair<const char*, Task<TemplateParts::Parts> (*)(std::string)>> all;
  return all;
}
TemplateParts::TemplateParts(const char* prefix, Task<Parts> (*load)(std::string)) {
  PartLoaders().push_back({prefix, load});
}
Task<TemplateParts::Parts> TemplateParts::Load(std::string address) {
  for (auto& [prefix, load] : PartLoaders())
    if (address.starts_with(prefix)) co_return co_await load(address);
  co_return {};
}
