#include "Screens/Tower/TowerSceneManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Mission/MissionWindow.h"
#include "Screens/Tower/Road/TowerSkeletonVisualView.h"
#include "Screens/Tower/Road/TowerStageClearAnimationView.h"
#include "Screens/Tower/TowerAreaMapView.h"
#include "Screens/Tower/TowerCampSelectItem.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/CongratulationRankWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

FIELDS_IN(TowerSceneManager, BaseLoadWaitScreen, _backButton, _rankingButton, _questButton, _resetButton,
          _campVerticalLayout, _campSelectItemTemplate, _towerScrollView, _skeletonView, _areaMapView,
          _clearAnimationView)
REGISTER ScreenTemplate<TowerSceneManager>(ScreenName::Tower);

static constexpr auto CONGRATULATION_KEY = "TowerCongratulationWindow#checkToday";

Task<> TowerSceneManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  MstTowerStage clearedStage;
  const bool hasCleared = parameters->TryGetValue("ClearedStage", clearedStage);
  parameters->Remove("ClearedStage");
  const int congratulationRank = parameters->Take<int>("CongratulationRank");

  const int campId = parameters->GetValue("camp_id", TowerAPI::MAIN_ROAD);
  co_await _towerAPI->LoadTop(campId, hasCleared ? clearedStage.section_id : TowerAPI::CURRENT_SECTION, false)
      .With(token());
  InitCampTab();
  SetCurrentCamp(campId);
  InitButtonAndSubscription();
  _towerScrollView->Init(_towerAPI);
  _areaMapView->Init();
  const Token shown = _latestChange.Renew(token());
  (hasCleared ? PlayClear(clearedStage, congratulationRank, shown)
              : UpdateView(ScrollTargetType::TargetStage, shown))
      .Forget();

  SoundManager::Inst()->PlayHomeBGM();
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("Tower"); });
  SetPanelTitleView("タワー\nridezar", HeaderColorMode::FIELD);
  co_await Until([this] { return _areaMapView->IsLoadedAreaBg(); }, token());
}

// ---------------------------------------------------------------- buttons
void TowerSceneManager::InitButtonAndSubscription() {
  _backButton->OnlyOnClick(this, [this] { return GoBack(); });
  _rankingButton->OnlyOnClick(this, [] {
    if (ContentLock::Admit(CONTENT_ID_USER_RANKING)) ScreenFlows::Open(ScreenName::UserRanking).Forget();
  });
  _questButton->OnlyOnClick(this, [] {
    if (ContentLock::Admit(CONTENT_ID_MISSION)) ShowWindow<MissionWindow>({MissionConst::MissionType::MAIN});
  });
  _resetButton->OnlyOnClick(this, [this] {
    return ChangeArea(_currentCampId, CurrentRoad().section_id, ScrollTargetType::TargetStage);
  });

  _towerScrollView->OnStartBattle.Add(
      this, [this](int campId, int) { _towerAPI->ToBattleAsync(campId, 0, false, true).Forget(); });
  _towerScrollView->OnNextArea.Add(this, [this] {
    return ChangeArea(_currentCampId, _towerAPI->MstTowerArea.section_id + 1, ScrollTargetType::Bottom);
  });
  _towerScrollView->OnPrevArea.Add(this, [this] {
    return ChangeArea(_currentCampId, _towerAPI->MstTowerArea.section_id - 1, ScrollTargetType::Top);
  });
}
Task<> TowerSceneManager::GoBack() { return ScreenFlows::GoBack(ScreenName::Field); }
void TowerSceneManager::InitCampTab() {
  for (int campId = 0; campId < _towerAPI->CampCount; ++campId) {
    auto* road = _towerAPI->FindRoad(campId);
    if (!road) continue;
    auto tab = _campSelectItemTemplate->object()->Clone(_campVerticalLayout)->Get<TowerCampSelectItem>();
    tab->object()->name = Format("Road{0}", campId);
    tab->object()->SetActive(true);
    tab->Init(*road);
    tab->OnClick.Add(this, [this, road = *road] { OnClickTab(road); });
    _campTabs.Set(campId, tab);
  }
}
void TowerSceneManager::OnClickTab(const UserTower& road) {
  if (!road.IsUnlock()) return ContentLock::Explain(road.content_id);
  if (road.IsOpenDay()) return ChangeCamp(road.camp_id).Forget();
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(road.camp_id);
  Tell(Format("{0}のレーベルロードは\n{1}に開放されます", camp ? camp->name : "", road.open_day_text));
}

// ---------------------------------------------------------------- roads and areas
UserTower TowerSceneManager::CurrentRoad() const {
  auto* road = _towerAPI->FindRoad(_currentCampId);
  return road ? *road : UserTower{.camp_id = _currentCampId};
}
void TowerSceneManager::SetCurrentCamp(int campId) {
  _currentCampId = campId;
  _parameters->SetValue("camp_id", campId);
  for (auto& [id, tab] : _campTabs) tab->SetSelectedView(id == campId);
}
Task<> TowerSceneManager::ChangeCamp(int campId) {
  if (auto* road = _towerAPI->FindRoad(campId); road && road->CanAccess())
    co_await ChangeArea(campId, road->section_id, ScrollTargetType::TargetStage);
}
// Replies come in the order of their requests, and each is shown: the store and the picture stay alike.
Task<> TowerSceneManager::ChangeArea(int campId, int sectionId, ScrollTargetType target,
                                     bool checkOpenTower) {
  co_await _towerAPI->LoadTop(campId, sectionId, checkOpenTower).With(token());
  co_await Common::Inst()->Fade->FadeOver(token());
  SetCurrentCamp(campId);
  co_await UpdateView(target, _latestChange.Renew(token()));
}
Task<> TowerSceneManager::ShowRoad(ScrollTargetType target, int stageId, Token token) {
  _areaMapView->SetView(_currentCampId, _towerAPI->MstTowerArea);
  _rankingButton->object()->SetActive(_currentCampId == TowerAPI::MAIN_ROAD);
  _towerScrollView->SetView(CurrentRoad(), target, stageId);
  co_await _skeletonView->Init(UserData::Inst().USER_STATUS->favorite_unit_id);
  token.Check();
  _skeletonView->ResetPosition();
}
Task<> TowerSceneManager::UpdateView(ScrollTargetType target, Token token) {
  const UserTower road = CurrentRoad();
  co_await ShowRoad(target, road.next_floor_id, token);
  const bool isHere = _towerAPI->MstTowerArea.section_id == road.section_id;
  _skeletonView->SetEnable(isHere);
  if (!isHere) co_return;
  _skeletonView->PlayWaitMotion(_towerAPI->IsStageAllClear(road.camp_id));
  _towerScrollView->SetSkeletonAsChild(road.next_floor_id, _skeletonView->SkeletonTransform());
}
Task<> TowerSceneManager::PlayClear(MstTowerStage clearedStage, int congratulationRank, Token token) {
  const UserTower road = CurrentRoad();
  co_await ShowRoad(ScrollTargetType::TargetStage, clearedStage.floor_id, token);
  if (!congratulationRank && _towerAPI->IsRankedIn())
    congratulationRank = _towerAPI->UserTowerRanking.myRanking;
  if (congratulationRank) co_await OpenCongratulationWindow(congratulationRank, token);

  const bool isAllClear = _towerAPI->IsStageAllClear(road.camp_id);
  if (clearedStage.section_id != road.section_id) {
    co_await _clearAnimationView->PlayAreaClearAsync(isAllClear, token);
    co_await ChangeArea(road.camp_id, road.section_id, ScrollTargetType::TargetStage, false);
  } else {
    co_await _clearAnimationView->PlayStageClearAsync(road.floor_id, road.next_floor_id, isAllClear, token);
    _towerScrollView->SetSkeletonAsChild(road.next_floor_id, _skeletonView->SkeletonTransform());
  }
}
Task<> TowerSceneManager::OpenCongratulationWindow(int rank, Token token) {
  if (!CongratulationRankWindow::ShouldShowWindow(CONGRATULATION_KEY)) co_return;
  _skeletonView->SetEnable(false);
  co_await ShowWindow<CongratulationRankWindow>(rank, CONGRATULATION_KEY).With(token);
}
