// One message of a chat.
#pragma once
#include <string>

#include "Engine/Draw/Picture.h"

enum class TalkMessageType { TYPE_NORMAL, TYPE_SELECT, TYPE_IMAGE, TYPE_STAMP };

// What is said or shown.
struct TalkContent {
  TalkMessageType type = TalkMessageType::TYPE_NORMAL;
  std::string message, imageAddress;
  int stampId = 0;
};

struct TalkMessageData : TalkContent {
  std::string unitId;     // the address of the speaker's icon; empty for the player
  std::string name;       // only in rooms with several members
  float delay = 0;        // above 0: it is still being typed
  bool oldEqual = false;  // of the same speaker as the one before
  bool isEnd = false;
  Engine::Picture spIcon, spImage;

  bool IsPlayers() const { return unitId.empty(); }
};
