#include "Screens/PartyEdit/PartyEditAPI.h"

#include "Scripts/Common/Network/Server.h"

using namespace Engine;
using Stocks = PartyEditAPI::Stocks;

static constexpr auto CONTROLLER = "Party";

Stocks PartyEditAPI::StocksOf(const APIResult& reply) {
  const auto table = reply["UserData"]["UserPartyStock"].As<Table<UserPartyStockVantor>>();
  Stocks stocks(table.begin(), table.end());
  SortBy(stocks, &UserPartyStockVantor::party_order);
  return stocks;
}
Task<Stocks> PartyEditAPI::Index(bool isPartyRegister) {
  NetManager::Parameters post;
  if (isPartyRegister) post.Set("is_party_register", 1);
  co_return StocksOf(co_await Server::Ask(CONTROLLER, "index", std::move(post)));
}
Task<PartyEditAPI::Renamed> PartyEditAPI::ChangePartyName(int partyId, std::string name) {
  const auto reply =
      co_await Server::Change(CONTROLLER, "changePartyName", {{"party_id", partyId}, {"party_name", name}});
  co_return Renamed{StocksOf(reply), reply["ng_message"].Or("")};
}
Task<Stocks> PartyEditAPI::DeletePartyStock(int partyId) {
  co_return StocksOf(co_await Server::Change(CONTROLLER, "deletePartyStock", {{"party_id", partyId}}));
}
Task<Stocks> PartyEditAPI::ExchangePartyStockOrder(int partyId1, int partyId2) {
  co_return StocksOf(co_await Server::Change(CONTROLLER, "exchangePartyStockOrder",
                                             {{"party_id_1", partyId1}, {"party_id_2", partyId2}}));
}
Task<> PartyEditAPI::CreatePartyStockRoutine(std::array<int64_t, 5> userUnitIds,
                                             std::array<int, 5> followIndexes) {
  NetManager::Parameters post;
  for (int slotId = 1; int64_t id : userUnitIds) post.Set(Format("user_unit_id_{0}", slotId++), id);
  for (int slotId = 1; int index : followIndexes) post.Set(Format("follow_index_{0}", slotId++), index);
  co_await Server::Change(CONTROLLER, "createUserPartyStock", std::move(post));
}
Task<PartyEditAPI::BattlePlayerInfo> PartyEditAPI::GetBattlePlayerInfo(int64_t enemyUserId) {
  const auto reply =
      co_await Server::Ask(CONTROLLER, "getBattlePlayerInfo", {{"enemy_user_id", enemyUserId}});
  const auto player = reply["PlayerInfo"], enemy = reply["EnemyInfo"];
  co_return BattlePlayerInfo{
      {player["player_favorite_unit_id"].Or(0), player["player_favorite_frame_id"].Or(0)},
      {enemy["enemy_favorite_unit_id"].Or(0), enemy["enemy_favorite_frame_id"].Or(0)}};
}
