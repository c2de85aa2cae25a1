#include "Screens/PartyEdit/PartyEditSceneManager.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/PartyEdit/ButtonSelectFollow.h"
#include "Screens/PartyEdit/CampBonusIcon.h"
#include "Screens/PartyEdit/PartyBonusDetailWindow.h"
#include "Screens/PartyEdit/PartySelectFollowWindow.h"
#include "Screens/PartyEdit/PartySelectedUnitParts.h"
#include "Screens/Unit/UnitListSorter.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/UnitSortConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using enum BattleConst::StageMode;
using EnemyParties = std::vector<std::vector<UnitParams::Record>>;

static bool IsOneOf(BattleConst::StageMode mode, std::initializer_list<BattleConst::StageMode> modes) {
  return std::ranges::find(modes, mode) != modes.end();
}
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
  return IsOneOf(mode, {PVP_HIGH_DEFFENSE, PVP_GLORY_DEFENSE}) ? 3 : 1;
}

// ---------------------------------------------------------------- set-up
void PartyEditSceneManager::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  _hostScene = hostScene;
  _currentSceneParmeters = parameters;
  Init();
}
void PartyEditSceneManager::Init() {
  Finally uncover([] {
    if (auto fade = Common::Inst()->Fade)
      fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
  });
  if (auto menu = Common::Inst()->GlobalMenu()) menu->panelTitleView->Hide().Forget();
  Canvas()->sortingOrder = WindowConstData::CanvasLayer::GLOBAL + 100;  // it covers the menu's frame
  _stageMode = StageMode(Parameter("stage_mode", 0));
  _isSilentBattle = Parameter("isSilentBattle", false);
  _currentBattleIndex = Parameter("battle_index", 0);
  _partyEditMode = Parameter("party_edit_mode", PartyEditModeOnceOnStart);
  _isSaveOnlyParty = Parameter("is_save_only", false);
  _sortType = Parameter("unit_sort_type", int(UnitSortConst::SortType::RANK));
  _orderType = Parameter("unit_order_type", int(UnitSortConst::OrderType::DESCENDING));

  _teams.SetCount(GetBattleCount(_stageMode));
  _battleIndex = std::clamp(_currentBattleIndex, 0, _teams.Count() - 1);
  auto units = Parameter<std::vector<Unit>>("contentByUserUnitList");
  if (!_currentSceneParmeters->ContainsKey("contentByUserUnitList")) {
    auto& modes = MasterData::Inst().SAMPLE_UNIT_ALLOWED_STAGE_MODE_LIST;
    const bool withSamples = std::ranges::find(modes, int(_stageMode)) != modes.end();
    units = withSamples ? UserData::Inst().GetUserUnitContainSampleList()
                        : UserData::Inst().USER_UNIT_LIST.Records();
  }
  _teams.SetUnits(std::move(units));
  SortUnits();

  SetTotalPowerStatus();
  SetupButtonEvent();
  SetBg();
  SetTitle();
  if (IsStageModeSaveOnlyOnEnd(_stageMode)) SetupSaveOnly();
  _teams.Load(Parameter<RecordList<UserPartyVantor>>("user_party_list"));
  SetupMultiplePartyButton();
  SetupSort();
  SetupFilter();
  ShowTeam();
  SetEnemyParty();
}

void PartyEditSceneManager::SetTotalPowerStatus() {
  static constexpr Color colors[]{
      {240, 250, 255}, {240, 250, 255}, {255, 215, 220}};  // a weakened team is reddish
  _textPlayerPower->color =
      colors[size_t(Parameter("playerTotalPowerStatus", TotalPowerChangeStatus::NO_CHANGE))];
  if (auto icon = Parameter<Ptr<SceneObject>>("playerTotalPowerStatusIcon"))
    icon->Clone(_textPlayerPower->object())->SetActive(true);
  if (auto create = Parameter<std::function<Task<>(Ptr<SceneObject>)>>("createPlayerStatusViewProc"))
    create(_playerStatusInfo).Forget();
}

void PartyEditSceneManager::SetupButtonEvent() {
  _buttonBack->clicked.Add(this, [this] {
    SoundManager::Inst()->PlayReturnButtonSE();
    using Confirm = std::function<Task<>(std::function<void()>)>;
    auto confirm = Parameter<Confirm>("confirmCloseSceneEvent");
    if (!confirm) return Leave();
    confirm([self = Ptr<PartyEditSceneManager>(this)] {
      if (self) self->Leave();
    }).Forget();
  });

  _useStartCostButton = _currentSceneParmeters->ContainsKey("startCostButtonParams");
  _buttonStart->object()->SetActive(!_useStartCostButton);
  _buttonStartCost->object()->SetActive(_useStartCostButton);
  if (_useStartCostButton) {
    auto cost = Parameter<StartCostButtonParams>("startCostButtonParams");
    _startCost->SetAmountText(cost.Cost);
    _startCost->SetResourceIcon(cost.CostItemSprite);
    _textStartCost->text = cost.Text;
  }
  ButtonStart()->clicked.Add(this, [this] { StartButtonEvent(); });

  auto bind = [&](Ptr<Button> button, const char* key, std::function<void()> otherwise) {
    auto event = Parameter<AsyncEvent>(key);
    button->object()->SetActive(event || otherwise);
    button->clicked.Add(this, [event, otherwise] {
      SoundManager::Inst()->PlayButtonSE();
      event ? event().Forget() : otherwise();
    });
  };
  bind(_buttonReset, "resetButtonEvent", [this] { ResetParty(); });
  bind(_buttonAuto, "autoButtonEvent", [this] { AutoEditParty(); });
  bind(_buttonReward, "rewardButtonEvent", {});
  bind(_buttonStats, "statsButtonEvent", {});

  auto onLiveSkip = Parameter<std::function<void(bool)>>("liveSkipButtonEvent");
  _checkLiveSkip->object()->SetActive(bool(onLiveSkip));
  if (onLiveSkip) {
    _checkLiveSkip->Initialize(_isSilentBattle, Parameter<std::function<void()>>("liveSkipButtonLockEvent"));
    _checkLiveSkip->OnChangeMode().Watch(this, [this, onLiveSkip](bool isOn) {
      _isSilentBattle = isOn;
      onLiveSkip(isOn);
    });
  }
  _checkStorySkip->object()->SetActive(_stageMode == AREA && Parameter("pre_episode_id", 0) > 0);
  _checkStorySkip->Initialize(false);

  _onUpdateScrollItem = Parameter<decltype(_onUpdateScrollItem)>("onUpdateScrollItem");
  _isAutoEditUnitFunc = Parameter<decltype(_isAutoEditUnitFunc)>("isAutoEditUnitFunc");
}

static Task<> ShowBackground(Ptr<Image> image, std::string address, Token token) {
  image->color.a = 0;
  image->sprite = co_await Common::Inst()->AssetCatalog->LoadAssetAsync<Picture>(std::move(address), token);
  Animate(image.get(), 0.f, 1.f, 1, [image](float a) { image->color = Color().Alpha(a); });
}
void PartyEditSceneManager::SetBg() {
  ShowBackground(_imageBg, Parameter<std::string>("bg_path", "Screen/PartyEdit/Texture/partyedit_bg01.png"),
                 _background.Renew(token()))
      .Forget();
}
void PartyEditSceneManager::SetTitle() {
  _textTitle->text = Parameter<std::string>("partyTitleName");
  _titleRoot->SetActive(!_textTitle->text.empty());
}
void PartyEditSceneManager::SetupSaveOnly() {
  for (auto& part : {_rootEnemy, _buttonReward->object(), _buttonStats->object()}) part->SetActive(false);
  _textStart->text = "保存";
  if (_textTitle->text.empty()) _textTitle->text = "ユニット編成";  // the frame's own title bar is covered
  _titleRoot->SetActive(true);
  _rootPlayerUnitParts->Get<Element>()->position.x = 480;  // alone in the middle of the stage
}

// ---------------------------------------------------------------- several teams
void PartyEditSceneManager::SetupMultiplePartyButton() {
  _tab->object()->SetActive(_teams.Count() > 1);
  auto tabs = _tab->Tabs();
  for (int i = 0; i < int(tabs.size()); ++i) tabs[size_t(i)]->object()->SetActive(i < _teams.Count());
  auto lockPast = [this] {
    if (_partyEditMode != PartyEditModeOnceOnStartAndLose) return;
    for (int i = 0; i < std::min(_currentBattleIndex, _teams.Count()); ++i) {
      _tab->GetTabElement(i)->Tab->interactable = false;
      _tab->SetTabGrayout(i);
    }
  };
  _tab->SetCurrentTabIndex(_battleIndex);
  _tab->Initialize(true);
  lockPast();
  _tab->OnChangeTab = [this, lockPast](int index) {
    lockPast();
    SetMultipleButtonEvent(index);
  };
}
void PartyEditSceneManager::SetMultipleButtonEvent(int index) {
  _battleIndex = std::clamp(index, 0, _teams.Count() - 1);
  ShowTeam();
  SetEnemyParty();
}

// ---------------------------------------------------------------- the opponents
void PartyEditSceneManager::SetEnemyParty() {
  if (IsStageModeSaveOnlyOnEnd(_stageMode)) return;
  auto parties = Parameter<EnemyParties>("enemy_party_list");
  std::vector<UnitParams::Record> party;
  if (_battleIndex < int(parties.size())) party = std::move(parties[size_t(_battleIndex)]);
  std::vector<int> unitIds;
  int64_t power = 0;
  for (int slotId = 1; slotId <= PARTY_UNIT_MAX; ++slotId) {
    auto enemy = std::ranges::find(party, slotId, &UnitParams::Record::SlotId);
    PartySelectedUnitParts::View view{.index = slotId};
    if (enemy != party.end()) {
      view.unitID = enemy->UnitId, view.level = enemy->Level, view.rank = enemy->Rank;
      unitIds.push_back(enemy->UnitId);
      power += enemy->TotalPower;
    }
    _enemyParts[size_t(slotId - 1)]->Init(std::move(view));
  }
  if (int64_t told = Parameter<int64_t>("enemy_total_power")) power = told;
  _textEnemyPower->text = power < 0 ? "????????" : VantorTextFormat::ToRoundedStatusText(power);
  SetBonus(_enemyBonus, std::move(unitIds));
}
void PartyEditSceneManager::SetBonus(Ptr<CampBonusIcon> icon, std::vector<int> unitIds) {
  auto [first, second] = PartyEditSceneUtil::GetBonusCampAndCountFromUnitIDList(unitIds);
  icon->SetCampAndMemberCount(first, second);
  const auto type = PartyEditSceneUtil::GetPartyBonusShowTypeFromUnitIDList(unitIds);
  icon->Btn()->OnlyOnClick(this, [type] { PartyBonusDetailWindow::Create(type); });
}

// ---------------------------------------------------------------- the shown team
void PartyEditSceneManager::ShowTeam() {
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) ShowPlate(i);
  UpdateAfterUnitSetting();
  UpdateScrollView();
}
void PartyEditSceneManager::ShowPlate(int slotIndex) {
  PartySelectedUnitParts::View view{.index = slotIndex + 1};
  if (auto unit = _teams.UnitAt(_battleIndex, slotIndex)) {
    view.unitID = unit->unit_id, view.level = unit->ReferenceLevel(), view.rank = unit->ReferenceRank();
    view.onCancel = [this, slotIndex] {
      SoundManager::Inst()->PlayButtonSE();
      SetPlayerUnit(slotIndex, {}, true);
      UpdateScrollView();
    };
    view.onChangeTo = [this, slotIndex](int slotId) { MoveUnit(slotIndex, slotId - 1); };
    view.onDrag = [this, slotIndex](int slotId) { ShowDragPreview(slotIndex, slotId - 1); };
  }
  _playerParts[size_t(slotIndex)]->Init(std::move(view));
}
void PartyEditSceneManager::SetPlayerUnit(int slotIndex, const PartySlotData& slot, bool refresh) {
  _teams.Set(_battleIndex, slotIndex, slot);
  ShowPlate(slotIndex);
  if (refresh) UpdateAfterUnitSetting();
}
int64_t PartyEditSceneManager::PowerOf(const UserUnit& unit) const {
  auto calc = Parameter<std::function<int64_t(const UserUnit&)>>("calcTotalPower");
  return calc ? calc(unit) : UnitStatusCalcUtil::GetTotalPower(unit);
}
void PartyEditSceneManager::UpdateAfterUnitSetting() {
  std::vector<int> unitIds;
  int64_t power = 0;
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
    if (auto unit = _teams.UnitAt(_battleIndex, i)) {
      unitIds.push_back(unit->unit_id);
      power += PowerOf(*unit);
    }
    UpdateFollowButton(i);
  }
  _textPlayerPower->text = VantorTextFormat::ToRoundedStatusText(power);
  SetBonus(_playerBonus, std::move(unitIds));
  SetButtonStartEnableByPlayerUnit();
}
void PartyEditSceneManager::SetButtonStartEnableByPlayerUnit() {
  const bool isReady = _teams.IsReady();
  ButtonStart()->interactable = isReady;
  _imageStartGuard->SetActive(!isReady);
}

void PartyEditSceneManager::MoveUnit(int from, int to) {
  using AppConstData::Tutorial::Progress;
  // The first tutorial teaches one move, and allows no other.
  if (UserData::Inst().TutorialProgress() != int(Progress::DemoBattle) || (from == 1 && to == 2))
    _teams.Swap(_battleIndex, from, to);
  ShowDragPreview(from, -1);
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) _playerParts[size_t(i)]->object()->parent()->SetAsLastSibling();
  ShowTeam();
}
// Who would make room stands where the drawn one came from.
void PartyEditSceneManager::ShowDragPreview(int slotIndex, int target) {
  auto holder = [&](int i) { return _playerParts[size_t(i)]->object()->parent()->Get<Element>(); };
  for (int i = 0; i < PARTY_UNIT_MAX; ++i)
    if (i != slotIndex)
      _playerParts[size_t(i)]->Get<Element>()->position =
          i == target ? holder(slotIndex)->position - holder(i)->position : Vector2();
}

void PartyEditSceneManager::SetUserUnitID(const PartySlotData& slot) {
  const auto place = _teams.Where(slot);
  if (place && place.team == _battleIndex) return SetPlayerUnit(place.slot, {}, true);
  const int free = _teams.FreeSlot(_battleIndex);
  if (free < 0) return MessageWindow::Create("確認", "1つのユニットに入れられる\nアイドルは5人までです");
  if (!place) return SetPlayerUnit(free, slot, true);
  YesNoWindow::Create({.Title = "確認",
                       .Message = "このアイドルは他のユニットに含まれています\nこのユニットに移動しますか？",
                       .OnResultYes = [self = Ptr<PartyEditSceneManager>(this), place, free, slot] {
                         if (!self) return;
                         self->_teams.Set(place.team, place.slot, {});
                         self->SetPlayerUnit(free, slot, true);
                         self->UpdateScrollView();
                       }});
}
void PartyEditSceneManager::ResetParty() {
  _teams.Clear(_battleIndex);
  ShowTeam();
}
void PartyEditSceneManager::AutoEditParty() {
  _teams.AutoEdit(_battleIndex, _isAutoEditUnitFunc);
  ShowTeam();
}

// ---------------------------------------------------------------- whom to follow
void PartyEditSceneManager::UpdateFollowButton(int slotIndex) {
  _buttonSelectFollowList.resize(PARTY_UNIT_MAX);
  auto& button = _buttonSelectFollowList[size_t(slotIndex)];
  auto unit = _teams.UnitAt(_battleIndex, slotIndex);
  if (!unit || !MasterData::Inst().MASTER_UNIT_FOLLOW_LIST.Find(unit->unit_id)) {
    if (button) button->object()->Destroy();
    button = {};
    return;
  }
  if (!button) {
    button = ButtonSelectFollow::Build(_playerParts[size_t(slotIndex)]->object());
    button->Get<Element>()->SetAnchors(1, 1, 1, 1);
    button->Get<Element>()->position = {-34, -34};
  }
  const int index = _teams.Follow.GetFollowUserUnitIndex(_teams.At(_battleIndex, slotIndex));
  auto followed = index >= 0 ? _teams.UnitAt(_battleIndex, index) : Unit();
  button->Setup(followed ? followed->unit_id : 0, [this, slotIndex] { OpenSelectFollow(slotIndex); });
}
void PartyEditSceneManager::OpenSelectFollow(int slotIndex) {
  const auto follower = _teams.At(_battleIndex, slotIndex);
  std::vector<Unit> members;  // by their slots
  bool isAlone = true;
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
    members.push_back(_teams.UnitAt(_battleIndex, i));
    isAlone &= i == slotIndex || !members.back();
  }
  if (isAlone) return MiniMessageWindow::Create("選択できるアイドルがいません");
  PartySelectFollowWindow::Create(std::move(members), slotIndex,
                                  _teams.Follow.GetFollowUserUnitIndex(follower),
                                  [self = Ptr<PartyEditSceneManager>(this), follower, slotIndex](int index) {
                                    if (!self) return;
                                    self->_teams.Follow.Add(follower, index);
                                    self->UpdateFollowButton(slotIndex);
                                  });
}

// ---------------------------------------------------------------- leaving
void PartyEditSceneManager::RemoveToPartyEditScene() {
  auto changer = _hostScene ? _hostScene->SceneChanger : Ptr<ScreenChanger>();
  if (auto menu = Common::Inst()->GlobalMenu()) {
    menu->HideHelpButton();
    menu->panelTitleView->Hide().Forget();
  }
  if (changer) changer->Remove(int(ScreenName::PartyEdit));
}
void PartyEditSceneManager::Leave() {
  auto onBack = Parameter<std::function<void()>>("backCloseSceneEvent");
  RemoveToPartyEditScene();
  if (onBack) onBack();
}
