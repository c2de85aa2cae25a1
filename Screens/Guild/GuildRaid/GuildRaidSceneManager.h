// The raid's screen: its boss, how the matched groups stand, and what the own group's place would bring.
#pragma once
#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"
#include "Screens/Guild/Shared/GuildFacilityScreen.h"

class GuildBossView;
class GuildRaidRewardRow;
class GuildRaidStandings;

class GuildRaidSceneManager : public GuildFacilityScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void InitButtons();
  void ShowBoss();
  void UpdateChallenges();
  void UpdateRankingAndReward();
  void ShowHelpOnce();
  Engine::Task<> LoadRanking();

  Engine::Ptr<Engine::Button> _btn_reward, _btn_next_notice, _btn_ranking, _btn_bonus, _btn_log,
      _btn_challenge, _buttonUpdateRanking;
  Engine::Ptr<Engine::Label> _textGuildRaidTitle, _txt_challenge_rest, _txt_remaining_hour;
  Engine::Ptr<Engine::SceneObject> _rootChallengeGuard, _challengeBtnBadge, _imgEventRewardUp;
  Engine::Ptr<Engine::Image> _imgBoss;
  Engine::Ptr<GuildBossView> _bossView;
  Engine::Ptr<GuildRaidStandings> _standings;
  Engine::Ptr<GuildRaidRewardRow> _rootBonus;

  GuildRaidAPI::Shared _store;
};
