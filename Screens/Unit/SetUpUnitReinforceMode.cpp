/*
 * Runs the screen on which a unit is looked at and levelled up. SetUp() prepares the shared menu
 * and the switcher, then shows the first unit through SwitchUnit(), which later switches use as
 * well. SwitchUnit() makes a working copy and a new level-up manager, and the status, skill and
 * level-up views are filled from these two. Finished level-ups come back through OnLevelUpDone(),
 * which refreshes the numbers and starts the celebration.
 */
#include "Screens/Unit/SetUpUnitReinforceMode.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/SampleUnitInfoView.h"
#include "Screens/Unit/Skill/UnitDetailSkillEntryProcess.h"
#include "Screens/Unit/SwitchUnitControlView.h"
#include "Screens/Unit/UnitDetailSceneComponents.h"
#include "Screens/Unit/UnitFilter.h"
#include "Screens/Unit/UnitLevelUpControlView.h"
#include "Screens/Unit/UnitListController.h"
#include "Screens/Unit/UnitListSorter.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/InfoWindow.h"
#include "Scripts/Const/FadeHandler.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using AppConstData::Item::ItemId;

Task<> SetUpUnitReinforceMode::SetUp(Ptr<ScreenInstance> host, Ptr<UnitDetailSceneComponents> components,
                                     SceneParametersPtr parameters) {
  // Stored before anything else, because UnitList(), Back() and SwitchUnit() below all read these
  // members.
  _sceneComponents = components;
  _screenChanger = host->SceneChanger;
  _sceneParameters = parameters;
  auto hub = Common::Inst();
  hub->GlobalMenu()->SlideOutUI();
  hub->GlobalFooter()->SlideOutUI();
  hub->GlobalMenu()->SetHelpButton([] { InfoWindow::Create("UnitLevelReset"); });
  auto currencies = hub->GlobalMenu()->ResourcesView;
  currencies->object()->SetActive(true);
  currencies->EnableView(false, int(ItemId::FREE_GEM));
  // Waits for the essence view to be added, so that there is one to enable on the next line.
  co_await currencies->AddView({.ItemId = int(ItemId::UNIT_ESSENCE)}, token(), true);
  currencies->EnableView(true, int(ItemId::UNIT_ESSENCE));
  hub->NeedUpdateTotalPower = true;

  const auto refId = parameters->GetValue<int64_t>(PARAM_KEY_USER_UNIT_ID);
  const int refType = parameters->GetValue<int>(PARAM_KEY_TYPE);
  // The handlers capture this component, which is also named as their owner.
  components->BackButton->OnlyOnClick(this, [this] { return Back(); });
  components->SwitchUnitControlView->Construct(UnitList(), refId, refType,
                                               [this](int64_t id, int type) { return SwitchUnit(id, type); });
  co_await SwitchUnit(refId, refType);
}
std::vector<std::shared_ptr<UserUnit>> SetUpUnitReinforceMode::UnitList() const {
  // A list handed over by the caller wins, so switching keeps to its order. Without one the list
  // is built from the cached filter and the saved sort key, which is 0 if none was saved.
  if (_sceneParameters->ContainsKey("SortedUnitList"))
    return _sceneParameters->GetValue<std::vector<std::shared_ptr<UserUnit>>>("SortedUnitList");
  auto filter = GlobalUnitFilterCache::Inst().GetFilter("Unit", true);
  return UnitListSorter::GetSortedList(filter->GetUserUnitListAfterFiltering(false, true),
                                       Prefs::Load(UnitListController::PREFS_KEY_SORT, 0), 0);
}
void SetUpUnitReinforceMode::OnDestroy() {
  // At shutdown the singletons may be gone before this component, so each is checked before use.
  if (SoundManager::HasInstance()) SoundManager::Inst()->StopVoice(.1f);
  if (!Common::HasInstance()) return;
  // The menu is shared with other screens, so the currencies changed in SetUp() are reset.
  if (auto menu = Common::Inst()->GlobalMenu()) menu->ResourcesView->ResetResourceView();
}
Task<> SetUpUnitReinforceMode::Back() {
  int screen = 0;
  // A screen named in the parameters is opened directly; otherwise the way leads back to the
  // stacked unit scene. Both wait for the fade-out first, so the change happens behind it.
  if (_sceneParameters->TryGetValue("backSceneIdFromDetail", screen)) {
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName(screen));
    _screenChanger->Execute(screen);
    co_return;
  }
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Unit,
                                                    FadeHandler::TRANTION_TYPE_BACK_TO_STACKS);
  _screenChanger->BackToStackedScene(int(ScreenName::Unit));
}

Task<> SetUpUnitReinforceMode::SwitchUnit(int64_t refId, int refType) {
  _sceneParameters->SetValue(PARAM_KEY_USER_UNIT_ID, refId);  // whoever comes back finds the idol seen last
  _sceneParameters->SetValue(PARAM_KEY_TYPE, refType);
  auto unit = UserData::Inst().GetUserUnitContainSample(refId, refType);
  // The parameters already name the new unit here, but the display stays as it was.
  if (!unit) co_return;
  _userUnit = unit->DeepCopy();
  _levelUpManager = std::make_shared<UnitLevelUpManager>(refId, refType);
  // Writes the level only to the working copy, not to the unit in UserData.
  _levelUpManager->OnLevelUp.Add(this, [this](int level) { _userUnit->level = level; });
  // Reloads the unit from UserData once the manager reports OnInit. The manager is captured
  // weakly, as a shared pointer in its own handler would keep it alive forever. Comparing it with
  // _levelUpManager drops a late call for a unit that has since been switched away. The copy is
  // overwritten in place, so whoever shares _userUnit goes on seeing the same object.
  _levelUpManager->OnInit.Add(this, [this, refId, refType, manager = std::weak_ptr(_levelUpManager)] {
    auto now = UserData::Inst().GetUserUnitContainSample(refId, refType);
    if (!now || manager.lock() != _levelUpManager) return;
    *_userUnit = *now;
    ShowUnitStatus(false);
  });

  auto& parts = *_sceneComponents;
  auto& master = *_userUnit->MstUnit();
  const bool isSample = _userUnit->IsSample();
  // Cancelled before the title is hidden, since a celebration still fading would go on writing its
  // alpha.
  _celebration.Cancel();
  parts.LevelUpTitleGroup->alpha = 0;
  // The camp number is padded to two digits: 3 gives gacha_label_bg03.png.
  parts.Background->address = Format("Gacha/Bg/gacha_label_bg{0:D2}.png", master.camp_id);
  parts.VisualView->Show(_userUnit->unit_id);
  parts.ProfileView->SetUnitInfo(master);
  parts.ProfileView->ShowRank(_userUnit->ReferenceRank());
  ShowUnitStatus(false);
  parts.LevelUpControlView->ShowUnitLevelUpView(_userUnit, isSample, _levelUpManager,
                                                [this] { OnLevelUpDone(); });
  ShowSkills();
  // The row is hidden again for a unit of the player's own, as the one shown before may have been
  // a lent one.
  parts.SampleUnitInfoView->object()->SetActive(isSample);
  if (isSample) parts.SampleUnitInfoView->Show(_userUnit->event_unit_id);
  SoundManager::Inst()->StopVoice(.1f);
}
void SetUpUnitReinforceMode::ShowSkills() {
  UnitDetailSkillEntryProcess(_sceneComponents->SkillView)
      .EntryNewUnit(*_userUnit->MstUnit(), _userUnit->ReferenceRank(),
                    GetShowUnitLevel(*_userUnit, *_levelUpManager), _userUnit->interior_skill_level(),
                    _userUnit->user_unit_id);
  _sceneComponents->SkillView->SetBadgeActive(_userUnit.get());
}

// Either sync flag selects the reference level; otherwise the manager's temporary level counts.
// With ReferenceLevel() 20 and TempLevel() 12, a synced unit shows 20 and any other 12.
int SetUpUnitReinforceMode::GetShowUnitLevel(const UserUnit& unit, const UnitLevelUpManager& manager) {
  return unit.IsInLevelSync() || unit.IsGrowthSyncBase() ? unit.ReferenceLevel() : manager.TempLevel();
}
// Takes the level from GetShowUnitLevel(), so the status always belongs to the level shown beside
// it.
Status SetUpUnitReinforceMode::GetTotalStatus(const UserUnit& unit, const UnitLevelUpManager& manager) {
  return UnitStatusCalcUtil::GetTotalStatusByLevel(unit, unit.ReferenceRank(),
                                                   GetShowUnitLevel(unit, manager));
}
void SetUpUnitReinforceMode::ShowUnitStatus(bool isLevelUp) {
  _sceneComponents->StatusView->Show(GetTotalStatus(*_userUnit, *_levelUpManager), isLevelUp);
  _sceneComponents->StatusView->ShowLevel(GetShowUnitLevel(*_userUnit, *_levelUpManager));
}
// Updates the skills in place instead of entering the unit anew as ShowSkills() does. The
// celebration is not awaited, so the level-up view is not held up by it.
void SetUpUnitReinforceMode::OnLevelUpDone() {
  ShowUnitStatus(true);
  _sceneComponents->SkillView->UpdateSkillIfNeeded(_userUnit->unit_id, _userUnit->ReferenceRank(),
                                                   GetShowUnitLevel(*_userUnit, *_levelUpManager),
                                                   _userUnit->interior_skill_level());
  Celebrate(_celebration.Renew(token())).Forget();
}
// She is glad, too. While the button is held the title stays.
Task<> SetUpUnitReinforceMode::Celebrate(Token token) {
  auto parts = _sceneComponents;
  auto group = parts->LevelUpTitleGroup;
  parts->LevelUpEffect->Play();
  // A title that is fully visible is left alone, so quick level-ups do not restart it. One that
  // has faded to .5 is brought back to 1 and played again.
  if (group->alpha < 1) {
    group->alpha = 1;
    parts->LevelUpTitle->Play();
  }
  auto puppet = parts->VisualView->Puppet();
  // Without a controller only the effect and the title celebrate.
  auto idol = puppet->Controllers.empty() ? nullptr : puppet->Controllers[0];
  if (idol) idol->SetExpression("happy", .1f);
  // The title stands for 1.3 seconds and then fades for .3, about 1.6 in all unless the token is
  // cancelled.
  co_await Seconds(1.3, token);
  if (idol) idol->SetExpression("normal", .3f);
  co_await Animate(this, 1.f, 0.f, .3f, [group](float a) { group->alpha = a; }).With(token);
}
