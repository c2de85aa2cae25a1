#include "Screens/Guild/GuildRaid/Window/GuildRaidLogWindow.h"

#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"
#include "Screens/Guild/GuildRaid/Window/GuildRaidChallengeLogContent.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(GuildRaidLogWindow)
FIELDS_IN(GuildRaidLogWindow, VantorWindow, _recordList)

Task<> GuildRaidLogWindow::Init(Token) {
  const auto store = GuildRaidAPI::Inst();
  const int64_t damageMax = co_await store->LoadUserRecord().With(token());
  _recordList->Show<GuildRaidChallengeLogContent>(
      store->UserRecordData, [damageMax](auto& row, auto& record) { row.Init(record, damageMax); });
}
