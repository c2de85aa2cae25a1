// The chronicle event of the sample world: a journey on a map, a boss, missions, and a pass whose points are
// the bookmarks that all of these give.
#pragma once
#include "Sample/Server/Events.h"

namespace Sample::Chronicle {
inline constexpr int EVENT = 15, DUNGEON = 5, BOOKMARK = 8250011;

Engine::Value::Map& Kept(Call& call);  // until the event begins anew
Period KeptFor(Call& call);
Engine::DateTime DungeonClose(Call& call);
int64_t BestDamage(Call& call);
int BossBattles(Call& call);  // of all days
bool CanChallengeBoss(Call& call);
void PayForBoss(Call& call);  // by the place in her ranking

Engine::Value::Map& SendState(Call& call);  // the badges; it gives the block that the client's store reads
void SendDungeon(Call& call);               // what the map needs when it opens
void KeepWins(Call& call);                  // for the missions, when the map begins anew
void DescribePass(Call& call, Engine::Value& pack);
void SendPassPoints(Call& call);
bool HasPassReward(Call& call);
Engine::Value::List Episodes();
Engine::Value ClosedEpisode(Call& call);  // the next one's id; none when all are open

Engine::Value::List Stages(Call& call);  // a cleared one opens the next
int StageOf(const Call& call);           // whose live a request is about; 0 in the dungeon
void StartStage(Call& call);
void FinishStage(Call& call);
}  // namespace Sample::Chronicle
