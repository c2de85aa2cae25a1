#include "Screens/Guild/GuildRaid/GuildRaidSceneManager.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildRaid/GuildRaidRewardRow.h"
#include "Screens/Guild/GuildRaid/GuildRaidStandings.h"
#include "Screens/Guild/GuildRaid/Window/GuildRaidBonusWindow.h"
#include "Screens/Guild/GuildRaid/Window/GuildRaidLogWindow.h"
#include "Screens/Guild/GuildRaid/Window/GuildRaidNextNoticeWindow.h"
#include "Screens/Guild/GuildRaid/Window/GuildRaidRankingWindow.h"
#include "Screens/Guild/Shared/GuildBossView.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(GuildRaidSceneManager, GuildFacilityScreen, _btn_reward, _btn_next_notice, _btn_ranking, _btn_bonus,
          _btn_log, _btn_challenge, _buttonUpdateRanking, _textGuildRaidTitle, _txt_challenge_rest,
          _txt_remaining_hour, _rootChallengeGuard, _challengeBtnBadge, _imgEventRewardUp, _imgBoss,
          _bossView, _standings, _rootBonus)
REGISTER ScreenTemplate<GuildRaidSceneManager>(ScreenName::GuildRaid);

static constexpr auto TEXT_REMAINING_TIMES = "{0}<size=32><color=#6e647dbf>/{1}</color></size>";

static Task<> OpenGiftPack() {
  using namespace GiftPackConst;
  return ScreenFlows::Open(ScreenName::GiftPack, {{SelectMenuKey, int(MenuEnum::INDEX_REWARD)},
                                                  {SelectSubMenuKey, int(RewardMenuEnum::INDEX_GUILD_RAID)},
                                                  {"PrevScene", "GuildRaid"}});
}

Task<> GuildRaidSceneManager::Init(SceneParametersPtr) {
  _store = GuildRaidAPI::Inst();
  SetUpFrame("対バンLIVE", "GuildRaid");
  SoundManager::Inst()->PlayHomeBGM();
  if (!GuildAPI::IsOpenGuildRaidToday())
    OpenDay::SetToday(AppConstData::SharedPrefsKey::GUILD_RAID_SCENE_OPEN_DAY);
  co_await _store->LoadGuildRaid().With(token());
  InitButtons();
  ShowBoss();
  UpdateChallenges();
  UpdateRankingAndReward();
  _challengeBtnBadge->SetActive(_store->UserRaidData.challenge_count >=
                                _store->MAX_CHALLENGE_REMAINING_TIMES);
  _imgEventRewardUp->SetActive(_store->RewardRate > 1);
  CountDown(_txt_remaining_hour, _store->MST_GUILD_RAID_DATA.end_time);
  ShowHelpOnce();
}
void GuildRaidSceneManager::InitButtons() {
  _btn_next_notice->OnlyOnClick(this, [] { ShowWindow<GuildRaidNextNoticeWindow>(); });
  _btn_ranking->OnlyOnClick(this, [] { ShowWindow<GuildRaidRankingWindow>(); });
  _btn_bonus->OnlyOnClick(this, [] { ShowWindow<GuildRaidBonusWindow>(); });
  _btn_log->OnlyOnClick(this, [] { ShowWindow<GuildRaidLogWindow>(); });
  _btn_reward->OnlyOnClick(this, [] { return OpenGiftPack(); });
  _buttonUpdateRanking->OnlyOnClick(this, [this] { return LoadRanking(); });
  _btn_challenge->OnlyOnClick(this, [this] {
    return _store->ToChallengeAsync({this, &GuildRaidSceneManager::UpdateChallenges}, true);
  });
}
void GuildRaidSceneManager::ShowBoss() {
  const MstGuildBoss boss = _store->GetCurrentBossData();
  _textGuildRaidTitle->text = Format("第{0}回 開催", _store->MST_GUILD_RAID_DATA.raid_id);
  _bossView->Show(boss);
  if (boss.boss_id) UnitIllustLoader().AttachUnitImage(_imgBoss, boss.boss_id);
}
void GuildRaidSceneManager::UpdateChallenges() {
  _txt_challenge_rest->text = Format(TEXT_REMAINING_TIMES, _store->UserRaidData.challenge_count,
                                     _store->MAX_CHALLENGE_REMAINING_TIMES);
}
void GuildRaidSceneManager::UpdateRankingAndReward() {
  const int64_t guildId = UserData::Inst().USER_STATUS->guild_id;
  _standings->Show(*_store, guildId);
  _rootChallengeGuard->SetActive(_store->GuildRaidMatching.empty());
  _rootBonus->Show(_store->RewardsOf(_store->RankOf(guildId)));
}
void GuildRaidSceneManager::ShowHelpOnce() {
  if (auto name = std::exchange(_store->MST_TUTORIAL_DATA, {}).info_name; !name.empty())
    ShowWindow<InfoWindow>(name, {}, {}, true, false);
  if (auto name = std::exchange(_store->ShowContentTutorialInfoName, ""); !name.empty())
    ShowWindow<InfoWindow>(name);
}
Task<> GuildRaidSceneManager::LoadRanking() {
  co_await _store->LoadGuildRaid().With(token());
  UpdateRankingAndReward();
}
