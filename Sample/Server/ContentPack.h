// Packs the sample content for the content server: bundles under their hashed names, and the catalog that
// lists them.
#pragma once
#include "Sample/Server/Content.h"

namespace Sample {
class ContentPack {
 public:
  // Writes Android/CATALOG.json, its .hash and the bundles below the folder `to`. Every file below `assets`
  // is an asset whose address is its path; files of one folder share a bundle. `salt` is mixed into the
  // names.
  static void Write(const std::string& assets, const std::string& to, const std::string& catalog,
                    const std::string& salt);

  // Assets that are made rather than authored: MADE_ASSET(name, "Sound/Setting/x.asset") { ... return bytes;
  // }
  struct Made {
    Made(const char* address, std::string (*make)());
  };
  static std::string Make(std::string_view address);  // one of them
};
#define MADE_ASSET(Name, Address)                                           \
  static std::string Name##Asset();                                         \
  static const Sample::ContentPack::Made Name##Entry(Address, Name##Asset); \
  static std::string Name##Asset()
}  // namespace Sample
