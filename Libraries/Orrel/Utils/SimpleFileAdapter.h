// Whole texts in the folders of the program, and lines of "key=value".
// Offered: nothing here uses it.
#pragma once
#include <optional>
#include <string>

#include "Engine/Core/Enum.h"
#include "Engine/Data/Map.h"

struct SimpleFileAdapter {
  ENUM_IN_CLASS(ParentPathType, DataPath, TemporaryCachePath, StreamingAssetsPath, PersistentDataPath)
  static void SaveToDeviceAsFile(const std::string& fileName, std::string_view data,
                                 ParentPathType type = ParentPathType::PersistentDataPath);
  static std::optional<std::string> LoadFromDeviceAsFile(
      const std::string& fileName, ParentPathType type = ParentPathType::PersistentDataPath);
  static Engine::Map<std::string, std::string> ConvertKeyValueFromText(std::string_view text);
};
