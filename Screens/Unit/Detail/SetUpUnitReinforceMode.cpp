#include "Screens/Unit/Detail/SetUpUnitReinforceMode.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/Detail/SampleUnitInfoView.h"
#include "Screens/Unit/Detail/SwitchUnitControlView.h"
#include "Screens/Unit/Detail/UnitDetailSceneComponents.h"
#include "Screens/Unit/Detail/UnitGrowthSyncView.h"
#include "Screens/Unit/Equipment/UnitReinforceArtifactEntryProcess.h"
#include "Screens/Unit/Equipment/UnitReinforceEquipmentEntryProcess.h"
#include "Screens/Unit/Equipment/UnitReinforceExclusiveEquipmentEntryProcess.h"
#include "Screens/Unit/LevelUp/UnitLevelUpControlView.h"
#include "Screens/Unit/Reset/UnitResetAPI.h"
#include "Screens/Unit/Reset/UnitResetWindow.h"
#include "Screens/Unit/Skill/UnitDetailSkillEntryProcess.h"
#include "Screens/Unit/Status/UnitStatusDetailWindow.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Screens/Unit/UnitListController.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Common/Unit/UnitListSorter.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;
using AppConstData::Item::ItemId;

COMPONENT(SetUpUnitReinforceMode)
FIELDS_IN(SetUpUnitReinforceMode, Component, _levelUpEffect, _levelUpTitle, _levelUpTitleGroup,
          _rootUnitPotentialGrayout)

static constexpr float JOY_SECONDS = 1.3f, JOY_FADE_IN = .1f, JOY_FADE_OUT = .3f;

// ---------------------------------------------------------------- setting up
Task<> SetUpUnitReinforceMode::SetUp(Ptr<ScreenInstance> host, Ptr<UnitDetailSceneComponents> components,
                                     SceneParametersPtr parameters, Token cancel) {
  _sceneComponents = components;
  _sceneParameters = parameters;
  UnitNavigation::ClearFrame("UnitLevelReset");
  co_await SetUpCurrencies(cancel);
  Common::Inst()->NeedUpdateTotalPower = true;

  const auto refId = parameters->GetValue<int64_t>(PARAM_KEY_USER_UNIT_ID);
  const int refType = parameters->GetValue<int>(PARAM_KEY_TYPE);
  _unitResetAPI = parameters->GetValue("unitResetAPI", std::make_shared<UnitResetAPI>());
  components->BackButton()->OnlyOnClick(this, [this, host] { return Back(host, ScreenName::Unit); });
  components->SwitchUnitControlView()->Construct(
      UnitList(), refId, refType, [this](int64_t id, int type) -> Task<> { co_return SwitchUnit(id, type); });
  SetUpGear();
  InitializeTabState();
  SwitchUnit(refId, refType);
  if (_userUnit) SetUpButtons();
}
Task<> SetUpUnitReinforceMode::SetUpCurrencies(Token cancel) {
  auto currencies = Common::Inst()->GlobalMenu()->ResourcesView;
  currencies->object()->SetActive(true);
  currencies->EnableView(false, ItemId::FREE_GEM);
  co_await currencies->AddView({.ItemId = ItemId::UNIT_ESSENCE}, cancel, true);
  currencies->EnableView(true, ItemId::UNIT_ESSENCE);
}
std::vector<std::shared_ptr<UserUnit>> SetUpUnitReinforceMode::UnitList() const {
  if (UnitFilter::List given; _sceneParameters->TryGetValue("SortedUnitList", given)) return given;
  auto filter = GlobalUnitFilterCache::Inst().GetFilter("Unit", true);
  return UnitListSorter::GetSortedList(filter->GetUserUnitListAfterFiltering(false, true),
                                       Prefs::Load(UnitListController::PREFS_KEY_SORT, 0), 0);
}
void SetUpUnitReinforceMode::SetUpButtons() {
  auto& parts = *_sceneComponents;
  parts.StatusView()->OpenStatusDetailButton()->OnlyOnClick(this, [this] { OpenStatusDetail(); });
  parts.UnitPotentialButton()->OnlyOnClick(this, [this] { return GotoPotential(); });
  parts.UnitRankUpButton()->OnlyOnClick(this, [] { return ScreenFlows::Open(ScreenName::UnitRankUp); });
  parts.EpisodeButton()->OnlyOnClick(this, [this] {
    return UnitNavigation::GotoEpisodes(_userUnit->MstUnit()->character_id, _userUnit->unit_id);
  });
  parts.ResetMenuButton()->OnlyOnClick(this, [this] { OpenResetWindow(); });
}
void SetUpUnitReinforceMode::SetUpGear() {
  auto& parts = *_sceneComponents;
  const Action<> onChanged(this, &SetUpUnitReinforceMode::OnGearChanged);
  _equipmentEntryProcess = object()->Add<UnitReinforceEquipmentEntryProcess>();
  _equipmentEntryProcess->Construct(parts.EquipmentView(), parts.BulkEquipButtonView(), onChanged,
                                    GearAccess::EDIT);
  _artifactEntryProcess = object()->Add<UnitReinforceArtifactEntryProcess>();
  _artifactEntryProcess->Construct(parts.EquipArtifactView(), onChanged, GearAccess::EDIT,
                                   _sceneParameters->GetValue("isPrevBattleScene", false));
  _exEquipmentEntryProcess = object()->Add<UnitReinforceExclusiveEquipmentEntryProcess>();
  _exEquipmentEntryProcess->Construct(parts.ExEquipmentView(), {this, &SetUpUnitReinforceMode::ShowUnitAgain},
                                      GearAccess::EDIT);

  size_t area = 0;
  for (auto* badge : {&_equipmentEntryProcess->OnNoticeBadgeEnableChanged,
                      &_artifactEntryProcess->OnNoticeBadgeEnableChanged,
                      &_exEquipmentEntryProcess->OnNoticeBadgeEnableChanged})
    badge->Add(this, [this, area = area++](bool isOn) {
      _gearBadges[area] = isOn;
      _sceneComponents->TabMenuSwitcher()->SetButtonBadge(UnitDetailSceneComponents::Tab_Equip,
                                                          std::ranges::count(_gearBadges, true) > 0);
    });
}
// Once levels are raised in the press room, gear is what the player comes here for.
void SetUpUnitReinforceMode::InitializeTabState() {
  const bool isLevelShared = UserData::Inst().USER_LEVEL_SYNC_STATUS->IsUnlockReinforce();
  _sceneComponents->TabMenuSwitcher()->SwitchView(isLevelShared ? UnitDetailSceneComponents::Tab_Equip
                                                                : UnitDetailSceneComponents::Tab_Skill);
}

// ---------------------------------------------------------------- one idol
void SetUpUnitReinforceMode::SwitchUnit(int64_t refId, int refType) {
  auto unit = UserData::Inst().GetUserUnitContainSample(refId, refType);
  if (!unit) return;
  _sceneParameters->SetValue(PARAM_KEY_USER_UNIT_ID, refId);  // whoever comes back finds the idol seen last
  _sceneParameters->SetValue(PARAM_KEY_TYPE, refType);
  _userUnit = unit->DeepCopy();
  _unitResetAPI->IsUpdatedUnitStatus = true;
  StartLevelUpPreview(refId, unit->UserUnitRefType);
  _celebration.Cancel();
  _levelUpTitleGroup->alpha = 0;

  _sceneComponents->ShowInformationFromUnitId(_userUnit);
  ShowUnitStatus(false);
  _sceneComponents->LevelUpControlView()->ShowUnitLevelUpView(_userUnit, _userUnit->IsSample(),
                                                              _levelUpManager, [this] { OnLevelUpDone(); });
  ShowAbilities();
  ShowNotes();
  ShowWays();
  SoundManager::Inst()->StopVoice();
}
void SetUpUnitReinforceMode::ShowUnitAgain() {
  SwitchUnit(_userUnit->UserUnitRefId(), _userUnit->UserUnitRefType);
}
void SetUpUnitReinforceMode::StartLevelUpPreview(int64_t refId, int refType) {
  if (_levelUpManager) _levelUpManager->Dispose();
  _levelUpManager = std::make_shared<UnitLevelUpManager>(refId, refType);
  _levelUpManager->OnLevelUp.Add(this, [this](int level) {
    _userUnit->level = level;
    _sceneComponents->ProfileView()->Show(*_userUnit->MstUnit(), _userUnit->rank, level);
    _unitResetAPI->IsUpdatedUnitStatus = true;
  });
  _levelUpManager->OnInit.Add(this, [this, refId, refType] {
    auto granted = UserData::Inst().GetUserUnitContainSample(refId, refType);
    if (!granted) return;
    const bool isTakenBack = granted->level < _userUnit->level;
    *_userUnit = *granted;
    _sceneComponents->ProfileView()->Show(*_userUnit->MstUnit(), _userUnit);
    if (!isTakenBack) return;
    ShowUnitStatus(false);
    ShowAbilities();
  });
}
int SetUpUnitReinforceMode::GetShowUnitLevel(const UserUnit& unit, const UnitLevelUpManager& manager) {
  return unit.IsInLevelSync() || unit.IsGrowthSyncBase() ? unit.ReferenceLevel() : manager.TempLevel();
}
Status SetUpUnitReinforceMode::GetTotalStatus(const UserUnit& unit, const UnitLevelUpManager& manager) {
  return UnitStatusCalcUtil::GetTotalStatusByLevel(unit, unit.ReferenceRank(),
                                                   GetShowUnitLevel(unit, manager), unit.potential_level());
}
void SetUpUnitReinforceMode::ShowUnitStatus(bool isLevelUp) {
  _sceneComponents->StatusView()->Show(GetTotalStatus(*_userUnit, *_levelUpManager), isLevelUp);
  _sceneComponents->StatusView()->ShowLevel(GetShowUnitLevel(*_userUnit, *_levelUpManager));
}
void SetUpUnitReinforceMode::ShowAbilities() {
  _equipmentEntryProcess->EntryNewUnit(_userUnit, _userUnit->IsSample());
  _artifactEntryProcess->EntryNewUnit(_userUnit);
  _exEquipmentEntryProcess->EntryNewUnit(_userUnit);
  UnitDetailSkillEntryProcess(_sceneComponents->SkillView())
      .EntryNewUnit(*_userUnit->MstUnit(), _userUnit->ReferenceRank(),
                    GetShowUnitLevel(*_userUnit, *_levelUpManager), _userUnit->interior_skill_level(),
                    _userUnit->user_unit_id);
  _sceneComponents->SkillView()->SetBadgeActive(_userUnit.get());
}
void SetUpUnitReinforceMode::ShowNotes() {
  auto& parts = *_sceneComponents;
  parts.ShowTrust(_userUnit->MstUnit()->character_id);
  parts.SampleUnitInfoView()->object()->SetActive(_userUnit->IsSample());
  if (_userUnit->IsSample()) parts.SampleUnitInfoView()->Show(_userUnit->event_unit_id);
  const bool isGuest = _userUnit->CampId() == AppConstData::Unit::Camp::PASCUE;
  parts.GrowthSyncView()->object()->SetActive(isGuest);
  if (isGuest) parts.GrowthSyncView()->Set(_userUnit);
}
void SetUpUnitReinforceMode::ShowWays() {
  auto& parts = *_sceneComponents;
  parts.RootUnitRankUpButton()->SetActive(ContentLock::IsOpen(CONTENT_ID_UNIT_RANK_UP));
  parts.ObjUnitRankUpBadge()->SetActive(UnitBadgeUtil::CanRankUp(*_userUnit));

  parts.RootEpisodeButton()->SetActive(ContentLock::IsOpen(CONTENT_ID_THEATER_ROOM));
  parts.ObjEpisodeBadge()->SetActive(UnitBadgeUtil::ExistsUnreadEpisode(_userUnit->unit_id) ||
                                     UnitBadgeUtil::CanTrustLevelUp(_userUnit->MstUnit()->character_id));

  const bool isPotentialOpen = ContentLock::IsOpen(CONTENT_ID_UNIT_POTENTIAL);
  _rootUnitPotentialGrayout->SetActive(!isPotentialOpen);
  parts.ObjUnitPotentialBadge()->SetActive(isPotentialOpen && !_userUnit->IsSample() &&
                                           UnitBadgeUtil::CanLevelUpUnitPotential(*_userUnit));
}

// ---------------------------------------------------------------- she grows
void SetUpUnitReinforceMode::OnLevelUpDone() {
  ShowUnitStatus(true);
  _sceneComponents->SkillView()->UpdateSkillIfNeeded(_userUnit->unit_id, _userUnit->ReferenceRank(),
                                                     GetShowUnitLevel(*_userUnit, *_levelUpManager),
                                                     _userUnit->interior_skill_level());
  Celebrate(_celebration.Renew(token())).Forget();
}
void SetUpUnitReinforceMode::OnGearChanged() {
  ShowUnitStatus(false);
  _unitResetAPI->IsUpdatedUnitStatus = true;
}
// She is glad, too. While the button is held the title stays.
Task<> SetUpUnitReinforceMode::Celebrate(Token latest) {
  _levelUpEffect->Play();
  if (std::exchange(_levelUpTitleGroup->alpha, 1) < 1) _levelUpTitle->Play();
  auto& puppets = _sceneComponents->VisualView()->Puppet()->Controllers;
  auto idol = puppets.empty() ? nullptr : puppets.front();
  if (idol) idol->SetExpression("happy", JOY_FADE_IN);
  co_await Seconds(JOY_SECONDS, latest);
  if (idol) idol->SetExpression("normal", JOY_FADE_OUT);
  co_await Animate(this, 1.f, 0.f, JOY_FADE_OUT, [this](float alpha) {
    _levelUpTitleGroup->alpha = alpha;
  }).With(latest);
}

// ---------------------------------------------------------------- buttons
void SetUpUnitReinforceMode::OpenStatusDetail() {
  ShowWindow<UnitStatusDetailWindow>(GetTotalStatus(*_userUnit, *_levelUpManager),
                                     UnitStatusCalcUtil::GetTotalStatusByLevelDict(*_userUnit));
}
void SetUpUnitReinforceMode::OpenResetWindow() {
  const Action<> onReset(this, &SetUpUnitReinforceMode::ShowUnitAgain);
  ShowWindow<UnitResetWindow>(_unitResetAPI, _userUnit, onReset);
}
Task<> SetUpUnitReinforceMode::GotoPotential() {
  if (!ContentLock::Admit(CONTENT_ID_UNIT_POTENTIAL) ||
      !UnitPotentialUtil::CheckAvailable(_userUnit->Grade(), _userUnit->ReferenceRank()))
    co_return;
  co_await ScreenFlows::Open(ScreenName::UnitPotential, {{PARAM_KEY_USER_UNIT_ID, _userUnit->UserUnitRefId()},
                                                         {PARAM_KEY_TYPE, _userUnit->UserUnitRefType}});
}
