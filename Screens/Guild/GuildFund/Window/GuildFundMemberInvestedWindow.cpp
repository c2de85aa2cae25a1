#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedWindow.h"

#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundLogItem.h"
#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedItem.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(GuildFundMemberInvestedWindow)
FIELDS_IN(GuildFundMemberInvestedWindow, VantorWindow, _memberList, _logList)

Task<> GuildFundMemberInvestedWindow::Prepare(Token) {
  const APIResult reply = co_await GuildFundAPI::GetInvestedInfo().With(token());
  const Value& data = reply["GuildData"];
  _memberList->Show<GuildFundMemberInvestedItem>(
      ReadRecords<GuildFundMemberInvested>(data["GuildFundMemberInvested"]));
  _logList->Show<GuildFundLogItem>(ReadRecords<GuildFundLog>(data["GuildFundLog"]));
}
