/*
 * Fills the window of a crystal and decides which follow-up actions it offers. The crystal's camp
 * settles which buttons are visible, while its rank and the player's own units are tested only
 * when exchange is pressed. Both actions receive the same completion callback, which refreshes the
 * bag and closes this window.
 */
#include "Screens/Bag/RankUpItemDescriptionWindow.h"

#include "Screens/Bag/BagItemHeadView.h"
#include "Screens/ExchangeRankUpItem/ExchangeRankUpItemSelectWindow.h"
#include "Screens/ResetRankUpItem/ResetRankUpItemWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::Unit::Camp;
using AppConstData::Unit::Rank;

COMPONENT(RankUpItemDescriptionWindow)
FIELDS_IN(RankUpItemDescriptionWindow, VantorWindow, _head, _textDescription, _textRoute, _buttonExchange,
          _buttonReset)

void RankUpItemDescriptionWindow::Init(int itemId, int64_t amount, Action<> updateBagScreenEvent) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  // An unknown item leaves the texts and buttons untouched.
  if (!item) return;
  _head->Show(*item, amount);
  _textDescription->text = WithLineBreaks(item->description);
  _textRoute->text = item->route;

  // The bag is refreshed before this window goes away. The close sound flag must be cleared before
  // Close for it to have an effect on this closing.
  const Action<> onDone(this, [this, updateBagScreenEvent] {
    updateBagScreenEvent();
    IsPlayCloseSE = false;
    Close();
  });
  const Camp camp = Camp(UtilRankUp::ItemCamp(itemId));
  _buttonReset->object()->SetActive(camp != Camp::PASCUE);
  _buttonReset->OnlyOnClick(this, [itemId, onDone] { ResetRankUpItemWindow::Create(itemId, onDone); });
  _buttonExchange->object()->SetActive(camp == Camp::OMBRIC || camp == Camp::KELDRA);
  _buttonExchange->OnlyOnClick(this, [itemId, onDone] { Exchange(itemId, onDone); });
}

// The tests run from the crystal to its unit: a rank other than ELITE is refused at once, then the
// player must own that unit at MYTH_TIER_5. If not, the message names the unit to raise, and
// nothing happens when master data has no such unit.
void RankUpItemDescriptionWindow::Exchange(int itemId, Action<> onExchanged) {
  if (UtilRankUp::ItemUnitRank(itemId) != int(Rank::ELITE))
    return void(Tell("交換はSSRの想いの結晶のみ可能です"));
  const int unitId = UtilRankUp::ItemUnitId(itemId);
  if (UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, unitId, &UserUnit::rank,
                                           int(Rank::MYTH_TIER_5)))
    ShowWindow<ExchangeRankUpItemSelectWindow>(itemId, onExchanged);
  else if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId))
    Tell(Format("{0}【{1}】を最大ランクにすると\n結晶の交換ができます", unit->name, unit->dress_name));
}
