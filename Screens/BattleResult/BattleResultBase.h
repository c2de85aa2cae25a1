// What the player sees when a battle has ended: how it went, who stood out, and the way on. The battle's mode
// adds its own part through its procedure.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Battle/Window/BattleStatsParam.h"

class BattleResultBase : public Engine::Component, public IConstructibleFromScene {
 public:
  static void Build(Engine::Ptr<Engine::Component>) {}  // it shows what the battle has brought: see Construct
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;

 protected:
  virtual bool IsWin() const = 0;
  virtual void SetupUI(SceneParameters& parameters) = 0;
  void ShowPuppet();
  void OnDestroy() override;
  Engine::Value ApiResult;
  std::vector<BattleStatsParam> _statsParamsList;

 private:
  Engine::Task<> Leave();
  Engine::Task<> OpenStats();
  Engine::Ptr<ScreenInstance> _hostScene;
  SceneParametersPtr _parameters;
};
class BattleResultWin : public BattleResultBase {
  bool IsWin() const override { return true; }
  void SetupUI(SceneParameters& parameters) override;
};
class BattleResultLose : public BattleResultBase {
  bool IsWin() const override { return false; }
  void SetupUI(SceneParameters& parameters) override;
};
