#include "Libraries/Orrel/AssetCatalog/Scripts/AssetBundleUtils.h"

#include <openssl/evp.h>

#include <algorithm>

#include "Engine/Device/Settings.h"

namespace {
std::string Digest(const EVP_MD* kind, std::string_view bytes) {
  std::string digest(EVP_MAX_MD_SIZE, '\0');
  unsigned size = 0;
  EVP_Digest(bytes.data(), bytes.size(), reinterpret_cast<unsigned char*>(digest.data()), &size, kind,
             nullptr);
  digest.resize(size);
  return digest;
}
std::string Hex(const std::string& bytes) {
  std::string text;
  for (unsigned char c : bytes) {
    text += "0123456789abcdef"[c >> 4];
    text += "0123456789abcdef"[c & 15];
  }
  return text;
}
}  // namespace

Hash128 Hash128::Parse(std::string_view text) {
  if (text.size() != 32 || text.find_first_not_of("0123456789abcdefABCDEF") != text.npos ||
      text.find_first_not_of('0') == text.npos)
    return {};
  Hash128 hash{std::string(text)};
  std::ranges::transform(hash.text, hash.text.begin(), [](unsigned char c) { return char(std::tolower(c)); });
  return hash;
}

std::string AssetBundleUtils::ComputeHash(std::string_view bytes) { return Digest(EVP_sha256(), bytes); }
std::string AssetBundleUtils::ComputeHash128(std::string_view bytes) { return Digest(EVP_md5(), bytes); }
std::string AssetBundleUtils::GetHash128(std::string_view key) { return Hex(ComputeHash128(key)); }
std::string AssetBundleUtils::GetHashName(const std::string& name, const std::string& hashKey,
                                          const Hash128& hash) {
  return Hex(ComputeHash(hash.isValid() ? name + "+" + hash.text + "+" + hashKey : name + "+" + hashKey));
}
int AssetBundleUtils::GetPaddingSize(const std::string& bundleName, const Hash128& bundleHash) {
  if (!bundleHash.isValid()) return 0;
  int sum = 0;
  for (unsigned char c : ComputeHash(bundleHash.text + "+" + bundleName)) sum += c;
  return sum % std::max(1, Engine::Settings::Number("BUNDLE_PADDING_MODULUS")) +
         Engine::Settings::Number("BUNDLE_PADDING_MINIMUM");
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
