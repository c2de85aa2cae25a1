/*
 * Runs the hunt's screen from one store that the index request fills. Init waits for that request,
 * wires the buttons and tabs, and selects a stage; BossSelect then sets _stageId, which the button
 * handlers and the clock read from there on. InitBossInfo chooses between the price of a locked
 * stage and the challenges of an unlocked one, and it is run again after an unlocking or a quick
 * battle. A loop that lasts as long as the screen redraws the remaining time each second.
 */
#include "Screens/Guild/GuildHunt/GuildHuntSceneManager.h"

#include "Engine/Core/PerPlayer.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildHunt/Window/GuildHuntBonusWindow.h"
#include "Screens/Guild/GuildHunt/Window/GuildHuntExpulsionWindow.h"
#include "Screens/Guild/GuildHunt/Window/GuildHuntLogWindow.h"
#include "Screens/Guild/GuildHunt/Window/GuildHuntStageUnlockWindow.h"
#include "Screens/Guild/Shared/GuildBossView.h"
#include "Screens/Unit/TabMenuButton.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using GuildHuntConst::BOSS1;

FIELDS_IN(GuildHuntSceneManager, GuildFacilityScreen, _mainBg, _imgBoss, ColorBGList, _navigationTabButtons,
          _bossView, _giftIcons, _btn_bonus, _btn_log, _rewardConfirmButton, _btnUnlock, _btnLock,
          _btnReloading, _btnChallenge, _btnExpulsion, _rootUnlock, _rootRemainObj, _rootChallenge,
          _pointResourceView, _spGuildActivityIcon, _txtRemainingCount, _txt_timeLimit, _txtLockExpulsion,
          _txtReloading)
REGISTER ScreenTemplate<GuildHuntSceneManager>(ScreenName::GuildHunt);

// Outlives the screen, so a visit whose parameters name no stage opens the tab chosen last.
static PerPlayer<int> lastBossStageID{BOSS1};

Task<> GuildHuntSceneManager::Init(SceneParametersPtr parameters) {
  SoundManager::Inst()->PlayHomeBGM();
  _parameters = parameters;
  _store = GuildHuntAPI::Inst();
  // Tabs, badges, counts and times are all read from the store, so nothing is set up before the
  // answer is in.
  co_await _store->Index().With(token());
  const int wanted = parameters->GetValue(GUILD_HUNT_SHOW_BOSS_STAGE_ID, *lastBossStageID);
  // Stage ids run on from BOSS1, one for each tab: with two tabs, BOSS1 and BOSS1 + 1 pass.
  // BossSelect indexes the tabs unchecked and relies on this test.
  const bool hasTab = wanted >= BOSS1 && wanted < BOSS1 + std::ssize(_navigationTabButtons);
  InitButtons();
  InitTab();
  BossSelect(hasTab && _store->FindStage(wanted) ? wanted : BOSS1);
  SetUpFrame("VRグループライブ", "GuildHunt");
  GuildAPI::CloseGuildBossBadgeDisplay();
  // The loop does not return, so Init must not wait for it; it starts after BossSelect has given
  // it a stage.
  CountDown().Forget();
}
void GuildHuntSceneManager::InitButtons() {
  _btn_bonus->OnlyOnClick(this, [this] { return GuildHuntBonusWindow::Create(_stageId, token()); });
  _btn_log->OnlyOnClick(this, [this] { ShowWindow<GuildHuntLogWindow>(_stageId); });
  _btnUnlock->OnlyOnClick(this, [this] {
    ShowWindow<GuildHuntStageUnlockWindow>(_stageId, {this, &GuildHuntSceneManager::InitBossInfo});
  });
  _btnLock->OnlyOnClick(this, [] { Tell("リーダーまたはサブリーダーが\nライブを解放する必要があります"); });
  _btnReloading->OnlyOnClick(this, [this] { OnReloading(); });
  _btnExpulsion->onClick().Add(this, &GuildHuntSceneManager::OnExpulsion);
  _btnChallenge->onClick().Add(this, [this] { _store->ToBattleAsync(_stageId, true).Forget(); });
  _pointResourceView->SetResourceIcon(_spGuildActivityIcon);
}
// Pairs the tabs with the stages by position. A tab whose stage has no master record is hidden but
// still constructed and named, since BossSelect later switches every tab on or off.
void GuildHuntSceneManager::InitTab() {
  for (int stageId = BOSS1; auto& tab : _navigationTabButtons) {
    auto* unlock = _store->FindUnlock(stageId);
    tab->object()->SetActive(_store->FindStage(stageId) != nullptr);
    tab->Construct();
    tab->SetText(Replace(_store->GetMstBoss(stageId).name, "・", "・\n"));
    // A stage without an unlock record counts as closed, so the test for closing must stand before
    // the pointer is followed.
    tab->SetBadge(!_store->IsStageClosed(stageId) && GuildAPI::IsHuntStageUnseen(*unlock));
    // The id is captured by copy, because the loop's own variable moves on with the next tab.
    tab->Button()->OnlyOnClick(this, [this, stageId] { BossSelect(stageId); });
    ++stageId;
  }
}
// Makes a stage the current one and redraws all that depends on it. The id must belong to an
// existing tab; opening the tab also marks the stage as seen and takes its badge away.
void GuildHuntSceneManager::BossSelect(int stageId) {
  _stageId = lastBossStageID = stageId;
  // Init prefers this parameter to lastBossStageID, so both have to follow the choice.
  _parameters->SetValue(GUILD_HUNT_SHOW_BOSS_STAGE_ID, stageId);
  const int index = stageId - BOSS1;
  for (auto& tab : _navigationTabButtons) tab->SetOn(tab == _navigationTabButtons[index]);
  _navigationTabButtons[index]->SetBadge(false);
  GuildAPI::SetHuntStageSeen(stageId);

  const MstGuildBoss boss = _store->GetMstBoss(stageId);
  _mainBg->color = ColorBGList.at(index);
  ImageAttach::Load(_imgBoss, ImageAttach::Hide::IF_NONE,
                    Format(UnitIllustLoader::ILLUST_PATH, boss.boss_id));
  _bossView->Show(boss, GuildBossView::LastIcon::PASSIVE_SKILL);
  if (auto* stage = _store->FindStage(stageId)) ShowRewards(*stage);
  InitBossInfo();
}
void GuildHuntSceneManager::ShowRewards(const MstGuildHuntStage& stage) {
  using enum GiftData::GiftType;
  using AppConstData::Item::ItemId;
  // The order is that of the icons on the screen. There are six entries, and at() below throws if
  // the screen has more icons than that; with fewer icons the window still lists all six.
  const std::vector<GiftData> rewards{{ITEM, ItemId::FREE_GEM, 1},
                                      {ITEM, ItemId::GUILD_COIN, 1},
                                      {EQUIP, stage.bonus_equipment_id_1, 1},
                                      {EQUIP, stage.bonus_equipment_id_2, 1},
                                      {EQUIP, stage.bonus_equipment_id_3, 1},
                                      {EQUIP, stage.bonus_equipment_id_4, 1}};
  for (size_t i = 0; i < _giftIcons.size(); ++i) _giftIcons[i]->Init(rewards.at(i), IconSize::LINE);
  _rewardConfirmButton->OnlyOnClick(
      this, [rewards] { AcquirableRewardWindowSwitcher::Create(rewards, "獲得できる報酬", false); });
}

// ---------------------------------------------------------------- the state of the stage
void GuildHuntSceneManager::InitBossInfo() {
  auto* stage = _store->FindStage(_stageId);
  // The first stage is not treated as locked even when its unlock record is missing;
  // UpdateTimeLimit then shows it as closed.
  const bool isLocked = stage && _stageId != BOSS1 && !_store->FindUnlock(_stageId);
  _rootUnlock->SetActive(isLocked);
  _rootRemainObj->SetActive(!isLocked);
  if (isLocked) return ShowUnlockCost(*stage);
  SetRemainingCount();
  UpdateTimeLimit();
}
void GuildHuntSceneManager::ShowUnlockCost(const MstGuildHuntStage& stage) {
  auto& guild = GuildAPI::Inst();
  // Those who can manage the group get the button that unlocks, the others one in the same role
  // that tells them whom to ask.
  _btnUnlock->object()->SetActive(guild.CanManage());
  _btnLock->object()->SetActive(!guild.CanManage());
  _pointResourceView->SetAmountText(stage.need_activity_value);
  // Having exactly the price is enough, as it is in the unlock window.
  _pointResourceView->SetEnough(guild.ActivityValue() >= stage.need_activity_value);
}
void GuildHuntSceneManager::SetRemainingCount() {
  using AppConstData::ContentRelease::ContentID::CONTENT_ID_GUILD_HUNT_EXPULSION;
  // Both ways to fight draw on the same remaining count, so at 0 both buttons are disabled; the
  // quick battle must be released as well.
  const auto [remaining, max] = _store->GetRemainingCountAndMaxCount(_stageId);
  const bool isReleased = GuildHuntAPI::IsReleaseExpulsion();
  _txtRemainingCount->text =
      Format("<size=40><color=#ffbe64>{0}<size=32><color=#fafafabf>/{1}</size>", remaining, max);
  _btnChallenge->SetInteractable(remaining > 0);
  _btnExpulsion->SetInteractable(remaining > 0 && isReleased);
  auto* release = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(&MstContentRelease::content_id,
                                                                      CONTENT_ID_GUILD_HUNT_EXPULSION);
  // The condition for the release is shown until it is met; without a master record the label
  // stays empty.
  _txtLockExpulsion->text = !isReleased && release ? release->trigger_string : "";
}
Task<> GuildHuntSceneManager::CountDown() {
  for (;;) {
    // The unscaled clock keeps the countdown in step with real seconds when the game's time is
    // slowed or stopped, and the token ends the loop with the screen.
    co_await Seconds(1, Clock::UNSCALED, token());
    UpdateTimeLimit();
  }
}
void GuildHuntSceneManager::UpdateTimeLimit() {
  // Swaps the challenge buttons for the reload button once the closing time is reached, even while
  // the player is just looking at the screen.
  const bool isClosed = _store->IsStageClosed(_stageId);
  _rootChallenge->SetActive(!isClosed);
  _btnReloading->object()->SetActive(isClosed);
  if (isClosed) {
    _txt_timeLimit->text = _txtReloading->text = _stageId == BOSS1 ? "更新中" : "集計中";
    return;
  }
  // An open stage has an unlock record, so the pointer needs no test here. Hours are taken from
  // the total, so that a day and two hours read as 26 and not as 2.
  const TimeSpan left = _store->FindUnlock(_stageId)->close_time - ServerTimeKeeper::Inst().Now();
  _txt_timeLimit->text = Format("{0}:{1:D2}:{2:D2}", int(left.TotalHours()), left.Minutes(), left.Seconds());
}

// Counts to the next midnight in whole minutes. The seconds are cut from the time passed, which
// rounds the wait up: 13:15:40 gives 1440 - 795 = 645 minutes, or 10 hours 45. At midnight itself
// the answer is 24 hours, not 0.
std::string GuildHuntSceneManager::TimeToReopeningText(DateTime now) {
  const int minutes = 24 * 60 - int(now.TimeOfDay().TotalMinutes());
  return Format("{0}時間{1}分後に再び挑戦できます", minutes / 60, minutes % 60);
}
// Loads the screen anew once the reset time has passed, as the index is requested in Init alone.
// With a closing at 0:00 and a reset at 4:00, a tap at 2:00 gets a message and one at 5:00
// reloads. A reset time before the closing does not lead to a reload.
void GuildHuntSceneManager::OnReloading() const {
  const DateTime now = ServerTimeKeeper::Inst().Now();
  // The next season may have begun while the screen was open.
  if (auto* unlock = _store->FindUnlock(_stageId);
      unlock && unlock->reset_time >= unlock->close_time && unlock->reset_time <= now)
    return ReloadScene(ScreenName::GuildHunt, {{GUILD_HUNT_SHOW_BOSS_STAGE_ID, _stageId}}).Forget();
  Tell(_stageId == BOSS1 ? TimeToReopeningText(now) : "集計中です");
}
void GuildHuntSceneManager::OnExpulsion() {
  const Action<> refresh(this, &GuildHuntSceneManager::InitBossInfo);
  // The quick battle repeats the last damage, so there must be one above 0. Both branches pass on
  // the refresh, which brings the counts and the time up to date afterwards.
  if (_store->LastTotalDamage(_stageId) > 0)
    return void(ShowWindow<GuildHuntExpulsionWindow>(_stageId, refresh));
  Tell("確認", "一度VRグループライブに挑戦すると\nクイックが使えるようになります").Then(refresh);
}
