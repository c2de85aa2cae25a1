/*
 * Keeps a second program out of the data folder with a file lock, and renames unusable files
 * rather than deleting them, so that a new one can take the old name.
 */
#include "Engine/Device/OwnFiles.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <ctime>
#include <filesystem>

#include "Engine/Device/Files.h"

namespace Engine {
bool ClaimDataFolder() {
  static int claim = -1;  // the system lets go of it with the program, however that ends
  // flock belongs to the open file: without this close, a second call for the same folder would be
  // refused by its own lock.
  if (claim >= 0) close(claim);
  claim = open((DataFolder() + "in-use").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  // Only a lock held elsewhere gives false.
  return claim < 0 || flock(claim, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}
bool HasRoom() {
  constexpr uintmax_t LEAST = 1 << 20;
  std::error_code unknown;
  return std::filesystem::space(DataFolder(), unknown).available >= LEAST;  // unknown: the largest number
}
std::string SetAside(const std::string& path) {
  std::string aside = path + ".damaged-" + std::to_string(std::time(nullptr));
  while (FileExists(aside)) aside += "x";
  if (rename(path.c_str(), aside.c_str())) throw FileError("move", path, errno);
  return aside;
}
std::optional<std::string> ReadOwnFile(const std::string& path) {
  if (!FileExists(path)) return {};
  try {
    return ReadFile(path);
  } catch (const FileError& e) {
    Errors::Report(std::string(e.what()) + "; it is kept as " + SetAside(path));
    return {};
  }
}
}  // namespace Engine
