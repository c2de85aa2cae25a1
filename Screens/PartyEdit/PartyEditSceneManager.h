// The one screen on which teams are formed, before a battle or to be kept. A mode opens it on top of its own
// screen with a `PartyEditOrder`.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/PartyEdit/PartyTeams.h"
#include "Scripts/Const/BattleConst.h"

// Forward declarations are enough while these types appear only behind references and smart
// pointers. A source file that touches their members has to include their headers itself.
class APIResult;
class CheckBoxButton;
class CurrencyView;
class PartyEditCustomSdUnitUi;
class PartyEditSideView;
class PartyEditSongSelectorUi;
class PartyEditUnitList;
class ToggleTab;
struct PartyEditOrder;

class PartyEditSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  // Pairs with FIELDS_IN in PartyEditSceneTemplate.cpp, where the fields that Build fills are
  // listed by name.
  HAS_FIELDS
  using StageMode = BattleConst::StageMode;
  using Unit = PartyTeams::Unit;
  using EnemyParties = std::vector<std::vector<UnitParams::Record>>;
  using Callback = std::function<void()>;
  using AsyncEvent = std::function<Engine::Task<>()>;
  using OnReply = std::function<void(const APIResult&)>;
  using OnSwitch = std::function<void(bool)>;
  using ConfirmClose = std::function<Engine::Task<>(Callback leave)>;
  using CreateView = std::function<Engine::Task<>(Engine::Ptr<Engine::SceneObject> parent)>;
  using CalcTotalPower = std::function<int64_t(const UserUnit&)>;
  using UnitPredicate = std::function<bool(const UserUnit&)>;
  // Taken from PartyTeams rather than written out again, so that the loops over slots here and the
  // stored teams cannot disagree on size.
  static constexpr int PARTY_UNIT_MAX = PartyTeams::PARTY_UNIT_MAX, PARTY_MAX = PartyTeams::PARTY_MAX;
  // In the second mode the teams of battles that are over stay as they are.
  static constexpr int PartyEditModeOnceOnStart = 0, PartyEditModeOnceOnStartAndLose = 1;
  // The order matters: the values index _totalPowerColors, so a new state needs a colour at the
  // same position.
  ENUM_IN_CLASS(TotalPowerChangeStatus, NO_CHANGE, UP, DOWN)
  struct StartCostButtonParams {
    int64_t Cost = 0;
    std::string Text;
    Engine::Picture CostItemSprite;
  };

  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  static bool IsStageModeSelectPvpEnemy(StageMode mode);
  bool IsStageModeSaveOnlyOnEnd(StageMode mode) const;
  int GetBattleCount(StageMode mode) const;

  Engine::Ptr<Engine::Button> ButtonStart() const;
  Engine::Ptr<Engine::SceneObject> GridLayout() const;
  Engine::Ptr<Engine::SceneObject> RootPlayerUnitParts() const;
  Engine::Ptr<Engine::Canvas> Canvas() const { return Get<Engine::Canvas>(); }

  // ---- the shown team
  void SetPlayerUnit(int slotIndex, const PartySlotData& slot);
  void SetUserUnitID(const PartySlotData& slot);  // in, or out if she stands there
  void ResetParty();
  void AutoEditParty();
  void RemoveToPartyEditScene();

 private:
  // ---- set-up
  void Init();
  // Returned by value, so a caller may sort or filter the list without touching the teams.
  std::vector<Unit> EditableUnits() const;
  void SetTotalPowerStatus();
  void SetupButtonEvent();
  void SetupStartButton();
  void SetupSkipChecks();
  // The one set-up step that is a task. Code that needs the background in place has to await it;
  // the steps around it are plain calls.
  Engine::Task<> SetBg();
  void SetTitle();
  void SetupSaveOnly();
  void SetPlayerParty();
  void SetupMultiplePartyButton();
  void SetMultipleButtonEvent(int index);
  void LockFoughtTabs();
  void SetEnemyParty();

  // ---- editing
  void ShowTeam();
  // Slots count from 0, as in the follow data, where -1 means nobody. Test an index against 0 with
  // care, since 0 is a real slot.
  void ShowPlate(int slotIndex);
  void UpdateFollowButton(int slotIndex);
  void UpdateAfterUnitSetting();
  void SetButtonStartEnableByPlayerUnit();
  void TapUnit(const Unit& unit);
  void MoveUnit(int from, int to);
  void OpenSelectFollow(int slotIndex);
  bool HasFought(int team) const;

  // ---- saved parties and the order of the teams
  void OpenPartyLoadWindow();
  void SelectStoredParty(const UserPartyVantor& party);
  void LoadStoredParty(const UserPartyVantor& party);
  Engine::Task<> OpenPartyExchangeWindow();
  void ReorderTeams(const std::vector<int>& oldIndexes);

  // ---- the end
  void StartButtonEvent();
  // Const and by value: building the deck leaves _teams as it is, and the result does not change
  // with later edits.
  BattleStartParams::RequestParams::DeckParams Deck() const;
  // A task, so whatever relies on the party being stored must await it before going on, leaving
  // the screen included.
  Engine::Task<> SaveParty();
  void BackButtonEvent();
  void Leave();

  PartyTeams _teams;
  Engine::Ptr<ScreenInstance> _hostScene;
  SceneParametersPtr _currentSceneParmeters;
  // A shared_ptr may hold a type that is only declared here, because its deleter is fixed where
  // the object is created. Reading the order still needs the full definition.
  std::shared_ptr<PartyEditOrder> _order;
  // The braces give it the value 0 until a mode is assigned, so an early read is defined but says
  // nothing about the real mode.
  StageMode _stageMode{};
  int _battleIndex = 0;         // the shown team
  int _currentBattleIndex = 0;  // the battle that comes next
  int _partyEditMode = PartyEditModeOnceOnStart;
  bool _isSilentBattle = false, _isSaveOnlyParty = false, _useStartCostButton = false;

  Engine::Ptr<Engine::Image> _imageBg;
  // _textStart and _textStartCost are the labels inside _buttonStart and _buttonStartCost. They
  // belong to those buttons and must not outlive them.
  Engine::Ptr<Engine::Label> _textTitle, _textStart, _textStartCost;
  Engine::Ptr<Engine::SceneObject> _titleRoot, _imageVersus, _playerStatusIcon, _playerStatusInfo;
  Engine::Ptr<PartyEditSideView> _player, _enemy;
  Engine::Ptr<PartyEditUnitList> _unitList;
  Engine::Ptr<PartyEditCustomSdUnitUi> _customSdUnitUi;
  Engine::Ptr<PartyEditSongSelectorUi> _songSelectorUi;
  // Build sets the first seven of these. It does not set _buttonHelp, _buttonPartyLoad,
  // _buttonPartyExchange or _buttonCompatibility, so do not rely on the template for them.
  Engine::Ptr<Engine::Button> _buttonBack, _buttonStart, _buttonStartCost, _buttonReset, _buttonAuto,
      _buttonReward, _buttonStats, _buttonHelp, _buttonPartyLoad, _buttonPartyExchange, _buttonCompatibility;
  // Sits inside _buttonStartCost, so it moves and disappears together with that button.
  Engine::Ptr<CurrencyView> _startCost;
  Engine::Ptr<CheckBoxButton> _checkLiveSkip, _checkStorySkip;
  Engine::Ptr<ToggleTab> _tab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _teamDots;  // on the tabs of teams that are missing
  Engine::Ptr<Engine::Label> _imageStartGuard;
  std::vector<Engine::Color> _totalPowerColors;  // by TotalPowerChangeStatus
};
