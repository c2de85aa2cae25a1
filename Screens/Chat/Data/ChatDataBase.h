// One post of any room.
#pragma once
#include "Screens/Chat/ConstChat.h"
#include "Screens/Chat/Data/ChatMentionList.h"
#include "Screens/Chat/Data/LegionSharedCellChat.h"

struct ChatDataBase {
  int64_t post_id = 0, user_id = 0;
  std::string post_content;
  int stamp_id = 0, action_id = 0;
  std::string mention;  // JSON: the mentions of a text, or a shared venue
  Engine::DateTime create_time, update_time;
  FIELDS(post_id, user_id, post_content, stamp_id, action_id, mention, create_time, update_time)

  static const ChatDataBase Zero;  // stands for a room without posts
  ConstChat::ActionTypeEnum Kind() const { return ConstChat::ActionTypeEnum(action_id); }
  ChatMentionList MentionList() const { return ChatMentionList::FromJson(mention); }
  std::optional<LegionChatSharedCellData> LegionSharedCellData() const {
    return LegionSharedCellChat::FromJson(mention).transform([](auto chat) { return chat.CellData; });
  }
};
inline const ChatDataBase ChatDataBase::Zero;
