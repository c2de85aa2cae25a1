#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"

// One chat room.
struct MstTalkRoom {
  int room_id = 0;
  std::string name;
  int type = 0;
  std::string icon;              // name of the room's icon image; empty text for none
  std::string character_id_csv;  // the room's characters as decimal ids joined by ","
  int bg_id = 0;                 // 0 when the room has no background, else the background to show
  FIELDS(room_id, name, type, icon, character_id_csv, bg_id)
  static constexpr auto KEY = &MstTalkRoom::room_id;

  std::vector<int> characterIdList;
  bool IsMultiple() const { return type == 2 || type == 3; }
  void MakeCharacterIdList();
};

// One message slot of a room.
struct MstTalkMessage {
  int room_id = 0, message_id = 0, order = 0, forgotten_type = 0;
  FIELDS(room_id, message_id, order, forgotten_type)
};

// The script of one message set.
struct MstTalkMessageSet {
  int message_id = 0;
  std::string message_set;
  FIELDS(message_id, message_set)
};

// One reward of a message.
struct MstTalkMessageReward {
  int room_id = 0, message_id = 0, reward_id = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0;
  int64_t amount = 0;
  FIELDS(room_id, message_id, reward_id, gift_type, gift_id, amount)
};
