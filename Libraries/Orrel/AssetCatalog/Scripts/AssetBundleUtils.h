// Names, hashes and filler sizes that client and content build share.
#pragma once
#include <string>
#include <string_view>

// A content hash of 128 bits in its text form: 32 lower-case hexadecimal digits. Empty, or all zeros, means
// none.
struct Hash128 {
  std::string text;
  static Hash128 Parse(std::string_view text);  // anything that is no hash gives the empty one
  bool isValid() const { return !text.empty(); }
  bool operator==(const Hash128&) const = default;
};

enum class RuntimePlatform { OSXPlayer, WindowsPlayer, IPhonePlayer, Android, WebGLPlayer, LinuxPlayer };

class AssetBundleUtils {
 public:
  static std::string GetHash128(std::string_view key);  // MD5 as text
  static std::string GetHashName(const std::string& assetBundleName, const std::string& hashKey,
                                 const Hash128& assetBundleHash = {});
  // How many bytes stand before the bundle's own data in its file.
  static int GetPaddingSize(const std::string& bundleName, const Hash128& bundleHash);

  static inline RuntimePlatform platform = RuntimePlatform::Android;  // the build whose content is used
  static std::string RuntimePlatformName() { return GetPlatformForAssetBundles(platform); }
  static std::string GetPlatformForAssetBundles(RuntimePlatform platform);  // empty for one without content
};
