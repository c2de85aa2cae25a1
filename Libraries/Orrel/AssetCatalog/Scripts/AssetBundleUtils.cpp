/*
 * Derives the hashes, stored names, filler sizes and platform names that belong to bundles. The
 * results follow from the arguments alone, except for the filler size, which also depends on two
 * settings.
 */
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetBundleUtils.h"

#include <algorithm>

#include "Engine/Data/Cipher.h"
#include "Engine/Device/Settings.h"

using namespace Engine;

Hash128 Hash128::Parse(std::string_view text) {
  if (text.size() != 32 || text.find_first_not_of("0123456789abcdefABCDEF") != text.npos ||
      text.find_first_not_of('0') == text.npos)
    return {};
  Hash128 hash{std::string(text)};
  // One spelling for each hash, because both operator== and the digests below work on the text.
  std::ranges::transform(hash.text, hash.text.begin(), [](unsigned char c) { return char(std::tolower(c)); });
  return hash;
}

std::string AssetBundleUtils::GetHash128(std::string_view key) { return Md5(key); }
std::string AssetBundleUtils::GetHashName(const std::string& name, const std::string& hashKey,
                                          const Hash128& hash) {
  // Name "a" and key "k" give the digest of "a+k"; a valid hash stands between the two.
  return Sha256(hash.isValid() ? name + "+" + hash.text + "+" + hashKey : name + "+" + hashKey);
}
int AssetBundleUtils::GetPaddingSize(const std::string& bundleName, const Hash128& bundleHash) {
  if (!bundleHash.isValid()) return 0;
  int sum = 0;  // of the digest's bytes
  std::string digest = Sha256(bundleHash.text + "+" + bundleName);
  for (size_t i = 0; i < digest.size(); i += 2) sum += std::stoi(digest.substr(i, 2), nullptr, 16);
  // With a modulus of 100 and a minimum of 10, a sum of 4021 gives 21 + 10 = 31. The max avoids a
  // division by zero.
  return sum % std::max(1, Settings::Number("BUNDLE_PADDING_MODULUS")) +
         Settings::Number("BUNDLE_PADDING_MINIMUM");
}
std::string AssetBundleUtils::GetPlatformForAssetBundles(RuntimePlatform p) {
  switch (p) {
    case RuntimePlatform::OSXPlayer:
      return "OSX";
    case RuntimePlatform::WindowsPlayer:
      return "Windows";
    case RuntimePlatform::IPhonePlayer:
      return "iOS";
    case RuntimePlatform::Android:
      return "Android";
    case RuntimePlatform::WebGLPlayer:
      return "WebGL";
    default:
      return {};
  }
}
