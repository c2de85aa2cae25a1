/*
 * Fills one row of a lot's results from an Entry, both for the list and for the player's own row
 * in the result window.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeLotteryResultItem.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"

using namespace Engine;

COMPONENT(LegionShopTradeLotteryResultItem)
FIELDS_IN(LegionShopTradeLotteryResultItem, Component, _rankPlate, _favoriteIcon, _textName, _textScore)

void LegionShopTradeLotteryResultItem::Init(const Entry& entry) {
  _rankPlate->Show(entry.rank);
  _favoriteIcon->Init(entry.bidder.favorite_unit_id, entry.bidder.favorite_frame_id);
  // Copies the id, because entry is a reference that may be gone when the icon is tapped.
  _favoriteIcon->SetClickEvent([id = entry.bidder.user_id] { ShowWindow<PlayerInfoWindow>(id); });
  _textName->text = entry.bidder.name;
  _textScore->text = std::to_string(entry.score);
}
