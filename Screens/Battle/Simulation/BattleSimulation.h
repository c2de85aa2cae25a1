// One battle as a plain value machine: start records, definitions and commands go in; units, records and a
// result come out. Watched, skipped, in the background or replayed, the same seed and the same orders give
// the same battle.
#pragma once
#include <deque>
#include <memory>
#include <vector>

#include "Engine/Core/Errors.h"
#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Simulation/BattleArena.h"
#include "Screens/Battle/Simulation/BattleRandom.h"
#include "Screens/Battle/Simulation/BattleStageStatus.h"

class APIResult;

class BattleMasters;
class BattleUnit;
class BattleView;
class ExSkillUnitAction;
class StateEffectGlobalManager;

class BattleSimulation {
 public:
  // The time of one tick, the same for every battle and device: replays rest on it.
  static constexpr float FIXED_DELTA_TIME = 0.02f;
  static constexpr float MAX_UP_TIME = 3600;  // a battle that has not ended by then never will

  struct StartRecords {
    StageParams::Record Stage;
    UserBattleParams UserBattle;
    std::vector<UnitParams::Record> UnitList;
    void Apply(const APIResult& reply);
  };
  struct OrderExSkillActionInfo {
    ExSkillUnitAction* UnitAction;
    bool IsForce, IsConsumeSp, IsSkipChanting;
    void Invoke() const;
  };

  BattleSimulation(const StartRecords& start, const BattleMasters& masters, const BattleConfig& config,
                   const BattleStageConfig& stageConfig, const BattleUnitConfig& unitConfig);
  ~BattleSimulation();
  BattleSimulation(const BattleSimulation&) = delete;

  BattleArena Arena;
  const BattleConfig Config;
  const BattleStageConfig StageConfig;
  const BattleUnitConfig UnitConfig;
  const BattleMasters& Masters;
  const BattleSettingsParams Settings;
  const bool IsReplay;
  BattleRandom Random;
  BattleStageStatus StageStatus;
  std::unique_ptr<StateEffectGlobalManager> StateEffectGlobal;
  // In ascending battle unit id; the admin unit comes first and belongs to neither side.
  std::vector<BattleUnit*> BattleUnitList, FieldBattleUnitList, PlayerBattleUnitList, EnemyBattleUnitList;
  BattleUnit* AdminUnit = nullptr;
  BattleView* View = nullptr;  // none unless somebody watches; see Shown
  bool IsBackground = true;
  bool IsAutoExSkill = false;
  bool IsLockedFixedUpdateByOrderExSkillAction = false;
  int ExSkillRelayCount = 0;

  // The battle from its first event to its result, one step at a time.
  void Start();
  void OnFixedUpdateAsPlaying(float deltaTime);  // one tick
  void OnFinishLine();
  void OnFinishRecord();
  bool IsPlaying() const;  // a tick would advance the battle
  bool IsSkip() const { return StageStatus.Process == StageConst::StageProcess::SKIP; }
  bool IsBackgroundOrSkip() const { return IsBackground || IsSkip(); }
  // Plays the rest of the battle at once; false when it does not end within MAX_UP_TIME.
  bool PlayToEnd();
  // The view while there is something to see, else none.
  BattleView* Shown() const { return View && !IsBackgroundOrSkip() ? View : nullptr; }
  // Tells that view something. What it throws is reported and leaves the tick whole; the answer is false
  // then.
  bool Show(auto&& tell) const { return Tell(Shown(), tell); }
  // The same for an end or a change that lasts: the view hears of it while nobody looks, too, or what was
  // before would stay on show.
  void ShowEnd(auto&& tell) const { Tell(View, tell); }

  void AddOrderExSkillAction(ExSkillUnitAction& unitAction, bool isForce, bool isConsumeSp,
                             bool isSkipChanting);
  void ClearOrderExSkillAction();
  void EndCutIn() { IsLockedFixedUpdateByOrderExSkillAction = false; }  // the battle goes on without it
  bool ChageFever(int feverValue);                                      // whether the fever has started
  void UpdateTargetPriorityRank();
  static void UpdateTargetPriorityRank(const std::vector<BattleUnit*>& unitList);
  void UpdateStageEffect();

  // A number for everything that decides how the battle goes on: equal battles give equal digests at every
  // tick.
  uint64_t Digest() const;

 private:
  bool JudgeFinish();
  static bool Tell(BattleView* view, auto&& tell) {
    try {
      if (view) tell(*view);
      return true;
    } catch (...) {
      Engine::Errors::Report(std::current_exception());
      return false;
    }
  }
  bool UpdateOrderExSkill(float deltaTime);
  void UpdateFever(float deltaTime);
  BattleUnit* AddUnit(UnitConst::TeamType team, UnitConst::UnitCategory category, int slotId,
                      const UnitParams::Record& data);

  std::vector<std::unique_ptr<BattleUnit>> _units;
  std::deque<OrderExSkillActionInfo> _orderExSkillActionList;
  std::optional<OrderExSkillActionInfo> _orderExSkillAction;
  float _orderExSkillActionDelay = 0;
  // For who outlives it.
  const std::shared_ptr<BattleSimulation*> _self = std::make_shared<BattleSimulation*>(this);
};
