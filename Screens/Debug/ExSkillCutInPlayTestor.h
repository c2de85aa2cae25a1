// Plays the cut-in of any idol's ex-skill, over the screen or on the stage's monitor.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Stage/BattleAssetLoaders.h"

class BattleMonitor;
class ExSkillCutInPlayer;

class ExSkillCutInPlayTestor : public Engine::Component {
 public:
  HAS_FIELDS
  // A stage may have no monitor.
  void Construct(Engine::Ptr<ExSkillCutInPlayer> cutInPlayer, Engine::Ptr<BattleMonitor> battleMonitor);

 private:
  std::optional<int> InputUnitId() const;
  Engine::Task<> PlayOverlayCutIn();
  Engine::Task<> PlayMonitorCutIn();

  Engine::Ptr<Engine::InputField> _unitIdInput;
  Engine::Ptr<Engine::Button> _playOverlayButton, _playMonitorButton;
  UnitOverlayCutInAssetLoader _overlayCutInLoader;
  UnitMonitorCutInAssetLoader _monitorCutInLoader;
  Engine::Ptr<ExSkillCutInPlayer> _cutInPlayer;
  Engine::Ptr<BattleMonitor> _battleMonitor;
  Engine::CancelSource _overlay;
};
