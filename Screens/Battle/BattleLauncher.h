// The one entry through which every mode starts a battle. It owns the running battle, moves it between the
// screen and the background, and lets a background battle advance only while the player's screens stand
// still.
#pragma once

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleManager.h"
#include "Scripts/Common/Window/WindowGuard.h"

class LiveBackgroundNotice;

class BattleLauncher : public Engine::Component {
 public:
  using PlayMode = BattleManager::BattlePlayMode;
  struct BattleLauncherStatus {  // of the last battle that showed its result
    BattleConst::StageMode LastLiveStageMode{};
    bool IsLastLiveBackground = false;
  };
  struct OpenOptions {
    BattleRequest::OnResponse OnResponse;
    PlayMode Mode = PlayMode::DEFAULT;
    bool IsExistAlart = true;                       // asks before a running battle is given up
    std::function<Engine::Task<>()> StartingEvent;  // between the server's reply and the battle
    BattleRequest::OnError OnApiError;
  };

  static Engine::Ptr<BattleLauncher> Inst() { return _inst; }

  // Whether the battle was started.
  Engine::Task<bool> OpenAsync(std::shared_ptr<BattleStartParams> startParams, OpenOptions options);
  Engine::Task<bool> OpenAsync(std::shared_ptr<BattleStartParams> startParams) {
    return OpenAsync(startParams, {});
  }
  Engine::Task<> DoBackgroundAsync(int sceneId = 0);  // and on to another screen
  Engine::Task<> DoForegroundAsync();
  Engine::Task<> CloseAsync();
  void CleanForce();  // on the way to the title
  // When a result screen or a watched stage is gone, the battle behind it goes, too.
  Engine::Task<bool> CleanResultAsync();
  Engine::Task<bool> CleanScreenInstanceAsync();
  Engine::Task<bool> TryOpenResultAsBackground();

  Engine::Ptr<BattleManager> CurrentBattleManager() const { return _battleManager; }
  bool IsRunning() const { return _isRunning; }
  bool IsClosing() const { return _isClosing; }
  bool IsBusy() const { return _isBusy; }
  bool IsRunningAsForeground() const {
    return _isRunning && _battleManager && !_battleManager->IsBackground();
  }
  bool IsRunningAsBackground() const {
    return _isRunning && _battleManager && _battleManager->IsBackground();
  }
  bool CanBackground() const;
  bool CanForeground(BattleConst::StageMode stageMode) const;
  bool CanPlayAsBackground() const { return _freezeCount < 1 && CanPlayAsBackgroundForNetManager; }
  void IsTouchGuard(bool isOn);

  // Reasons for which a background battle must stand still: raised and lowered in pairs.
  void UpFreezePlayAsBackground() { ++_freezeCount; }
  void DownFreezePlayAsBackground() { _freezeCount = std::max(_freezeCount - 1, 0); }
  bool CanPlayAsBackgroundForNetManager = true;  // no request blocks the screen
  BattleLauncherStatus Status;

  void AddBackgroundNotice(Engine::Ptr<LiveBackgroundNotice> notice);
  void ActivateBackgroundNotice(BattleConst::StageMode stageMode);

 protected:
  void OnCreate() override;
  void OnFixedUpdate() override;
  void OnDestroy() override;

 private:
  Engine::Task<bool> Launch(std::shared_ptr<BattleStartParams> startParams, OpenOptions options,
                            Engine::Token launch);
  Engine::Task<bool> MayGiveUpRunningBattle();
  Engine::Task<Engine::Ptr<BattleShow>> LoadScreenInstanceAsync();
  Engine::Task<> LeaveEmptyStage();
  Engine::Task<> InnerCloseAsync();
  Engine::Task<> CloseThisBattle();
  auto Occupy();
  void Hold();
  void Release();

  static inline Engine::Ptr<BattleLauncher> _inst;
  Engine::Ptr<BattleManager> _battleManager;
  Engine::CancelSource _launch, _cts;  // until a battle runs, and while it does
  std::vector<Engine::Ptr<LiveBackgroundNotice>> _backgroundNotices;
  Engine::Ptr<WindowGuard> _battleTouchGuard;
  bool _isRunning = false, _isClosing = false, _isBusy = false;
  float _chargedDeltaTime = 0;  // battle time that was held back
  bool _prevCanPlayAsBackground = false, _underPlayAsBackground = false;
  int _freezeCount = 0;
};
