/*
 * Shows the recurring packs one sub-tab at a time. Preselect stores the wanted tab, and Init turns
 * it into one that the current packs allow. The tab row, countdown, reset area and cards all read
 * _nowIndex, so it has to be settled before them. ShowCountdown also stores the end of the month,
 * which OnUpdate then compares with the server's clock.
 */
#include "Screens/GiftPack/Page/GiftPackNormalManager.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/GiftPack/Card/GiftPackContent.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/GiftPackSubTabs.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;
using GiftPackConst::Category;
using enum GiftPackConst::NormalMenuEnum;

COMPONENT(GiftPackNormalManager)
FIELDS_IN(GiftPackNormalManager, GiftPackCardPage, _subTabs, _countdown, rootPremium, goMonthlyTimeLimit,
          premiumResetButton, textResetCount, defaultLimitColor, timeLimitColor)

namespace {
constexpr double MONTHLY_WARNING_HOURS = 72;

// One place in the tab row: its caption, the category of its packs, and the key under which the
// server's data holds its next renewal.
struct SubTabInfo {
  const char* name;
  Category category;
  const char* refreshKey;
};
// Indexed by the value of NormalMenuEnum, so the order must follow that enum. The daily category
// has three entries: the hand-picked packs and the two places of the plain ones.
constexpr SubTabInfo SUB_TABS[] = {{"厳選デイリー", Category::NORMAL_DAILY, "daily_left_time"},
                                   {"デイリー", Category::NORMAL_DAILY, "daily_left_time"},
                                   {"デイリー", Category::NORMAL_DAILY, "daily_left_time"},
                                   {"ウィークリー", Category::NORMAL_WEEKLY, "weekly_left_time"},
                                   {"マンスリー", Category::NORMAL_MONTHLY, "monthly_left_time"},
                                   {"ゲスト", Category::NORMAL_PASCUE, ""},
                                   {"ジェム", Category::NORMAL_GEM, ""}};

// The first bonus unit of the pack that belongs to the guest camp, or null if it has none.
const MstUnit* GetBonusCamp7Data(const MstGiftPack& pack) {
  for (auto& set : pack.GetGiftSetList()) {
    if (set.is_bonus != 1 || set.gift_type != int(GiftData::GiftType::UNIT)) continue;
    auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(set.gift_id);
    if (unit && unit->camp_id == int(AppConstData::Unit::Camp::PASCUE)) return unit;
  }
  return nullptr;
}
}  // namespace

GiftPackNormalManager::SubTab GiftPackNormalManager::Resolve(SubTab wanted, bool hasPremium) {
  // The cast to size_t turns a negative value into a huge one, so this single test catches both
  // ends. Without premium packs a wanted INDEX_DAILY_PREMIUM becomes INDEX_DAILY_LEFT; with them
  // INDEX_DAILY_LEFT becomes INDEX_DAILY_CENTER.
  if (size_t(wanted) >= std::size(SUB_TABS)) wanted = INDEX_DAILY_LEFT;
  if (hasPremium) return wanted == INDEX_DAILY_LEFT ? INDEX_DAILY_CENTER : wanted;
  return wanted == INDEX_DAILY_PREMIUM || wanted == INDEX_DAILY_CENTER ? INDEX_DAILY_LEFT : wanted;
}

bool GiftPackNormalManager::IsListed(const MstGiftPack& pack, SubTab subTab) {
  // Daily packs are split by is_premium: one with 1 is listed under INDEX_DAILY_PREMIUM, one with
  // 0 under either plain daily tab. Elsewhere the category alone decides.
  const Category category = SUB_TABS[size_t(subTab)].category;
  return pack.category == int(category) &&
         (category != Category::NORMAL_DAILY || (pack.is_premium >= 1) == (subTab == INDEX_DAILY_PREMIUM));
}

APIResult GiftPackNormalManager::Data() const {
  return _shop->Catalog().DataOf(GiftPackConst::MenuEnum::INDEX_NORMAL);
}

SceneParameters GiftPackNormalManager::Place() const {
  return ShopNavigation::ParametersOf(GiftPackConst::MenuEnum::INDEX_NORMAL, int(_nowIndex));
}

void GiftPackNormalManager::Init() {
  auto packs = _shop->Catalog().PacksOf(GiftPackConst::MenuEnum::INDEX_NORMAL);
  const bool hasPremium =
      std::ranges::any_of(packs, [](auto& pack) { return IsListed(pack, INDEX_DAILY_PREMIUM); });
  _nowIndex = Resolve(_nowIndex, hasPremium);
  ShowSubTabs(packs, hasPremium);
  ShowCountdown();
  ShowReset();
  // Filtering waits until here because ShowSubTabs needs the packs of every tab for its badges.
  std::erase_if(packs, [this](auto& pack) { return !IsListed(pack, _nowIndex); });
  ShowPacks(GiftPackContent::PremiumFirst(std::move(packs)));
}

void GiftPackNormalManager::ShowSubTabs(const std::vector<MstGiftPack>& packs, bool hasPremium) {
  std::vector<GiftPackSubTabs::Entry> entries;
  for (int index = 0; index < int(std::size(SUB_TABS)); ++index) {
    // A tab that Resolve would move elsewhere has no place in the row, which leaves one plain
    // daily tab at a time.
    if (Resolve(SubTab(index), hasPremium) != SubTab(index)) continue;
    auto isGift = [index](auto& pack) {
      return pack.isFree() && pack.can_purchase && pack.category == int(SUB_TABS[index].category);
    };
    entries.push_back({index, SUB_TABS[index].name,
                       SubTab(index) != INDEX_DAILY_PREMIUM && std::ranges::any_of(packs, isGift)});
  }
  _subTabs->Show(entries, int(_nowIndex), {this, &GiftPackNormalManager::ShowSubMenu});
}

void GiftPackNormalManager::ShowPacks(std::vector<MstGiftPack> packs) {
  const auto cards = ShowCards(packs);
  // Must follow ShowCards, which has just set the general notice for an empty list.
  if (packs.empty() && _nowIndex < INDEX_CAMP7)
    _shop->SwitchNotExistPack(GiftPackSceneManager::EmptyNotice::NORMAL);
  if (_nowIndex != INDEX_CAMP7) return;
  for (size_t i = 0; i < packs.size(); ++i) {
    // Guest packs alone get this: a purchase tried after the close reopens the shop at this same
    // tab.
    cards[i]->RefuseAfterClose(packs[i], {this, [this] { return _shop->Reopen(Place()); }});
    if (auto* guest = GetBonusCamp7Data(packs[i]))
      cards[i]->SetInfoEvent(
          {this,
           [guest] { UnitDetailWindow::Create(guest->unit_id, int(AppConstData::Unit::Rank::ELITE), 1); }});
  }
}

void GiftPackNormalManager::ShowCountdown() {
  _monthlyLeftTime = Data()["monthly_left_time"].Or(DateTime());
  _countdown->CountTo(Data()[SUB_TABS[size_t(_nowIndex)].refreshKey].Or(DateTime()), RenewalNotice(Place()));
}

void GiftPackNormalManager::OnUpdate() {
  // With 71 hours left the warning shows, with exactly 72 not yet. A default DateTime means that
  // no date was sent, and gives no warning.
  const bool isMonthEnding =
      _monthlyLeftTime != DateTime() &&
      (_monthlyLeftTime - ServerTimeKeeper::Inst().Now()).TotalHours() < MONTHLY_WARNING_HOURS;
  goMonthlyTimeLimit->SetActive(isMonthEnding);
  _countdown->Text()->color =
      isMonthEnding && _nowIndex == INDEX_MONTHLY ? timeLimitColor : defaultLimitColor;
}

void GiftPackNormalManager::ShowReset() {
  // The count is as of the last Init; the button and the question both use it, and at 0 the button
  // is disabled.
  const int resetCount = Data()["reset_num"].Or(0);
  rootPremium->SetActive(_nowIndex == INDEX_DAILY_PREMIUM);
  textResetCount->text = std::to_string(resetCount);
  premiumResetButton->interactable = resetCount > 0;
  premiumResetButton->OnlyOnClick(this, [this, resetCount] {
    AskYesNo({.Title = "厳選デイリーパック",
              .Message = Format("厳選デイリーパックを更新しますか？\n\n更新残り回数：{0}", resetCount)})
        .IfYes(_shop, &GiftPackSceneManager::ResetPremiumDailyPack);
  });
}
