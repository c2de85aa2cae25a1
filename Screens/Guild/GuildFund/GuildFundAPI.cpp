/*
 * Sends the fund's requests through one helper, which hands each reply to the group's data before
 * the caller sees it. Requests that change the fund also carry a predicate for the result codes
 * that mean the screen is out of date. The rest pass no predicate of their own.
 */
#include "Screens/Guild/GuildFund/GuildFundAPI.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/Shared/GuildFacilityScreen.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;
using enum ResultCode;

// The parameters are taken by value because callers return the task without awaiting it.
// References to their temporaries would dangle once the request suspends.
static GuildFundAPI::Reply Request(std::string operation, NetManager::Parameters post = {},
                                   NetManager::ErrorPredicate onError = {}) {
  const APIResult reply = co_await Server::Change("GuildFund", operation, post, {.onError = onError});
  GuildAPI::Inst().SetAPIResult(reply);
  co_return reply;
}
static NetManager::ErrorPredicate ReloadOn(std::vector<ResultCode> codes, const char* title,
                                           const char* message) {
  // True marks the error as dealt with here, and false leaves any other code to the caller of the
  // predicate. The two texts are captured as bare pointers, so they must be literals or otherwise
  // outlast the request.
  return [=](const NetManager::ResultInfo& result) {
    if (!std::ranges::count(codes, result.Code)) return false;
    GuildFacilityScreen::TellAndReload(title, message, ScreenName::GuildFund);
    return true;
  };
}

GuildFundAPI::Reply GuildFundAPI::Index() { return Request("index"); }
GuildFundAPI::Reply GuildFundAPI::Invest(const GuildFund& fund, const MstGuildFundPrice& price) {
  // The ids name the run the player was looking at, so the server can tell when it is no longer
  // the current one.
  return Request(
      "invest", {{"fund_id", fund.fund_id}, {"project_id", fund.project_id}, {"type", price.type}},
      ReloadOn({GUILD_FUND_UPDATE_CONFLICT}, "支援", "支援できなかったため、再読み込みを行います。"));
}
GuildFundAPI::Reply GuildFundAPI::UpdateFund(const GuildFund& fund) {
  return Request("updateFund", {{"fund_id", fund.fund_id}},
                 ReloadOn({GUILD_FUND_UPDATE_CONFLICT, GUILD_NOT_ENOUGH_ACTIVITY}, "プロジェクト変更",
                          "変更できなかったため、再読み込みを行います。"));
}
GuildFundAPI::Reply GuildFundAPI::GetProjectBonus() { return Request("getProjectBonus"); }
GuildFundAPI::Reply GuildFundAPI::GetInvestedInfo() { return Request("getInvestedInfo"); }
GuildFundAPI::Reply GuildFundAPI::GetInvestedInfo(int fundId) {
  return Request("getInvestedInfo", {{"fund_id", fundId}, {"is_log", false}});
}
Task<std::vector<MstGuildFundReward>> GuildFundAPI::GetReward(int projectId) {
  const APIResult reply = co_await Request("getReward", {{"project_id", projectId}});
  co_return reply["MstGuildFundReward"].Rows<MstGuildFundReward>();
}
Task<std::vector<GuildFund>> GuildFundAPI::GetHistory() {
  const APIResult reply = co_await Request("getHistory");
  auto history = reply["GuildFundHistory"].Rows<GuildFund>();
  // The server lists the oldest run first.
  std::ranges::reverse(history);
  co_return history;
}
