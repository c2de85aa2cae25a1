// The secure key store of the other mobile platform. Here it stores nothing.
#pragma once
#include <optional>
#include <string>

struct KeyChainForIOS {
  static std::optional<std::string> GetUUID() { return std::nullopt; }
  static void SetUUID(const std::string& /*uuid*/) {}
  static void DeleteUUID() {}
};
