#include "Engine/Device/RealFiles.h"

#include <cstdio>
#include <filesystem>
#include <mutex>
#include <set>

#include "Engine/Core/Errors.h"

namespace Engine {
// Folders count before endings: with folders a and b and endings .png and .jpg, a/x.jpg wins over
// b/x.png.
std::string FindRealFile(const std::vector<std::string>& folders, std::string_view address,
                         std::initializer_list<const char*> endings) {
  std::error_code closed;  // a folder that nobody may enter holds none
  for (auto& folder : folders)
    for (const char* ending : endings)
      if (std::string file = folder + "/" + std::string(address) + ending;
          std::filesystem::is_regular_file(file, closed))
        return file;
  return {};
}

static std::mutex mutex;
static std::set<std::string> told;
REGISTER OnReset([] {
  std::lock_guard hold(mutex);
  told.clear();
});
static bool IsNew(const std::string& text) {
  std::lock_guard hold(mutex);
  // True for the first of equal texts; the lock keeps that so when threads tell the same thing at
  // once.
  return told.insert(text).second;
}
void TellDamage(const std::string& why) {
  if (IsNew(why)) std::fprintf(stderr, "%s\n", why.c_str());
}
void TellStandIn(const std::string& address, const std::string& size) {
  if (address.ends_with(".mp4")) return;  // movies come from the content server
  const std::string line = "stand-in: " + address + ", " + size;
  if (IsNew(line)) Log::Write(LogType::LOG, line);
}
}  // namespace Engine
