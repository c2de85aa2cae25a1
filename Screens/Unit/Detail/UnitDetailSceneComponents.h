// The parts of the idol detail screen, for the modes that fill it.
#pragma once
#include "Engine/Engine.h"

// Gathers the screen's parts in one component, so that a mode can reach them through accessors
// instead of looking them up. Work that touches several parts at once is offered as a method; the
// rest is left to the mode that asks for the part. The views are declared by name alone, which
// keeps their headers out of every mode that includes this one. A mode must include the header of
// a view before it calls anything on it.
class SampleUnitInfoView;
class SwitchUnitControlView;
class TabMenuSwitcher;
class TrustGaugeView;
class UnitBulkEquipButtonView;
class UnitDetailBattleTrialButton;
class UnitDetailScreenUIColorChanger;
class UnitEquipArtifactView;
class UnitEquipmentView;
class UnitExclusiveEquipmentView;
class UnitGrowthSyncView;
class UnitLevelUpControlView;
class UnitProfileView;
class UnitRarityView;
class UnitSkillView;
class UnitStatusView;
class UnitVisualView;
struct MstUnit;
struct UserUnit;

class UnitDetailSceneComponents : public Engine::Component {
 public:
  HAS_FIELDS
  enum { Tab_Skill, Tab_Equip };

  // Portrait, profile and rank.
  void ShowInformationFromUnitId(int unitId, int rank, int level);
  // A null record is ignored, and the screen keeps what it showed before.
  void ShowInformationFromUnitId(std::shared_ptr<UserUnit> userUnit);
  // Takes a character id, not a unit id: trust is looked up by character.
  void ShowTrust(int characterId);
  void HideOwnedUnitParts();  // all that would change an idol, or tell of the player's own

  // The accessors return the pointer itself and check nothing. Background, colour changer, rank,
  // trust parts and trial button have no accessor, as they are handled by the methods above.
  auto BackButton() const { return _backButton; }
  // Takes Tab_Skill or Tab_Equip as the argument of SwitchView. Inside this class the accessor
  // hides the class of the same name, which is why the field below is declared with a leading ::.
  auto TabMenuSwitcher() const { return _tabMenuSwitcher; }
  auto ObjTabToEquipButton() const { return _objTabToEquipButton; }
  auto VisualView() const { return _visualView; }
  auto ProfileView() const { return _profileView; }
  auto StatusView() const { return _statusView; }
  auto MaxRankAndMaxLevelView() const { return _maxRankAndMaxLevelView; }
  auto EquipmentView() const { return _equipmentView; }
  auto BulkEquipButtonView() const { return _bulkEquipButtonView; }
  auto EquipArtifactView() const { return _equipArtifactView; }
  auto ExEquipmentView() const { return _exEquipmentView; }
  // Has the same type as ExEquipmentView but is a separate view, so filling one leaves the other
  // untouched.
  auto MaxEquipmentView() const { return _maxLevelEquipmentView; }
  auto LevelUpControlView() const { return _levelUpControlView; }
  auto GrowthSyncView() const { return _unitGrowthSyncView; }
  auto SwitchUnitControlView() const { return _switchUnitControlView; }
  auto SampleUnitInfoView() const { return _sampleUnitInfoView; }
  auto SkillView() const { return _skillView; }
  // The potential, rank-up and episode buttons each come as three parts: a root to show or hide
  // the whole, the button to take clicks, and a badge that is switched on its own.
  auto RootUnitPotentialButton() const { return _rootUnitPotentialButton; }
  auto UnitPotentialButton() const { return _unitPotentialButton; }
  auto ObjUnitPotentialBadge() const { return _objUnitPotentialBadge; }
  auto RootUnitRankUpButton() const { return _rootUnitRankUpButton; }
  auto UnitRankUpButton() const { return _unitRankUpButton; }
  auto ObjUnitRankUpBadge() const { return _objUnitRankUpBadge; }
  auto RootEpisodeButton() const { return _rootEpisodeButton; }
  auto EpisodeButton() const { return _episodeButton; }
  auto ObjEpisodeBadge() const { return _objEpisodeBadge; }
  auto ResetMenuButton() const { return _resetMenuButton; }

 private:
  // The common part of both ShowInformationFromUnitId forms. It takes a reference, so the callers
  // deal with a missing unit or record first.
  void ShowPortrait(const MstUnit& unit, int rank);

  Engine::Ptr<Engine::Image> _background;
  Engine::Ptr<UnitDetailScreenUIColorChanger> _colorChanger;
  Engine::Ptr<Engine::Button> _backButton;
  Engine::Ptr<::TabMenuSwitcher> _tabMenuSwitcher;
  Engine::Ptr<Engine::SceneObject> _objTabToEquipButton;
  Engine::Ptr<UnitVisualView> _visualView;
  Engine::Ptr<UnitProfileView> _profileView;
  Engine::Ptr<UnitRarityView> _rankView;
  Engine::Ptr<UnitStatusView> _statusView;
  Engine::Ptr<Engine::SceneObject> _maxRankAndMaxLevelView, _rootTrust;
  Engine::Ptr<TrustGaugeView> _trustGaugeView;
  Engine::Ptr<Engine::Label> _textTrustLevel;
  Engine::Ptr<UnitEquipmentView> _equipmentView;
  Engine::Ptr<UnitBulkEquipButtonView> _bulkEquipButtonView;
  Engine::Ptr<UnitEquipArtifactView> _equipArtifactView;
  Engine::Ptr<UnitExclusiveEquipmentView> _exEquipmentView, _maxLevelEquipmentView;
  Engine::Ptr<UnitLevelUpControlView> _levelUpControlView;
  Engine::Ptr<UnitGrowthSyncView> _unitGrowthSyncView;
  // The leading :: is needed here and for the sample view below, because accessors of the same
  // names hide the classes.
  Engine::Ptr<::SwitchUnitControlView> _switchUnitControlView;
  Engine::Ptr<::SampleUnitInfoView> _sampleUnitInfoView;
  Engine::Ptr<UnitSkillView> _skillView;
  Engine::Ptr<Engine::Button> _unitPotentialButton, _unitRankUpButton, _episodeButton, _resetMenuButton;
  Engine::Ptr<Engine::SceneObject> _rootUnitPotentialButton, _rootUnitRankUpButton, _rootEpisodeButton;
  Engine::Ptr<Engine::SceneObject> _objUnitPotentialBadge, _objUnitRankUpBadge, _objEpisodeBadge;
  Engine::Ptr<UnitDetailBattleTrialButton> _trialButton;
};
