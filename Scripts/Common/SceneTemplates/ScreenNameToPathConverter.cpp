#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"

#include "Engine/Data/Format.h"
#include "Engine/Data/Map.h"
#include "Engine/Data/Text.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

using namespace Engine;

static constexpr auto ScreenContentIdDict = MakeMap<ScreenName, int>(
    {{ScreenName::Field, 12},      {ScreenName::Territory, 1},    {ScreenName::Gacha, 5},
     {ScreenName::UnitRankUp, 10}, {ScreenName::UserRanking, 25}, {ScreenName::LevelSync, 24},
     {ScreenName::GiftPack, 8},    {ScreenName::Market, 14},      {ScreenName::Dungeon_EventTop, 28},
     {ScreenName::Labyrinth, 13},  {ScreenName::Tower, 18},       {ScreenName::Guild, 21},
     {ScreenName::GuildRaid, 37},  {ScreenName::PvpTop, 22},      {ScreenName::Pvp, 22},
     {ScreenName::PvpHigh, 31},    {ScreenName::PvpExtra, 121},   {ScreenName::Legion, 39},
     {ScreenName::TheaterRoom, 3}, {ScreenName::Sugoroku, 57},    {ScreenName::Hotel, 26},
     {ScreenName::MusicList, 127}});

static EnumTable& Names() {
  static EnumTable all = NamesOf(ScreenName{});
  return all;
}
// The folder of a screen's template; empty for members that have none.
static std::string FolderOf(ScreenName name) {
  if (name == ScreenName::UnitRankUp || name == ScreenName::LevelSync)
    return "Territory_" + *Names().Find(int64_t(name));
  if (name == ScreenName::Invalid || name == ScreenName::Assistant || name == ScreenName::EventTopEnd)
    return {};
  auto* text = Names().Find(int64_t(name));
  return text ? *text : "";
}
static std::string NotDefined(const std::string& name) { return name + "はScreenNameに定義されていません"; }

ScreenName ScreenNameToPathConverter::Add(ScreenName number, std::string name) {
  for (auto& [taken, value] : Names().items)
    if (taken == name || value == int64_t(number))
      throw std::logic_error(Format("screen {0}, {1}: there is {2}, {3}", int(number), name, value, taken));
  Names().items.emplace_back(std::move(name), int64_t(number));
  return number;
}
int ScreenNameToPathConverter::ContentIdOf(ScreenName name) { return ScreenContentIdDict.GetOrDefault(name); }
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
    number = Names().Parse(name);
  } catch (const std::exception&) {
  }
  if (!Names().Find(number)) throw std::invalid_argument(NotDefined(pieces[0]));
  return {ScreenName(number), pieces.size() > 1 ? pieces[1] : ""};
}
std::string ScreenNameToPathConverter::ConvertEnumToSceneName(ScreenName name) {
  auto folder = FolderOf(name);
  if (folder.empty()) {
    auto* text = Names().Find(int64_t(name));
    throw std::invalid_argument(NotDefined(text ? *text : std::to_string(int(name))));
  }
  return folder;
}
bool ScreenNameToPathConverter::TryGetScreenEnum(std::string_view name, ScreenName& member) {
  member = ScreenName::Invalid;
  for (auto& [text, value] : Names().items)
    if (!name.empty() && FolderOf(ScreenName(value)) == name) {
      member = ScreenName(value);
      return true;
    }
  return false;
}
