// Drives the charm area of a page: fills it for an idol, opens its windows and tells its owner afterwards.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Equipment/GearAccess.h"

class UnitEquipArtifactView;
struct UserUnit;

class UnitReinforceArtifactEntryProcess : public Engine::Component {
 public:
  Engine::Event<bool> OnNoticeBadgeEnableChanged;  // after every fill
  // Over a battle its windows do not lead to where charms are found.
  void Construct(Engine::Ptr<UnitEquipArtifactView> view, Engine::Action<> onArtifactChanged,
                 GearAccess access, bool isOpenFromBattleScene);
  void EntryNewUnit(std::shared_ptr<UserUnit> userUnit);

 private:
  void ShowArtifact();
  void OpenArtifactMenu();

  Engine::Ptr<UnitEquipArtifactView> _equipArtifactView;
  Engine::Action<> _onArtifactChanged;
  GearAccess _access = GearAccess::VIEW;
  bool _isOpenFromBattleScene = false;
  std::shared_ptr<UserUnit> _userUnit;
};
