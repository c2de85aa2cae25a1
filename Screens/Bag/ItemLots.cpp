/*
 * Asks the server for the possible contents of a box and turns its rows into gifts that the common
 * reward views can show.
 */
#include "Screens/Bag/ItemLots.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

Task<std::vector<MstItemLot>> ItemLots::Load(int itemId, Token token) {
  NetManager::Parameters post;
  post.Set("item_id", itemId);
  APIResult reply = co_await Server::Ask("Item", "getItemLot", post, token);
  co_return reply["MasterData"]["MstItemLot"].Rows<MstItemLot>();
}
// Lots carry one detail id, so the second is 0.
GiftData ItemLots::GiftOf(const MstItemLot& lot) {
  return {GiftData::GiftType(lot.gift_type), lot.gift_id, lot.amount, lot.detail_id_1, 0};
}
