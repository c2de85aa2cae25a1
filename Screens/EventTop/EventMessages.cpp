/*
 * Words the refusals of the event pages and shows them as short notices. Texts that depend on a
 * period compare its end with the server clock at the moment of the call.
 */
#include "Screens/EventTop/EventMessages.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

void EventMessages::TellEnded() { Tell(EVENT_END_MESSAGE); }
void EventMessages::TellNotOpen() { Tell(EVENT_NOT_OPEN_MESSAGE); }
void EventMessages::TellOwned(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  // An unknown unit still gives a notice, with nothing between the brackets.
  Tell(Format(HAVE_UNIT_MESSAGE, unit ? unit->name : ""));
}
void EventMessages::TellTrialUnavailable(DateTime rentalEndTime) {
  if (ServerTimeKeeper::Inst().IsCheckOver(rentalEndTime)) return TellEnded();
  Tell("レンタル中です。残り" + EventTimeText::GetLimitTimeStr(rentalEndTime));
}
std::string EventMessages::TrialNote(bool canStart, DateTime rentalEndTime) {
  // canStart is decided by the caller and outweighs the end time, which is looked at only when the
  // trial cannot start.
  if (canStart) return "期間中、無料で編成できます";
  return ServerTimeKeeper::Inst().IsCheckOver(rentalEndTime) ? EVENT_END_MESSAGE : "レンタル中です";
}
bool EventMessages::AdmitWhileRunning(const EventLimitTimer& period) {
  // Only Close refuses: during the extension the player is still let in.
  const bool isClosed = period.GetCurrentState() == EventLimitTimer::TimerState::Close;
  if (isClosed) Tell(CLOSED_MESSAGE);
  return !isClosed;
}
