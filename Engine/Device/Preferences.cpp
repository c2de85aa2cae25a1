/*
 * Stores texts by key in an SQLite file that is opened at the first use. Store wraps one
 * connection and turns failed calls into StoreErrors; With hands the open store to a piece of work
 * and, when the file is damaged or something is in its way, replaces it and runs the work on the
 * new one. Changes go into `pending` first and leave it once the disk has taken them, so Find and
 * Keys have to consult both. `store` and `pending` have no lock: calls must not overlap.
 */
#include "Engine/Device/Preferences.h"

#include <sqlite3.h>
#include <unistd.h>

#include <filesystem>
#include <map>
#include <set>

#include "Engine/Device/Files.h"
#include "Engine/Device/OwnFiles.h"
namespace Engine {
namespace {
struct StoreError : std::runtime_error {
  int code;
  // The low byte is SQLite's primary code: the extended SQLITE_CORRUPT_VTAB, 267, becomes 11,
  // which is SQLITE_CORRUPT.
  StoreError(const std::string& why, int c) : runtime_error(why), code(c & 0xff) {}
  bool damaged() const { return code == SQLITE_CORRUPT || code == SQLITE_NOTADB; }
};

class Store {
 public:
  Store(std::string path, int flags) : _path(std::move(path)) {
    int result = sqlite3_open_v2(_path.c_str(), &_db, flags, nullptr);
    if (result != SQLITE_OK) {
      // The message belongs to the connection, so it is copied before the close.
      StoreError error = Failure(result);
      sqlite3_close(_db);
      throw error;
    }
    sqlite3_busy_timeout(_db, 2000);
  }
  ~Store() { sqlite3_close(_db); }
  Store(const Store&) = delete;

  // Runs one statement; `row` gets the columns of each row as texts.
  template <class F>
  void Run(const char* sql, std::initializer_list<std::string_view> values, F row) {
    sqlite3_stmt* s = nullptr;
    int result = sqlite3_prepare_v2(_db, sql, -1, &s, nullptr);
    // Finalizes on every way out, also when `row` throws.
    struct End {
      sqlite3_stmt* s;
      ~End() { sqlite3_finalize(s); }
    } end{s};
    int n = 0;
    for (auto v : values)
      if (result == SQLITE_OK) result = sqlite3_bind_text(s, ++n, v.data(), int(v.size()), SQLITE_TRANSIENT);
    if (result == SQLITE_OK)
      while ((result = sqlite3_step(s)) == SQLITE_ROW)
        row([&](int column) {
          auto* text = reinterpret_cast<const char*>(sqlite3_column_text(s, column));
          return text ? std::string(text, size_t(sqlite3_column_bytes(s, column))) : std::string();
        });
    if (result != SQLITE_DONE) throw Failure(result);
  }
  void Run(const char* sql, std::initializer_list<std::string_view> values = {}) {
    Run(sql, values, [](auto&&) {});
  }

 private:
  StoreError Failure(int result) {
    return {"preference store " + _path + ": " + (_db ? sqlite3_errmsg(_db) : sqlite3_errstr(result)),
            result};
  }
  std::string _path;
  sqlite3* _db = nullptr;
};

std::unique_ptr<Store> store;
// Changes that the disk has not taken; none: removed.
std::map<std::string, std::optional<std::string>, std::less<>> pending;

std::unique_ptr<Store> OpenWhole(const std::string& path) {
  auto s = std::make_unique<Store>(path, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE);
  s->Run("PRAGMA locking_mode = EXCLUSIVE");  // needs no further file, which a full disk would not take
  // Has to follow the exclusive mode: the other way round, SQLite would create its shared memory
  // file.
  s->Run("PRAGMA journal_mode = WAL");
  s->Run("PRAGMA synchronous = NORMAL");  // waiting for the disk would hold up the frame
  s->Run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, text TEXT NOT NULL) WITHOUT ROWID");
  // quick_check reports damage as rows, not as an error code; the code given here makes damaged()
  // true, so that With replaces the store.
  s->Run("PRAGMA quick_check(1)", {}, [&](auto&& column) {
    if (column(0) != "ok") throw StoreError("preference store " + path + ": " + column(0), SQLITE_CORRUPT);
  });
  return s;
}
int Copy(Store& from, Store& to) {
  int count = 0;
  try {
    from.Run("SELECT key, text FROM preferences", {}, [&](auto&& column) {
      to.Run("INSERT OR REPLACE INTO preferences VALUES (?, ?)", {column(0), column(1)});
      ++count;
    });
  } catch (const StoreError&) {  // it ends where the damage begins
  }
  return count;
}
// The damaged store stays on the disk, whole, for whoever wants to look at it.
std::unique_ptr<Store> Replace(const std::string& path, const std::string& why) {
  const std::string aside = SetAside(path);
  // SQLite finds the log by the name of the store. Left behind, its changes would be missing from
  // the old store and it would lie beside the new one.
  for (const char* part : {"-wal", "-shm"})
    if (FileExists(path + part)) std::filesystem::rename(path + part, aside + part);
  auto fresh = OpenWhole(path);
  int saved = 0;
  try {
    Store old(aside, SQLITE_OPEN_READWRITE);
    saved = Copy(old, *fresh);
  } catch (const StoreError&) {  // no store at all
  }
  Errors::Report(why + "; the damaged store was set aside as " + aside + ", " + std::to_string(saved) +
                 " entries were saved");
  return fresh;
}
// Somebody else's file, or a folder.
bool IsInTheWay(const std::string& path) {
  std::error_code ignored;
  return FileExists(path) &&
         (std::filesystem::is_directory(path, ignored) || access(path.c_str(), R_OK | W_OK) != 0);
}

// `work` may run twice, first on a store whose damage shows halfway and then on its replacement,
// so it has to bear a repeat.
template <class F>
auto With(F work) {
  std::string path = DataFolder() + "preferences.db";
  try {
    if (!store) {
      store = OpenWhole(path);
    } else if (!FileExists(path)) {  // deleted while the program runs, which still has it open
      SetDataFolder(DataFolder());
      // The open connection still reads the deleted file, so its entries are copied before it is
      // let go.
      auto fresh = OpenWhole(path);
      Copy(*store, *fresh);
      store = std::move(fresh);
    }
    return work(*store);
  } catch (const StoreError& e) {
    // Other failures pass through and leave the store as it is; Change then keeps its text in
    // `pending`.
    if (!e.damaged() && !IsInTheWay(path)) throw;
    // Closes the file before it is renamed. If Replace throws, the next use opens the store anew.
    store = nullptr;
    store = Replace(path, e.what());
  }
  return work(*store);
}
// Writes everything that is pending, not just the new change: if a=1 was refused and b=2 is taken,
// both are stored and `pending` is empty again.
void Change(std::string_view key, std::optional<std::string> text) {
  const bool wasRefused = !pending.empty();
  pending.insert_or_assign(std::string(key), std::move(text));
  try {
    With([](Store& s) {
      for (auto& [changed, value] : pending)
        if (value)
          s.Run("INSERT OR REPLACE INTO preferences VALUES (?, ?)", {changed, *value});
        else
          s.Run("DELETE FROM preferences WHERE key = ?", {changed});
    });
    pending.clear();
  } catch (const std::exception& e) {
    // Only the first refusal is told; silence lasts until `pending` has been emptied.
    if (wasRefused) return;
    Errors::Report(e.what());
    if (Preferences::notStored) Preferences::notStored();
  }
}
}  // namespace

std::optional<std::string> Preferences::Find(std::string_view key) {
  // A pending removal is found as well and hides the text that the store still has.
  if (auto changed = pending.find(key); changed != pending.end()) return changed->second;
  return With([&](Store& s) {
    std::optional<std::string> found;
    s.Run("SELECT text FROM preferences WHERE key = ?", {key}, [&](auto&& column) { found = column(0); });
    return found;
  });
}
void Preferences::Set(std::string_view key, std::string_view text) { Change(key, std::string(text)); }
void Preferences::Remove(std::string_view key) { Change(key, {}); }
void Preferences::Clear() {
  With([](Store& s) { s.Run("DELETE FROM preferences"); });
  pending.clear();
}
std::vector<std::string> Preferences::Keys() {
  std::set<std::string> keys;
  With([&](Store& s) {
    s.Run("SELECT key FROM preferences", {}, [&](auto&& column) { keys.insert(column(0)); });
  });
  // Pending changes are newer: with a and b stored, b removed and c set, the result is a and c.
  for (auto& [key, text] : pending)
    if (text)
      keys.insert(key);
    else
      keys.erase(key);
  return {keys.begin(), keys.end()};
}
void Preferences::Close() {
  store = nullptr;
  pending.clear();
}
}  // namespace Engine
