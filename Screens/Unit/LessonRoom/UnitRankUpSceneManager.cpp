/*
 * Runs the frame of the lesson room: it opens the wanted tab, locks those whose content is not
 * released yet, and passes badge states on to the tabs and the footer. Construct keeps the
 * parameters, into which the tab bar later writes the chosen tab. The badge flags live in
 * UserData: the two static methods work them out, while UpdateTabBadge only displays what is
 * stored, so a change in idols or diaries shows after the flag has been computed again.
 */
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/Diary/UnitDiaryRules.h"
#include "Screens/Unit/LessonRoom/UnitRankUpTabMenuSwitcher.h"
#include "Screens/Unit/TabMenuButton.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

FIELDS_IN(UnitRankUpSceneManager, BaseLoadWaitScreen, _navigationTab, _btn_return)
REGISTER ScreenTemplate<UnitRankUpSceneManager>(ScreenName::UnitRankUp);

// Checks for Common first because this also runs from OnDestroy, where Common may already be gone.
static void UpdateFooterBadge() {
  if (auto footer = Common::HasInstance() ? Common::Inst()->GlobalFooter() : nullptr)
    footer->UpdateTerritoryBadge();
}

void UnitRankUpSceneManager::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  // Never left null, since Parameters() dereferences it and the tab bar writes through it. It is
  // set before the base Construct, which receives the same object.
  _parameters = parameters ? parameters : std::make_shared<SceneParameters>();
  UnitNavigation::ClearFrame({});
  BaseLoadWaitScreen::Construct(hostScene, _parameters);
}
Task<> UnitRankUpSceneManager::Init(SceneParametersPtr parameters) {
  _btn_return->OnlyOnClick(this, &UnitRankUpSceneManager::OnClickButton_Return);
  if (!OpenDay::IsToday(AppConstData::SharedPrefsKey::RANK_UP_SCENE_OPEN_DAY))
    OpenDay::SetToday(AppConstData::SharedPrefsKey::RANK_UP_SCENE_OPEN_DAY);
  // A Mode serves as an index into the tab bar's list, so the order of the enum must match the
  // order of the tabs there. Without a mode in the parameters the room opens on RankUp, index 0.
  co_await _navigationTab->SwitchView(parameters->GetValue(PARAM_KEY_MODE, int(Mode::RankUp)), this);
  // The locks replace the tap handlers that the tab bar gave its buttons on creation. RankUp gets
  // no lock here.
  LockUnlessReleased(Mode::UnitDiary, CONTENT_ID_UNIT_DIARY);
  LockUnlessReleased(Mode::JobBuff, CONTENT_ID_JOB_BUFF);
  LockUnlessReleased(Mode::GloryBuff, CONTENT_ID_PVP_GLORY_BUFF);
  SoundManager::Inst()->PlayHomeBGM();
  SetPanelTitleView("レッスンルーム", HeaderColorMode::TERRITORY);
}
void UnitRankUpSceneManager::LockUnlessReleased(Mode tab, int contentId) {
  if (ContentLock::IsOpen(contentId)) return;
  // With trigger values 3 and 12 the label reads "ストーリー3-12" and, below it, that clearing this
  // releases the tab. If no row matches the content id, the tab is locked all the same, with an
  // empty label.
  auto* release =
      MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(&MstContentRelease::content_id, contentId);
  std::string condition =
      release ? Format("ストーリー{0}-{1}\nクリアで解放", release->trigger_value_1, release->trigger_value_2)
              : "";
  _navigationTab->SetTabMenuButtonEvent(
      int(tab), [contentId] { ContentLock::Explain(contentId); }, std::move(condition));
}

Task<> UnitRankUpSceneManager::OnClickButton_Return() {
  UpdateFooterBadge();
  auto changer = ScreenChanger::Current();
  // With no current ScreenChanger the way back leads through the scene changer. The first screen
  // is set before the return, so that Main has it when it starts.
  if (!changer) {
    Common::Inst()->SceneChanger->SetParam(MainSceneHost::FirstSceneKey, ScreenName::Territory);
    Common::Inst()->SceneChanger->ReturnPrevScene("Main");
    co_return;
  }
  co_await ScreenFlows::GoBack(ScreenName::Territory);
}
// Covers the ways out that don't pass through the return button.
void UnitRankUpSceneManager::OnDestroy() { UpdateFooterBadge(); }

void UnitRankUpSceneManager::UpdateTabBadge() {
  UpdateFooterBadge();
  // A closed tab is skipped, not switched off: its badge stays as it was.
  auto show = [this](Mode tab, int contentId, bool isActive) {
    if (ContentLock::IsOpen(contentId)) _navigationTab->SetBadgeActive(int(tab), isActive);
  };
  auto& user = UserData::Inst();
  show(Mode::RankUp, CONTENT_ID_UNIT_RANK_UP, user.IsUnitRankUpBadgeActive);
  show(Mode::UnitDiary, CONTENT_ID_UNIT_DIARY, user.IsUnitDiaryBadgeActive);
  show(Mode::JobBuff, CONTENT_ID_JOB_BUFF, user.IsJobBuffBadgeActive);
  show(Mode::GloryBuff, CONTENT_ID_PVP_GLORY_BUFF, user.IsPvpGloryBuffBadgeActive);
}
void UnitRankUpSceneManager::UpdateUnitRankUpBadgeActive() {
  auto& user = UserData::Inst();
  // With no idols loaded the flag keeps its former value instead of turning false.
  if (user.USER_UNIT_LIST.empty()) return;
  // Fetched once and shared by the checks of all idols and of the crystals themselves.
  const auto crystals = UtilRankUp::GetOwnedCrystals();
  auto canRankUp = [&](auto& unit) {
    // PASCUE idols don't light this badge, whatever crystals are owned.
    return unit->CampId() != AppConstData::Unit::Camp::PASCUE && UtilRankUp::IsEnableRankUp(crystals, *unit);
  };
  // One idol that can rise is enough, and the crystals are then not examined; they matter only
  // when no idol qualifies.
  user.IsUnitRankUpBadgeActive =
      std::ranges::any_of(user.USER_UNIT_LIST, canRankUp) || UtilRankUp::IsExistCanRankUpItem(crystals);
}
void UnitRankUpSceneManager::UpdateUnitDiaryBadgeActive() {
  // The last argument is a projection: HasDiaryBadge receives the diary_id of each row, not the
  // row.
  UserData::Inst().IsUnitDiaryBadgeActive = std::ranges::any_of(
      MasterData::Inst().MASTER_UNIT_DIARY, UnitDiaryRules::HasDiaryBadge, &MstUnitDiary::diary_id);
}
