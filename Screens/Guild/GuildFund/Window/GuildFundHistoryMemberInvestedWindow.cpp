#include "Screens/Guild/GuildFund/Window/GuildFundHistoryMemberInvestedWindow.h"

#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedItem.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(GuildFundHistoryMemberInvestedWindow)
FIELDS_IN(GuildFundHistoryMemberInvestedWindow, VantorWindow, _memberList)

void GuildFundHistoryMemberInvestedWindow::Init(int fundId) { _fundId = fundId; }
Task<> GuildFundHistoryMemberInvestedWindow::Prepare(Token) {
  const APIResult reply = co_await GuildFundAPI::GetInvestedInfo(_fundId).With(token());
  _memberList->Show<GuildFundMemberInvestedItem>(
      ReadRecords<GuildFundMemberInvested>(reply["GuildData"]["GuildFundMemberInvested"]));
}
