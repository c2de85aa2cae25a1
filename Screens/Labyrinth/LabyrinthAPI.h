// The labyrinth's store: its records, every request that changes them, its battles, and the progress that the
// server makes in the background. It outlives the screen during battles and while that progress may run.
// A request that is dropped ends its caller as cancelled.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Screens/Battle/AutoProgressBackgroundNotice.h"
#include "Screens/Labyrinth/LabyrinthAutoProgressEventHandler.h"
#include "Screens/Labyrinth/LabyrinthRecords.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"
#include "Scripts/Const/LabyrinthConst.h"

struct PartyEditOrder;
struct UserUnit;

class LabyrinthAPI : public SceneSingleton<LabyrinthAPI>, public LabyrinthRecords {
 public:
  using NoticeMode = AutoProgressBackgroundNotice::Mode;
  struct BattleStatus {
    bool IsWin = false;
    LabyrinthConst::BattleMode Mode = LabyrinthConst::BattleMode::NONE;
  };
  struct Revival {
    UserLabyrinthUserUnit Unit;
    int ReviveEvent = 0;
  };

  static inline Engine::PerPlayer<bool> IsUpdateDate;  // a new day's labyrinth waits
  bool IsPlayBattle = false, IsPlaySilentBattle = false, IsSceneChange = false, IsPlayADV = false,
       ShowFloorRewardBox = true;
  BattleStatus ResultBattleStatus;
  Engine::Reactive<LabyrinthConst::AutoProgressMode> SelectAutoProgressMode;
  int AutoProgressByCheckConditionHealValue = 0;
  LabyrinthAutoProgressEventHandler EventHandler;
  Engine::Event<> OnUpdateProgressData, OnOpenPartyEditScene, OnBackScenePartyToLabyrinth;
  Engine::Event<bool> OnChangedBattleScene, OnChangedByResultScene;
  Engine::Reactive<bool> OnShowShopBadge;

  static void Create();  // unless there is one
  void ResetData();      // of one visit to the screen
  void CleanForce();
  void SetMainCanvasTransform(Engine::Ptr<Engine::SceneObject> canvas) {
    _currentMainCanvasTransform = canvas;
  }
  void SetAPIResultLocal(const APIResult& reply);
  static void SetAPIResult(const APIResult& reply);
  static void SetHubResult(const APIResult& reply);  // of home or field, which feed the background progress
  bool IsActiveAutoProgress() const {
    return SelectAutoProgressMode.value() != LabyrinthConst::AutoProgressMode::NONE;
  }
  static constexpr auto STOPPED_BY_A_DOWNED_IDOL = "アイドルがダウンしたため、自動進行を中断しました";
  void StopAutoProgress() { SelectAutoProgressMode.Set(LabyrinthConst::AutoProgressMode::NONE); }
  static void AnnounceWindow(Engine::Ptr<ILabyrinthWindowControl> window);  // to automatic progress
  static Engine::Task<> ReloadScene();

  // ---- the steps of a run
  Engine::Task<> GetStageAsync(bool isPlayBackGroundAutoProgress);
  Engine::Task<> ProceedToNextEventCellAsync(int nextEventCellId);
  Engine::Task<> AcquireCatalyst(int catalystId);
  Engine::Task<> ApplyHealEventAsync();
  Engine::Task<Revival> ApplyRevivalEventAsync();
  Engine::Task<> ApplyLifeFruitEventAsync(std::string labyUserUnitId);
  Engine::Task<> ApplyUnitFreeAcquisitionAsync(int targetEventCellId, int position);
  Engine::Task<> AcquireBossRewardAsync(Engine::Action<> onCloseEvent);
  Engine::Task<> CloseShopAsync();
  Engine::Task<> BuyGoodsAsync(int shopId, int innerId) { return Buy("buyGoods", shopId, innerId); }
  Engine::Task<> BuyUnitMemoryItemAsync(int shopId, int innerId) {
    return Buy("buyUnitMemoryItem", shopId, innerId);
  }
  Engine::Task<> ProceedToNextFloorAsync(LabyrinthConst::DifficultyMode difficulty);
  Engine::Task<> ReadShopDataList();

  // ---- battles
  Engine::Task<> StartBattle();  // through the party screen; during automatic progress the server settles it
  Engine::Task<> StartEditParty(Engine::Action<> onSaveEditParty);
  static std::vector<std::shared_ptr<UserUnit>> GetActivePlayerUserUnitList(const APIResult& reply);
  void SetLabyrinthUserUnitStatus(Engine::Ptr<Engine::Element> rect, const UserUnit& userUnitData) const;

  // ---- progress in the background
  static constexpr int UNTOLD_LEFT_TIME = 9;
  int BackGroundLeftTime = UNTOLD_LEFT_TIME;  // seconds
  bool CanPlayBackGround = false, IsPlayBackGround = false, IsViewedBackGroundResult = false;
  std::vector<GiftData> BackGroundResultGiftDatas;
  std::vector<std::shared_ptr<UserUnit>> BackGroundResultUnitDatas;
  Engine::Task<> PlayBackGroundSequence();  // ends also when its request is dropped
  void DisposeBackGroundSequence();
  void AddAutoProgressNotice(const std::string& useKey, Engine::Ptr<AutoProgressBackgroundNotice> notice);
  void UpdateAutoProgressNotice(NoticeMode mode);
  // Asks whether the automatic progress is to end. True when it runs on: no battle may start.
  static Engine::Task<bool> ShowAlertBackGroundPlayingConfirmWindow(Engine::Token token);
  // For whoever is about to start a battle: asks only while the progress runs.
  static Engine::Task<bool> MayStartBattle(Engine::Token token);

 private:
  void OnScreenChange(ScreenName screen);
  Engine::Task<APIResult> Send(std::string controller, std::string operation,
                               NetManager::Parameters fields = {});
  Engine::Task<APIResult> Step(std::string operation, NetManager::Parameters fields = {});
  Engine::Task<> Buy(std::string operation, int shopId, int innerId);
  Engine::Task<> HandOverRewardWindow();

  PartyEditOrder DescribeParty(const APIResult& reply);
  void AddBattleParameters(PartyEditOrder& order, const APIResult& reply);
  Engine::Task<> FinishLiveBattle(bool isWin, APIResult reply, Engine::Ptr<Engine::SceneObject> parentNode);
  void SetUpBattleResult(bool isWin, const APIResult& reply, Engine::Ptr<Engine::SceneObject> parentNode);
  Engine::Task<> StartBattleSkip();
  Engine::Task<> ShowWinProcResult(APIResult reply);

  void AbsorbBackGroundData(const APIResult& data);
  Engine::Task<> CheckBackGroundLeftTime(int leftTime);

  Engine::Ptr<Engine::SceneObject> _currentMainCanvasTransform;
  Engine::CancelSource _playBackGroundCancellationToken, _waitFinishBackGroundCancellationToken;
  std::map<std::string, Engine::Ptr<AutoProgressBackgroundNotice>> _autoProgressNoticeDict;
};
