// The territory tour: what its operations share. The player's community is made of the rivals; its map is in
// TourMap.h. The operations first pass `Admit` or `AdmitToMap`.
#pragma once
#include "Sample/Server/Rivals.h"
#include "Scripts/Const/ConstLegion.h"

namespace Sample::Tour {
using Row = Call::Map;
inline constexpr int COMMUNITY_ID = 7001;

// ---- the season: it begins anew every four weeks
ConstLegion::ScheduleState Schedule(Call& call);
bool IsMapOpen(Call& call);
Row Season(Call& call);            // MstLegion
double ShareOfRivals(Call& call);  // of the damage that they reach until the map closes
bool Admit(Call& call);            // fails the request of a client that believes in another schedule
bool AdmitToMap(Call& call);       // ... and that of a player who is not on the map

// ---- the player; kept
int64_t PlayerId(Call& call);
Row& Entry(Call& call);      // LegionEntry
Row& Standing(Call& call);   // UserLegionStatus: legion_id 0 without a community, order_id -1 without a start
Row& Community(Call& call);  // Legion
// How the player's first season began: by the setting SAMPLE_TOUR_PLAYER, as it stood at the first visit.
std::string BeginningOf(Call& call);
bool IsVeteran(Call& call);   // ... well under way, and it is still that season
bool IsNewcomer(Call& call);  // ... without a start venue
inline constexpr int FIRST_LIVE_LEVEL = 150;
bool IsFirstLive(Call& call);    // that of the guided tutorial, in which idols have this level
const Row& ClassOf(Call& call);  // MstLegionClass
// Notes the entry. The player belongs to the community as soon as the matching is over.
void Register(Call& call, ConstLegion::EntryType type);
bool HasJoined(Call& call);                  // a community
void PayForPlace(Call& call);                // in the ranking of the season, once and by mail
void EndLottery(Call& call);                 // mails what the player has not looked at
void AddEnergy(Call& call, int64_t amount);  // or takes it
// Schedule, season, entry, standing and community, and what the parts add for STATUS.
void SendStatus(Call& call);
void SendMark(Call& call);  // with the home screen's reply: asks for a visit every day

// How a part of the tour joins what the core does: `REGISTER Part(START, GiveSlots);`
enum Moment {
  START,     // once, when the player has got a start venue
  STATUS,    // with every `SendStatus`: records and badges
  INDEX,     // before the map is shown: master tables
  VENUE,     // the venue at the request's "x" and "y" is looked at: its enemies
  OCCUPIED,  // the player has won a venue
  COLLECTED  // the player has collected energy
};
struct Part {
  Part(Moment moment, void (*run)(Call&));
  static void Run(Moment moment, Call& call);
};
}  // namespace Sample::Tour
