/*
 * Keeps the players named in a post and carries them to and from the JSON stored with it. Order
 * matters, as `MarkUp` finds each player by position in the list.
 */
#include "Screens/Chat/Data/ChatMentionList.h"

#include "Engine/Data/Json.h"
#include "Engine/Data/Written.h"
#include "Screens/Chat/ConstChat.h"

using namespace Engine;

ChatMentionList ChatMentionList::FromJson(std::string_view json) {
  if (json.empty()) return {};
  try {
    ChatMentionList list;
    Fill(list, Json::Read(json));
    return list;
  } catch (const std::runtime_error&) {
    return {};  // the post is shown all the same
  }
}
std::string ChatMentionList::ToJson() const { return Engine::ToJson(*this); }

void ChatMentionList::AddMention(const ChatUserData& user) {
  // Duplicates are judged by user id, so two players with the same name both get in.
  if (std::ranges::count(mention, user.user_id, &ChatMentionData::u) == 0)
    mention.push_back({ConstChat::MentionFormat(user.user_name), user.user_id});
}
void ChatMentionList::Contains(std::string_view text) {
  // Erasing moves later entries down, which changes the index that `MarkUp` looks for in their
  // markers.
  std::erase_if(mention, [&](auto& entry) { return !text.contains(entry.m); });
}
std::string ChatMentionList::MarkUp(std::string text) const {
  for (int index = 0; auto& entry : mention)
    text = Replace(text, "{mention:" + std::to_string(index++) + "}",
                   "<color=#0000ff>" + Written(entry.m) + "</color>");
  return text;
}
