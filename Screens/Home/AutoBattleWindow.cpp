#include "Screens/Home/AutoBattleWindow.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/ContentReleases.h"
#include "Screens/Home/HomeSceneManager.h"
#include "Screens/Home/HomeWindowLook.h"
#include "Screens/Home/PlayerLevelUpWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(AutoBattleWindow)
FIELDS_IN(AutoBattleWindow, VantorWindow, _titleText, _textTime, _maxTimeText, _textRewardPerMinutes,
          _textDispatchItemCount, _textDispatchItemCountMax, _rootIconParent, _objNoExistIndicator,
          _objNotReceive, _buttonYes, _buttonCancel)

static const MadeTemplate look("Window/AutoBattleWindow.template", AutoBattleWindow::Build);

static std::string HoursText(TimeSpan time) {
  return Format("{0:D2}:{1:D2}:{2:D2}", int(time.TotalHours()), time.Minutes(), time.Seconds());
}
static const MstDispatchMissionLevel* DispatchLevel() {
  return MasterData::Inst().MASTER_DISPATCH_MISSION_LEVEL.Find(&MstDispatchMissionLevel::vip_level,
                                                               UserData::Inst().USER_STATUS->vip_level);
}
static int64_t DispatchStock() { return UserItemManager::GetAmount(ItemId::DISPATCH_MISSION_ITEM_ID, true); }

void AutoBattleWindow::Init(std::function<void(Ptr<AutoBattleWindow>)> onClickReceive,
                            OpenContentRelease openContentReleaseAndTutorial) {
  _onClickReceive = std::move(onClickReceive);
  _openContentReleaseAndTutorial = std::move(openContentReleaseAndTutorial);
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  auto& user = UserData::Inst();
  auto& now = *user.USER_AREA_STAGE;
  auto& stages = MasterData::Inst().MASTER_AREA_STAGE_LIST;
  auto find = [&](int stage) {
    return stages.Find(&MstAreaStage::area_id, now.area_id, &MstAreaStage::stage_id, stage);
  };
  auto* stage = find(now.stage_id);
  if (!stage) stage = find(now.stage_id - 1);
  _titleText->text = stage ? Format("{0}-{1}", stage->area_id, stage->stage_id) : "";
  if (auto* vip = user.USER_STATUS->GetMstVipLevel()) _maxTime = TimeSpan::FromHours(vip->auto_reward_hour);
  _diffTime = AccruedTime();
  _textTime->text = HoursText(_diffTime);
  _textTime->color = _diffTime == _maxTime ? ConstUIColor::STRING_ATTENTION : ConstUIColor::STRING_BLACK;
  _maxTimeText->text = "/ " + HoursText(_maxTime);
  for (size_t i = 0; stage && i < std::min<size_t>(3, _textRewardPerMinutes.size()); ++i)
    _textRewardPerMinutes[i]->text =
        Format("+{0}<size=28><color=#6e647dbf>/m</size></color>", stage->GetAutoRewardList()[i]);
  SetDispatchMissionItemUI();

  const bool hasRewards = _diffTime.TotalSeconds() >= LEAST_SECONDS;
  _objNoExistIndicator->SetActive(!hasRewards);
  _objNotReceive->SetActive(!hasRewards);
  _buttonYes->interactable = false;  // until it is known what there is
  if (hasRewards)
    SaveAutoReward().Forget();
  else
    _isLoadedAutoReward = true;
  UpdateTime(_updateTimeCancellation.Renew(token())).Forget();
}
TimeSpan AutoBattleWindow::AccruedTime() const {
  return std::min(ServerTimeKeeper::Inst().Now() - UserData::Inst().USER_AREA_STAGE->receive_auto_reward_time,
                  _maxTime);
}
Task<> AutoBattleWindow::UpdateTime(Token token) {
  for (;; co_await Seconds(.5, token)) {
    _diffTime = AccruedTime();
    _textTime->text = HoursText(_diffTime);
  }
}
Task<> AutoBattleWindow::OnWindowClosed(Token) {
  _updateTimeCancellation.Cancel();
  co_return;
}
void AutoBattleWindow::SetDispatchMissionItemUI() {
  _textDispatchItemCount->text = std::to_string(DispatchStock());
  if (auto* level = DispatchLevel()) _textDispatchItemCountMax->text = Format("/{0}", level->item_max);
}

AutoBattleWindow::AutoBattleReward::AutoBattleReward(const Value& r)
    : Type(r["gift_type"].Or(0)),
      Id(r["gift_id"].Or(0)),
      Amount(r["amount"].Or(int64_t(0))),
      IsRare(r["is_rare"].Or(0) > 0),
      DetailId1(r["detail_id_1"].Or(0)),
      DetailId2(r["detail_id_2"].Or(0)) {}
std::string AutoBattleWindow::AutoBattleReward::GroupKey() const {
  return Format("{0}_{1}_{2}_{3}_{4}", Type, Id, IsRare, DetailId1, DetailId2);
}
std::vector<AutoBattleWindow::AutoBattleReward> AutoBattleWindow::MergeReward(const Value& records) {
  Map<std::string, std::vector<AutoBattleReward>> groups;  // in the order in which they come first
  for (auto& record : records.AsList()) {
    AutoBattleReward reward(record);
    groups[reward.GroupKey()].push_back(reward);
  }
  std::vector<AutoBattleReward> merged;
  for (auto& [key, group] : groups) {
    const bool isUnit = group[0].Type == int(GiftData::GiftType::UNIT);
    for (size_t i = 0; i < group.size(); ++i)
      if (i == 0 || isUnit)
        merged.push_back(group[i]);
      else
        merged.back().Amount += group[i].Amount;
  }
  return merged;
}

Task<> AutoBattleWindow::SaveAutoReward() {
  APIResult reply;
  try {
    reply = co_await Common::Inst()->NetManager->LoadAsync("Home", "saveAutoReward", {}, token());
  } catch (const Cancelled&) {  // dropped: nothing can be collected
    if (!destroyed()) Close();
    throw;
  }
  auto rewards = MergeReward(reply["RewardList"]);
  ShowRewards(rewards);
  int64_t amount = 0, stock = 0, max = 0;
  for (auto& reward : rewards)
    if (reward.Type == int(GiftData::GiftType::ITEM) && reward.Id == int(ItemId::DISPATCH_MISSION_ITEM_ID))
      if (auto* level = DispatchLevel()) {
        amount += reward.Amount;
        stock = DispatchStock();
        max = level->item_max;
      }
  _buttonYes->interactable = true;
  _buttonYes->OnlyOnClick(this, [=, this] { AskToReceive(stock, amount, max); });
  _isLoadedAutoReward = true;
}
void AutoBattleWindow::ShowRewards(const std::vector<AutoBattleReward>& rewards) {
  auto* level = DispatchLevel();
  for (auto& reward : rewards) {
    auto icon = GiftIcon::Create(_rootIconParent);
    icon->Init(reward.ToGiftData(), .8523f);
    if (reward.IsRare) {  // a golden light round it
      auto light = Make::Box("Rare", icon->object(),
                             {.top = {255, 240, 150, 0},
                              .bottom = {255, 220, 90, 0},
                              .radius = 22,
                              .border = 5,
                              .line = {255, 205, 60},
                              .shadow = 24,
                              .shade = {255, 190, 40, 170}});
      light->raycastTarget = false;
      light->Get<Element>()->Fill(-3, -3, -3, -3);
      light->object()->SetAsFirstSibling();
    }
    const bool isTicket =
        reward.Type == int(GiftData::GiftType::ITEM) && reward.Id == int(ItemId::DISPATCH_MISSION_ITEM_ID);
    if (isTicket && level && reward.Amount >= level->item_max)
      if (auto item = icon->GetItemIcon()) item->SetColorAmount(ConstUIColor::STRING_ATTENTION_BLACK);
  }
}
void AutoBattleWindow::AskToReceive(int64_t stock, int64_t amount, int64_t max) {
  if (max >= stock + amount) return ReceiveCoroutine().Forget();
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(int(ItemId::DISPATCH_MISSION_ITEM_ID));
  YesNoWindow::Create(
      {.Title = "確認",
       .Message = Format("営業に使用できる{0}を\n<color=#ff4b78>{1}/{2}</color>所持しています\n\n"
                         "<color=#ff4b78>上限を超える分は獲得できず、メールにも送られません</color>\n"
                         "このまま受け取りますか？",
                         item ? item->name : "", stock, max),
       .OnResultYes = [me = Ptr(this)] {
         if (me) me->ReceiveCoroutine().Forget();
       }});
}
Task<> AutoBattleWindow::ReceiveCoroutine() {
  _buttonYes->interactable = false;
  _barragePanel->raycastTarget = true;
  Finally release([this] {  // a dropped request: it can be tried again
    if (destroyed() || IsCloseCalled()) return;
    _buttonYes->interactable = true;
    _barragePanel->raycastTarget = false;
  });
  SoundManager::Inst()->PlayCommonSE("se_sys_item_get");
  // What was collected is merged even when the window is gone by then.
  auto reply = co_await Common::Inst()->NetManager->LoadAsync("Home", "getRewardAutoBattle");
  UserData::Inst().UpdateData(reply);
  MasterData::Inst().UpdateData(reply);
  Common::Inst()->GlobalMenu()->TimeSaleView->UpdateTimeSaleData(reply);
  NotifyNews(reply, _openContentReleaseAndTutorial).Forget();
  if (destroyed()) co_return;
  if (_onClickReceive) _onClickReceive(this);
  Close();
}

Task<> AutoBattleWindow::NotifyNews(APIResult reply, OpenContentRelease open) {
  auto alive = ContentReleases::UntilTitle();
  auto wait = [&](auto show) -> Task<> {  // until the player has closed what it shows
    Completion<> closed(nullptr);
    if (show([closed] { closed.Set(); })) co_await closed.With(alive);
  };
  co_await wait([](auto done) { return PlayerLevelUpWindow::CreateFromSceneParam(done); });
  if (auto gifts = GiftData::SetGiftDataListFromAPIResultList(reply["LevelUpRewardList"]); !gifts.empty()) {
    co_await wait([&](auto done) {
      PlayerLevelUpWindow::Create(reply["PrevLevel"].Or(0), reply["CurrentLevel"].Or(0), gifts, done);
      return true;
    });
    co_await ContentReleases::Report(reply, alive);
    if (open && !Common::Inst()->PooledMstContentRelease.empty()) {
      ContentReleases::HoldToasts(true);
      open([] { ContentReleases::HoldToasts(false); });
    }
  }
  std::vector<MstGiftPack> packs;
  for (auto& map : reply.GetNestResultList("NotifyTimeSaleData")) Fill(packs.emplace_back(), map);
  if (!packs.empty()) HomeSceneManager::NotifyTimeSale(std::move(packs), {});
}

void AutoBattleWindow::Build(Ptr<SceneObject> root) {
  using namespace HomeWindowLook;
  auto w = root->Add<AutoBattleWindow>();
  auto panel = Panel(root, {1120, 880}, "放置報酬");
  constexpr Make::TextLook BOLD{.size = 30, .weight = Weight::BOLD, .color = Palette::DEEP};
  auto with = [](Make::TextLook look, float size, Align align = Align::LEFT) {
    look.size = size;
    look.align = align;
    return look;
  };
  auto time = Card("Time", panel, {44, 128}, {1032, 100})->object();
  Put(Make::Icon("Clock", time, "schedule", 52)->Get<Element>(), {28, 24}, {52, 52});
  w->_textTime = Write("TextTime", time, {96, 20}, {230, 60}, with(BOLD, 46));
  w->_maxTimeText = Write("MaxTime", time, {326, 28}, {220, 50}, with(BOLD, 28));
  w->_maxTimeText->color = Palette::INK;
  Write("Stage", time, {640, 28}, {210, 46}, with(BOLD, 26, Align::RIGHT), "現在のステージ")->color =
      Palette::INK;
  w->_titleText = Write("StageNumber", time, {862, 24}, {150, 54}, with(BOLD, 40));

  constexpr int ITEMS[] = {int(ItemId::GOLD), int(ItemId::UNIT_EXPERIENCE), int(ItemId::PARTY_EXP)};
  for (int i = 0; i < 4; ++i) {
    auto chip = Card("Rate", panel, {44 + 261 * float(i), 244}, {249, 76})->object();
    Item(chip, {14, 10}, 56, i < 3 ? ITEMS[i] : int(ItemId::DISPATCH_MISSION_ITEM_ID));
    if (i < 3) {
      w->_textRewardPerMinutes.push_back(Write("Rate", chip, {80, 12}, {160, 52}, with(BOLD, 32)));
    } else {
      w->_textDispatchItemCount = Write("Count", chip, {74, 12}, {78, 52}, with(BOLD, 30, Align::RIGHT));
      w->_textDispatchItemCountMax = Write("Max", chip, {154, 14}, {90, 52}, with(BOLD, 24));
    }
  }
  auto rewards = Card("Rewards", panel, {44, 338}, {1032, 376})->object();
  auto list = Make::Scroll("List", rewards, Direction::GRID, 14);
  list->Get<Element>()->Fill(24, 16, 24, 16);
  auto grid = list->content->Get<Flow>();
  grid->direction = Direction::GRID;
  grid->cellSize = {150, 160};
  grid->spacing = {14, 12};
  w->_rootIconParent = list->content->object();
  w->_objNoExistIndicator = Write("NoExist", rewards, {0, 0}, {1032, 376},
                                  {.size = 32, .align = Align::CENTRE}, "まだ報酬はありません")
                                ->object();
  w->_buttonCancel = FootButton("ButtonCancel", panel, -190, "閉じる", Make::Face::WHITE);
  w->_buttonYes = FootButton("ButtonYes", panel, 190, "受け取る", Make::Face::PINK);
  w->_objNotReceive = Make::Node("NotReceive", panel)->object();
}
