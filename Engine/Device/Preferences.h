// The device's preference store: texts by key, kept in one file.
#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
// A change outlives the program from the moment the call returns; a power cut may cost those of the last
// seconds, never the store. A damaged store is set aside under another name and reported; a new one then
// begins with whatever could still be read. What the disk does not take counts all the same, and is stored
// with the next change that it takes.
struct Preferences {
  static std::optional<std::string> Find(std::string_view key);
  static void Set(std::string_view key, std::string_view text);
  static void Remove(std::string_view key);
  static void Clear();
  static std::vector<std::string> Keys();
  static inline std::function<void()> notStored;  // once, when the disk begins to refuse changes
  static void Close();  // the next use opens the store of the data folder of that time
};
}  // namespace Engine
