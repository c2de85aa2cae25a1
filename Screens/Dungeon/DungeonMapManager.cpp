#include "Screens/Dungeon/DungeonMapManager.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Dungeon/DungeonAPI.h"
#include "Screens/Dungeon/DungeonMapSceneView.h"
#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/Dungeon/DungeonUIAnimationController.h"
#include "Screens/Dungeon/Event/DungeonEvent_ADV.h"
#include "Screens/Dungeon/Event/DungeonMapStories.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonMapTouch.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonEnemyObj.h"
#include "Screens/Dungeon/Object/DungeonUnitObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonCastleGate.h"
#include "Screens/Dungeon/Window/DungeonCatalystWindow.h"
#include "Screens/Dungeon/Window/DungeonChallengeWindow.h"
#include "Screens/Dungeon/Window/DungeonMessageWindow.h"
#include "Screens/Dungeon/Window/DungeonStoryLogWindow.h"
#include "Screens/Dungeon/Window/DungeonUnitListWindow.h"
#include "Screens/EventScenario/Mission/DungeonScenarioMissionWindow.h"
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardWindow.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/BattleConst.h"
#include "Scripts/Const/CatalystConst.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

FIELDS_IN(DungeonMapManager, BaseLoadWaitScreen, Map, PlayerUnit, CameraController, Stories, ResourceLoader,
          _dungeonMapSceneView, _uiAnimationController, _touch, _imageBG, _spGroundFrame, _groundFadeToTime,
          _groundFadeEndTime)
REGISTER ScreenTemplate<DungeonMapManager>(ScreenName::Dungeon);

static constexpr auto KEY_PARTY = "UserDungeonUserUnit";

static void SetParty(const APIResult& reply) {
  UserData::Inst().USER_DUNGEON_USER_UNIT_LIST = reply[KEY_PARTY].As<RecordList<UserDungeonUserUnit>>();
}

// ---------------------------------------------------------------- entering
Task<> DungeonMapManager::Init(SceneParametersPtr parameters) {
  constexpr int DEFAULT_MUSIC = 15;
  Model.SetDungeonId(parameters->GetValue("dungeonId", 1));
  Common::Inst()->Fade->SetNowLoadingFlag(true);
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  _dungeonMapSceneView->AttachUIPart(DungeonScenarioAPI::Create());
  SetSubscribe();

  const bool isStartEvent = co_await LoadData();
  co_await ResourceLoader->LoadGimmickRequiredInMap(Model.MstDungeonObjList, Model.MstMap.detail, true);
  SoundManager::Inst()->PlayBGM(Model.MstDungeon.music_id < 1 ? DEFAULT_MUSIC : Model.MstDungeon.music_id);
  ImageAttach::Load(_imageBG, ImageAttach::Hide::COLOR, Model.MstDungeon.bg_path);
  co_await BuildMap();
  HandleWin(*parameters);
  SetupButtons();
  co_await Common::Inst()->Fade->Reveal(token());

  SetTitleAndHelp();
  if (auto start = PlayerUnit->CurrentCell()->GetStartAdvEvent(); start && isStartEvent)
    start->ExecuteStartEvent(*this);
  if (Model.MstDungeon.IsScenario()) SetupChronicle();
  _hasFinishedLoad = true;
  _touch->Init(this);
}
Task<bool> DungeonMapManager::LoadData() {
  const APIResult reply =
      co_await Server::Change("Dungeon", "dungeonStart", {{"dungeon_id", Model.DungeonID}}).With(token());
  Model.SetData(reply);
  if (!Model.MstDungeon.dungeon_id) throw DataError("the server has sent no dungeon");
  Model.SetHelperUnits(reply);
  SetParty(reply);
  if (Model.MstDungeon.IsScenario()) {
    DungeonScenarioAPI::Inst().GetResult(reply);
    DungeonScenarioAPI::Inst().MstDungeon = Model.MstDungeon;
    DungeonScenarioAPI::Inst().dungeonID = Model.DungeonID;
  } else if (Model.MstDungeon.IsSample()) {
    auto& master = MasterData::Inst();
    master.MASTER_DUNGEON_SAMPLE_DUNGEON_UNIT_LIST =
        reply["MstDungeonSampleDungeonUnit"].As<Table<MstDungeonSampleDungeonUnit>>();
    master.MASTER_DUNGEON_SAMPLE_DUNGEON_UNIT_LIST_BY_ENEMY_ID =
        master.MASTER_DUNGEON_SAMPLE_DUNGEON_UNIT_LIST;
  }
  co_return reply["IsStartEvent"].Or(0) > 0;
}
Task<> DungeonMapManager::BuildMap() {
  const UserDungeonPoint place{Model.UserDungeon.player_x, Model.UserDungeon.player_y};
  Stories->Init(this);
  Map->CreateMap(this, Model.MstMap.detail);
  for (auto& idol : Map->ObjUnitList) idol->Load().Forget();
  co_await PlayerUnit->Init(this, place, Model.MstDungeon.unit_id);
  CameraController->Init(this);
  Map->ReleaseCell(place.x, place.y);
}
void DungeonMapManager::HandleWin(SceneParameters& parameters) {
  if (!parameters.Take("is_dungeon_win", false)) return;
  if (auto cell =
          Map->GetCell(parameters.GetValue("dungeon_cell_x", 0), parameters.GetValue("dungeon_cell_y", 0)))
    if (auto enemy = cell->DungeonObj.As<DungeonEnemyObj>()) enemy->WinBattle();
  if (auto text = CatalystConst::GetWinResultText(BattleConst::StageMode::DUNGEON, Model.DungeonID);
      !text.empty())
    DungeonMessageWindow::Create(std::move(text));
}
void DungeonMapManager::SetSubscribe() {
  auto refreshCameras = [](auto...) { Common::Inst()->RefreshCameraList(); };
  DungeonAPI::OnOpenPartyEditScene.Add(this, refreshCameras);
  DungeonAPI::OnChangedLiveSkipMode.Add(this, refreshCameras);
  DungeonAPI::OnChangedByResultScene.Add(this, refreshCameras);
  DungeonAPI::OnBackScenePartyToDungeon.Add(this, refreshCameras);
  DungeonAPI::OnUseGimmickId.Add(this,
                                 [this](int objectId) { return _uiAnimationController->Play(objectId); });
  DungeonAPI::OnUpdateUserUnitIcon.Add(this, [](Ptr<Element> item, const std::shared_ptr<UserUnit>& unit) {
    const auto icon = item->Get<UnitListIconAddHpAndSpBar>();
    if (!icon || !unit) return;
    for (auto& member : UserData::Inst().USER_DUNGEON_USER_UNIT_LIST)
      if (auto own = member->UserUnit();
          own->UserUnitRefId() == unit->UserUnitRefId() && own->UserUnitRefType == unit->UserUnitRefType)
        return icon->SetGauge(member->hp, member->sp, false);
    icon->SetGauge(UnitListIconAddHpAndSpBar::FULL_HP, 0, false);
  });
}

// ---------------------------------------------------------------- buttons
void DungeonMapManager::SetTitleAndHelp() {
  DungeonMapSceneView::SetTitleText(Model.MstDungeon.category, Model.MstDungeon.name);
  DungeonMapSceneView::SetHelpButton(Model.MstDungeon.category);
}
void DungeonMapManager::SetupButtons() {
  auto& view = *_dungeonMapSceneView;
  view.OnClickBackSceneButton().Add(this, &DungeonMapManager::GotoPrevScene);
  view.OnClickCatalystButton().Add(this, [this] { DungeonCatalystWindow::Create(Model.DungeonID); });
  view.OnClickUnitConfirmButton().Add(this, [this] { DungeonUnitListWindow::Create(Model.MstDungeon); });
  view.OnClickStoryLogButton().Add(this, [this] { ShowWindow<DungeonStoryLogWindow>(this); });
  view.OnClickMenuButton().Add(this, &DungeonMapManager::OpenChallengeWindow);
  view.HideButtons();
  view.SetActiveRootMenu(true);
  if (Model.MstDungeon.IsSample()) view.HideRootFooter();

  auto showProgress = [this](auto...) {
    _dungeonMapSceneView->SetRewardProgress(Model.GetRewardProgressCount());
    _dungeonMapSceneView->SetRewardRareProgress(Model.GetRewardProgressRareCount());
  };
  showProgress();
  Model.OnReceivedReward.Add(this, showProgress);
}
void DungeonMapManager::SetupChronicle() {
  auto& view = *_dungeonMapSceneView;
  view.ShowRewardButton();
  view.OnClickRewardButton().Add(
      this, [] { ShowWindow<EventScenarioGiftPackRewardWindow>(DungeonScenarioAPI::Inst().EventID); });
  view.ShowMissionButton();
  view.OnClickMissionButton().Add(this, [] { ShowWindow<DungeonScenarioMissionWindow>(true); });
  if (!Map->ObjCastleGate || !std::exchange(DungeonScenarioAPI::Inst().IsOpenGate, false)) return;
  Map->ObjCastleGate->LoadCastleGate(false);
  Map->ObjCastleGate->Inactivate().Forget();
}
void DungeonMapManager::OpenChallengeWindow() {
  const bool isChronicle = Model.MstDungeon.IsScenario();
  const DungeonChallengeWindow::WindowParam param{
      .MstDungeon = Model.MstDungeon,
      .IsPlayDungeon = true,
      .EventID = isChronicle ? DungeonScenarioAPI::Inst().EventID : 0,
      .Rewards = Model,
      .OnResultNo = {
          this, [this] { DungeonAPI::OpenCloseConfirmWindow({this, &DungeonMapManager::CloseDungeon}); }}};
  if (isChronicle)
    ShowWindow<EventChronicleChallengeWindow>(param);
  else
    ShowWindow<DungeonChallengeWindow>(param);
}

// ---------------------------------------------------------------- input
bool DungeonMapManager::CanTouchProcess() const {
  if (!_hasFinishedLoad || PlayerUnit->IsMove || PlayerUnit->IsConnected() || IsGimmickWait() ||
      _uiAnimationController->IsPlay())
    return false;
  const auto changer = ScreenChanger::Current();
  const bool isOnTop = changer && !changer->IsChangingScene() && ScreenFlows::Front() == ScreenName::Dungeon;
  return isOnTop && !Common::Inst()->WindowManager->IsWindowControl();
}
bool DungeonMapManager::IsOverInterface(Vector2 pointer) const {
  const auto hit = Interface::Hit(pointer);
  return hit && hit->object() != _imageBG->object() && !hit->object()->IsBelow(*Map->object());
}
void DungeonMapManager::ShowGroundFrame(Ptr<SceneObject> parent) {
  constexpr float SHOWN_TIME = 0.5f;
  _seqFrameAnimation.Kill();
  _spGroundFrame->object()->SetParent(parent);
  _spGroundFrame->object()->SetActive(true);
  _spGroundFrame->alpha = 0;
  _seqFrameAnimation = Sequence(this)
                           .Append(FadeAlpha(this, _spGroundFrame, 1, _groundFadeToTime))
                           .AppendInterval(SHOWN_TIME)
                           .Append(FadeAlpha(this, _spGroundFrame, 0, _groundFadeEndTime))
                           .AppendCallback([this] { _spGroundFrame->object()->SetActive(false); });
}
Task<> DungeonMapManager::CameraToPlayer(std::string message, float duration) {
  const auto hold = HoldInput();
  co_await DungeonMessageWindow::Create(std::move(message)).With(token());
  co_await CameraController->MoveToPlayer(duration);
}
Ptr<CanvasGroup> DungeonMapManager::CanvasGroupBag() const { return _dungeonMapSceneView->CanvasGroupBag(); }

// ---------------------------------------------------------------- requests
Task<APIResult> DungeonMapManager::Request(std::string operation, Value::Map parameters) {
  const auto hold = HoldInput();
  co_await Until([this] { return !PlayerUnit->IsConnected(); }, token());
  parameters["dungeon_id"] = Model.DungeonID;
  const APIResult reply =
      co_await Server::Change("Dungeon", std::move(operation), std::move(parameters)).With(token());
  if (reply.ContainsKey(KEY_PARTY)) SetParty(reply);
  co_return reply;
}
Task<> DungeonMapManager::CellChangeState() {
  return Request("cellChangeState", {{"cell_state_list", Model.UserDungeonCellStateList.GetJsonData()}});
}

// ---------------------------------------------------------------- leaving
Task<> DungeonMapManager::CloseDungeon() {
  const auto hold = HoldInput();
  co_await Common::Inst()->WindowManager->CloseAllWindow(nullptr, token());
  co_await Request("closeDungeon");
  Tell(DungeonAPI::MESSAGE_CLOSED);
  co_await GotoPrevScene();
}
void DungeonMapManager::OnBackKey() {
  if (CanTouchProcess()) GotoPrevScene().Forget();
}
static ScreenName ScreenBefore(const MstDungeon& dungeon) {
  if (dungeon.IsEvent()) return ScreenName::Dungeon_EventTop;
  if (dungeon.IsScenario() || dungeon.IsSample()) return ScreenName::EventTop;
  const bool isStory = dungeon.category == DungeonConst::DUNGEON_CATEGORY_NORMAL ||
                       dungeon.category == DungeonConst::DUNGEON_CATEGORY_HARD;
  return isStory ? ScreenName::Galge_Top : ScreenName::Home;
}
Task<> DungeonMapManager::GotoPrevScene() {
  const auto hold = HoldInput();
  const ScreenName before = ScreenBefore(Model.MstDungeon);
  if (before == ScreenName::Home)
    co_return Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(before);
  if (Model.MstDungeon.IsScenario())
    co_await ScreenFlows::Open(before, {{"DefaultEventId", DungeonScenarioAPI::Inst().EventID}},
                               ScreenFlows::How::Single);
  else
    co_await ScreenFlows::GoBack(before);
}
