/*
 * Starts the game in debug mode, opens an offline battle in observer mode from the fields set
 * here, and then passes an editor's timeline calls on to the live event of its stage. OnCreate
 * runs Launch, which ends in Init; a reload runs Init again with the current fields. Init fills
 * _battleUi, through which StageDirector finds the stage, and IsInited holds the panel back until
 * that is done. The editor's calls test StageDirector instead, so they have no effect before there
 * is a stage.
 */
#include "Screens/Debug/StageEventEditSceneManager.h"

#include <regex>

#include "Libraries/Orrel/Utils/LogUtil.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Stage/Battle3DManager.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/Boss/BattleBossUI.h"
#include "Screens/Debug/BattleSceneHost.h"
#include "Screens/Debug/ExSkillCutInPlayTestor.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Debug/DebugLaunch.h"

using namespace Engine;
using UnitConst::TeamType;

COMPONENT(StageEventEditSceneManager)
FIELDS_IN(StageEventEditSceneManager, BaseUIBehaviour, _fieldBgBattleId, _songId, _songBpm, _fieldType,
          _playerUnitIdList, _enemyUnitIdList, _cutInTestor)

static void AddUnits(std::vector<UnitParams::Record>& units, TeamType team, const std::vector<int>& unitIds) {
  // Slots count from 1, and ids past the fifth are ignored. A 0 is skipped but keeps its place:
  // {101, 0, 103} fills slots 1 and 3.
  constexpr int SLOTS = 5;
  for (int slot = 1; slot <= std::min(SLOTS, int(unitIds.size())); ++slot)
    if (const int id = unitIds[slot - 1]; id > 0) {
      auto& unit = units.emplace_back(
          UnitParams::Record{.Team = team, .SlotId = slot, .UnitId = id, .SdUnitId = id, .FanIconId = slot});
      // An id without a card still gets its unit, just with the default name and camp.
      if (auto* card = MasterData::Inst().MASTER_UNIT_LIST.Find(id)) {
        unit.Name = card->name;
        unit.Camp = UnitConst::Camp(card->camp_id);
      }
    }
}

// ---------------------------------------------------------------- the stage
void StageEventEditSceneManager::OnCreate() {
  BaseUIBehaviour::OnCreate();
  Launch().Forget();
}
Task<> StageEventEditSceneManager::Launch() {
  co_await DebugLaunch::Launch(token());
  co_await Common::Inst()->OnTitleInit({}).With(token());
  co_await DebugLaunch::LoadGame(token());
  const auto changer = BattleSceneHost::Create(ScreenName::Battle)->SceneChanger();
  // The wait keeps Init from opening a battle in the middle of a scene change.
  co_await Until([changer] { return !changer->IsChangingScene(); }, token());
  co_await Init();
}
std::shared_ptr<BattleStartParams> StageEventEditSceneManager::CreateStartParams() const {
  const auto params = std::make_shared<BattleStartParams>();
  params->Request->IsOffline = true;
  auto& response = params->Response;
  response.Stage.Song = {.SongId = _songId, .Bpm = _songBpm};
  response.Stage.FieldType = _fieldType;
  response.Stage.FieldBgBattleId = _fieldBgBattleId;
  // Both teams share one list, so slot numbers repeat in it and Team tells the sides apart.
  AddUnits(response.UnitList, TeamType::PLAYER, _playerUnitIdList);
  AddUnits(response.UnitList, TeamType::ENEMY, _enemyUnitIdList);
  auto& settings = response.UserBattle.Settings;
  // Boss settings are filled on the boss field only; elsewhere they stay empty.
  if (_fieldType == StageConst::StageFieldType::IDOL_VS_FAN_BOSS) settings.Boss.emplace();
  settings.Pvp = {{Value::Map{{"name", "PLAYER1"}}}, {Value::Map{{"name", "PLAYER2"}}}};
  return params;
}
Task<> StageEventEditSceneManager::Init() {
  // Cleared first, so that buttons and toggles are ignored while a stage is being replaced. If the
  // launcher does not open the battle, IsInited stays false and the panel goes on ignoring them.
  IsInited = _isOpenBattleUi = false;
  const auto launcher = Common::Inst()->BattleLauncher;
  const BattleLauncher::OpenOptions options{.Mode = BattleLauncher::PlayMode::OBSERVER,
                                            .IsExistAlart = false};
  if (!co_await launcher->OpenAsync(CreateStartParams(), options).With(token())) co_return;
  _battleUi = launcher->CurrentBattleManager()->Show.As<BattleUIManager>();
  // Key 0 is tested first because indexing a map with an absent key would add an empty entry. The
  // testor is set up anew after each opening, as its player and monitor come from the battle just
  // opened.
  auto& monitors = StageDirector()->LiveStage()->MonitorDic;
  _cutInTestor->Construct(_battleUi->CutInPlayer, monitors.contains(0) ? monitors[0] : nullptr);
  Common::Inst()->Fade->In(0.1f).Forget();
  IsInited = true;
  LogUtil::Log("Finish StageEventEditSceneManager.Init");
}
// The launcher clears the old stage away.
Task<> StageEventEditSceneManager::ReloadStage() {
  co_await Init();
  OnReload();
}
Ptr<BattleStageDirector> StageEventEditSceneManager::StageDirector() const {
  return _battleUi ? _battleUi->Battle3D->StageDirector : nullptr;
}

// ---------------------------------------------------------------- the panel
void StageEventEditSceneManager::OnButton(std::string name) {
  if (!IsInited) return;
  if (name == "ButtonReload") return ReloadStage().Forget();
  if (name == "ButtonOpenEditorMenu") return OnRequestOpenEditorMenu();
  // A new button in the panel needs its own branch above, or a click on it ends here.
  throw std::logic_error(name + " is not implemented");
}
void StageEventEditSceneManager::OnToggle(std::string name, bool isOn, bool) {
  if (!IsInited) return;
  if (name == "ToggleBossUI") _battleUi->BossUI->object()->SetActive(isOn);
  if (name == "ToggleUnitUI") {
    // The unit UI goes by this flag and not by isOn. Init resets the flag, so the first toggle
    // after a reload plays OPEN.
    _isOpenBattleUi = !_isOpenBattleUi;
    _battleUi->PlayAnimation(_isOpenBattleUi ? "OPEN" : "CLOSE");
  }
}

// ---------------------------------------------------------------- the editor
void StageEventEditSceneManager::OnEventTimelineRefresh(std::shared_ptr<EventTimeline> evtl,
                                                        const std::string& name) {
  if (!StageDirector()) return;
  const auto live = StageDirector()->LiveEvent();
  live->OnRefreshForEditor(evtl);
  std::smatch song;
  // The pattern may stand anywhere in the name. A name without it ends here, with the song and the
  // actor list left as they are.
  if (!std::regex_search(name, song, std::regex(R"(song_(\d{6})_(\d{3})_evtl)"))) return;
  const int songBefore = std::exchange(_songId, ToInt(song.str(1)));
  _songBpm = ToInt(song.str(2));
  // From "song_000123_150_evtl" come song 123 and tempo 150. Both stay in the fields, so a later
  // reload opens the stage with them.
  if (_songId != songBefore) live->ChangeSongAsync(_songId, _songBpm).Forget();
  evtl->SetActorList({live->object()});
}
void StageEventEditSceneManager::OnEventTimelinePlayingModeChanged(bool isEnter) {
  if (const auto director = StageDirector())
    isEnter ? director->LiveEvent()->OnStartForEditor() : director->LiveEvent()->OnStopForEditor();
}
float StageEventEditSceneManager::GetDspClockDeltaTime() {
  // This is more than a getter: each call runs OnUpdateForEditor on the live event and hands back
  // its result. Without a stage it is 0.
  return StageDirector() ? float(StageDirector()->LiveEvent()->OnUpdateForEditor()) : 0;
}
