#include "Screens/PartyEdit/PartyEditSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/PartyEdit/ButtonSelectFollow.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyEditCustomSdUnitUi.h"
#include "Screens/PartyEdit/Exchange/PartyExchangeWindow.h"
#include "Screens/PartyEdit/PartyBattleStart.h"
#include "Screens/PartyEdit/PartyEditAPI.h"
#include "Screens/PartyEdit/PartyEditSideView.h"
#include "Screens/PartyEdit/PartyEditUnitList.h"
#include "Screens/PartyEdit/PartySelectFollowWindow.h"
#include "Screens/PartyEdit/SongSelector/PartyEditSongSelectorUi.h"
#include "Screens/PartyEdit/Stock/PartyLoadWindow.h"
#include "Screens/PartyEdit/Tutorial/PartyEditHintWindow.h"
#include "Screens/PartyEdit/Tutorial/PartyEditTutorialManager.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Unit/UnitListSorter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Const/UnitSortConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using enum BattleConst::StageMode;
using RequestParams = BattleStartParams::RequestParams;

FIELDS_IN(PartyEditSceneManager, Component, _imageBg, _textTitle, _textStart, _textStartCost, _titleRoot,
          _imageVersus, _imageStartGuard, _playerStatusIcon, _playerStatusInfo, _player, _enemy, _unitList,
          _customSdUnitUi, _songSelectorUi, _buttonBack, _buttonStart, _buttonStartCost, _buttonReset,
          _buttonAuto, _buttonReward, _buttonStats, _buttonHelp, _buttonPartyLoad, _buttonPartyExchange,
          _startCost, _checkLiveSkip, _checkStorySkip, _tab, _totalPowerColors)
REGISTER ScreenTemplate<PartyEditSceneManager>(ScreenName::PartyEdit);

namespace {
constexpr const char* DEFAULT_BG_PATH = "Screen/PartyEdit/Texture/partyedit_bg01.png";
constexpr const char* MESSAGE_HAS_FOUGHT = "既にライブをしたアイドルは\n編成できません";
constexpr float BG_FADE_SECONDS = 1;
constexpr int ORDER_ABOVE_MENU = WindowConstData::CanvasLayer::GLOBAL + 100;

bool IsOneOf(BattleConst::StageMode mode, std::initializer_list<BattleConst::StageMode> modes) {
  return std::ranges::count(modes, mode) > 0;
}
void Refuse(const char* reason) { Tell("確認", reason); }
}  // namespace

// ---------------------------------------------------------------- the rules of the stage modes
bool PartyEditSceneManager::IsStageModeSelectPvpEnemy(StageMode mode) {
  return IsOneOf(mode, {PVP_ATTACK, PVP_HIGH_ATTACK, PVP_SURVIVAL, PVP_GLORY_ATTACK, FRIEND});
}
bool PartyEditSceneManager::IsStageModeSaveOnlyOnEnd(StageMode mode) const {
  return _isSaveOnlyParty || IsOneOf(mode, {PVP_DEFENCE, PVP_HIGH_DEFFENSE, PVP_EXTRA_ATTACK,
                                            PVP_EXTRA_DEFENSE, PVP_GLORY_DEFENSE, PARTY_REGISTER});
}
int PartyEditSceneManager::GetBattleCount(StageMode mode) const {
  if (auto enemies = Parameter<EnemyParties>("enemy_party_list"); !enemies.empty())
    return int(enemies.size());
  return IsOneOf(mode, {PVP_HIGH_DEFFENSE, PVP_GLORY_DEFENSE}) ? PARTY_MAX : 1;
}
bool PartyEditSceneManager::HasFought(int team) const {
  return _partyEditMode == PartyEditModeOnceOnStartAndLose && team < _currentBattleIndex;
}

Ptr<Button> PartyEditSceneManager::ButtonStart() const {
  return _useStartCostButton ? _buttonStartCost : _buttonStart;
}
Ptr<SceneObject> PartyEditSceneManager::GridLayout() const { return _unitList->GridLayout()->object(); }
Ptr<SceneObject> PartyEditSceneManager::RootPlayerUnitParts() const { return _player->RootUnitParts(); }

// ---------------------------------------------------------------- set-up
void PartyEditSceneManager::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  Finally uncover(
      [] { Common::Inst()->Fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF); });
  _hostScene = hostScene;
  _currentSceneParmeters = std::move(parameters);
  Init();
}
void PartyEditSceneManager::Init() {
  if (auto menu = Common::Inst()->GlobalMenu()) menu->panelTitleView->Hide().Forget();
  Canvas()->sortingOrder = ORDER_ABOVE_MENU;
  _stageMode = StageMode(Parameter("stage_mode", 0));
  _isSilentBattle = Parameter("isSilentBattle", false);
  _currentBattleIndex = Parameter("battle_index", 0);
  _partyEditMode = Parameter("party_edit_mode", PartyEditModeOnceOnStart);
  _isSaveOnlyParty = Parameter("is_save_only", false);
  _teams.SetCount(GetBattleCount(_stageMode));
  _teams.SetUnits(EditableUnits());
  _battleIndex = std::clamp(_currentBattleIndex, 0, _teams.Count() - 1);

  SetTotalPowerStatus();
  SetupButtonEvent();
  SetBg().Forget();
  SetTitle();
  if (IsStageModeSaveOnlyOnEnd(_stageMode))
    SetupSaveOnly();
  else
    _songSelectorUi->Init(_stageMode, Parameter("area_id", 0), Parameter("stage_id", 0));
  SetPlayerParty();
  SetupMultiplePartyButton();
  _unitList->Init(_teams, _currentSceneParmeters);
  _unitList->OnTap.Add(this, [this](const Unit& unit) { TapUnit(unit); });
  ShowTeam();
  SetEnemyParty();
  if (MstPartyEditTutorial tutorial; _currentSceneParmeters->TryGetValue("tutorial", tutorial)) {
    _currentSceneParmeters->Remove("tutorial");  // not again when the screen is rebuilt
    PartyEditTutorialManager::Play(std::move(tutorial), token()).Forget();
  }
}
std::vector<PartyEditSceneManager::Unit> PartyEditSceneManager::EditableUnits() const {
  auto& user = UserData::Inst();
  const bool allowsSamples =
      std::ranges::count(MasterData::Inst().SAMPLE_UNIT_ALLOWED_STAGE_MODE_LIST, int(_stageMode)) > 0;
  auto units = Parameter("contentByUserUnitList",
                         allowsSamples ? user.GetUserUnitContainSampleList() : user.USER_UNIT_LIST.Records());
  if (_stageMode == DEMO_BATTLE) return units;
  return UnitListSorter::GetSortedList(
      units, Parameter("unit_sort_type", int(UnitSortConst::SortType::RANK)),
      Parameter("unit_order_type", int(UnitSortConst::OrderType::DESCENDING)));
}
void PartyEditSceneManager::SetTotalPowerStatus() {
  const auto status = Parameter("playerTotalPowerStatus", TotalPowerChangeStatus::NO_CHANGE);
  _player->TextTotalPower()->color = _totalPowerColors.at(size_t(status));
  if (auto icon = Parameter<Ptr<SceneObject>>("playerTotalPowerStatusIcon"))
    icon->Clone(_playerStatusIcon)->SetActive(true);
  if (auto createView = Parameter<CreateView>("createPlayerStatusViewProc"))
    Start(this, createView, _playerStatusInfo).Forget();
}

void PartyEditSceneManager::SetupButtonEvent() {
  // A mode's own action stands in place of the screen's; a button without any is not shown.
  auto bind = [this](Ptr<Button> button, const char* key, Callback own) {
    auto event = Parameter<AsyncEvent>(key);
    button->object()->SetActive(event || own);
    button->OnlyOnClick(this, [this, event, own] {
      SoundManager::Inst()->PlayButtonSE();
      event ? Start(this, event).Forget() : own();
    });
  };
  bind(_buttonReset, "resetButtonEvent", [this] { ResetParty(); });
  bind(_buttonAuto, "autoButtonEvent", [this] { AutoEditParty(); });
  bind(_buttonReward, "rewardButtonEvent", {});
  bind(_buttonStats, "statsButtonEvent", {});
  _buttonBack->OnlyOnClick(this, [this] { BackButtonEvent(); });
  _buttonHelp->OnlyOnClick(this, [] { PartyEditHintWindow::Create(); });
  _buttonPartyLoad->object()->SetActive(Parameter("canUsePartyLoad", true));
  _buttonPartyLoad->OnlyOnClick(this, [this] { OpenPartyLoadWindow(); });
  _buttonPartyExchange->object()->SetActive(_teams.Count() > 1);
  _buttonPartyExchange->OnlyOnClick(this, [this] { return OpenPartyExchangeWindow(); });
  SetupStartButton();
  SetupSkipChecks();
}
void PartyEditSceneManager::SetupStartButton() {
  StartCostButtonParams cost;
  _useStartCostButton = _currentSceneParmeters->TryGetValue("startCostButtonParams", cost);
  _buttonStart->object()->SetActive(!_useStartCostButton);
  _buttonStartCost->object()->SetActive(_useStartCostButton);
  if (_useStartCostButton) {
    _startCost->SetAmountText(cost.Cost);
    _startCost->SetResourceIcon(cost.CostItemSprite);
    _startCost->SetPlusButton({});
    _textStartCost->text = cost.Text;
  }
  ButtonStart()->OnlyOnClick(this, [this] { StartButtonEvent(); });
}
void PartyEditSceneManager::SetupSkipChecks() {
  _checkStorySkip->object()->SetActive(_stageMode == AREA && Parameter("pre_episode_id", 0) > 0);
  _checkStorySkip->Initialize(false);
  auto onLiveSkip = Parameter<OnSwitch>("liveSkipButtonEvent");
  _checkLiveSkip->object()->SetActive(bool(onLiveSkip));
  if (!onLiveSkip) return;
  _checkLiveSkip->Initialize(_isSilentBattle, Parameter<Callback>("liveSkipButtonLockEvent"));
  _checkLiveSkip->OnChangeMode().Watch(this, [this, onLiveSkip](bool isOn) {
    onLiveSkip(isOn);
    _isSilentBattle = isOn;
  });
}

Task<> PartyEditSceneManager::SetBg() {
  _imageBg->sprite = co_await LoadSprite(Parameter<std::string>("bg_path", DEFAULT_BG_PATH), token());
  _imageBg->color = Color().Alpha(0);
  Animate(this, 0.f, 1.f, BG_FADE_SECONDS, [this](float alpha) { _imageBg->color = Color().Alpha(alpha); });
}
void PartyEditSceneManager::SetTitle() {
  _textTitle->text = Parameter<std::string>("partyTitleName");
  // The screen covers the menu's title bar, so it says itself what it is for.
  if (_textTitle->text.empty() && IsStageModeSaveOnlyOnEnd(_stageMode)) _textTitle->text = "ユニット編成";
  _titleRoot->SetActive(!_textTitle->text.empty());
}
void PartyEditSceneManager::SetupSaveOnly() {
  for (auto& part : {_enemy->object(), _imageVersus, _buttonReward->object(), _buttonStats->object()})
    part->SetActive(false);
  _textStart->text = "保存";
  _songSelectorUi->Hide();
}
void PartyEditSceneManager::SetPlayerParty() {
  const auto parties = Parameter<RecordList<UserPartyVantor>>("user_party_list");
  _teams.Load(parties);
  _customSdUnitUi->Init(_teams, parties);
}

// ---------------------------------------------------------------- several teams, and the opponents
void PartyEditSceneManager::SetupMultiplePartyButton() {
  _tab->object()->SetActive(_teams.Count() > 1);
  for (int team = 0; auto& tab : _tab->Tabs()) tab->object()->SetActive(team++ < _teams.Count());
  _tab->SetCurrentTabIndex(_battleIndex);
  _tab->Initialize(true);
  _tab->OnChangeTab = [this](int index) { SetMultipleButtonEvent(index); };
  LockFoughtTabs();
}
void PartyEditSceneManager::SetMultipleButtonEvent(int index) {
  _battleIndex = index;
  LockFoughtTabs();
  ShowTeam();
  SetEnemyParty();
}
void PartyEditSceneManager::LockFoughtTabs() {
  for (int team = 0; team < _teams.Count() && HasFought(team); ++team) {
    _tab->GetTabElement(team)->Tab->interactable = false;
    _tab->SetTabGrayout(team);
  }
}
void PartyEditSceneManager::SetEnemyParty() {
  if (IsStageModeSaveOnlyOnEnd(_stageMode)) return;
  auto parties = Parameter<EnemyParties>("enemy_party_list");
  parties.resize(size_t(_teams.Count()));
  const auto& party = parties[size_t(_battleIndex)];
  int64_t power = 0;
  for (int slotId = 1; slotId <= PARTY_UNIT_MAX; ++slotId) {
    PartySelectedUnitParts::View view{.isPlayer = false, .index = slotId};
    if (auto enemy = std::ranges::find(party, slotId, &UnitParams::Record::SlotId); enemy != party.end()) {
      view.unitID = enemy->UnitId;
      view.level = enemy->Level;
      view.rank = enemy->Rank;
      power += enemy->TotalPower;
    }
    _enemy->Plate(slotId - 1).Init(std::move(view));
  }
  const auto toldPower = Parameter<int64_t>("enemy_total_power");
  _enemy->ShowTotals(toldPower != 0 ? toldPower : power);
}

// ---------------------------------------------------------------- the shown team
void PartyEditSceneManager::ShowTeam() {
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
    ShowPlate(i);
    UpdateFollowButton(i);
  }
  UpdateAfterUnitSetting();
  _unitList->UpdateScrollView(_battleIndex);
}
void PartyEditSceneManager::ShowPlate(int slotIndex) {
  PartySelectedUnitParts::View view{.index = slotIndex + 1};
  if (auto unit = _teams.UnitAt(_battleIndex, slotIndex)) {
    view.unitID = unit->unit_id;
    view.level = unit->ReferenceLevel();
    view.rank = unit->ReferenceRank();
    view.onCancel = [this, slotIndex] {
      SoundManager::Inst()->PlayButtonSE();
      SetPlayerUnit(slotIndex, {});
    };
    view.onChangeTo = [this, slotIndex](int slotId) { MoveUnit(slotIndex, slotId - 1); };
    view.onDrag = [this, slotIndex](int slotId) { _player->ShowDragPreview(slotIndex, slotId - 1); };
  }
  _player->Plate(slotIndex).Init(std::move(view));
}
void PartyEditSceneManager::UpdateAfterUnitSetting() {
  const auto calcTotalPower = Parameter<CalcTotalPower>("calcTotalPower");
  int64_t power = 0;
  for (int i = 0; i < PARTY_UNIT_MAX; ++i)
    if (auto unit = _teams.UnitAt(_battleIndex, i))
      power += calcTotalPower ? calcTotalPower(*unit) : UnitStatusCalcUtil::GetTotalPower(*unit);
  _player->ShowTotals(power);
  _customSdUnitUi->OnChangeUnits(_battleIndex);
  SetButtonStartEnableByPlayerUnit();
}
void PartyEditSceneManager::SetButtonStartEnableByPlayerUnit() {
  const bool isReady = _teams.IsReady();
  ButtonStart()->interactable = isReady;
  _imageStartGuard->SetActive(!isReady);
  _customSdUnitUi->SetInteractableButtonSwitch(isReady);
}

void PartyEditSceneManager::SetPlayerUnit(int slotIndex, const PartySlotData& slot) {
  _teams.Set(_battleIndex, slotIndex, slot);
  ShowTeam();
}
void PartyEditSceneManager::TapUnit(const Unit& unit) {
  SoundManager::Inst()->PlayButtonSE();
  const auto slot = PartyTeams::SlotOf(*unit);
  const auto place = _teams.Where(slot);
  if (place && HasFought(place.team)) return Refuse(MESSAGE_HAS_FOUGHT);
  if (place.team != _battleIndex) {  // leaving the shown team is always allowed
    if (!place && _teams.IsAlreadyInParty(*unit)) return Refuse("同じ衣装のアイドルは編成できません");
    if (_teams.IsGrowthSyncedUnitInParty(slot))
      return Refuse("絆を結んでいるアイドルは\n片方しか編成できません");
  }
  SetUserUnitID(slot);
}
void PartyEditSceneManager::SetUserUnitID(const PartySlotData& slot) {
  const auto place = _teams.Where(slot);
  if (place.team == _battleIndex) return SetPlayerUnit(place.slot, {});
  const int free = _teams.FreeSlot(_battleIndex);
  if (free < 0) return Refuse("1つのユニットに入れられる\nアイドルは5人までです");
  if (!place) return SetPlayerUnit(free, slot);
  AskYesNo({.Title = "確認",
            .Message = "このアイドルは他のユニットに含まれています\nこのユニットに移動しますか？"})
      .IfYes(this, [this, place, free, slot] {
        _teams.Set(place.team, place.slot, {});
        SetPlayerUnit(free, slot);
      });
}
void PartyEditSceneManager::MoveUnit(int from, int to) {
  // The first tutorial teaches one move, and allows no other.
  constexpr std::pair TAUGHT_MOVE{1, 2};
  const bool isTutorial =
      UserData::Inst().TutorialProgress() == int(AppConstData::Tutorial::Progress::DemoBattle);
  if (!isTutorial || std::pair(from, to) == TAUGHT_MOVE) _teams.Swap(_battleIndex, from, to);
  _player->RestPlates();
  ShowTeam();
}
void PartyEditSceneManager::ResetParty() {
  _teams.Clear(_battleIndex);
  ShowTeam();
}
void PartyEditSceneManager::AutoEditParty() {
  _teams.AutoEdit(_battleIndex, Parameter<UnitPredicate>("isAutoEditUnitFunc"));
  ShowTeam();
}

// ---------------------------------------------------------------- whom to follow
void PartyEditSceneManager::UpdateFollowButton(int slotIndex) {
  auto button = _player->Plate(slotIndex).FollowButton();
  auto unit = _teams.UnitAt(_battleIndex, slotIndex);
  const bool canFollow = unit && MasterData::Inst().MASTER_UNIT_FOLLOW_LIST.Contains(unit->unit_id);
  button->object()->SetActive(canFollow);
  if (!canFollow) return;
  const int index = _teams.FollowIndexAt(_battleIndex, slotIndex);
  auto followed = index >= 0 ? _teams.UnitAt(_battleIndex, index) : Unit();
  button->Setup(followed ? followed->unit_id : 0, [this, slotIndex] { OpenSelectFollow(slotIndex); });
}
void PartyEditSceneManager::OpenSelectFollow(int slotIndex) {
  PartySelectFollowWindow::Members members;
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) members.push_back(_teams.UnitAt(_battleIndex, i));
  if (std::ranges::count(members, nullptr) == PARTY_UNIT_MAX - 1)
    return void(Tell("選択できるアイドルがいません"));
  PartySelectFollowWindow::Create(std::move(members), slotIndex,
                                  _teams.FollowIndexAt(_battleIndex, slotIndex),
                                  Action<int>(this, [this, slotIndex](int followedIndex) {
                                    _teams.Follow.Add(_teams.At(_battleIndex, slotIndex), followedIndex);
                                    UpdateFollowButton(slotIndex);
                                  }));
}

// ---------------------------------------------------------------- saved parties
void PartyEditSceneManager::OpenPartyLoadWindow() {
  PartyLoadWindow::CurrentPartyParams current{.Options = _customSdUnitUi->Options()};
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
    auto unit = _teams.UnitAt(_battleIndex, i);
    if (!unit || unit->UserUnitRefType != int(AppConstData::Unit::UnitRefType::SELF)) continue;
    current.UnitParamsList[size_t(i)] = {.UserUnitId = unit->user_unit_id,
                                         .UnitId = unit->unit_id,
                                         .FollowIndex = _teams.FollowIndexAt(_battleIndex, i),
                                         .Rank = unit->ReferenceRank(),
                                         .Level = unit->ReferenceLevel(),
                                         .SdUnitId = _customSdUnitUi->GetSdUnitId(_battleIndex, i + 1)};
  }
  PartyLoadWindow::Create(current, Action<UserPartyVantor>(this, &PartyEditSceneManager::SelectStoredParty));
}
void PartyEditSceneManager::SelectStoredParty(const UserPartyVantor& party) {
  const auto shared = _teams.PlacesInOtherTeams(_battleIndex, party);
  if (shared.empty()) return LoadStoredParty(party);
  if (std::ranges::any_of(shared, [this](auto& place) { return place.team < _currentBattleIndex; }))
    return Refuse(MESSAGE_HAS_FOUGHT);
  AskYesNo(
      {.Title = "確認",
       .Message = "他のユニットで編成中のアイドルがいます\n編成中のアイドルをこのユニットに移動しますか？",
       .YesButtonText = "はい",
       .NoButtonText = "いいえ"})
      .IfYes(this, [this, party] { LoadStoredParty(party); });
}
void PartyEditSceneManager::LoadStoredParty(const UserPartyVantor& party) {
  for (auto& place : _teams.PlacesInOtherTeams(_battleIndex, party)) _teams.Set(place.team, place.slot, {});
  _teams.Load(_battleIndex, party);
  _customSdUnitUi->OnChangeParty(_battleIndex, party);
  ShowTeam();
}

// ---------------------------------------------------------------- the order of the teams
static PartyExchangeWindowS::Teams ToRecords(const PartyTeams& teams) {
  PartyExchangeWindowS::Teams records(size_t(teams.Count()));
  for (int team = 0; team < teams.Count(); ++team)
    for (int slot = 0; slot < PartyTeams::PARTY_UNIT_MAX; ++slot) {
      auto& record = records[size_t(team)].emplace_back();
      auto unit = teams.UnitAt(team, slot);
      if (!unit) continue;
      record.UnitId = unit->unit_id;
      record.Rank = unit->rank;
      record.Level = unit->level;
      record.TotalPower = UnitStatusCalcUtil::GetTotalPower(*unit);
    }
  return records;
}
Task<> PartyEditSceneManager::OpenPartyExchangeWindow() {
  const auto enemyUserId = Parameter<int64_t>("enemy_user_id");
  const auto info = co_await PartyEditAPI::GetBattlePlayerInfo(enemyUserId).With(token());
  const Action<std::vector<int>> onExchange(this, &PartyEditSceneManager::ReorderTeams);
  if (IsStageModeSaveOnlyOnEnd(_stageMode))
    co_return PartyExchangeWindowS::Create(ToRecords(_teams), onExchange);
  const char* nameKey = IsStageModeSelectPvpEnemy(_stageMode) ? "enemy_user_name" : "enemyPartyName";
  PartyExchangeWindow::Create(
      {.Player = {UserData::Inst().USER_STATUS->name, ToRecords(_teams), true, info.Player.UnitId,
                  info.Player.FrameId},
       .Enemy = {Parameter<std::string>(nameKey), Parameter<EnemyParties>("enemy_party_list"),
                 enemyUserId != 0, info.Enemy.UnitId, info.Enemy.FrameId},
       .CurrentBattleIndex = _currentBattleIndex,
       .PartyEditMode = BattleConst::PartyEditMode(_partyEditMode)},
      onExchange);
}
void PartyEditSceneManager::ReorderTeams(const std::vector<int>& oldIndexes) {
  _teams.Reorder(oldIndexes);
  ShowTeam();
}

// ---------------------------------------------------------------- saving and starting
void PartyEditSceneManager::StartButtonEvent() {
  SoundManager::Inst()->PlayOKButtonSE();
  if (IsStageModeSaveOnlyOnEnd(_stageMode)) return SaveParty().Forget();
  auto start = std::make_shared<PartyBattleStart>(*_currentSceneParmeters, Deck(), _isSilentBattle);
  if (start->LacksOpponent()) return;
  const int episodeId = Parameter("pre_episode_id", 0);
  if (episodeId > 0 && !_checkStorySkip->IsOn())
    PartyBattleStart::PlayStoryBefore(start, episodeId).Forget();
  else
    PartyBattleStart::StartBattle(start).Forget();
}
RequestParams::DeckParams PartyEditSceneManager::Deck() const {
  RequestParams::DeckParams deck;
  for (int team = 0; team < _teams.Count(); ++team) {
    auto& layer = deck.DeckLayerList.emplace_back();
    layer.BattleIndex = team;
    for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
      auto& slot = layer.DeckSlotList.emplace_back();
      auto& unit = _teams.At(team, i);
      slot.SlotId = i + 1;
      slot.SetRefUnit(unit.UserUnitRefId, RequestParams::UnitRefType(unit.UserUnitRefType));
      slot.FollowSlotId = _teams.FollowIndexAt(team, i) + 1;
    }
  }
  _customSdUnitUi->ApplyDeckLayerList(deck.DeckLayerList);
  return deck;
}
Task<> PartyEditSceneManager::SaveParty() {
  TouchGuardScope guard(FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER);
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(_stageMode);
  request.StageAreaId = Parameter("area_id", 0);
  request.StageId = Parameter("stage_id", 0);
  request.IsSaveOnly = true;
  request.BattleContentParams.Set("party_id", Parameter("party_id", 0));
  request.PlayerDeck = Deck();
  const Value reply = co_await BattleRequest::StartBattleAsync(start);
  if (reply.IsNil()) co_return;  // nothing is saved, so nothing may be lost
  UserData::Inst().UpdateData(reply);
  if (auto onSave = Parameter<OnReply>("on_end")) onSave(APIResult(reply));
  RemoveToPartyEditScene();
}

// ---------------------------------------------------------------- leaving
void PartyEditSceneManager::BackButtonEvent() {
  SoundManager::Inst()->PlayReturnButtonSE();
  if (auto confirm = Parameter<ConfirmClose>("confirmCloseSceneEvent"))
    Start(this, confirm, Callback(Action<>(this, &PartyEditSceneManager::Leave))).Forget();
  else
    Leave();
}
void PartyEditSceneManager::Leave() {
  auto onBack = Parameter<Callback>("backCloseSceneEvent");
  RemoveToPartyEditScene();
  if (onBack) onBack();
}
void PartyEditSceneManager::RemoveToPartyEditScene() {
  if (auto menu = Common::Inst()->GlobalMenu()) {
    menu->HideHelpButton();
    menu->panelTitleView->Hide().Forget();
  }
  if (_hostScene && _hostScene->SceneChanger) _hostScene->SceneChanger->Remove(ScreenName::PartyEdit);
}
