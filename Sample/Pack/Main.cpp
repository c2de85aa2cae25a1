// Packs a folder of assets for a content server: pack ASSETS OUT [CATALOG [SALT]]
#include <cstdio>

#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Sample/Server/ContentPack.h"

int main(int argc, char** argv) try {
  if (argc < 3) {
    std::fprintf(stderr, "pack ASSETS OUT [CATALOG.json [SALT]]\n");
    return 2;
  }
  Engine::Settings::Load(Engine::ProgramFolder() + "Sample/sample.settings");
  Sample::ContentPack::Write(argv[1], argv[2], argc > 3 ? argv[3] : "catalog_1.json",
                             argc > 4 ? argv[4] : Engine::Settings::Text("BUNDLE_SALT"));
  return 0;
} catch (const std::exception& e) {
  std::fprintf(stderr, "%s\n", e.what());
  return 1;
}
