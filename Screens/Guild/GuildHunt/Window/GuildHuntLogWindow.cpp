/*
 * Opens the log for a stage, requests it afresh, and then lists what ShownLogs lets through.
 */
#include "Screens/Guild/GuildHunt/Window/GuildHuntLogWindow.h"

#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Screens/Guild/GuildHunt/Window/GuildHuntLogParts.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GuildHuntLogWindow)
FIELDS_IN(GuildHuntLogWindow, VantorWindow, _logList)

void GuildHuntLogWindow::Create(int stageId) {
  // Init takes no stage, so the id is put into the window here.
  ShowWindow<GuildHuntLogWindow>(WindowName::GUILD_HUNT_LOG,
                                 [=](auto window) { window->_stageId = stageId; });
}
Task<> GuildHuntLogWindow::Init(Token) {
  const auto store = GuildHuntAPI::Inst();
  co_await store->GetHuntLog().With(token());
  // The filter needs the new log, so it runs after the wait.
  _logList->Show<GuildHuntLogParts>(store->ShownLogs(_stageId));
}
