// Tells of a charm: its skill and status at a level, and for one that the player owns the actions that its
// opener allows.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ArtifactIcon;
class SkillDescriptionTable;
class StatusParamView;

class ArtifactDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int artifactId, int artifactLevel);  // to look at only
  // `equipUserUnitId` is the idol for whom it was opened; 0 from the bag.
  void InitUnitEquipMode(int artifactId, Engine::Action<> onReinforced, int64_t equipUserUnitId,
                         bool canEquipReinforce, bool canEquipTakeoff, bool canEquipExchange);

 private:
  void ShowOwned();
  void OpenReinforceWindow(Engine::Action<> onReinforced);
  Engine::Task<> TakeOff();

  Engine::Ptr<Engine::Label> _txt_artifactName;
  Engine::Ptr<ArtifactIcon> _artifactIcon;
  Engine::Ptr<SkillDescriptionTable> _skillDescriptionTable;
  Engine::Ptr<StatusParamView> _statusParamView;
  Engine::Ptr<Engine::Button> _btn_takeOff, _btn_exchange, _btn_reinforce;
  Engine::Ptr<Engine::SceneObject> _obj_reinforceBadge;

  int _artifactId = 0;
  int64_t _equipUserUnitId = 0;
};
