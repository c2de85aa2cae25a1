// All episodes of the sample world, written ones and those made from what the idols say, and how far a player
// has come with them. An episode is a row as the table Episode has them, with its "lines".
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample::Archive {
constexpr int FIRST_MEMORY_CATEGORY = 400;  // with the number of the series; a character's is her own number
constexpr auto UNLOCKED_FOR_GOOD = "kept_episodes";  // ids, with or without the items that unlock them

// Kept: the episode that a stage brings. Who reads it there sees no rewards, unlike in the theater room.
constexpr auto STAGE_EPISODE = "stage_episode";

int TrustEpisodeId(int characterId, int level);  // 0 for a level that brings none
const Content::List& Episodes();
Content::List WrittenLines(const Engine::Value& episodeId);
std::string Staged(const Engine::Value& episode);  // the script that plays its "lines" before its "bg"
bool IsUnlocked(Call& call, const Engine::Value& episode);
bool WasRead(Call& call, const Engine::Value& episode);
bool HasUnread(Call& call, std::string_view field,
               const Engine::Value& value);  // among the episodes with this value
bool HasUnread(Call& call);
void SendTabBadges(Call& call);
Content::List GiftsOf(const Engine::Value& episode);
}  // namespace Sample::Archive
