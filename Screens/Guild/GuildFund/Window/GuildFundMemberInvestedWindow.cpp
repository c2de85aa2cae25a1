/*
 * Fills two lists from a single reply: the supporters with their sums, and the separate
 * investments. The request names no fund, unlike the one for a past run, which passes its id.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedWindow.h"

#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundLogItem.h"
#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedItem.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GuildFundMemberInvestedWindow)
FIELDS_IN(GuildFundMemberInvestedWindow, VantorWindow, _memberList, _logList)

void GuildFundMemberInvestedWindow::Create() { ShowWindow(WindowName::GUILD_FUND_MEMBER_INVESTED); }
Task<> GuildFundMemberInvestedWindow::Init(Token) {
  const APIResult reply = co_await GuildFundAPI::GetInvestedInfo().With(token());
  // Refers into the reply, which therefore has to stay in scope until both lists have been read.
  const Value& data = reply["GuildData"];
  _memberList->Show<GuildFundMemberInvestedItem>(
      ReadRecords<GuildFundMemberInvested>(data["GuildFundMemberInvested"]));
  _logList->Show<GuildFundLogItem>(ReadRecords<GuildFundLog>(data["GuildFundLog"]));
}
