#include "Screens/Achievement/AchievementWindow.h"

#include "Screens/Achievement/AchievementItem.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(AchievementWindow)
FIELDS_IN(AchievementWindow, VantorWindow, _templateItem, _scroll, _imageAcheivementPointGauge,
          _buttonAchievementPointReward, _btnClose, _btnInfo, _textAchievementPoint, _objNone, _animatorBox,
          _toggleTab, _imageBadgeAchievementList)

static constexpr float GAUGE_LENGTHS_PER_SECOND = 2;

void AchievementWindow::Init(Action<> onBadgeChanged) { _onBadgeChanged = onBadgeChanged; }
Task<> AchievementWindow::Prepare(Token) {
  _btnInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("Achievement"); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  co_await Request("getAchievement");
  _imageAcheivementPointGauge->fillAmount = _targetAchievementPointFillAmount;
  _toggleTab->OnChangeTab = [this](int) {
    ShowCategory();
    _scroll->SetVerticalNormalizedPosition(1);
  };
  _buttonAchievementPointReward->OnlyOnClick(this, [this] { return OnClickReward(); });
}
// Every reply describes the whole window.
Task<APIResult> AchievementWindow::Request(std::string operation, NetManager::Parameters parameters) {
  auto hub = Common::Inst();
  auto reply = co_await Server::Change("Home", operation, parameters).With(token());
  const bool canClaim = reply["IsAchievementBadge"].Or(false);
  UserData::Inst().IsAchievementBadgeActive = canClaim;
  if (auto menu = hub->GlobalMenu()) {
    menu->UserInfoView->SetAchievementAttentionActive(canClaim);
    menu->UpdateView();
  }
  _onBadgeChanged();
  _missions = InListOrder(reply["Achievement"].Rows<MstAchievementMission>());
  LoadPoint(reply["AchievementPoint"]);
  ShowCategory();
  co_return reply;
}
AchievementWindow::Missions AchievementWindow::InListOrder(Missions missions) {
  std::ranges::stable_sort(missions, {}, AchievementItem::StateOf);
  return missions;
}
void AchievementWindow::ShowCategory() {
  auto root = _scroll->content->object();
  root->DestroyChildren();
  for (auto& dot : _imageBadgeAchievementList) dot->SetActive(false);
  for (auto& mission : _missions) {
    const size_t tab = mission.category - 1;
    if (tab < _imageBadgeAchievementList.size() &&
        AchievementItem::StateOf(mission) == AchievementItem::State::CLAIMABLE)
      _imageBadgeAchievementList[tab]->SetActive(true);
    if (int(tab) != _toggleTab->CurrentTabIndex()) continue;
    _templateItem->object()->Clone(root)->Get<AchievementItem>()->Init(
        mission, {this, [this, mission] { return Claim(mission); }});
  }
  _objNone->SetActive(root->childCount() == 0);
}

void AchievementWindow::LoadPoint(const APIResult& result) {
  const int64_t point = result["point"].Or(int64_t(0)),
                previous = result["prev_data"]["achievement_point"].Or(int64_t(0)),
                next = result["next_data"]["achievement_point"].Or(int64_t(0));
  _nextGift = GiftData(result["next_data"]);
  _enableGetReward = point >= next;
  _targetAchievementPointFillAmount = AchievementItem::Share(point, previous, next);
  _textAchievementPoint->text = AchievementItem::CountText(point, next);
  PlayBox();
}
void AchievementWindow::PlayBox() {
  _animatorBox->Play(_targetAchievementPointFillAmount >= 1 ? "Move" : "Idle");
}
void AchievementWindow::OnUpdate() {
  float& fill = _imageAcheivementPointGauge->fillAmount;
  const float step = GAUGE_LENGTHS_PER_SECOND * World::current->delta;
  fill = std::clamp(_targetAchievementPointFillAmount, fill - step, fill + step);
}

Task<> AchievementWindow::Claim(MstAchievementMission mission) {
  co_await Request("clearAchievement", {{"achievement_id", mission.achievement_id}});
  ShowRewards({.added = {mission.GetGiftData(),
                         {GiftData::GiftType::ACHIEVEMENT_POINT, 0, mission.achievement_point}}},
              {.ShowEffect = true});
}
Task<> AchievementWindow::OnClickReward() {
  if (!_enableGetReward)
    co_return AcquirableRewardWindowSwitcher::Create({_nextGift}, "獲得できる報酬", false);
  auto reply = co_await Request("acquireAchievementPointReward");
  _animatorBox->Play("Idle");
  auto gifts = GrantedBy(reply["GiftData"]);
  ShowRewards(gifts).Then(this, [this] { PlayBox(); });
}
