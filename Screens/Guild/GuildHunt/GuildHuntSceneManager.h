// The boss hunt's screen: one of the group's two bosses at a time, what she gives, and the ways to meet her.
#pragma once
#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Screens/Guild/Shared/GuildFacilityScreen.h"

class CommonUIButton;
class CurrencyView;
class GiftIcon;
class GuildBossView;
class TabMenuButton;

// Everything shown belongs to _stageId, so a change of stage has to go through BossSelect, which
// keeps the tabs, the parameters and the picture together.
class GuildHuntSceneManager : public GuildFacilityScreen {
 public:
  HAS_FIELDS
  static constexpr auto GUILD_HUNT_SHOW_BOSS_STAGE_ID = "BOSS_STAGE_ID";
  // Takes the time as an argument and needs no screen, so it can be tested alone.
  static std::string TimeToReopeningText(Engine::DateTime now);  // of the first stage, at midnight

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void InitButtons();
  void InitTab();
  void BossSelect(int stageId);
  void InitBossInfo();
  void ShowRewards(const MstGuildHuntStage& stage);
  void ShowUnlockCost(const MstGuildHuntStage& stage);
  void SetRemainingCount();
  void UpdateTimeLimit();
  Engine::Task<> CountDown();
  void OnReloading() const;
  void OnExpulsion();

  Engine::Ptr<Engine::Image> _mainBg, _imgBoss;
  // Read with at(), so a tab without a colour throws when it is selected.
  std::vector<Engine::Color> ColorBGList;  // for each tab
  // The tab at index i stands for stage BOSS1 + i.
  std::vector<Engine::Ptr<TabMenuButton>> _navigationTabButtons;
  Engine::Ptr<GuildBossView> _bossView;
  // At most six, the number of rewards that ShowRewards lists.
  std::vector<Engine::Ptr<GiftIcon>> _giftIcons;
  Engine::Ptr<Engine::Button> _btn_bonus, _btn_log, _rewardConfirmButton, _btnUnlock, _btnLock, _btnReloading;
  Engine::Ptr<CommonUIButton> _btnChallenge, _btnExpulsion;
  Engine::Ptr<Engine::SceneObject> _rootUnlock, _rootRemainObj, _rootChallenge;
  Engine::Ptr<CurrencyView> _pointResourceView;
  Engine::Picture _spGuildActivityIcon;
  Engine::Ptr<Engine::Label> _txtRemainingCount, _txt_timeLimit, _txtLockExpulsion, _txtReloading;

  // Shared ownership: the handlers may use the store for as long as the screen exists.
  GuildHuntAPI::Shared _store;
  SceneParametersPtr _parameters;
  // 0 is no stage; Init selects a real one before the countdown starts.
  int _stageId = 0;
};
