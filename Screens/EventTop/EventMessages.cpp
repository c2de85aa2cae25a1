#include "Screens/EventTop/EventMessages.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"

using namespace Engine;

void EventMessages::TellEnded() { MiniMessageWindow::Create(EVENT_END_MESSAGE); }
void EventMessages::TellNotOpen() { MiniMessageWindow::Create(EVENT_NOT_OPEN_MESSAGE); }
void EventMessages::TellOwned(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  MiniMessageWindow::Create(Format(HAVE_UNIT_MESSAGE, unit ? unit->name : ""));
}
void EventMessages::TellTrialUnavailable(DateTime rentalEndTime) {
  if (ServerTimeKeeper::Inst().IsCheckOver(rentalEndTime)) return TellEnded();
  MiniMessageWindow::Create("レンタル中です。残り" + EventTimeText::GetLimitTimeStr(rentalEndTime));
}
bool EventMessages::AdmitWhileRunning(const EventLimitTimer& period) {
  const bool isClosed = period.GetCurrentState() == EventLimitTimer::TimerState::Close;
  if (isClosed) MiniMessageWindow::Create(CLOSED_MESSAGE);
  return !isClosed;
}
