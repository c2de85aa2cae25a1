// Addresses and keys that are no part of the program: "NAME = value" lines of text files.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

namespace Engine {
struct SettingsError : std::runtime_error {  // "file:line: what was expected"
  using runtime_error::runtime_error;
};

// The first file names every setting and gives its default. Later files change what they list, and may list
// only what the first one knows, so a misspelt name is found at the start.
struct Settings {
  static void Load(const std::string& file);
  static void Set(std::string_view name, std::string value);  // for tests and addresses found at run time
  static const std::string& Text(std::string_view name);
  static int Number(std::string_view name);
  static bool Flag(std::string_view name);                  // yes or no
  static const std::string& Folder(std::string_view name);  // an address that ends in "/"
  static const std::string& Key(std::string_view name);     // 16 bytes, as Base64 text
  static void Clear();
};
}  // namespace Engine
