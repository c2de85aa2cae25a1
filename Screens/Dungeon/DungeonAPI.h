// Leads from an encounter through the party screen into its battle, and tells the map what happens there.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserUnit.h"

struct UserUnit;

class DungeonAPI {
 public:
  static constexpr Engine::Vector2 SCROLL_ITEM_SIZE{176, 212};
  static constexpr auto MESSAGE_CLOSED = "プレイ状況をリセットしました";
  static inline Engine::PerPlayer<bool> IsPlaySilentBattle;  // of all dungeons
  static inline Engine::Event<> OnResultSceneChanged, OnBackScenePartyToDungeon, OnOpenPartyEditScene;
  static inline Engine::Event<bool> OnChangedLiveSkipMode, OnChangedByResultScene;
  static inline Engine::Event<int> OnUseGimmickId;
  static inline Engine::Event<Engine::Ptr<Engine::Element>, std::shared_ptr<UserUnit>> OnUpdateUserUnitIcon;

  static Engine::Task<> StartBattle(int category, int dungeonId, int posX, int posY, int stageAreaId,
                                    std::string stageName, Engine::Token cancellation);
  static std::vector<std::shared_ptr<UserUnit>> GetActivePlayerUserUnitList(const APIResult& reply);
  static Engine::Task<> SetUpBattleResult(bool isWin, std::string stageName, APIResult reply,
                                          Engine::Ptr<Engine::SceneObject> parent);
  static void OpenCloseConfirmWindow(Engine::Action<> onYes);  // asks whether a run is to be reset
};
