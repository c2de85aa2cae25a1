/*
 * Reads, replaces and moves files with POSIX calls and turns their errno values into FileError.
 * Both ways of writing draw a numbered turn when they are called and meet in one shared Turns
 * object, which lets a single writer at a time into a path. The writer fills a file beside the
 * target, flushes it and renames it. The data folder is chosen at the first DataFolder call,
 * unless SetDataFolder has named one before.
 */
#include "Engine/Device/Files.h"

#include <SDL_filesystem.h>
#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <condition_variable>
#include <filesystem>
#include <map>
#include <mutex>

#include "Engine/Device/Background.h"
namespace Engine {
namespace {
FileError::Kind KindOf(int error) {
  switch (error) {
    case ENOENT:
    case ENOTDIR:
      return FileError::MISSING;
    case EACCES:
    case EPERM:
    case EROFS:
      return FileError::DENIED;
    case ENOSPC:
    case EDQUOT:
    // Also the answer to a write beyond the process's file size limit.
    case EFBIG:
      return FileError::FULL;
    default:
      return FileError::OTHER;
  }
}
std::string Reason(int error) {
  switch (KindOf(error)) {
    case FileError::MISSING:
      return "there is no such file or folder";
    case FileError::DENIED:
      return "this user may not do that there";
    case FileError::FULL:
      return "the disk is full";
    default:
      return std::generic_category().message(error);
  }
}
// A bare name such as "save.dat" has an empty parent, which could be neither made nor opened; "."
// stands for it.
std::string FolderOf(const std::string& path) {
  const auto folder = std::filesystem::path(path).parent_path();
  return folder.empty() ? "." : folder;
}
void MakeFolder(const std::string& folder) {
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  if (error) throw FileError("make the folder", folder, error.value());
}

// Closes on every way out, exceptions included. Do not copy it: both copies would close the same
// number.
struct Descriptor {
  int fd;
  ~Descriptor() {
    if (fd >= 0) close(fd);
  }
};
// A renamed file is only safe once its folder is on the disk, too.
void SyncFolder(const std::string& folder) {
  Descriptor d{open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)};
  if (d.fd >= 0) fsync(d.fd);  // some file systems refuse it for folders; the rename itself has succeeded
}

// Writes of one file follow each other, and an older text never replaces a newer one.
class Turns {
 public:
  uint64_t Take() {
    std::lock_guard hold(_mutex);
    return ++_last;
  }
  // Waits until nobody writes this path, then claims it if the turn is newer than the last one
  // written. With 51 written, turn 3 gets false and the path stays free, so Leave belongs only to
  // a caller that got true.
  bool Enter(const std::string& path, uint64_t turn) {
    std::unique_lock hold(_mutex);
    auto& p = _paths[path];
    _left.wait(hold, [&] { return !p.busy; });
    return p.busy = p.written < turn;
  }
  void Leave(const std::string& path, uint64_t turn, bool written) {
    {
      std::lock_guard hold(_mutex);
      auto& p = _paths[path];
      p.busy = false;
      // A failed write does not count, so an older text that still waits may be stored.
      if (written) p.written = turn;
    }
    // Waiters for different paths share one condition, so waking just one could miss the right
    // one.
    _left.notify_all();
  }

 private:
  struct Path {
    bool busy = false;
    uint64_t written = 0;
  };
  std::mutex _mutex;
  std::condition_variable _left;
  std::map<std::string, Path> _paths;
  uint64_t _last = 0;
} turns;

void Replace(const std::string& path, std::string_view data) {
  MakeFolder(FolderOf(path));
  std::string fresh = path + ".new";
  auto fail = [&](const char* doing) {
    // Saved first, because unlink may change errno.
    int error = errno;
    unlink(fresh.c_str());
    throw FileError(doing, path, error);
  };
  {
    Descriptor d{open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600)};
    if (d.fd < 0) fail("write");
    while (!data.empty()) {
      ssize_t n = write(d.fd, data.data(), data.size());
      // A write may take only part of the data; the loop goes on with the rest, and after EINTR it
      // tries again.
      if (n < 0 && errno != EINTR) fail("write");
      if (n > 0) data.remove_prefix(size_t(n));
    }
    // Must precede the rename, or a crash could leave the new name on a file without its content.
    if (fsync(d.fd)) fail("write");
  }
  if (rename(fresh.c_str(), path.c_str())) fail("replace");
  SyncFolder(FolderOf(path));
}
void WriteInTurn(const std::string& path, std::string_view data, uint64_t turn) {
  // Not an error: a newer text is already in place.
  if (!turns.Enter(path, turn)) return;
  try {
    Replace(path, data);
  } catch (...) {
    // Without this the path would stay busy and its next writer would wait forever.
    turns.Leave(path, turn, false);
    throw;
  }
  turns.Leave(path, turn, true);
}

std::string dataFolder;
// A successful test also sets the folder, so ChooseDataFolder can stop at once.
bool IsDataFolder(const std::string& folder) {
  try {
    SetDataFolder(folder);
    return true;
  } catch (const FileError&) {
    return false;
  }
}
// The system's place for them; without a home that can be written the account's own one, then a passing one.
void ChooseDataFolder() {
  char* usual = SDL_GetPrefPath("", "client");
  const Finally free([usual] { SDL_free(usual); });
  if (usual && IsDataFolder(usual)) return;
  if (const passwd* account = getpwuid(getuid());
      account && IsDataFolder(std::string(account->pw_dir) + "/.local/share/client/"))
    return;
  // mkdtemp replaces the X letters within this string, which then holds the real name.
  std::string passing = (std::filesystem::temp_directory_path() / "client-XXXXXX").string();
  if (!mkdtemp(passing.data())) throw FileError("make the folder", passing, errno);
  std::fprintf(stderr, "There is no home folder to write into. This time the game is stored in %s.\n",
               passing.c_str());
  SetDataFolder(passing);
}
}  // namespace

FileError::FileError(const std::string& doing, std::string p, int error)
    : runtime_error("cannot " + doing + " " + p + ": " + Reason(error)),
      kind(KindOf(error)),
      path(std::move(p)) {}

const std::string& DataFolder() {
  if (dataFolder.empty()) ChooseDataFolder();
  return dataFolder;
}
void SetDataFolder(std::string folder) {
  if (!folder.ends_with('/')) folder += '/';
  MakeFolder(folder);
  if (access(folder.c_str(), W_OK)) throw FileError("write into", folder, errno);
  if (folder != dataFolder) dataFolder = std::move(folder);  // other threads may read it meanwhile
}
const std::string& ProgramFolder() {
  static const std::string folder = [] {
    char* base = SDL_GetBasePath();
    std::filesystem::path start = base ? base : "./", at = start;
    SDL_free(base);
    for (std::error_code e; !std::filesystem::exists(at / "Sample/Content", e);) {
      // The root is its own parent. Arriving there means that nothing was found, and the program's
      // own folder is used.
      if (at == at.parent_path()) return start.string();
      at = at.parent_path();
    }
    return (at / "").string();
  }();
  return folder;
}

std::string ReadFile(const std::string& path) {
  Descriptor d{open(path.c_str(), O_RDONLY | O_CLOEXEC)};
  struct stat s;
  if (d.fd < 0 || fstat(d.fd, &s)) throw FileError("read", path, errno);
  if (S_ISDIR(s.st_mode)) throw FileError("read", path, EISDIR);
  std::string data(size_t(s.st_size), '\0');
  for (size_t at = 0;;) {
    // The extra room also lets read report the end: a file of 100 bytes is read, the buffer grows
    // to 4196, the next read gives 0 and the text is cut back to 100.
    if (at == data.size()) data.resize(at + 4096);  // files that grow or do not tell their size
    ssize_t n = read(d.fd, data.data() + at, data.size() - at);
    if (n < 0 && errno != EINTR) throw FileError("read", path, errno);
    if (n > 0) at += size_t(n);
    if (n == 0) {
      data.resize(at);
      return data;
    }
  }
}
void WriteFile(const std::string& path, std::string_view data) { WriteInTurn(path, data, turns.Take()); }
Task<std::string> ReadFileAsync(std::string path, Token token) {
  return Background([path = std::move(path)] { return ReadFile(path); }, std::move(token));
}
// The turn is drawn here in the caller, not when the job runs, so the order of calls decides which
// text stays.
Task<> WriteFileAsync(std::string path, std::string data, Token token) {
  return Background([path = std::move(path), data = std::move(data),
                     turn = turns.Take()] { WriteInTurn(path, data, turn); },
                    std::move(token));
}
bool FileExists(const std::string& path) { return access(path.c_str(), F_OK) == 0; }
void RemoveFile(const std::string& path) {
  if (unlink(path.c_str()) && errno != ENOENT) throw FileError("delete", path, errno);
}
void MoveFile(const std::string& from, const std::string& to) {
  MakeFolder(FolderOf(to));
  {
    Descriptor d{open(from.c_str(), O_RDONLY | O_CLOEXEC)};
    if (d.fd < 0) throw FileError("move", from, errno);
    // Whoever wrote the file may not have flushed it, and the rename must not reach the disk
    // before the content.
    if (fsync(d.fd)) throw FileError("store", from, errno);
  }
  if (rename(from.c_str(), to.c_str())) throw FileError("move " + from + " to", to, errno);
  SyncFolder(FolderOf(to));
}
}  // namespace Engine
