#include "Screens/PvpSurvival/PvpSurvivalModel.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

PvpSurvivalValidateMessage PvpSurvivalModel::UpdateData(const APIResult& reply) {
  const auto data = reply["PvpSurvival"];
  ReadReply(data, {{"MstPvpSurvival", Season},
                   {"UserPvpSurvival", User},
                   {"PoolInfo", Pool},
                   {"UserAreaInfo", UserAreaInfo},
                   {"UserAreaInfoEasy", UserAreaInfoEasy},
                   {"MstEasyAreaInfo", MstEasyAreaInfo},
                   {"AreaInfo", AreaInfoList},
                   {"RivalList", RivalDict},
                   {"MstPvpSurvivalAdditionalTicketCost", AdditionalTicketCosts},
                   {"MstValidateMessage", MstValidateMessage},
                   {"MaxPageCount", MaxPageCount},
                   {"CurrentPageId", CurrentPageId},
                   {"MaxAdditionalTicketCount", MaxAdditionalTicketCount},
                   {"IsHistoryBadgeOn", IsHistoryBadgeOn},
                   {"VipBoostPbmRatio", [this](const APIResult& ratio) {
                      VipBoostPbmRatio = ratio.Or(0.f) / AreaInfo::PER_MYRIAD;
                    }}});
  UserAreaInfoEasy.IsEasyArea = true;
  IsMarketBadgeOn.Set(data["IsMarketBadgeOn"].Or(IsMarketBadgeOn.value()));
  return VerdictOf(reply);
}
PvpSurvivalValidateMessage PvpSurvivalModel::VerdictOf(const APIResult& reply) {
  const auto data = reply["PvpSurvival"];
  return {data["ValidateResult"].Or(Verdict().validate_result), data["ValidateMessage"].Or("")};
}
PvpSurvivalModel::UserAreaState PvpSurvivalModel::GetUserAreaState() const {
  if (UserAreaInfo.IsEndOccupy() || UserAreaInfoEasy.IsEndOccupy()) return UserAreaState::Complete;
  return GetUserArea() ? UserAreaState::Occupying : UserAreaState::NotOccupy;
}
const AreaInfo* PvpSurvivalModel::GetUserArea() const {
  return UserAreaInfo.IsOccupied()       ? &UserAreaInfo
         : UserAreaInfoEasy.IsOccupied() ? &UserAreaInfoEasy
                                         : nullptr;
}
const AreaInfo* PvpSurvivalModel::GetHeldArea() const {
  return UserAreaInfo.IsHeld() ? &UserAreaInfo : UserAreaInfoEasy.IsHeld() ? &UserAreaInfoEasy : nullptr;
}
bool PvpSurvivalModel::IsUserArea(const AreaInfo& area) const {
  return UserAreaInfo.IsHeld() && UserAreaInfo.page_id == area.page_id &&
         UserAreaInfo.page_index == area.page_index;
}
bool PvpSurvivalModel::IsLimitedBoost() const {
  return ServerTimeKeeper::Inst().IsCheckOpen(Season.limited_boost_open, Season.limited_boost_close);
}
int PvpSurvivalModel::GetJackableCount() const {
  return std::max(Season.area_steal_count + User.area_steal_ticket_additional_count - User.area_steal_ticket,
                  0);
}
int PvpSurvivalModel::GetCurrentAdditionalTicketCost() const {
  const int purchase = User.area_steal_ticket_additional_count + 1;
  if (auto* row =
          AdditionalTicketCosts.Find(&MstPvpSurvivalAdditionalTicketCost::additional_ticket_count, purchase))
    return row->cost;
  throw std::out_of_range(
      Format("MstPvpSurvivalAdditionalTicketCostDict に指定されたkeyが存在しません。key：{0}", purchase));
}
bool PvpSurvivalModel::IsDailyChanged() const {
  return ServerTimeKeeper::Inst().Today() > User.last_reset_date;
}
Task<> PvpSurvivalModel::LoadData(int viewPageId) {
  NetManager::Parameters parameters;
  if (viewPageId >= 0) parameters.Set("view_page_id", viewPageId);
  const APIResult reply =
      co_await Server::Change("PvpSurvival", "index", parameters, {.onError = OnError()}).With(token());
  UpdateData(reply);
  AnnounceCoin(reply, reply["PvpSurvival"]["IsAbortCoin"].Or(false));
}
Task<> PvpSurvivalModel::GetPageInfo(int pageId) {
  const APIResult reply = co_await Send("getPageInfo", {{"page_id", pageId}});
  UpdateData(reply);
  AnnounceCoin(reply, reply["PvpSurvival"]["IsAbortCoin"].Or(true));
}
Task<PvpSurvivalValidateMessage> PvpSurvivalModel::TryKeepArea(int pageId, int pageIndex) {
  co_return UpdateData(co_await Send("tryKeepArea", {{"page_id", pageId}, {"page_index", pageIndex}}));
}
Task<PvpSurvivalValidateMessage> PvpSurvivalModel::TryCompleteOrCancelAsync() {
  const APIResult reply = co_await Send("tryCompleteOrCancelArea", {{"view_page_id", CurrentPageId}});
  const Verdict verdict = UpdateData(reply);
  AnnounceCoin(reply, false);
  co_return verdict;
}
Task<int> PvpSurvivalModel::GetExpectedCancelCoinAmountAsync() {
  co_return (co_await Send("getExpectedCancelCoinAmount"))["ExpectedCoinAmount"].Or(0);
}
Task<PvpSurvivalModel::BattleData> PvpSurvivalModel::GetBattleData(AreaInfo area) {
  const APIResult reply = co_await Send(
      "getBattleData",
      {{"page_id", area.page_id}, {"page_index", area.page_index}, {"defense_user_id", area.user_id}});
  const auto data = reply["PvpSurvival"];
  co_return BattleData{UpdateData(reply), data["UserPartyPlayer"].As<PvpMatch::Parties>(),
                       data["TargetAreaInfo"].As<AreaInfo>(),
                       data["Rival"].IsNil() ? Rival() : Rival::WithParty(data["Rival"])};
}
Task<> PvpSurvivalModel::LoadAdditionalStealTicket() { UpdateData(co_await Send("getAdditionalTicket")); }
Task<APIResult> PvpSurvivalModel::GetBattleHistory() {
  const APIResult reply = co_await Send("getBattleHistory");
  UpdateData(reply);
  IsHistoryBadgeOn = false;
  co_return reply["PvpSurvival"];
}
Task<APIResult> PvpSurvivalModel::LoadTopRankingData() {
  co_return (co_await Send("getTopRankingData"))["PvpSurvival"];
}
Task<APIResult> PvpSurvivalModel::LoadSearchAreaInfo() {
  co_return (co_await Send("getSearchAreaInfo"))["PvpSurvival"];
}
Task<std::string> PvpSurvivalModel::GetBattleStats(int64_t battleHistoryId) {
  const APIResult reply = co_await Send("getBattleStats", {{"battle_history_id", battleHistoryId}});
  UpdateData(reply);
  co_return reply["PvpSurvival"]["StatsJson"].Or("");
}

Task<APIResult> PvpSurvivalModel::Send(std::string operation, NetManager::Parameters parameters) {
  parameters.Set("season_id", Season.season_id);
  co_return co_await Server::Change("PvpSurvival", operation, parameters, {.onError = OnError()})
      .With(token());
}
NetManager::ErrorPredicate PvpSurvivalModel::OnError() {
  return {this, [this](const NetManager::ResultInfo& result) {
            if (result.Code == ResultCode::OVER_RESET_TIME)
              OnDailyChanged();
            else if (result.Code == ResultCode::PVP_SEASON_CHANGED)
              ErrorWindow::OpenErrorWindow("シーズン変更", "シーズンが終了しました\nタイトルに戻ります",
                                           ErrorWindow::TITLE, [](auto) { Common::Inst()->ReturnTitle(); });
            else
              return false;
            return true;
          }};
}
void PvpSurvivalModel::AnnounceCoin(const APIResult& reply, bool isAbortCoin) {
  OnReceiveCoin(GrantedBy(reply["PvpSurvival"]["GiftList"]), isAbortCoin);
}
