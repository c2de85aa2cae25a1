// The labyrinth's store, as far as other battles know it: its automatic progress may run behind their
// screens, and has to end before one of them starts.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"

class APIResult;

class LabyrinthAPI : public SceneSingleton<LabyrinthAPI> {
 public:
  bool IsPlayBackGround = false;
  static inline bool IsUpdateDate = false;  // a new day's labyrinth waits
  static void SetAPIResult(const APIResult& reply);

  // Asks whether the automatic progress is to end. True when it runs on: no battle may start.
  static Engine::Task<bool> ShowAlertBackGroundPlayingConfirmWindow(Engine::Token token);
  // For whoever is about to start a battle: asks only while the progress runs.
  static Engine::Task<bool> MayStartBattle(Engine::Token token);
  void CleanForce();
};
