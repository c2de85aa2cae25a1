#include "Screens/PartyEdit/PartyEditSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/PartyEdit/ButtonSelectFollow.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyEditCustomSdUnitUi.h"
#include "Screens/PartyEdit/Exchange/PartyExchangeWindow.h"
#include "Screens/PartyEdit/PartyBattleStart.h"
#include "Screens/PartyEdit/PartyEditAPI.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/PartyEdit/PartyEditSideView.h"
#include "Screens/PartyEdit/PartyEditUnitList.h"
#include "Screens/PartyEdit/PartySelectFollowWindow.h"
#include "Screens/PartyEdit/SongSelector/PartyEditSongSelectorUi.h"
#include "Screens/PartyEdit/Stock/PartyLoadWindow.h"
#include "Screens/PartyEdit/Tutorial/PartyEditHintWindow.h"
#include "Screens/PartyEdit/Tutorial/PartyEditTutorialManager.h"
#include "Screens/Unit/Status/CampCompatibilityInfoWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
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
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using enum BattleConst::StageMode;
using RequestParams = BattleStartParams::RequestParams;

FIELDS_IN(PartyEditSceneManager, Component, _imageBg, _textTitle, _textStart, _textStartCost, _titleRoot,
          _imageVersus, _imageStartGuard, _teamDots, _playerStatusIcon, _playerStatusInfo, _player, _enemy,
          _unitList, _customSdUnitUi, _songSelectorUi, _buttonBack, _buttonStart, _buttonStartCost,
          _buttonReset, _buttonAuto, _buttonReward, _buttonStats, _buttonHelp, _buttonPartyLoad,
          _buttonPartyExchange, _buttonCompatibility, _startCost, _checkLiveSkip, _checkStorySkip, _tab,
          _totalPowerColors)
REGISTER ScreenTemplate<PartyEditSceneManager>(ScreenName::PartyEdit);

void PartyEditOrder::SetEnemies(const APIResult& reply) {
  auto& team = enemies.emplace_back();
  for (auto& unit : reply["EnemyUnitInfoList"].Rows()) team.emplace_back().Apply(unit);
  enemyPower = reply["EnemyTotalPower"].Or(int64_t(0));
}
void PartyEditOrder::AddEnemies(const std::vector<const MstEnemyGroup*>& team) {
  auto& units = enemies.emplace_back();
  for (auto* enemy : team) {
    const auto* unit = enemy->MstUnit();
    units.push_back({.SlotId = enemy->position,
                     .UnitId = enemy->unit_id,
                     .Name = unit ? unit->name : "",
                     .Rank = enemy->rank,
                     .Level = enemy->level,
                     .MaxHp = 1,
                     .Hp = 1,
                     .Atk = 1,
                     .Def = 1});
  }
}
Task<bool> OpenPartyEdit(PartyEditOrder order) {
  auto changer = ScreenChanger::Current();
  if (!changer) co_return false;
  const TouchGuardScope guard;  // a second tap on the way would open a second one
  SceneParameters parameters;
  parameters.SetValue(PartyEditOrder::KEY, std::make_shared<PartyEditOrder>(std::move(order)));
  co_await changer->Add(ScreenName::PartyEdit, std::move(parameters))->AwaitInstantiateFinished();
  co_return true;
}

namespace {
constexpr const char* DEFAULT_BG_PATH = "Screen/PartyEdit/Texture/partyedit_bg01.png";
constexpr const char* MESSAGE_HAS_FOUGHT = "既にライブをしたアイドルは\n編成できません";
constexpr float BG_FADE_SECONDS = 1;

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
  if (!_order->enemies.empty()) return int(_order->enemies.size());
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
  _hostScene = hostScene;
  _currentSceneParmeters = std::move(parameters);
  _order = _currentSceneParmeters->GetValue<std::shared_ptr<PartyEditOrder>>(PartyEditOrder::KEY);
  if (!_order) _order = std::make_shared<PartyEditOrder>();
  Init();
}
void PartyEditSceneManager::Init() {
  Canvas()->sortingOrder += WindowConstData::CanvasLayer::ABOVE_GLOBAL;
  AppearWhole(object()).Forget();  // it opens over another screen
  const BattleOrder& battle = _order->battle;
  _stageMode = battle.mode;
  _isSilentBattle = _order->skipsLive;
  _currentBattleIndex = battle.index;
  _partyEditMode = battle.isOfSeries ? PartyEditModeOnceOnStartAndLose : PartyEditModeOnceOnStart;
  _isSaveOnlyParty = _order->savesOnly;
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
    _songSelectorUi->Init(_stageMode, battle.area, battle.stage);
  SetPlayerParty();
  SetupMultiplePartyButton();
  _unitList->Init(_teams, _order->rows, _currentSceneParmeters);
  _unitList->OnTap.Add(this, [this](const Unit& unit) { TapUnit(unit); });
  ShowTeam();
  SetEnemyParty();
  if (auto tutorial = std::exchange(_order->tutorial, {}); tutorial.area_id != 0)  // once, also when rebuilt
    PartyEditTutorialManager::Play(std::move(tutorial), token()).Forget();
}
std::vector<PartyEditSceneManager::Unit> PartyEditSceneManager::EditableUnits() const {
  auto& user = UserData::Inst();
  const bool allowsSamples =
      std::ranges::count(MasterData::Inst().SAMPLE_UNIT_ALLOWED_STAGE_MODE_LIST, int(_stageMode)) > 0;
  auto units = _order->idols   ? *_order->idols
               : allowsSamples ? user.GetUserUnitContainSampleList()
                               : user.USER_UNIT_LIST.Records();
  if (_stageMode == DEMO_BATTLE) return units;
  return UnitListSorter::GetSortedList(units, int(_order->sort), int(_order->sortOrder));
}
void PartyEditSceneManager::SetTotalPowerStatus() {
  _player->TextTotalPower()->color = _totalPowerColors.at(size_t(_order->powerChange));
  if (_order->powerIcon) _order->powerIcon->Clone(_playerStatusIcon)->SetActive(true);
  if (_order->createStatus) Start(this, _order->createStatus, _playerStatusInfo).Forget();
}

void PartyEditSceneManager::SetupButtonEvent() {
  // A mode's own action stands in place of the screen's; a button without any is not shown.
  auto bind = [this](Ptr<Button> button, const AsyncEvent& event, Callback own) {
    button->object()->SetActive(event || own);
    button->OnlyOnClick(this, [this, event, own] {
      SoundManager::Inst()->PlayButtonSE();
      event ? Start(this, event).Forget() : own();
    });
  };
  bind(_buttonReset, _order->onReset, [this] { ResetParty(); });
  bind(_buttonAuto, _order->onAuto, [this] { AutoEditParty(); });
  bind(_buttonReward, _order->onReward, {});
  bind(_buttonStats, _order->onStats, {});
  _buttonBack->OnlyOnClick(this, [this] { BackButtonEvent(); });
  _buttonHelp->OnlyOnClick(this, [] { PartyEditHintWindow::Create(); });
  _buttonCompatibility->OnlyOnClick(this, [] { ShowWindow<CampCompatibilityInfoWindow>(); });
  _buttonPartyLoad->object()->SetActive(_order->mayLoadParties);
  _buttonPartyLoad->OnlyOnClick(this, [this] { OpenPartyLoadWindow(); });
  _buttonPartyExchange->object()->SetActive(_teams.Count() > 1);
  _buttonPartyExchange->OnlyOnClick(this, [this] { return OpenPartyExchangeWindow(); });
  SetupStartButton();
  SetupSkipChecks();
}
void PartyEditSceneManager::SetupStartButton() {
  _useStartCostButton = _order->startCost.has_value();
  _buttonStart->object()->SetActive(!_useStartCostButton);
  _buttonStartCost->object()->SetActive(_useStartCostButton);
  if (_useStartCostButton) {
    const StartCostButtonParams& cost = *_order->startCost;
    _startCost->SetAmountText(cost.Cost);
    _startCost->SetResourceIcon(cost.CostItemSprite);
    _startCost->SetPlusButton({});
    _textStartCost->text = cost.Text;
  }
  ButtonStart()->OnlyOnClick(this, [this] { StartButtonEvent(); });
}
void PartyEditSceneManager::SetupSkipChecks() {
  _checkStorySkip->object()->SetActive(_stageMode == AREA && _order->episodeBefore > 0);
  _checkStorySkip->Initialize(false);
  _checkLiveSkip->object()->SetActive(bool(_order->onSkipLive));
  if (!_order->onSkipLive) return;
  _checkLiveSkip->Initialize(_isSilentBattle, _order->onSkipLiveLocked);
  _checkLiveSkip->OnChangeMode().Watch(this, [this](bool isOn) {
    _order->onSkipLive(isOn);
    _isSilentBattle = isOn;
  });
}

Task<> PartyEditSceneManager::SetBg() {
  _imageBg->sprite =
      co_await LoadSprite(_order->background.empty() ? DEFAULT_BG_PATH : _order->background, token());
  _imageBg->color = Color().Alpha(0);
  Animate(this, 0.f, 1.f, BG_FADE_SECONDS, [this](float alpha) { _imageBg->color = Color().Alpha(alpha); });
}
void PartyEditSceneManager::SetTitle() {
  _textTitle->text = _order->title;
  // The screen covers the menu's title bar, so it says itself what it is for.
  if (_textTitle->text.empty() && IsStageModeSaveOnlyOnEnd(_stageMode)) _textTitle->text = "ユニット編成";
  _titleRoot->SetActive(!_textTitle->text.empty());
}
void PartyEditSceneManager::SetupSaveOnly() {
  const auto note = _buttonStart->object()->Find("Symbol");
  for (auto& part : {_enemy->object(), _imageVersus, _buttonReward->object(), _buttonStats->object(), note})
    part->SetActive(false);
  // Nobody stands beside these idols: their power is as wide as their row.
  _player->object()->Find("PlayerPower")->Get<Element>()->SetWidth(_player->Get<Element>()->width());
  _textStart->text = "保存";
  _songSelectorUi->Hide();
}
void PartyEditSceneManager::SetPlayerParty() {
  _teams.Load(_order->parties);
  _customSdUnitUi->Init(_teams, _order->parties);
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
  auto parties = _order->enemies;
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
  _enemy->ShowTotals(_order->enemyPower != 0 ? _order->enemyPower : power);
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
  int64_t power = 0;
  for (int i = 0; i < PARTY_UNIT_MAX; ++i)
    if (auto unit = _teams.UnitAt(_battleIndex, i))
      power += _order->totalPower ? _order->totalPower(*unit) : UnitStatusCalcUtil::GetTotalPower(*unit);
  _player->ShowTotals(power);
  _customSdUnitUi->OnChangeUnits(_battleIndex);
  SetButtonStartEnableByPlayerUnit();
}
void PartyEditSceneManager::SetButtonStartEnableByPlayerUnit() {
  const bool isReady = _teams.IsReady();
  std::string missing;
  for (int team = 0; team < _teams.Count(); ++team) {
    const bool isMissing = _teams.IsEmpty(team);
    _teamDots[size_t(team)]->SetActive(isMissing);
    if (isMissing) missing += (missing.empty() ? "" : "・") + std::to_string(team + 1);
  }
  ButtonStart()->interactable = isReady;
  _imageStartGuard->object()->SetActive(!isReady);
  _imageStartGuard->text =
      _teams.Count() > 1 ? "ユニット" + missing + "が未編成です" : "アイドルを編成してください";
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
  _teams.AutoEdit(_battleIndex, _order->mayAutoEdit);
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
  ShowWindow<PartySelectFollowWindow>(std::move(members), slotIndex,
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
  ShowWindow<PartyLoadWindow>(current,
                              Action<UserPartyVantor>(this, &PartyEditSceneManager::SelectStoredParty));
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
  const auto enemyUserId = _order->battle.opponent.userId;
  const auto info = co_await PartyEditAPI::GetBattlePlayerInfo(enemyUserId).With(token());
  const Action<std::vector<int>> onExchange(this, &PartyEditSceneManager::ReorderTeams);
  if (IsStageModeSaveOnlyOnEnd(_stageMode))
    co_return void(ShowWindow<PartyExchangeWindowS>(ToRecords(_teams), 0, onExchange));
  ShowWindow<PartyExchangeWindow>(
      {.Player = {UserData::Inst().USER_STATUS->name, ToRecords(_teams), true, info.Player.UnitId,
                  info.Player.FrameId},
       .Enemy = {IsStageModeSelectPvpEnemy(_stageMode) ? _order->battle.opponent.name : _order->enemyName,
                 _order->enemies, enemyUserId != 0, info.Enemy.UnitId, info.Enemy.FrameId},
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
  auto start = std::make_shared<PartyBattleStart>(_order, Deck(), _isSilentBattle);
  if (start->LacksOpponent()) return;
  if (_order->episodeBefore > 0 && !_checkStorySkip->IsOn())
    PartyBattleStart::PlayStoryBefore(start).Forget();
  else
    PartyBattleStart::StartBattle(start).Forget();
}
RequestParams::DeckParams PartyEditSceneManager::Deck() const {
  auto deck = _teams.Deck();
  _customSdUnitUi->ApplyDeckLayerList(deck.DeckLayerList);
  return deck;
}
Task<> PartyEditSceneManager::SaveParty() {
  TouchGuardScope guard(FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER);
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(_stageMode);
  request.StageAreaId = _order->battle.area;
  request.StageId = _order->battle.stage;
  request.IsSaveOnly = true;
  request.BattleContentParams.Set("party_id", _order->partyId);
  request.PlayerDeck = Deck();
  const APIResult reply = co_await BattleRequest::StartBattleAsync(start);
  if (reply.IsNil()) co_return;  // nothing is saved, so nothing may be lost
  UserData::Inst().UpdateData(reply);
  if (_order->onEnd) _order->onEnd(APIResult(reply));
  RemoveToPartyEditScene();
}

// ---------------------------------------------------------------- leaving
void PartyEditSceneManager::BackButtonEvent() {
  SoundManager::Inst()->PlayReturnButtonSE();
  if (_order->confirmLeave)
    Start(this, _order->confirmLeave, Callback(Action<>(this, &PartyEditSceneManager::Leave))).Forget();
  else
    Leave();
}
void PartyEditSceneManager::Leave() {
  const auto order = _order;
  RemoveToPartyEditScene();
  if (order->onLeave) order->onLeave();
}
void PartyEditSceneManager::RemoveToPartyEditScene() {
  if (_hostScene && _hostScene->SceneChanger) _hostScene->SceneChanger->Remove(ScreenName::PartyEdit);
}
