#include "Sample/Server/WrittenText.h"

#include "Engine/Device/Files.h"
#include "Sample/Server/Content.h"

using namespace Engine;

bool Sample::HasNGWord(const std::string& text) {
  return std::ranges::any_of(Content::Table("NGWord"),
                             [&](auto& row) { return text.contains(row["word"].ToText()); });
}
// Here the platform's texts lie beside the stored files.
std::optional<std::string> Sample::RegisteredText(const std::string& id) {
  const std::string file = DataFolder() + "platform-text-" + id + ".txt";
  const bool isNumber = !id.empty() && id.find_first_not_of("0123456789") == id.npos;
  if (!isNumber || !FileExists(file)) return {};
  return ReadFile(file);
}
