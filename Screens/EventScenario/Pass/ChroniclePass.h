// The rules of the chronicle's pass that differ from those of the shop's reward passes.
#pragma once
#include "Screens/GiftPack/Reward/RewardPass.h"

// A story that a level of the pass releases.
struct MstEpisodeEvent {
  int event_id = 0, episode_id = 0;
  int condition_1 = 0;  // that level
  int condition_2 = 0, condition_3 = 0;
  std::string title, sub_title;
  FIELDS(event_id, episode_id, condition_1, condition_2, condition_3, title, sub_title)
};

namespace ChroniclePass {
using Gifts = RewardPass::Gifts;
using Level = MstGiftPack::RewardLevelData;
using Track = std::vector<MstGiftPackGiftSet> Level::*;

std::optional<MstGiftPack> Of(const APIResult& reply);
Engine::DateTime CloseTimeOf(const MstGiftPack& pass);  // without one it is over
RewardPass::LevelState StateOf(const Level& level, bool isOpenPremium);

Gifts GiftsOf(const MstGiftPack& pass, Track track, bool isReachedOnly);
Gifts Merged(const Gifts& gifts);  // equal items and gear as one; all others follow, one by one

std::string TimeLeftText(Engine::TimeSpan left);
std::string AppealTimeLeftText(Engine::TimeSpan left);
void TellOver();
}  // namespace ChroniclePass
