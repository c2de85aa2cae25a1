#include "Screens/Home/AutoBattleWindow.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Home/IdleTime.h"
#include "Screens/Home/Notice/ContentReleases.h"
#include "Screens/Home/Notice/PlayerLevelUpWindow.h"
#include "Screens/Home/Notice/TimeSaleNotice.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(AutoBattleWindow)
FIELDS_IN(AutoBattleWindow, VantorWindow, _titleText, _textTime, _maxTimeText, _textRewardPerMinutes,
          _textDispatchItemCount, _textDispatchItemCountMax, _rootIconParent, _objNoExistIndicator,
          _rareEffectBack, _rareEffectFront, _buttonYes, _buttonCancel)

namespace {
constexpr int DISPATCH_ITEM = ItemId::DISPATCH_MISSION_ITEM_ID;

const MstDispatchMissionLevel* DispatchLevel() {
  return MasterData::Inst().MASTER_DISPATCH_MISSION_LEVEL.Find(&MstDispatchMissionLevel::vip_level,
                                                               UserData::Inst().USER_STATUS->vip_level);
}
bool IsInFirstTutorial() {
  return UserData::Inst().TutorialProgress() < int(AppConstData::Tutorial::Progress::Finish);
}
int64_t DispatchStock() { return UserItemManager::GetAmount(DISPATCH_ITEM, true); }

// After the very last stage the player's own one does not exist.
const MstAreaStage* CurrentStage() {
  auto& now = *UserData::Inst().USER_AREA_STAGE;
  for (int stageId : {now.stage_id, now.stage_id - 1})
    if (auto* stage = MasterData::Inst().MASTER_AREA_STAGE_LIST.Find(&MstAreaStage::area_id, now.area_id,
                                                                     &MstAreaStage::stage_id, stageId))
      return stage;
  return nullptr;
}

// What follows a collection: level-up, released contents, offers. It outlives the window, but not the menu,
// which goes with the return to the title.
Task<> NotifyNews(APIResult reply, AutoBattleWindow::Next openContentReleaseAndTutorial) {
  const Token token = Common::Inst()->GlobalMenu()->token();
  co_await PlayerLevelUpWindow::ShowFromSceneParam(token);
  if (auto gifts = reply["LevelUpRewardList"].Rows<GiftData>(); !gifts.empty()) {
    co_await ShowWindow<PlayerLevelUpWindow>(reply["PrevLevel"].Or(0), reply["CurrentLevel"].Or(0), gifts)
        .With(token);
    co_await ContentReleases::Report(reply, token);
    if (openContentReleaseAndTutorial) openContentReleaseAndTutorial();
  }
  co_await TimeSaleNotice::Show(TimeSaleNotice::PacksOf(reply), token);
}
}  // namespace

// ---------------------------------------------------------------- what has gathered
void AutoBattleWindow::Init(Next onClickReceive, Next openContentReleaseAndTutorial) {
  _onClickReceive = std::move(onClickReceive);
  _openContentReleaseAndTutorial = std::move(openContentReleaseAndTutorial);
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->interactable = false;  // until it is known what there is
  ShowStage();
  SetDispatchMissionItemUI();

  const auto time = IdleTime::Now();
  _maxTimeText->text = TimeSpanExtensions::ToClockString(time.Cap);
  _textTime->color = time.IsFull() ? ConstUIColor::STRING_ATTENTION : ConstUIColor::STRING_BLACK;
  UpdateTime().Forget();
  const bool isEmpty = time.Accrued.TotalSeconds() < LEAST_SECONDS;
  _objNoExistIndicator->SetActive(isEmpty);
  _isLoadedAutoReward = isEmpty;
  if (!isEmpty) SaveAutoReward().Forget();
}
void AutoBattleWindow::ShowStage() {
  auto* stage = CurrentStage();
  if (!stage) return;
  _titleText->text = Format("{0}-{1}", stage->area_id, stage->stage_id);
  for (size_t i = 0; int64_t perMinute : stage->GetAutoRewardList())
    _textRewardPerMinutes[i++]->text = Format("+{0}<size=28><color=#fafafabf>/m</size></color>", perMinute);
}
void AutoBattleWindow::SetDispatchMissionItemUI() {
  _textDispatchItemCount->text = std::to_string(DispatchStock());
  if (auto* level = DispatchLevel()) _textDispatchItemCountMax->text = Format("/{0}", level->item_max);
}
Task<> AutoBattleWindow::UpdateTime() {
  for (;; co_await Seconds(IdleTime::TICK_SECONDS, token()))
    _textTime->text = TimeSpanExtensions::ToClockString(IdleTime::Now().Accrued);
}

AutoBattleWindow::AutoBattleReward::AutoBattleReward(const APIResult& record)
    : Type(record["gift_type"].Or(0)),
      Id(record["gift_id"].Or(0)),
      Amount(record["amount"].Or(int64_t(0))),
      IsRare(record["is_rare"].Or(0) > 0),
      DetailId1(record["detail_id_1"].Or(0)),
      DetailId2(record["detail_id_2"].Or(0)) {}
std::string AutoBattleWindow::AutoBattleReward::GroupKey() const {
  return Format("{0}_{1}_{2}_{3}_{4}", Type, Id, IsRare, DetailId1, DetailId2);
}
bool AutoBattleWindow::AutoBattleReward::IsDispatchItem() const {
  return Type == int(GiftData::GiftType::ITEM) && Id == DISPATCH_ITEM;
}
std::vector<AutoBattleWindow::AutoBattleReward> AutoBattleWindow::MergeReward(const APIResult& records) {
  Map<std::string, std::vector<AutoBattleReward>> groups;  // in the order in which they come first
  for (auto& record : records.Rows()) {
    const AutoBattleReward reward(record);
    auto& group = groups[reward.GroupKey()];
    if (group.empty() || reward.Type == int(GiftData::GiftType::UNIT))
      group.push_back(reward);
    else
      group.back().Amount += reward.Amount;
  }
  std::vector<AutoBattleReward> merged;
  for (auto& [key, group] : groups) merged.insert(merged.end(), group.begin(), group.end());
  return merged;
}

Task<> AutoBattleWindow::SaveAutoReward() {
  Finally dropped([this] {
    if (!_isLoadedAutoReward && !destroyed()) GiveUp();
  });
  const auto reply = co_await Server::Change("Home", "saveAutoReward").With(token());
  int64_t dispatchItemAmount = 0;
  for (auto& reward : MergeReward(reply["RewardList"])) {
    ShowReward(reward);
    if (reward.IsDispatchItem()) dispatchItemAmount += reward.Amount;
  }
  _buttonYes->interactable = true;
  _buttonYes->OnlyOnClick(this, [this, dispatchItemAmount] { AskToReceive(dispatchItemAmount); });
  _isLoadedAutoReward = true;
}
// Nothing can be collected. The first tutorial would wait for it for ever.
void AutoBattleWindow::GiveUp() {
  if (IsInFirstTutorial())
    Common::Inst()->ReturnTitle();
  else
    Close();
}
void AutoBattleWindow::ShowReward(const AutoBattleReward& reward) {
  auto icon = GiftIcon::Create(_rootIconParent);
  icon->Init(reward.ToGiftData(), IconSize::GIFT);
  if (reward.IsRare) {
    auto back = _rareEffectBack->Clone(icon->object());
    back->SetAsFirstSibling();
    back->SetActive(true);
    _rareEffectFront->Clone(icon->object())->SetActive(true);
  }
  if (auto* level = DispatchLevel(); level && reward.IsDispatchItem() && reward.Amount >= level->item_max)
    icon->GetItemIcon()->SetColorAmount(ConstUIColor::STRING_ATTENTION_BLACK);
}

// ---------------------------------------------------------------- collecting
void AutoBattleWindow::AskToReceive(int64_t dispatchItemAmount) {
  auto* level = DispatchLevel();
  const bool losesItems =
      level && dispatchItemAmount > 0 && DispatchStock() + dispatchItemAmount > level->item_max;
  if (!losesItems) return ReceiveCoroutine().Forget();
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(DISPATCH_ITEM);
  AskYesNo({.Title = "確認",
            .Message = Format("営業に使用できる{0}を\n<color=#ff4b78>{1}/{2}</color>所持しています\n\n"
                              "<color=#ff4b78>上限を超える分は獲得できず、メールにも送られません</color>\n"
                              "このまま受け取りますか？",
                              item ? item->name : "", DispatchStock(), level->item_max)})
      .IfYes(this, &AutoBattleWindow::ReceiveCoroutine);
}
Task<> AutoBattleWindow::ReceiveCoroutine() {
  const Finally dropped([this] {  // the story of the first tutorial lies over the window: no second try
    if (IsInFirstTutorial() && !destroyed() && !IsCloseCalled()) GiveUp();
  });
  SoundManager::Inst()->PlayCommonSE("se_sys_item_get");
  // Without the window's token: what was collected is merged even when the window is gone by then.
  const auto reply = co_await Server::Change("Home", "getRewardAutoBattle");
  MasterData::Inst().UpdateData(reply);
  Common::Inst()->GlobalMenu()->TimeSaleView->UpdateTimeSaleData(reply);
  NotifyNews(reply, _openContentReleaseAndTutorial).Forget();
  if (_onClickReceive) _onClickReceive();
  Close();
}
