#include "Screens/Gacha/Page/GachaBonusGaugeView.h"

#include "Screens/Bag/BagItemRandomUnitCampWindow.h"
#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(GachaBonusGaugeView)
FIELDS_IN(GachaBonusGaugeView, Component, _rootIcon, _rewardRandomGachaRewardIconRoot, _rewardInfoButton,
          _textGauge, _imageGauge)

namespace {
constexpr int TICKET = AppConstData::Item::ItemId::RANDOM_UNIT_CAMP_CARD_GACHA;
constexpr float REWARD_SCALE = 0.75f, TICKET_SCALE = 0.6705f, FILL_SECONDS = 1, LAP_SECONDS = 0.5f;

// One that nothing could fill counts as none.
const MstGachaBonus* FindLap(int lap) {
  auto* row = MasterData::Inst().MASTER_GACHA_BONUS.Find(&MstGachaBonus::lap, lap);
  return row && row->max > 0 ? row : nullptr;
}
int NextLap(int lap) {
  const bool isLast =
      std::ranges::none_of(MasterData::Inst().MASTER_GACHA_BONUS, [lap](auto& row) { return row.lap > lap; });
  return isLast ? 1 : lap + 1;
}
}  // namespace

void GachaBonusGaugeView::AddGaugeBonusReward(int itemID, int64_t amount) {
  _cachedGachaGaugeBonusRewardList.emplace_back(GiftData::GiftType::ITEM, itemID, amount);
}
void GachaBonusGaugeView::UpdateBonusGauge(bool withAnimation) {
  withAnimation ? PlayFill().Forget() : ShowStoredState();
}

void GachaBonusGaugeView::ShowStoredState() {
  auto& stored = UserData::Inst().USER_GACHA_BONUS;
  _lastGachaGaugeLap = stored.empty() ? 1 : stored[0]->lap;
  _lastGachaGaugeAmount = stored.empty() ? 0 : int(stored[0]->amount);
  _cachedGachaCount = 0;
  auto* lap = FindLap(_lastGachaGaugeLap);
  ShowCount(float(_lastGachaGaugeAmount), lap ? lap->max : 0);
  ShowLapReward(lap ? lap->reward_id : 0);
  ShowTickets();
}
void GachaBonusGaugeView::ShowCount(float count, int max) {
  _imageGauge->fillAmount = max > 0 ? count / float(max) : 0;
  _textGauge->text = Format("<size=48>{0}<size=28><color=#fafafabf>/{1}", int(count), max);
}
void GachaBonusGaugeView::ShowLapReward(int rewardId) {
  std::vector<GiftData> rewards;
  for (auto& row :
       MasterData::Inst().MASTER_GACHA_BONUS_REWARD.All(&MstGachaBonusReward::reward_id, rewardId))
    rewards.emplace_back(GiftData::GiftType::ITEM, row.item_id, row.amount);
  _rewardInfoButton->OnlyOnClick(
      this, [rewards] { AcquirableRewardWindowSwitcher::Create(rewards, "獲得できる報酬", false); });
  _rootIcon->DestroyChildren();
  if (rewards.empty()) return;
  const int itemId = rewards[0].ID;
  ItemIcon::Create(_rootIcon, REWARD_SCALE)->Init(itemId, rewards[0].Amount, [itemId] {
    ItemDescriptionWindow::Create(itemId);
  });
}
void GachaBonusGaugeView::ShowTickets() {
  const int64_t count = UserItemManager::GetAmount(TICKET, true);
  _rewardRandomGachaRewardIconRoot->DestroyChildren();
  _rewardRandomGachaRewardIconRoot->SetActive(count > 0);
  if (count < 1) return;
  auto icon = ItemIcon::Create(_rewardRandomGachaRewardIconRoot, TICKET_SCALE);
  auto use = [this, count] {
    ShowWindow<BagItemRandomUnitCampWindow>(TICKET, count, {this, &GachaBonusGaugeView::ShowStoredState});
  };
  icon->Init(TICKET, count, use, false, true);
  icon->SetBadge(true);
}

Task<> GachaBonusGaugeView::FillTo(int count, int max, float seconds) {
  SoundManager::Inst()->PlayCommonSE("se_sys_gauge_up");
  auto fill = Animate(this, float(_lastGachaGaugeAmount), float(count), seconds,
                      [this, max](float at) { ShowCount(at, max); });
  co_await fill.SetEase(Ease::LINEAR).With(token());
  _cachedGachaCount -= count - _lastGachaGaugeAmount;
  _lastGachaGaugeAmount = count;
}
Task<> GachaBonusGaugeView::PlayFill() {
  const TouchGuardScope guard;  // the back key would take the rewards' window away, too
  auto menu = Common::Inst()->GlobalMenu();
  menu->TouchGaurd(true);
  Finally lower([menu] {
    if (menu) menu->TouchGaurd(false);
  });
  for (float seconds = FILL_SECONDS;; seconds = LAP_SECONDS) {
    auto* lap = FindLap(_lastGachaGaugeLap);
    if (!lap) {
      ShowStoredState();
      break;
    }
    ShowLapReward(lap->reward_id);
    const int max = lap->max, total = _lastGachaGaugeAmount + _cachedGachaCount;
    co_await FillTo(std::min(total, max), max, total < max ? seconds : LAP_SECONDS);
    if (total < max) break;
    _lastGachaGaugeAmount = 0;
    _lastGachaGaugeLap = NextLap(_lastGachaGaugeLap);
  }
  if (_cachedGachaGaugeBonusRewardList.empty()) co_return;
  ShowRewards({.added = std::exchange(_cachedGachaGaugeBonusRewardList, {})}, {.Title = "ガチャボーナス報酬"})
      .Then(this, &GachaBonusGaugeView::ShowTickets);
}
