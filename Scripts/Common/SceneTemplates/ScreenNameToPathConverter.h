// Where the template of a screen lies, which content must be released for it, and how links name it.
#pragma once
#include <string>

#include "Scripts/Common/SceneTemplates/ScreenName.h"

class IConvertScreenNameToAssetCatalogName {
 public:
  virtual ~IConvertScreenNameToAssetCatalogName() = default;
  virtual std::string Convert(ScreenName name) const = 0;
};

class ScreenNameToPathConverter {
 public:
  // A screen that is no member of ScreenName brings its name along.
  static ScreenName Add(ScreenName number, std::string name);
  static int ContentIdOf(ScreenName name);  // 0, which is always released, for most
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
