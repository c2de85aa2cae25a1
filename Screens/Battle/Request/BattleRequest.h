// The two requests of a battle: the start, which brings the battle (or only saves a party), and the finish,
// which reports its outcome.
#pragma once
#include <functional>
#include <span>

#include "Engine/Core/Task.h"
#include "Engine/Data/Value.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Const/BattleConst.h"

class BattleFinishParams;
class BattleStartParams;

class BattleRequest {
 public:
  using Reply = APIResult;  // nil when the request got none
  using OnResponse = std::function<void(const Reply&)>;
  using OnError = NetManager::ErrorPredicate;  // claims a failure

  // Sends one request; nil when it ended without a reply. The server client does it, unless a test takes its
  // place.
  using Sender = std::function<Engine::Task<Reply>(std::string controller, std::string operation,
                                                   Engine::Value::Map, OnError)>;
  static Sender Transport;

  struct Method {
    BattleConst::StageMode mode;
    const char *controller, *operation;
  };
  // What both requests have in common: where they go depends on the stage mode.
  class BaseRequestParams {
   public:
    BattleConst::StageMode StageMode() const { return _stageMode; }
    void StageMode(BattleConst::StageMode mode);
    const std::string& ApiController() const { return _apiController; }
    const std::string& ApiOp() const { return _apiOp; }
    int StageAreaId = 1, StageId = 1;

   protected:
    ~BaseRequestParams() = default;
    virtual std::span<const Method> MethodMap() const = 0;

   private:
    std::string _apiController = "Battle", _apiOp = "startBattle";
    BattleConst::StageMode _stageMode = BattleConst::StageMode::AREA;
  };

  static Engine::Task<Reply> StartBattleAsync(std::shared_ptr<BattleStartParams> startParams,
                                              OnResponse onResponse = {}, OnError onError = {});
  static Engine::Task<Reply> FinishBattleAsync(std::shared_ptr<BattleFinishParams> finishParams,
                                               OnResponse onResponse = {}, OnError onError = {});
};
