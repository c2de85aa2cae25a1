// What both result screens do: they read the finish reply, let an idol speak, offer the statistics, and hand
// their canvas to the procedure of the battle's mode, which adds its own content (see result.template).
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Battle/BattleResultOrder.h"
#include "Scripts/Common/MasterData/MstUnit.h"

class BattleResultBase : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  Engine::Ptr<Engine::Label> Headline;  // for modes in which a loss is no failure
  Engine::Ptr<Engine::Button> ButtonStats() const { return _buttonStats; }
  const std::vector<BattleStatsParam>& StatsParamsList() const { return _order.stats; }

 protected:
  virtual void SetupUI(const BattleResultOrder& order) = 0;
  // Without a procedure the screen shows a way back of its own.
  void InvokeResultProc(const BattleStartParams::ResultProc& proc);
  void SetupStatsButton(bool isClear);
  void OnDestroy() override;

  const APIResult& ApiResult() const { return _order.reply; }
  MstUnitSerif ResultUnitVoice;

 private:
  Engine::Task<> PlayResultVoice();
  Engine::Task<> Leave();

  Engine::Ptr<Engine::Canvas> _canvas;
  Engine::Ptr<Engine::Button> _buttonStats, _buttonNext;
  BattleResultOrder _order;
};
