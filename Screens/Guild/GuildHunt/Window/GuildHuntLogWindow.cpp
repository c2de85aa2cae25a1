#include "Screens/Guild/GuildHunt/Window/GuildHuntLogWindow.h"

#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Screens/Guild/GuildHunt/Window/GuildHuntLogParts.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(GuildHuntLogWindow)
FIELDS_IN(GuildHuntLogWindow, VantorWindow, _logList)

void GuildHuntLogWindow::Init(int stageId) { _stageId = stageId; }
Task<> GuildHuntLogWindow::Prepare(Token) {
  const auto store = GuildHuntAPI::Inst();
  co_await store->GetHuntLog().With(token());
  _logList->Show<GuildHuntLogParts>(store->ShownLogs(_stageId));
}
