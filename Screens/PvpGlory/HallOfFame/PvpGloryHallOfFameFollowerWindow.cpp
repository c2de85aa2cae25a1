/*
 * Shows a follower what her follow earns and who else follows the same ranker, and lets her end
 * it. Init draws the window from one reply: the ranker, the gifts per minute and in total, then
 * the follower list, which must be read before its counts and rows are shown. Cancelling passes
 * through a yes/no question to the server; the answer closes the window and is handed to the
 * caller's action.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameFollowerWindow.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryFollowerList.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameUserView.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryPlateCountView.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/RowsOf.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(PvpGloryHallOfFameFollowerWindow)
FIELDS_IN(PvpGloryHallOfFameFollowerWindow, VantorWindow, _userView, _textFollowType, _textUserVipRatio,
          _perMinute, _total, _plateCountViewMutual, _plateCountViewCommon, _followerTab, _followers,
          _btnCancelFollow, _buttonClose)

static constexpr double RATIO_PER_PERCENT = 100;

void PvpGloryHallOfFameFollowerWindow::Init(const APIResult& reply, Action<APIResult> onCancelFollow) {
  const auto following = FromReply<PvpGloryFollowingUserData>(reply["FollowingUserData"]);
  _onCancelFollow = std::move(onCancelFollow);
  _userView->Init(following);
  _textFollowType->text =
      following.follow_type == UtilPvpGlory::FOLLOW_TYPE_MUTUAL ? "相互フォロー報酬" : "フォロー報酬";
  // The ratio comes in hundredths of a percent: 1250 is shown as +12.5%.
  _textUserVipRatio->text = Format("(VIP特権 <color=#FF8228>+{0:F1}%</color>)",
                                   reply["UserData"]["UserVipRewardRatio"].Or(0) / RATIO_PER_PERCENT);
  // Rounded down to one decimal, so that the rate is not overstated: 2.79 becomes 27.9, then 27,
  // and is shown as 2.7.
  ShowRewards(_perMinute, reply["GiftList"]["PerMin"],
              [](double amount) { return Format("{0:F1}", std::floor(amount * 10) / 10); });
  ShowRewards(_total, reply["GiftList"]["Total"],
              [](double amount) { return std::to_string(int64_t(amount)); });

  _followers->Read(reply);
  _followers->ShowCounts(_plateCountViewMutual, _plateCountViewCommon);
  // The tab handler is set only after Initialize, so the first list is shown by hand.
  _followers->Show(UtilPvpGlory::FOLLOW_TYPE_MUTUAL);
  _followerTab->Initialize();
  // The follow type is the tab's index plus one: tab 0 asks for type 1.
  _followerTab->OnChangeTab = Action<int>(this, [this](int tab) { _followers->Show(tab + 1); });
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _btnCancelFollow->OnlyOnClick(this, [this] {
    AskYesNo({.Title = "確認", .Message = "フォローを解除しますか？"})
        .IfYes(this, &PvpGloryHallOfFameFollowerWindow::CancelFollow);
  });
}
void PvpGloryHallOfFameFollowerWindow::Close() {
  _userView->Close();
  VantorWindow::Close();
}
// Amounts that round to nothing are left out.
void PvpGloryHallOfFameFollowerWindow::ShowRewards(const std::vector<RewardSlot>& slots, const Value& gifts,
                                                   std::string (*describe)(double)) {
  // Skipped gifts take no slot, so the shown ones fill the slots from the front without gaps.
  // Gifts beyond the last slot are dropped; slots left over are not touched.
  auto slot = slots.begin();
  for (auto& gift : RowsOf(gifts)) {
    const double amount = gift["amount"].Or(0.);
    // 0.4 is skipped, and so is 0.5, as nearbyint rounds halves to even by default; 0.6 passes.
    if (std::nearbyint(amount) < 1 || slot == slots.end()) continue;
    const int itemId = gift["gift_id"].Or(0);
    slot->Root->object()->SetActive(true);
    slot->Root->OnlyOnClick(this, [itemId] { ItemDescriptionWindow::Create(itemId); });
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(slot->Icon, itemId);
    slot->Amount->text = describe(amount);
    ++slot;
  }
}
Task<> PvpGloryHallOfFameFollowerWindow::CancelFollow() {
  const APIResult reply = co_await Server::Change("PvpGlory", "cancelFollow").With(token());
  Close();
  // The plain notice is the fallback for a reply from which ShowGifts shows nothing.
  if (!UtilPvpGlory::ShowGifts(reply, "フォロー報酬")) Tell("フォローを解除しました");
  _onCancelFollow(reply);
}
