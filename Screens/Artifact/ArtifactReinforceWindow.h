// Raises a charm by a level, and shows its row of wearers, in which idols are added and taken off.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ArtifactIcon;
class CurrencyFluctuationView;
struct MstArtifact;
class SkillDescriptionTable;
class StatusComparisonView;
class UnitListIcon;

class ArtifactReinforceWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int artifactId, Engine::Action<> onReinforced);
  // The charm level at which a slot, counted from 1, is open; nullopt if no row of the unlock
  // table reaches that far.
  static std::optional<int> LevelThatOpens(int slotNumber);

 private:
  // Needs _mstArtifact; call it after a change to user data that this window should show.
  void Refresh();
  void ShowSlots(int level);
  void ShowPreview(int level);
  void ShowMaterials(int level);
  Engine::Task<> AskTakeOff(int64_t userUnitId);
  Engine::Task<> LevelUp();

  Engine::Ptr<Engine::Label> _txtName, _txtCurrentLevel, _txtCurrentSlotAmount, _txtNextLevel,
      _txtNextSlotAmount;
  Engine::Ptr<ArtifactIcon> _artifactIcon;
  // The slots that the scene has room for; those past the charm's max_slot_num are hidden.
  std::vector<Engine::Ptr<UnitListIcon>> _unitIcons;
  Engine::Ptr<StatusComparisonView> _statusView;
  Engine::Ptr<SkillDescriptionTable> _skillDescriptionTable;
  Engine::Ptr<CurrencyFluctuationView> _useGoldView, _useMaterialView;
  Engine::Ptr<Engine::Button> _btn_history, _btnExecute;
  std::vector<Engine::Ptr<Engine::SceneObject>> _levelMaxOnObjects, _levelMaxOffObjects;

  // Points to a row of the master data and is not owned here; null until Init has found the charm.
  const MstArtifact* _mstArtifact = nullptr;
  Engine::Action<> _onReinforced;
};
