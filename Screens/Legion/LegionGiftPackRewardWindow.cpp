/*
 * Fits the shared reward view to the tour's classes. Prepare collects the images, names and
 * reactions in one ViewData and hands it over; the view then calls back into this window.
 */
#include "Screens/Legion/LegionGiftPackRewardWindow.h"

#include "Screens/GiftPack/Reward/GiftPackRewardView.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionGiftPackRewardWindow)
FIELDS_IN(LegionGiftPackRewardWindow, VantorWindow, _rewardView, _textTitle, _textRank)

Task<> LegionGiftPackRewardWindow::Prepare(Token token) {
  GiftPackRewardView::ViewData view{GiftPackConst::GetDataType::LEGION_REWARD,
                                    LegionSpriteLoader::LEGION_REWARD_IMAGE_PATH, "LegionGiftPackPremium"};
  view.ShowLevelIconAction = [](auto&, auto& level, Ptr<Image> image) {
    // A level shows the class that it leads to: level 1 has the icon of class 2.
    LegionSpriteLoader::AttachClassIconImage(image, level.level + 1);
  };
  view.RankNameOf = [](int point) {
    auto* reached = LegionTables::Inst().Classes.Find(point);
    // A point without a class is shown as its bare number.
    return reached ? reached->name : std::to_string(point);
  };
  // The closure takes its own RankNameOf, because `view` is local and is moved away at the end.
  view.OnInit = {this, [this, rankNameOf = view.RankNameOf](const MstGiftPack& pass) {
                   const int rank = pass.GetRewardDetailData().point;
                   _textTitle->text = pass.name;
                   _textRank->text = Format("現在 {0}（{1}）", rank, rankNameOf(rank));
                 }};
  view.OnTimeOver = {this, [this] { Close(); }};
  // The status is fetched again without waiting for the reply.
  view.OnReceive = {this, [] { LegionAPI::Inst()->GetLegionGiftPackRewardStatusAsync().Forget(); }};
  view.OnPurchaseRefused = {this, [] { Tell("β版のためプレミアム報酬は購入できません"); }};
  return _rewardView->Init(std::move(view), token);
}
