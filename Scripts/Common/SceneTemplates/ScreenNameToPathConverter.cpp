#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"

#include "Engine/Data/Format.h"
#include "Engine/Data/Map.h"
#include "Engine/Data/Text.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"

using namespace Engine;

// The folder of a screen's template; empty for members that have none.
static std::string FolderOf(ScreenName name) {
  if (name == ScreenName::UnitRankUp || name == ScreenName::LevelSync)
    return "Territory_" + *NamesOf(name).Find(int64_t(name));
  if (name == ScreenName::Invalid || name == ScreenName::Assistant || name == ScreenName::EventTopEnd)
    return {};
  auto* text = NamesOf(name).Find(int64_t(name));
  return text ? *text : "";
}
static std::string NotDefined(const std::string& name) { return name + "はScreenNameに定義されていません"; }

bool ScreenNameToPathConverter::Exists(ScreenName name) { return MadeTemplate::All().contains(ToPath(name)); }
std::string ScreenNameToPathConverter::ToPath(ScreenName name) {
  auto folder = FolderOf(name);
  if (folder.empty()) throw KeyError("no screen template for " + std::to_string(int(name)));
  return Format("ScreenTemplate/{0}/{0}.template", folder);
}
std::pair<ScreenName, std::string> ScreenNameToPathConverter::ConvertSceneNameToEnum(
    const std::string& sceneNameInfo) {
  auto pieces = Split(sceneNameInfo, ":");
  std::string name = Trim(pieces[0]);
  int64_t number = -1;
  try {
    number = NamesOf(ScreenName{}).Parse(name);
  } catch (const std::exception&) {
  }
  if (!NamesOf(ScreenName{}).Find(number)) throw std::invalid_argument(NotDefined(pieces[0]));
  return {ScreenName(number), pieces.size() > 1 ? pieces[1] : ""};
}
std::string ScreenNameToPathConverter::ConvertEnumToSceneName(ScreenName name) {
  auto folder = FolderOf(name);
  if (folder.empty()) {
    auto* text = NamesOf(name).Find(int64_t(name));
    throw std::invalid_argument(NotDefined(text ? *text : std::to_string(int(name))));
  }
  return folder;
}
bool ScreenNameToPathConverter::TryGetScreenEnum(std::string_view name, ScreenName& member) {
  member = ScreenName::Invalid;
  for (auto& [text, value] : NamesOf(ScreenName{}).items)
    if (!name.empty() && FolderOf(ScreenName(value)) == name) {
      member = ScreenName(value);
      return true;
    }
  return false;
}
