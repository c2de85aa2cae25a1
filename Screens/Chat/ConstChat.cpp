/*
 * Builds the storage key for a room's remembered data and turns player names, tagged text and face
 * stamp names into the strings that the chat writes and shows.
 */
#include "Screens/Chat/ConstChat.h"

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

std::string ConstChat::GetChatDataPrefsKey(int64_t chatId) {
  // The user id comes first, so two accounts on one device keep separate data for the same room.
  return Format("{0}##{1}##{2}", UserData::Inst().USER_STATUS->user_id, CHAT_DATA_PREFS_KEY, chatId);
}
std::string ConstChat::MentionFormat(std::string_view name) { return Format("@{0}", name); }

std::string ConstChat::RemoveTags(std::string text) {
  for (size_t open = text.find('<'); open != text.npos; open = text.find('<', open)) {
    // A "<" that is never closed ends the search and stays in the text. After an erase, `open`
    // already points at what followed the tag: "a<b>c" becomes "ac".
    const size_t close = text.find('>', open);
    if (close == text.npos) break;
    text.erase(open, close - open + 1);
  }
  return text;
}

char32_t ConstChat::CreateKaoStampUnicodeToInt(std::string_view spriteName) {
  constexpr size_t PREFIX = std::string_view("stamp_").size(), DIGITS = 3;
  // Only the first three digits count; a name shorter than the prefix makes `substr` throw.
  return char32_t(std::stoul(Format("E{0}", spriteName.substr(PREFIX, DIGITS)), nullptr, 16));
}
std::string ConstChat::CreateKaoStampUnicodeToChar(std::string_view spriteName) {
  std::string text;
  AppendCharacter(text, CreateKaoStampUnicodeToInt(spriteName));
  return text;
}
