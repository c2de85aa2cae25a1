// The players whom a text post addresses. In its text each stands as "{mention:0}", by its index.
#pragma once
#include "Screens/Chat/Data/ChatRoomData.h"

struct ChatMentionData {
  std::string m;  // as it is written
  int64_t u = 0;  // the user
  FIELDS(m, u)
};

struct ChatMentionList {
  std::vector<ChatMentionData> mention;
  FIELDS(mention)

  static ChatMentionList FromJson(std::string_view json);  // empty when it cannot be read
  static std::string EmptyJson() { return ChatMentionList().ToJson(); }
  std::string ToJson() const;
  int Count() const { return int(mention.size()); }
  void AddMention(const ChatUserData& user);  // once for each user
  void Contains(std::string_view text);       // keeps those that the text still holds
  void Clear() { mention.clear(); }
  std::string MarkUp(std::string text) const;  // the markers as blue names
};
