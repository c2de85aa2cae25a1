// Shows what the player has received: idols that are new to him in person, then all rewards, then what has
// gone to the mail box. Nothing opens for what is empty.
//   co_await ShowRewards(gifts, {.Title = "受け取り完了"}).With(token());
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/Showing.h"

struct RewardOptions {
  std::string Title, Message;  // empty: the window's own
  bool Grouping = true;        // equal rewards as one
  bool ShowEffect = false;     // the currencies fly into the header
};
Showing<> ShowRewards(GiftData::AddAndSend gifts, RewardOptions options = {});
