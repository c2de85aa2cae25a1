/*
 * Writes and reads whole texts below the folder that the parent type selects, and turns lines of
 * text into a map. Saving puts a UTF-8 byte order mark in front and loading takes one off, so a
 * text comes back as it was given.
 */
#include "Libraries/Orrel/Utils/SimpleFileAdapter.h"

#include <algorithm>

#include "Engine/Data/Text.h"
#include "Engine/Device/Files.h"

using namespace Engine;
using Parent = SimpleFileAdapter::ParentPathType;

static const std::string BYTE_ORDER_MARK = "\xEF\xBB\xBF";

static std::string FolderOf(Parent type) {
  // Both types share one folder, so a name means the same file under either.
  if (type == Parent::DataPath || type == Parent::StreamingAssetsPath) return ProgramFolder();
  return type == Parent::TemporaryCachePath ? DataFolder() + "temporary/" : DataFolder();
}
static std::string PathOf(const std::string& fileName,
                          Parent type) {  // stays in the folder whatever the name says
  auto parts = Split(fileName, "/");
  // Only a whole part ".." is refused; "a..b" passes. The exception reaches the callers of saving
  // and of loading.
  if (fileName.starts_with('/') || std::ranges::count(parts, ".."))
    throw std::invalid_argument("no file name: " + fileName);
  return FolderOf(type) + fileName;
}
void SimpleFileAdapter::SaveToDeviceAsFile(const std::string& fileName, std::string_view data, Parent type) {
  if (!fileName.empty()) WriteFile(PathOf(fileName, type), BYTE_ORDER_MARK + std::string(data));
}
std::optional<std::string> SimpleFileAdapter::LoadFromDeviceAsFile(const std::string& fileName, Parent type) {
  // An empty name gives no text instead of an error, just as saving under one writes nothing.
  if (fileName.empty() || !FileExists(PathOf(fileName, type))) return {};
  std::string text = ReadFile(PathOf(fileName, type));
  return text.starts_with(BYTE_ORDER_MARK) ? text.substr(BYTE_ORDER_MARK.size()) : text;
}
Map<std::string, std::string> SimpleFileAdapter::ConvertKeyValueFromText(std::string_view text) {
  Map<std::string, std::string> all;
  // "\r\n" leaves an empty line between two breaks, which drops out for want of a "=". Of "a=b=c"
  // only a and b are kept.
  for (auto& line : Split(Replace(text, "\r", "\n"), "\n"))
    if (auto parts = Split(line, "="); parts.size() > 1) all.Add(Trim(parts[0]), Trim(parts[1]));
  return all;
}
