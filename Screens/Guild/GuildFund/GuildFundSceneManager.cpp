/*
 * Runs the fund's screen: it shows the current project and its progress, takes investments and
 * lets the group's leaders change the project. Every reply that alters the screen goes through
 * ShowReply, which stores it in _data and redraws from there. An investment returns from its part
 * through OnInvested, which plays the effects against the old _data before the reply replaces it.
 * When a project has been achieved, that replacement waits until the rewards have been shown.
 */
#include "Screens/Guild/GuildFund/GuildFundSceneManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Screens/Guild/GuildFund/GuildFundInvestParts.h"
#include "Screens/Guild/GuildFund/GuildFundLoader.h"
#include "Screens/Guild/GuildFund/GuildFundProjectRank.h"
#include "Screens/Guild/GuildFund/Window/GuildFundHistoryWindow.h"
#include "Screens/Guild/GuildFund/Window/GuildFundLogItem.h"
#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedWindow.h"
#include "Screens/Guild/GuildFund/Window/GuildFundProjectBonusWindow.h"
#include "Screens/Guild/GuildFund/Window/GuildFundProjectWindow.h"
#include "Screens/Guild/GuildFund/Window/GuildFundRewardWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/RichTextCountUpAnim.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using AppConstData::Item::ItemId;

FIELDS_IN(GuildFundSceneManager, GuildFacilityScreen, _textTitle, _textTargetAmount, _textInvestedMemberCount,
          _textBonus, _projectRank, _imageFund, _imageGauge, _fundPoints, _investPartsList, _logList,
          _objGuildCoin, _objGuildFundIIcon, _spGuildActivityIcon, _buttonInvestedMember, _buttonLog,
          _buttonReward, _buttonBonus, _buttonUpdate, _buttonProjectList, _buttonShop)
REGISTER ScreenTemplate<GuildFundSceneManager>(ScreenName::GuildFund);

static constexpr ItemId InvestRewardItemID = ItemId::GUILD_COIN;
// The mere presence of this key in a reply means that a project has been achieved. Both the first
// reply and that of an investment are checked for it.
static constexpr auto ACHIEVED_GIFT = "AchievedGift", ACHIEVED_TITLE = "プロジェクト達成";

static Ptr<GlobalResourcesView> Header() { return Common::Inst()->GlobalMenu()->ResourcesView; }
static GiftData::AddAndSend AchievedGifts(const APIResult& reply) { return GrantedBy(reply[ACHIEVED_GIFT]); }
static Task<> ToShop() {
  using namespace GiftPackConst;
  return ScreenFlows::Open(ScreenName::GiftPack, {{SelectMenuKey, int(MenuEnum::INDEX_NORMAL)},
                                                  {SelectSubMenuKey, int(NormalMenuEnum::INDEX_GEM)}});
}

Task<> GuildFundSceneManager::Init(SceneParametersPtr) {
  SetUpFrame("グループファンド", "GuildFund");
  InitButtons();
  // This has to be in place before ShowReply sets the first value, which is written out through
  // it.
  _fundPoints->SetOverrideOutputAction(
      [text = _fundPoints->Text()](int64_t points) { text->text = Format("{0:#,0}", points); });
  const APIResult reply = co_await GuildFundAPI::Index().With(token());
  ShowReply(reply, false);
  SetResourcesView();
  // Not awaited, because it may wait for windows to close and Init should not be held up by that.
  if (reply.ContainsKey(ACHIEVED_GIFT)) TellOfEarlierAchievement(reply).Forget();
}
// The handlers read _data when tapped, not when set up, so each window gets the state of the
// latest reply.
void GuildFundSceneManager::InitButtons() {
  _buttonInvestedMember->OnlyOnClick(this, [] { ShowWindow<GuildFundMemberInvestedWindow>(); });
  _buttonLog->OnlyOnClick(this, [this] { ShowWindow<GuildFundHistoryWindow>(_data); });
  _buttonReward->OnlyOnClick(this, [this] { ShowWindow<GuildFundRewardWindow>(_data.fund.project_id); });
  _buttonBonus->OnlyOnClick(this, [this] { return GuildFundProjectBonusWindow::Create(token()); });
  _buttonUpdate->OnlyOnClick(this, [this] { OpenUpdateWindow(); });
  _buttonProjectList->OnlyOnClick(this, [this] { ShowWindow<GuildFundProjectWindow>(_data); });
  _buttonShop->OnlyOnClick(this, [] { return ToShop(); });
}
void GuildFundSceneManager::SetResourcesView() {
  Header()->AddView({.ItemId = InvestRewardItemID}).Forget();
  // All views go off first, so that just the three listed below remain, whatever the previous
  // screen had enabled.
  Header()->EnableAllView(false);
  for (int itemId : {ItemId::FREE_GEM, ItemId::GOLD, InvestRewardItemID}) Header()->EnableView(true, itemId);
  Header()->object()->SetActive(true);
}

// ---------------------------------------------------------------- the project
void GuildFundSceneManager::ShowReply(const APIResult& reply, bool isAnimated) {
  // Must come first, as everything below draws from _data.
  _data.ReadAPIResult(reply);
  const MstGuildFundProject project = _data.ProjectOf(_data.fund);
  // The picture is loaded again only when its id changes, so an investment in the same project
  // leaves it alone.
  if (std::exchange(_shownImageId, project.image_id) != project.image_id)
    GuildFundLoader::Attach(_imageFund, project.image_id);
  _textTitle->text = project.name;
  _projectRank->SetRankUI(project.rank);
  _textTargetAmount->text = Format("{0:#,0}", project.amount);
  _textInvestedMemberCount->text = std::to_string(_data.investedMemberCount);
  // A ratio of 105 is shown as 5, and one below 100 as 0 rather than as a negative bonus.
  _textBonus->text =
      Format("＋<size=40>{0}</size>%", std::max(_data.BonusRatio() - MstGuildFundBonus::NO_BONUS_RATIO, 0));
  ShowProgress(_data.fund.total_amount, isAnimated);
  // Also unblocks the button that has just been used, since Init clears its flag.
  SetupInvestParts();
  _logList->Show<GuildFundLogParts>(_data.logs);
}
// Sets the number and the gauge for the project in _data: 300 points of 1200 fill a quarter. An
// unknown project has a target of 0 and leaves the gauge empty instead of dividing by it.
void GuildFundSceneManager::ShowProgress(int64_t points, bool isAnimated) {
  const int64_t target = _data.ProjectOf(_data.fund).amount;
  const float share = target > 0 ? float(points) / float(target) : 0;
  auto fill = [this](float amount) { _imageGauge->fillAmount = amount; };
  _fundPoints->SetValue(points, isAnimated);
  // A tween still running would go on writing to the gauge and overwrite the value set below.
  _gaugeTween.Kill();
  if (!isAnimated) return fill(share);
  SoundManager::Inst()->PlayCommonSE(SoundData::SE::SE_COMMON_GAUGE_UP);
  // Starts from what the gauge shows now, so an interrupted run continues without a jump.
  // OnInvested awaits this tween.
  _gaugeTween = Animate(this, float(_imageGauge->fillAmount), share, CountUpAnim::COUNT_UP_TIME, fill);
  _gaugeTween.SetEase(Ease::OUT_QUINT);
}
// Another member has achieved a project while the player was away. An open window may lead to another screen.
Task<> GuildFundSceneManager::TellOfEarlierAchievement(APIResult reply) {
  co_await Until([] { return Common::Inst()->WindowManager->GetOpenWindowCount() == 0; });
  const auto gifts = AchievedGifts(reply);
  ShowRewards(gifts, {.Title = ACHIEVED_TITLE});
}

// ---------------------------------------------------------------- investing
void GuildFundSceneManager::SetupInvestParts() {
  // Counts and prices are paired by position, not by the price's type: the first price goes with
  // fund_count_1. The server's order of prices has to match. A part without a price is hidden.
  const int counts[] = {_data.status.fund_count_1, _data.status.fund_count_2, _data.status.fund_count_3};
  for (size_t i = 0; i < std::size(counts); ++i) {
    auto& parts = _investPartsList.at(i);
    parts->object()->SetActive(i < _data.prices.size());
    if (i < _data.prices.size())
      parts->Init(_data.fund, _data.prices[i], counts[i], _data.BonusRatio(),
                  {this, [this, i](APIResult reply) { return OnInvested(i, reply); }});
  }
}
Task<> GuildFundSceneManager::OnInvested(size_t index, APIResult reply) {
  constexpr int POINTS_PER_ICON = 5;
  // Has to run before ShowReply, so that the points are reckoned with the price and bonus the
  // player invested at. At 5 points an icon, 21 points give 4 icons, and fewer than 5 give none.
  MakeBrightEffect(_investPartsList[index]->EffectStartPosition(),
                   _data.prices.at(index).PointsAt(_data.BonusRatio()) / POINTS_PER_ICON);
  Header()->UpdateView({.ItemId = InvestRewardItemID});
  if (!reply.ContainsKey(ACHIEVED_GIFT)) co_return ShowReply(reply, true);

  // Blocks touches until this task ends, so the player cannot invest or leave between the filling
  // of the gauge and the rewards.
  TouchGuardScope guard;
  // The reply has not been read yet, so _data still holds the achieved project and the gauge runs
  // to its full target.
  ShowProgress(_data.ProjectOf(_data.fund).amount, true);
  co_await _gaugeTween.With(token());
  co_await Until([] { return !Common::Inst()->WindowManager->IsWindowGuardEnabled(); }, token());
  // The reply is read only after the rewards. It is shown without animation, as the gauge would
  // otherwise run from the full project to the next one.
  ShowRewards(
      AchievedGifts(reply),
      {.Title = ACHIEVED_TITLE, .Message = "支援ポイントが目標に達しました\n次のプロジェクトを開始します"})
      .Then(this, [this, reply] { ShowReply(reply, false); });
}
void GuildFundSceneManager::MakeBrightEffect(Vector2 start, int effectCount) {
  constexpr int MOST_ICONS = 8;
  auto canvas = Common::Inst()->GlobalReceiveAnimationCanvas;
  auto counter = Header()->GetCurrencyView(InvestRewardItemID);
  // 53 points would ask for 10 icons, but 8 is the limit for each kind.
  for (int i = 0; i < std::min(effectCount, MOST_ICONS); ++i) {
    // Without a coin counter in the header the coins have no place to fly to, and just the fund's
    // icons are sent.
    if (counter)
      canvas->MoveRewardEndPoint(_objGuildCoin->object(), start,
                                 counter->ResourceIconObj()->Get<Element>()->worldPosition());
    canvas->MoveRewardEndPoint(_objGuildFundIIcon->object(), start, _objGuildFundIIcon->worldPosition());
  }
}

// ---------------------------------------------------------------- another project
void GuildFundSceneManager::OpenUpdateWindow() {
  // Asks before the project is changed, as that may cost the group activity value. Members without
  // the right to manage get a notice instead.
  auto& guild = GuildAPI::Inst();
  if (!guild.CanManage()) return void(Tell("確認", "リーダーかサブリーダーのみ\n更新することができます"));
  const CostConfirmWindow::WindowData question{
      .Message = Format("グループ活躍値を{0}消費してプロジェクトを変更します\n(毎日初回の変更は無料です)\n"
                        "よろしいですか？\n<color=#ff4b78>※既に消費されたアイテムは返却できません</color>",
                        _data.UpdateCost),
      .BeforeAmount = guild.ActivityValue(),
      .AfterAmount = guild.ActivityValue() - (_data.IsUpdateFree ? 0 : _data.UpdateCost),
      .ConsumeAction = Action<>(this, [this] { return UpdateFund(); }),
      .UseIconSprite = _spGuildActivityIcon};
  ShowWindow<CostConfirmWindow, &CostConfirmWindow::SetView>(question);
}
Task<> GuildFundSceneManager::UpdateFund() {
  // Sends the run that is on screen. If it has been replaced meanwhile, or the activity value is
  // too low, the request reloads the screen and the line below is not reached.
  const APIResult reply = co_await GuildFundAPI::UpdateFund(_data.fund).With(token());
  ShowReply(reply, true);
}
