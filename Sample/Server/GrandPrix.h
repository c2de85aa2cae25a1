// The grand prix. Each month has its qualifying; then all who have taken part play a tournament of one round
// each evening, whose matches can be bet on.
#pragma once
#include "Sample/Server/Periods.h"

namespace Sample::GrandPrix {
inline constexpr int QUALIFYING_DAYS = 19, COIN = 1030010;
extern const PeriodTable Season;  // what the player has in it
bool HasJoined(Call& call);       // the qualifying
void SendMark(Call& call);        // for the home screen
void SaveParty(Call& call, const std::string& table);

Engine::DateTime QualifyingEnd(Call& call);
bool IsQualifying(Call& call);
int PresentPhase(Call& call);
std::string PhaseName(Call& call);

void EnterTournament(Call& call);  // with the present party
int64_t Winnings(Call& call);      // of bets, not yet received
void PayTournament(Call& call, const Period& season);
Call::Map LastChampion(Call& call);
}  // namespace Sample::GrandPrix
