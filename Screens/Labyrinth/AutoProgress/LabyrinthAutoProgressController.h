// Walks the floor without input. It only opens cells: their windows act by themselves a moment later, and it
// decides again when every walk, window and animation has ended.
#pragma once
#include "Engine/Engine.h"

class ILabyrinthWindowControl;
class LabyrinthAPI;
class LabyrinthMapManager;
class ReceiveWindow;

class LabyrinthAutoProgressController : public Engine::Component {
 public:
  static constexpr float WAIT_TIME = 1;
  void Initialize(Engine::Ptr<LabyrinthAPI> api, Engine::Ptr<LabyrinthMapManager> mapManager);
  Engine::Task<> StartAutoProgress();  // in the selected mode
  void Dispose();

 private:
  bool MayAct() const;
  void TrySelectCellEvent(bool isStart);
  Engine::Task<> ShowBackGroundResult();
  Engine::Task<> ActInWindow(Engine::Ptr<ILabyrinthWindowControl> window);
  Engine::Task<> CloseRewardWindow(Engine::Ptr<ReceiveWindow> window);
  Engine::Task<> DecideWhenQuiet(bool isStart = false);

  Engine::Ptr<LabyrinthAPI> _api;
  Engine::Ptr<LabyrinthMapManager> _mapManager;
  Engine::CancelSource _run, _nextDecision;
};
