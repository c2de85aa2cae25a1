/*
 * Chooses which reward pass the page shows, fills the tabs and draws the pass on the board. A tap
 * on a tab goes through ShowPass back to Init, so there is a single path for drawing. Init sets
 * the shown pass and its point type before SwitchScreen, because the callbacks and the icon made
 * there rely on them. The callbacks open windows or hand requests to the shop.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardManager.h"

#include "Engine/Data/Find.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/GiftPackSubTabs.h"
#include "Screens/GiftPack/Reward/GiftPackAllRewardCheckWindow.h"
#include "Screens/GiftPack/Reward/GiftPackRewardBoard.h"
#include "Screens/GiftPack/Reward/GiftPackRewardPremiumWindow.h"
#include "Screens/GiftPack/Reward/GiftPackRewardSelectConfirmWindow.h"
#include "Screens/GiftPack/Reward/GiftPackRewardSelectWindow.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UI/SaleCountdown.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using GiftPackConst::MenuEnum;

COMPONENT(GiftPackRewardManager)
FIELDS_IN(GiftPackRewardManager, GiftPackPage, _subTabs, _board, _pointTypeIcons)

static int PointTypeOf(const MstGiftPack& pass) { return pass.GetValue("reward_point_type", 0); }

// A wished point type comes first, then the pass shown last, then the first in the list. With no
// passes it returns early, which leaves the page as it was and keeps the wish for a later call.
void GiftPackRewardManager::Init() {
  const auto passes = _shop->Catalog().PacksOf(MenuEnum::INDEX_REWARD);
  if (passes.empty()) return;
  const auto* shown = FindBy(passes, &MstGiftPack::gift_pack_id, _shownPassId);
  // The exchange empties the wish, so it counts once. If it stayed, each tap on a tab would be
  // overruled by it, as ShowPass runs Init again.
  if (const auto wish = std::exchange(_wishedPointType, {}))
    if (auto* wished = FindIf(passes, [&](auto& pass) { return PointTypeOf(pass) == *wish; })) shown = wished;
  // Reached on the first visit, when the remembered id is 0, or when the remembered pass is no
  // longer in the list.
  if (!shown) shown = &passes.front();
  _shownPassId = shown->gift_pack_id;
  _currentRewardPointType = PointTypeOf(*shown);

  std::vector<GiftPackSubTabs::Entry> entries;
  for (auto& pass : passes)
    entries.push_back({pass.gift_pack_id, pass.name, _shop->Catalog().HasBadge(pass)});
  _subTabs->Show(entries, _shownPassId, {this, &GiftPackRewardManager::ShowPass});
  SwitchScreen(*shown);
}
// Storing the id is enough to switch: Init finds the pass by it and refreshes the tabs and badges
// as well.
void GiftPackRewardManager::ShowPass(int giftPackId) {
  _shownPassId = giftPackId;
  Init();
}

// Wraps a member that takes a pass into an action without arguments. The lambda holds its own copy
// of the pass, because it runs on a later tap, when the reference given here may be gone.
Action<> GiftPackRewardManager::With(void (GiftPackRewardManager::*step)(const MstGiftPack&),
                                     const MstGiftPack& pass) {
  return {this, [=, this] { (this->*step)(pass); }};
}

void GiftPackRewardManager::SwitchScreen(const MstGiftPack& pass) {
  GiftPackRewardBoard::Actions actions;
  actions.OnSelect = With(&GiftPackRewardManager::OpenRewardSelect, pass);
  actions.OnPurchase = With(&GiftPackRewardManager::PurchaseConfirm, pass);
  actions.OnClickPrice = With(&GiftPackRewardManager::OnClickPrice, pass);
  actions.OnReceiveAll = With(&GiftPackRewardManager::OnClickReceiveAll, pass);
  // The point type is read at the tap, not captured; it fits the pass on the board because Init
  // sets both together.
  actions.OnReceive = {this, [this, id = pass.gift_pack_id](int level) {
                         return _shop->AddRewardPack(id, level, _currentRewardPointType);
                       }};

  auto& detail = pass.GetRewardDetailData();
  // Claim-all is enabled as soon as either track has a gift to claim.
  const auto receivable = RewardPass::GetActiveGifts(pass, false);
  _board->Show(pass, actions, !receivable.normal.empty() || !receivable.premium.empty(), detail.point);
  _board->Countdown()->CountTo(detail.reset_time, RenewalNotice(ShopNavigation::ParametersOf(
                                                      MenuEnum::INDEX_REWARD, _currentRewardPointType)));
  // Types count from 1 and the list from 0, so type 1 takes entry 0. Type 0 gives -1, which
  // becomes a huge size_t, fails the bounds check and hides the icon like any type beyond the
  // list.
  const size_t icon = _currentRewardPointType - 1;
  _board->Icon()->SetEnabled(icon < _pointTypeIcons.size());
  if (icon < _pointTypeIcons.size()) _board->Icon()->address = _pointTypeIcons[icon];
}

// Opening the premium track makes the choice binding.
void GiftPackRewardManager::OnClickPrice(const MstGiftPack& pass) {
  auto& detail = pass.GetRewardDetailData();
  // Unlike a claim from a row, a missing choice here leads on to the selection window after the
  // message.
  if (!RewardPass::HasOpenChoice(detail))
    PurchaseConfirm(pass);
  else if (auto* chosen = RewardPass::ChosenReward(detail))
    ShowWindow<GiftPackRewardSelectConfirmWindow>(*chosen, true,
                                                  With(&GiftPackRewardManager::PurchaseConfirm, pass));
  else
    Tell("報酬を選択してください").Then(With(&GiftPackRewardManager::OpenRewardSelect, pass));
}

void GiftPackRewardManager::OnClickReceiveAll(const MstGiftPack& pass) {
  const std::string message =
      Format("{0}が{1}に到達したので以下の報酬を受け取ります。", pass.name, pass.GetRewardDetailData().point);
  // Only the id is captured for the request; the close action goes to the shop's routine along
  // with it.
  ShowWindow<GiftPackAllRewardCheckWindow>(
      pass, message, {this, [this, id = pass.gift_pack_id](const Action<>& close) {
                        return _shop->GetAllGiftRoutine(id, _currentRewardPointType, close);
                      }});
}

// Reached from a row's selectable box and from the price button when nothing is chosen. The shop
// gets the pass id together with the chosen one.
void GiftPackRewardManager::OpenRewardSelect(const MstGiftPack& pass) {
  ShowWindow<GiftPackRewardSelectWindow>(pass, {this, [this, id = pass.gift_pack_id](int selectId) {
                                                  return _shop->SelectReward(id, selectId);
                                                }});
}

void GiftPackRewardManager::PurchaseConfirm(const MstGiftPack& pass) {
  // Here the price decides whether the purchase button is enabled. The pass is copied into the
  // action, which runs only once the player agrees.
  ShowWindow<GiftPackRewardPremiumWindow>(pass, pass.IsEnoughPrice(),
                                          {this, [this, pass] { return _shop->RequestPurchase(pass); }});
}
