/*
 * Loads templates and figure settings in tasks that share ownership of what they fill. Each
 * Preload gathers its loads into a list and returns one task for them all. A template is kept
 * under its file name, which is how GetTemplate finds it by type. Since the map and the settings
 * are held by shared pointers, a load still running does not depend on the cache object.
 */
#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

#include <filesystem>

using namespace Engine;

Task<> PreloadedTemplates::Load(std::shared_ptr<Map> templates, std::string address, Token token) {
  // "Screen/Common/Icon/GiftIcon.template" is kept as "GiftIcon", so the file must be named like
  // the component.
  const std::string name = std::filesystem::path(address).stem();
  // An empty entry counts as missing and is loaded again.
  if (auto it = templates->find(name); it != templates->end() && it->second) co_return;
  auto root = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(address, token);
  (*templates)[name] = root;
}
Task<> PreloadedIconCache::Preload(Token token) const {
  std::vector<Task<>> all;
  for (auto* name : {"GiftIcon", "ItemIcon", "UnitListIcon", "InteriorIcon", "EquipmentIcon",
                     "EquipmentMaterialIcon", "ArtifactIcon", "MemoryIcon", "MusicIcon"})
    all.push_back(MakeLoadTemplateTask(Format("Screen/Common/Icon/{0}.template", name), token));
  return WhenAll(std::move(all));
}
Task<> PreloadedSDTemplateCache::Preload(Token token) {
  std::vector<Task<>> all;
  // Small figures put themselves together: only an authored template changes them.
  for (auto* name : {"SDModel3D", "SDModelUi", "SDModelFadeUi"})
    if (auto address = Format("Screen/CommonSkeleton/{0}.template", name); ContentCatalog::Exists(address))
      all.push_back(MakeLoadTemplateTask(address, token));
  // Always in the list, even when no authored template exists.
  all.push_back(LoadSDEventSettingData(SdModelSettingAddress, token));
  return WhenAll(std::move(all));
}
static Task<> ReadSettings(std::shared_ptr<SDEventSettings> to, std::string address, Token token) {
  try {
    auto file = co_await AssetCatalogManager::Inst()->LoadAssetAsync<TextAsset>(address, token);
    // Filled apart from the shared settings, so a failed read leaves those as they were.
    SDEventSettings settings;
    Fill(settings, Json::Read(file.bytes));
    // Needs the skin names, so it comes after the fill.
    settings.Init();
    *to = std::move(settings);
  } catch (const NotLoadedException& e) {  // figures then keep their costumes and their side
    // Only a failed load is swallowed; other errors reach whoever waits for the preload.
    Log::Write(LogType::WARNING, e.what());
  }
}
Task<> PreloadedSDTemplateCache::LoadSDEventSettingData(std::string address, Token token) const {
  return ReadSettings(_settings, std::move(address), std::move(token));
}
