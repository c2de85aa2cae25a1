/*
 * Fills the parts of the detail screen that its modes share. Both forms of
 * ShowInformationFromUnitId go through ShowPortrait for background, tint, picture and rank, and
 * differ in what they give the profile: plain numbers for an idol known by id, or the player's own
 * record. ShowTrust and HideOwnedUnitParts are separate steps that a mode calls as it needs them.
 */
#include "Screens/Unit/Detail/UnitDetailSceneComponents.h"

#include "Screens/TheaterRoom/TrustGaugeView.h"
#include "Screens/Unit/Detail/SampleUnitInfoView.h"
#include "Screens/Unit/Detail/SwitchUnitControlView.h"
#include "Screens/Unit/Detail/UnitDetailBattleTrialButton.h"
#include "Screens/Unit/Detail/UnitDetailScreenUIColorChanger.h"
#include "Screens/Unit/Detail/UnitGrowthSyncView.h"
#include "Screens/Unit/Equipment/UnitBulkEquipButtonView.h"
#include "Screens/Unit/Equipment/UnitEquipArtifactView.h"
#include "Screens/Unit/Equipment/UnitEquipmentView.h"
#include "Screens/Unit/Equipment/UnitExclusiveEquipmentView.h"
#include "Screens/Unit/LevelUp/UnitLevelUpControlView.h"
#include "Screens/Unit/Skill/UnitSkillView.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UnitRarityView.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitDetailSceneComponents)
FIELDS_IN(UnitDetailSceneComponents, Component, _background, _colorChanger, _backButton, _tabMenuSwitcher,
          _objTabToEquipButton, _visualView, _profileView, _rankView, _statusView, _maxRankAndMaxLevelView,
          _rootTrust, _trustGaugeView, _textTrustLevel, _equipmentView, _bulkEquipButtonView,
          _equipArtifactView, _exEquipmentView, _maxLevelEquipmentView, _levelUpControlView,
          _unitGrowthSyncView, _switchUnitControlView, _sampleUnitInfoView, _skillView, _unitPotentialButton,
          _unitRankUpButton, _episodeButton, _resetMenuButton, _rootUnitPotentialButton,
          _rootUnitRankUpButton, _rootEpisodeButton, _objUnitPotentialBadge, _objUnitRankUpBadge,
          _objEpisodeBadge, _trialButton)

void UnitDetailSceneComponents::ShowInformationFromUnitId(int unitId, int rank, int level) {
  // An id that isn't in the master data leaves the screen as it was, with no part half changed.
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) return;
  ShowPortrait(*unit, rank);
  _profileView->Show(*unit, rank, level);
}
void UnitDetailSceneComponents::ShowInformationFromUnitId(std::shared_ptr<UserUnit> userUnit) {
  if (!userUnit) return;
  // The portrait gets ReferenceRank as a plain number, while the profile below gets the whole
  // record and can read more from it than rank and level.
  ShowPortrait(*userUnit->MstUnit(), userUnit->ReferenceRank());
  _profileView->Show(*userUnit->MstUnit(), userUnit);
}
// Background and tint both follow the camp, while the picture follows the unit, so two idols of
// one camp differ here in picture and rank alone.
void UnitDetailSceneComponents::ShowPortrait(const MstUnit& unit, int rank) {
  _background->address = UnitVisualView::BackgroundOf(unit.camp_id);
  _colorChanger->SetColor(unit.camp_id);
  _visualView->Show(unit.unit_id);
  _rankView->ShowWord(rank);
}
void UnitDetailSceneComponents::ShowTrust(int characterId) {
  // ShowCharacter does two things at once: it draws the gauge and returns the level, which becomes
  // the label's text. The label therefore can't be filled without updating the gauge.
  _textTrustLevel->text = std::to_string(_trustGaugeView->ShowCharacter(characterId));
}
void UnitDetailSceneComponents::HideOwnedUnitParts() {
  // The skill tab is opened first, because the button that leads to the equipment tab is hidden
  // next. Otherwise a player could be left on a tab whose button is gone.
  _tabMenuSwitcher->SwitchView(Tab_Skill);
  // The reset button has no root field of its own, so its parent is hidden to take its
  // surroundings along. The potential button's root isn't in this list and keeps its state.
  // Nothing in this class shows these parts again, so a mode that wants one after this call must
  // activate it itself.
  for (auto& part :
       {_objTabToEquipButton, _rootTrust, _rootUnitRankUpButton, _rootEpisodeButton,
        _resetMenuButton->object()->parent(), _switchUnitControlView->object(), _levelUpControlView->object(),
        _sampleUnitInfoView->object(), _unitGrowthSyncView->object(), _trialButton->object()})
    part->SetActive(false);
}
