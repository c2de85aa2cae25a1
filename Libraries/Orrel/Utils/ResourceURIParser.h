// Takes addresses such as "AssetBundles/BUNDLE/ASSET" apart.
// Offered: nothing here uses it.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"

// Sorts addresses by their first part and gives access to the pieces. TryParseUri answers softly
// with an empty optional, while the three getters go through parseUri and throw. Each getter
// parses the address again and keeps nothing.
struct ResourceURIParser {
  ENUM_IN_CLASS(ParseType, Assets, Resources, AssetBundles, AssetBundleInfos, Builtins, Extra)
  static constexpr const char* SCHEME_DATA_ASSET = "Assets";
  static constexpr const char* SCHEME_RESOURCES = "Resources";
  static constexpr const char* SCHEME_ASSET_BUNDLE = "AssetBundles";
  static constexpr const char* SCHEME_ASSET_BUNDLE_INFO = "AssetBundleInfos";
  static constexpr const char* SCHEME_BUILTIN_ASSET = "Builtins";
  using Parts = std::vector<std::string>;

  static ParseType BindParseType(const std::string& uri);
  static bool IsViaAssetBundleScheme(const std::string& uri);
  // The number of parts depends on the type: one for Assets, two for Resources and Builtins, three
  // for both kinds of bundle address.
  static std::optional<Parts> TryParseUri(ParseType parseType, const std::string& uri);
  // An error for anything but the address of a bundle's asset.
  static std::string getScheme(const std::string& uri) { return parseUri(uri)[0]; }
  static std::string getAssetBundleName(const std::string& uri) { return parseUri(uri)[1]; }
  static std::string getAssetName(const std::string& uri) { return parseUri(uri)[2]; }

 private:
  // Part 0 is the scheme, 1 the bundle and 2 the asset; the getters rely on this order.
  static Parts parseUri(const std::string& uri);
};
