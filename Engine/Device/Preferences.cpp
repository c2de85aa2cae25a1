#include "Engine/Device/Preferences.h"

#include <sqlite3.h>

#include <ctime>

#include "Engine/Device/Files.h"
namespace Engine {
namespace {
struct StoreError : std::runtime_error {
  int code;
  StoreError(const std::string& why, int c) : runtime_error(why), code(c & 0xff) {}
  bool damaged() const { return code == SQLITE_CORRUPT || code == SQLITE_NOTADB; }
};

class Store {
 public:
  Store(std::string path, int flags) : _path(std::move(path)) {
    int result = sqlite3_open_v2(_path.c_str(), &_db, flags, nullptr);
    if (result != SQLITE_OK) {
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

std::unique_ptr<Store> OpenWhole(const std::string& path) {
  auto s = std::make_unique<Store>(path, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE);
  s->Run("PRAGMA journal_mode = WAL");
  s->Run("PRAGMA synchronous = FULL");
  s->Run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, text TEXT NOT NULL) WITHOUT ROWID");
  s->Run("PRAGMA quick_check(1)", {}, [&](auto&& column) {
    if (column(0) != "ok") throw StoreError("preference store " + path + ": " + column(0), SQLITE_CORRUPT);
  });
  return s;
}
// The damaged store stays on the disk, whole, for whoever wants to look at it.
std::unique_ptr<Store> Replace(const std::string& path, const std::string& why) {
  std::string aside = path + ".damaged-" + std::to_string(std::time(nullptr));
  while (FileExists(aside)) aside += "x";
  for (const char* part : {"-wal", "-shm", ""})
    if (FileExists(path + part)) MoveFile(path + part, aside + part);
  auto fresh = OpenWhole(path);
  int saved = 0;
  try {
    Store old(aside, SQLITE_OPEN_READWRITE);
    old.Run("SELECT key, text FROM preferences", {}, [&](auto&& column) {
      fresh->Run("INSERT OR REPLACE INTO preferences VALUES (?, ?)", {column(0), column(1)});
      ++saved;
    });
  } catch (const StoreError&) {  // it ends where the damage begins
  }
  Errors::Report(
      std::make_exception_ptr(std::runtime_error(why + "; the damaged store was set aside as " + aside +
                                                 ", " + std::to_string(saved) + " entries were saved")));
  return fresh;
}

template <class F>
auto With(F work) {
  std::string path = DataFolder() + "preferences.db";
  try {
    if (!store) store = OpenWhole(path);
    return work(*store);
  } catch (const StoreError& e) {
    if (!e.damaged()) throw;
    store = nullptr;
    store = Replace(path, e.what());
  }
  return work(*store);
}
}  // namespace

std::optional<std::string> Preferences::Find(std::string_view key) {
  return With([&](Store& s) {
    std::optional<std::string> found;
    s.Run("SELECT text FROM preferences WHERE key = ?", {key}, [&](auto&& column) { found = column(0); });
    return found;
  });
}
void Preferences::Set(std::string_view key, std::string_view text) {
  With([&](Store& s) { s.Run("INSERT OR REPLACE INTO preferences VALUES (?, ?)", {key, text}); });
}
void Preferences::Remove(std::string_view key) {
  With([&](Store& s) { s.Run("DELETE FROM preferences WHERE key = ?", {key}); });
}
void Preferences::Clear() {
  With([](Store& s) { s.Run("DELETE FROM preferences"); });
}
std::vector<std::string> Preferences::Keys() {
  return With([](Store& s) {
    std::vector<std::string> keys;
    s.Run("SELECT key FROM preferences ORDER BY key", {}, [&](auto&& column) { keys.push_back(column(0)); });
    return keys;
  });
}
void Preferences::Close() { store = nullptr; }
}  // namespace Engine
