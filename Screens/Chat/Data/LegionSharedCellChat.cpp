/*
 * Reads and writes the shared venue that a post carries as JSON, giving nothing when the JSON
 * holds none.
 */
#include "Screens/Chat/Data/LegionSharedCellChat.h"

#include "Engine/Data/Json.h"

using namespace Engine;

std::optional<LegionSharedCellChat> LegionSharedCellChat::FromJson(std::string_view json) {
  try {
    const Value payload = Json::Read(json);
    // Readable JSON of another kind, such as a mention list, stops here instead of becoming a
    // nameless venue at 0,0.
    if (payload["CellData"].kind() != Value::MAP) return {};
    LegionSharedCellChat chat;
    Fill(chat, payload);
    return chat;
  } catch (const std::runtime_error&) {
    return {};
  }
}
std::string LegionSharedCellChat::ToJson() const { return Engine::ToJson(*this); }
