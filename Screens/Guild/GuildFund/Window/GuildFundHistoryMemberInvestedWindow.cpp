/*
 * Asks the server for the supporters of one past run of a project and lists them. Create hands the
 * fund's id to the window through the callback, and Init sends it, so the id has to be set before
 * Init runs.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundHistoryMemberInvestedWindow.h"

#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedItem.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GuildFundHistoryMemberInvestedWindow)
FIELDS_IN(GuildFundHistoryMemberInvestedWindow, VantorWindow, _memberList)

void GuildFundHistoryMemberInvestedWindow::Create(int fundId) {
  // The id is captured by value, so the callback doesn't depend on Create's argument still
  // existing.
  ShowWindow<GuildFundHistoryMemberInvestedWindow>(WindowName::GUILD_FUND_HISTORY_MEMBER_INVESTED,
                                                   [=](auto window) { window->_fundId = fundId; });
}
Task<> GuildFundHistoryMemberInvestedWindow::Init(Token) {
  const APIResult reply = co_await GuildFundAPI::GetInvestedInfo(_fundId).With(token());
  _memberList->Show<GuildFundMemberInvestedItem>(
      ReadRecords<GuildFundMemberInvested>(reply["GuildData"]["GuildFundMemberInvested"]));
}
