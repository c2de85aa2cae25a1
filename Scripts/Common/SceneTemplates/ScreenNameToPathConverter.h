// Where the template of a screen lies, which content must be released for it, and how links name it.
#pragma once
#include "Libraries/Orrel/Utils/ConstMap.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class IConvertScreenNameToAssetCatalogName {
 public:
  virtual ~IConvertScreenNameToAssetCatalogName() = default;
  virtual std::string Convert(ScreenName name) const = 0;
};

class ScreenNameToPathConverter {
 public:
  // 0, which is always released, for a screen that is not listed.
  static constexpr auto ScreenContentIdDict = MakeMap<ScreenName, int>(
      {{ScreenName::Field, 12},      {ScreenName::Territory, 1},    {ScreenName::Gacha, 5},
       {ScreenName::UnitRankUp, 10}, {ScreenName::UserRanking, 25}, {ScreenName::LevelSync, 24},
       {ScreenName::GiftPack, 8},    {ScreenName::Market, 14},      {ScreenName::Dungeon_EventTop, 28},
       {ScreenName::Labyrinth, 13},  {ScreenName::Tower, 18},       {ScreenName::Guild, 21},
       {ScreenName::GuildRaid, 37},  {ScreenName::PvpTop, 22},      {ScreenName::Pvp, 22},
       {ScreenName::PvpHigh, 31},    {ScreenName::PvpExtra, 121},   {ScreenName::Legion, 39},
       {ScreenName::TheaterRoom, 3}, {ScreenName::Sugoroku, 57},    {ScreenName::Hotel, 26},
       {ScreenName::MusicList, 127}});

  static std::string ToPath(ScreenName name);
  static bool Exists(ScreenName name);  // in this build of the client
  // "Gacha:tab=2" is the screen and its parameters; a screen that does not exist is an error.
  static std::pair<ScreenName, std::string> ConvertSceneNameToEnum(const std::string& sceneNameInfo);
  static std::string ConvertEnumToSceneName(ScreenName name);
  static bool TryGetScreenEnum(std::string_view name, ScreenName& member);  // by its folder

  struct ToAssetCatalogPath : IConvertScreenNameToAssetCatalogName {
    std::string Convert(ScreenName name) const override { return ToPath(name); }
  };
};
