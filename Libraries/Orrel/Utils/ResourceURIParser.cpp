/*
 * Finds the type of an address by its scheme and splits it into the parts that this type needs.
 * BindParseType does the matching, and the other methods build on it, so a new scheme has to be
 * added to its table first.
 */
#include "Libraries/Orrel/Utils/ResourceURIParser.h"

#include <stdexcept>

#include "Engine/Data/Text.h"

using namespace Engine;

ResourceURIParser::ParseType ResourceURIParser::BindParseType(const std::string& uri) {
  static const std::pair<std::string, ParseType> schemes[] = {
      {SCHEME_ASSET_BUNDLE, ParseType::AssetBundles},
      {SCHEME_ASSET_BUNDLE_INFO, ParseType::AssetBundleInfos},
      {SCHEME_RESOURCES, ParseType::Resources},
      {SCHEME_DATA_ASSET, ParseType::Assets},
      {SCHEME_BUILTIN_ASSET, ParseType::Builtins}};
  // The slash belongs to the match: "AssetsOld/a" is Extra and not Assets.
  for (auto& [scheme, type] : schemes)
    if (uri.starts_with(scheme + "/")) return type;
  return ParseType::Extra;
}
bool ResourceURIParser::IsViaAssetBundleScheme(const std::string& uri) {
  auto type = BindParseType(uri);
  return type == ParseType::AssetBundles || type == ParseType::AssetBundleInfos;
}
// Gives nothing if the address is not of the asked type. Assets keep the whole address as one
// part, and a bundle's address needs exactly three.
std::optional<ResourceURIParser::Parts> ResourceURIParser::TryParseUri(ParseType parseType,
                                                                       const std::string& uri) {
  if (parseType != BindParseType(uri) || parseType == ParseType::Extra) return {};
  if (parseType == ParseType::Assets) return Parts{uri};
  // What is built in lies among the resources.
  if (!IsViaAssetBundleScheme(uri)) return Parts{SCHEME_RESOURCES, uri.substr(uri.find('/') + 1)};
  auto parts = Split(uri, "/");
  return parts.size() == 3 ? std::optional(parts) : std::nullopt;
}

// Valid addresses of other schemes are errors here too, so callers can count on three parts.
ResourceURIParser::Parts ResourceURIParser::parseUri(const std::string& uri) {
  auto parts = IsViaAssetBundleScheme(uri) ? TryParseUri(BindParseType(uri), uri) : std::nullopt;
  if (!parts) throw std::invalid_argument("no address in a bundle: " + uri);
  return *parts;
}
