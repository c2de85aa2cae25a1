// What a mode hands over to start a battle: the request that it fills, the battle that the server answers
// with, and whom to call at the end.
#pragma once
#include "Engine/Core/Fields.h"
#include "Screens/Battle/Request/BattleRequest.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"

namespace Engine {
class SceneObject;
}

class BattleStartParams {
 public:
  class RequestParams final : public BattleRequest::BaseRequestParams {
   public:
    ENUM_IN_CLASS(UnitRefType, NONE, SELF, FRIEND_SUPPORT, SAMPLE_UNIT, HELPER_LABYRINTH_UNIT = 6,
                  HELPER_DUNGEON_UNIT, HELPER_GALGE_UNIT, TUTORIAL_UNIT, LEGION_UNIT, LEGION_TUTORIAL_UNIT)
    ENUM_IN_CLASS(BattleDeckLayerOptions, NONE, CUSTOM_SD_UNIT)
    struct DeckSlotParams {
      int SlotId = 0;
      RequestParams::UnitRefType UnitRefType{};
      int64_t UnitRefId = 0;
      int SdUnitId = 0, FollowSlotId = 0;
      FIELDS(SlotId, UnitRefType, UnitRefId, SdUnitId, FollowSlotId)
      void SetSelfUnit(int64_t userUnitId);
      void SetRefUnit(int64_t refId, RequestParams::UnitRefType refType);
    };
    struct DeckLayerParams {
      int BattleIndex = 0;
      BattleDeckLayerOptions Options{};
      std::vector<DeckSlotParams> DeckSlotList;
      FIELDS(BattleIndex, Options, DeckSlotList)
    };
    struct DeckParams {
      std::vector<DeckLayerParams> DeckLayerList;
      FIELDS(DeckLayerList)
    };
    struct DebugOptionsParams {  // the composition of a debug battle
      struct DebugUserCatalystParmas {
        int catalyst_id = 0, amount = 0;
        FIELDS(catalyst_id, amount)
      };
      struct DebugDeckSlotParams {
        int SlotId = 0, UnitId = 0, Rank = 0, Level = 0;
        bool IsSkillValid = true;
        int ExSkillLevel = -1, Skill2Level = -1, Skill3Level = -1, Skill4Level = -1, SkillEquipLevel = -1,
            SkillInteriorLevel = -1, ArtifactId = 0, ArtifactLevel = -1;
        bool IsJobBuffValid = true;
        int JobBuff1Level = -1, JobBuff2Level = -1, JobBuff3Level = -1;
        FIELDS(SlotId, UnitId, Rank, Level, IsSkillValid, ExSkillLevel, Skill2Level, Skill3Level, Skill4Level,
               SkillEquipLevel, SkillInteriorLevel, ArtifactId, ArtifactLevel, IsJobBuffValid, JobBuff1Level,
               JobBuff2Level, JobBuff3Level)
      };
      int StageAreaId = 0, StageId = 0, FieldBgBattleId = 0, SongId = 0;
      std::vector<DebugUserCatalystParmas> CatalystList;
      std::vector<DebugDeckSlotParams> PlayerDeckSlotList, EnemyDeckSlotList;
      bool UseUserUnitAsPlayer = false, UseUserUnitAsEnemy = false;
      FIELDS(StageAreaId, StageId, FieldBgBattleId, SongId, CatalystList, PlayerDeckSlotList,
             EnemyDeckSlotList, UseUserUnitAsPlayer, UseUserUnitAsEnemy)
    };

    bool IsOffline = false;  // no request: the battle is the one that Response already holds
    int RandSeed = -1, BattleIndex = 0;
    int64_t UserReplayUserId = 0, UserReplayId = 0;  // the stored battle to replay; 0 for a live one
    DeckParams PlayerDeck, EnemyDeck;
    bool IsDebugOptions = false;
    DebugOptionsParams DebugOptions;
    bool IsSaveOnly = false;  // only the party is saved
    int64_t PvpEnemyUserID = 0;
    std::string PvpEnemyUserName;
    int PvpEnemyUserFavoriteUnitID = 0, IsRematch = 0;
    Engine::Value::Map BattleContentParams;  // further keys of the calling mode; the finish sends them, too

   private:
    std::span<const BattleRequest::Method> MethodMap() const override;
  };

  struct ResponseParams : BattleSimulation::StartRecords {
    APIResult Result;
    bool HasResult() const { return !Result.IsNil(); }
  };
  using ResultProc =
      std::function<Engine::Task<>(const APIResult& reply, Engine::Ptr<Engine::SceneObject> displayParent)>;
  struct ResultEventParams {
    ResultProc WinProc, LoseProc;
    BattleRequest::OnError ErrorProc;
    bool ForceInvokeResultEvent = false;  // the procedures run in place of the result screens
  };
  struct PauseEventParams {
    std::function<Engine::Task<>()> AbortProc;  // in place of the usual way out of an abandoned battle
    std::string AbortAdditionalMessage, RetryAdditionalMessage;
  };

  // Shared, since a retry sends the same request again.
  std::shared_ptr<RequestParams> Request = std::make_shared<RequestParams>();
  ResponseParams Response;
  ResultEventParams ResultEvent;
  PauseEventParams PauseEvent;

  Engine::Value::Map ApplyRequest() const;
  void ApplyResponse(const APIResult& reply);
};
