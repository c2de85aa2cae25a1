// What several features do to the player's idols.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
// After any change of an idol: guests take the rank and level of their partners, trust follows what the
// player owns, and the client is told.
void SendIdols(Call& call);
void ShareCommonLevel(Call& call);    // among the idols in the slots of the level sync
bool HasRoomInLevelSync(Call& call);  // for an idol whom the player has
void ListForPosters(Call& call);      // the idols as they are now, once the posters are open
void SendLessonMark(Call& call);      // whether a skill lesson can be raised

using Costs = Engine::Map<int, int64_t>;      // by item
bool PayAll(Call& call, const Costs& costs);  // all or nothing
Content::List GiftsOf(const Costs& items);
bool FitRecipe(const Engine::Value& unitId, const Engine::Value& rank, const std::vector<int64_t>& crystals);
void RankUp(Call& call, int64_t userUnitId, const std::vector<int64_t>& crystals);
// The crystals that have raised idols, each with the rank that it was spent at. A reset returns them.
inline constexpr auto SPENT_CRYSTALS = "spent_crystals";
// Older worlds have kept no account of them: it begins with what the recipes took.
void BeginAccountOfCrystals(Call& call);

void UpdateTrustPoints(Call& call);
// Of an idol whose grade has risen since, what she and her crystals were below it counts as her first rank.
void KeepFirstRanks(Call& call);
void LevelUpIdol(Call& call, int64_t toLevel);  // the one that the call names; she is paid for
// Ranks, crystals, gear and memories of a player who has played for long.
void SeasonIdols(Content::Map& player);
}  // namespace Sample
