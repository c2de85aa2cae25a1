// The stage shows one of two teams at a time: a curtain of light sweeps over it and the other team stands
// there. The mask covers all of the stage while the player's team is shown, and none of it otherwise.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Scripts/Const/UnitConst.h"

class LiveStageManager;

class Battle3dMaskPvP : public Engine::Renderer {
 public:
  ENUM_IN_CLASS(PvPMaskType, TO_PLAYER, TO_ENEMY, QUICK_PLAYER, QUICK_ENEMY)
  using TeamType = UnitConst::TeamType;

  void Init(Engine::Ptr<LiveStageManager> stage);
  void SetPvPMask(PvPMaskType type);
  TeamType DisplayTeam() const { return _displayTeam; }
  bool IsIdlePvPMask() const { return _time >= _duration; }
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;

 protected:
  void OnUpdate() override;

 private:
  void ShowTeam();
  Engine::Ptr<LiveStageManager> _stage;
  TeamType _displayTeam = TeamType::PLAYER;
  bool _isChanged = true;
  float _time = 0, _duration = 0;
};
