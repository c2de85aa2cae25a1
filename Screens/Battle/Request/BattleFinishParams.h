// What a finished battle reports, and what the server makes of it.
#pragma once
#include "Engine/Core/Fields.h"
#include "Screens/Battle/Request/BattleRequest.h"
#include "Screens/Battle/Simulation/BattleStageStatus.h"

// Request is filled before sending, ApplyRequest flattens it, and Response stays empty until
// ApplyResponse is given a reply.
class BattleFinishParams {
 public:
  class RequestParams final : public BattleRequest::BaseRequestParams {
   public:
    // Goes out as JSON under the member names, so renaming a member changes what is sent.
    struct BattleFinishRecordParams {
      BattleStageRecord StageRecord;
      std::vector<BattleUnitRecord> UnitRecordList;
      FIELDS(StageRecord, UnitRecordList)
    };
    struct DebugOptionsParams {
      int StageAreaId = 0, StageId = 0;
      FIELDS(StageAreaId, StageId)
    };
    int64_t StartBattleId = 0;
    float UpTime = 0;
    UnitConst::TeamType WinTeam{};
    StageConst::FinishCondition Reason{};
    std::string BattleStatsJson;
    BattleFinishRecordParams Record;
    // DebugOptions is posted only when this is set.
    bool IsDebugOptions = false;
    DebugOptionsParams DebugOptions;
    // Keys here share one map with the fixed ones of ApplyRequest and must differ from them.
    Engine::Value::Map BattleContentParams;

   private:
    // Can be private, as the base class calls it through its own virtual declaration when the mode
    // is set.
    std::span<const BattleRequest::Method> MethodMap() const override;
  };
  struct ResponseParams {
    APIResult Result;
    StageParams::Record Stage;
    UserBattleParams UserBattle;
    // False until a reply has been applied.
    bool HasResult() const { return !Result.IsNil(); }
  };
  RequestParams Request;
  ResponseParams Response;

  Engine::Value::Map ApplyRequest() const;
  void ApplyResponse(const APIResult& reply);
};
