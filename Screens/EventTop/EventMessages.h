// The short notices with which event pages refuse something.
#pragma once
#include "Screens/EventTop/EventLimitTimer.h"

namespace EventMessages {
inline constexpr const char *EVENT_END_MESSAGE = "イベントは終了しました",
                            *EVENT_NOT_OPEN_MESSAGE = "イベントは開催していません",
                            *HAVE_UNIT_MESSAGE = "すでに[{0}]を所持しています",
                            *CLOSED_MESSAGE = "このイベントは終了しました", *OWNED_NOTE = "所持済みです";

void TellEnded();
void TellNotOpen();
void TellOwned(int unitId);
void TellTrialUnavailable(Engine::DateTime rentalEndTime);  // how long it still runs, else that it is over
std::string TrialNote(bool canStart, Engine::DateTime rentalEndTime);  // stands on the button that starts it
bool AdmitWhileRunning(const EventLimitTimer& period);                 // tells the player when it is over
}  // namespace EventMessages
