/*
 * Keeps the values of "NAME = value" files in one map and checks their form when they are asked
 * for, not when they are loaded. Each value carries the place it came from, so that a complaint
 * about it can point there. `files` stays empty until a first Load has succeeded, and by that
 * MustBeKnown decides whether new names are allowed. The getters throw a SettingsError and have no
 * fallback value.
 */
#include "Engine/Device/Settings.h"

#include <charconv>
#include <map>

#include "Engine/Data/Cipher.h"
#include "Engine/Data/Suggest.h"
#include "Engine/Data/Text.h"
#include "Engine/Data/TextLine.h"
#include "Engine/Device/Files.h"
namespace Engine {
namespace {
struct Setting {
  std::string value, place;  // place: "file:line"
};
std::map<std::string, Setting, std::less<>> settings;
std::string files;

// The reference survives the adding of other settings, since map entries do not move, but not
// Clear.
const Setting& Find(std::string_view name) {
  auto it = settings.find(name);
  if (it == settings.end())
    throw SettingsError("no setting " + std::string(name) +
                        (files.empty() ? ": no settings were loaded" : " in " + files));
  return it->second;
}
[[noreturn]] void Expected(std::string_view name, const char* what) {
  auto& s = Find(name);
  throw SettingsError(s.place + ": " + std::string(name) + " must be " + what + ", not \"" + s.value + "\"");
}
// Before a first file has been loaded any name is new.
void MustBeKnown(const std::string& name, const std::string& place) {
  if (files.empty() || settings.contains(name)) return;
  std::vector<std::string> known;
  for (auto& [n, s] : settings) known.push_back(n);
  throw SettingsError(place + "there is no setting " + name + Suggest(name, known));
}
}  // namespace

void Settings::Load(const std::string& file) {
  for (auto& [place, line, indent] : LinesOf(ReadFile(file), file)) {
    // The first "=" parts the line, so the value may hold more of them: "K = ab==" gives "ab==".
    auto equals = line.find('=');
    if (equals == line.npos || equals == 0)
      throw SettingsError(place + ": expected NAME = value, found \"" + line + "\"");
    std::string name = Trim(line.substr(0, equals));
    MustBeKnown(name, place + ": ");
    settings[name] = {Trim(line.substr(equals + 1)), place};
  }
  // Comes after the loop, because the names in the first file are all new while it is read.
  files += (files.empty() ? "" : ", ") + file;
}
void Settings::Set(std::string_view name, std::string value) {
  MustBeKnown(std::string(name), "");
  settings.insert_or_assign(std::string(name), Setting{std::move(value), "set by the program"});
}
const std::string& Settings::Text(std::string_view name) { return Find(name).value; }
int Settings::Number(std::string_view name) {
  auto& text = Find(name).value;
  int n = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), n);
  // from_chars stops at what does not fit: "12px" would give 12 if the end were not checked.
  if (error != std::errc() || end != text.data() + text.size()) Expected(name, "a whole number");
  return n;
}
bool Settings::Flag(std::string_view name) {
  auto& text = Find(name).value;
  if (text != "yes" && text != "no") Expected(name, "yes or no");
  return text == "yes";
}
const std::string& Settings::Folder(std::string_view name) {
  auto& text = Find(name).value;
  if (!text.ends_with('/') || text.find("://") == text.npos)
    Expected(name, "a web address that ends in \"/\"");
  return text;
}
const std::string& Settings::Key(std::string_view name) {
  constexpr size_t LENGTH = 16;
  auto& [text, place] = Find(name);
  // Stays 0 for text that is not Base64, which then fails the length check.
  size_t length = 0;
  try {
    length = FromBase64(text).size();
  } catch (const DataError&) {  // told below
  }
  if (length == LENGTH) return text;
  throw SettingsError(place + ": " + std::string(name) + " must be 16 bytes as Base64 text");  // a secret
}
void Settings::Clear() {
  settings.clear();
  files.clear();
}
}  // namespace Engine
