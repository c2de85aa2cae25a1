// What the map, the windows and the store tell automatic progress, and what makes it wait.
#pragma once
#include "Engine/Engine.h"

class ReceiveWindow;

class ILabyrinthWindowControl {
 public:
  virtual ~ILabyrinthWindowControl() = default;
  virtual void ExecuteAutoProcess() = 0;  // acts as the player would, without input
};

template <class... T>
struct LabyrinthAutoProgressEvent {
  Engine::Event<T...> OnEvent;
};

struct LabyrinthAutoProgressEventHandler {
  LabyrinthAutoProgressEvent<bool> OnUnitMove;  // true when a walk begins
  LabyrinthAutoProgressEvent<Engine::Ptr<ILabyrinthWindowControl>> OnOpenLabyrinthWindow;
  LabyrinthAutoProgressEvent<> OnReceiveCatalystReward;
  // None when there was nothing to show.
  LabyrinthAutoProgressEvent<Engine::Ptr<ReceiveWindow>> OnOpenReceiveRewardWindow;
  bool IsAwaitConfirmWindow = false, IsAwaitFloorChangedAnimation = false;
};
