/*
 * Loads the bonus tiers and the purchases that count, then opens a window with both and scrolls to
 * the tier in force. The request comes before the window, so the window has its data from the
 * start and needs no loading state of its own.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundProjectBonusWindow.h"

#include "Screens/Guild/GuildFund/Data/GuildFundData.h"
#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundBonusParts.h"
#include "Screens/Guild/GuildFund/Window/GuildFundPurchaseLogParts.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Utils/ScrollRectExtensions.h"

using namespace Engine;

COMPONENT(GuildFundProjectBonusWindow)
FIELDS_IN(GuildFundProjectBonusWindow, VantorWindow, _scrollBonus, _bonusTemplate, _purchaseList,
          _scrollOffsetYSize)

Task<> GuildFundProjectBonusWindow::Create(Token token) {
  GuildFundData data;
  data.ReadAPIResult(co_await GuildFundAPI::GetProjectBonus().With(token));
  ShowWindow<GuildFundProjectBonusWindow>(WindowName::GUILD_FUND_PROJECT_BONUS,
                                          [data](auto window) { window->Init(data); });
}
void GuildFundProjectBonusWindow::Init(const GuildFundData& data) {
  _purchaseList->Show<GuildFundPurchaseLogParts>(data.purchases);
  const int reached = data.ReachedTier();
  Ptr<Element> reachedRow;
  for (int i = 0; i < std::ssize(data.bonuses); ++i) {
    auto row = _bonusTemplate->object()->Clone(_scrollBonus->content->object());
    row->SetActive(true);
    // If tier 2 is reached, rows 0 and 1 are masked, row 2 is lit and the later rows are neither.
    row->Get<GuildFundBonusParts>()->Init(data.bonuses[i], int(data.purchases.size()), i >= reached,
                                          i == reached);
    if (i == reached) reachedRow = row->Get<Element>();
  }
  // No row matches if the reached index lies outside the list, and the view then stays where it
  // is.
  if (!reachedRow) return;
  // The new rows have no final positions until the layout has run, so scrolling before this would
  // aim at the wrong place.
  ScrollRectExtensions::ForceRebuildLayoutImmediateVertical(_scrollBonus);
  ScrollRectExtensions::ScrollItemToTop(_scrollBonus, reachedRow, _scrollOffsetYSize);
}
