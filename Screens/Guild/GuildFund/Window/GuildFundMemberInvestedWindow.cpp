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
  const auto data = reply["GuildData"];
  _memberList->Show<GuildFundMemberInvestedItem>(
      data["GuildFundMemberInvested"].Rows<GuildFundMemberInvested>());
  _logList->Show<GuildFundLogItem>(data["GuildFundLog"].Rows<GuildFundLog>());
}
