// The one screen on which teams are formed, before a battle or to be kept. The calling mode says in a bag of
// parameters which parties there are, who may be formed, against whom, and what a battle needs.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/PartyEdit/PartyTeams.h"
#include "Scripts/Const/BattleConst.h"

class ButtonSelectFollow;
class CachedVerticalList;
class CampBonusIcon;
class CheckBoxButton;
class CurrencyView;
class DropDownUI;
class PartySelectedUnitParts;
class ToggleTab;
class UnitFilterManager;
class UnitListIcon;

class PartyEditSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  using StageMode = BattleConst::StageMode;
  using AsyncEvent = std::function<Engine::Task<>()>;
  using OnReply = std::function<void(const APIResult&)>;
  using Unit = PartyTeams::Unit;
  static constexpr int PARTY_UNIT_MAX = PartyTeams::PARTY_UNIT_MAX, PARTY_MAX = PartyTeams::PARTY_MAX;
  static constexpr const char *FILTER_KEY_CAMP = "UnitFilterCamp", *FILTER_KEY_JOB = "UnitFilterJob",
                              *FILTER_KEY_UNIT_TYPE = "UnitFilterUnitType";
  // "party_edit_mode": in the second one the teams of battles that are over stay as they are.
  static constexpr int PartyEditModeOnceOnStart = 0, PartyEditModeOnceOnStartAndLose = 1;
  ENUM_IN_CLASS(TotalPowerChangeStatus, NO_CHANGE, UP, DOWN)
  struct StartCostButtonParams {
    int64_t Cost = 0;
    std::string Text;
    Engine::Picture CostItemSprite;
  };

  static void Build(Engine::Ptr<PartyEditSceneManager> screen);
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  static bool IsStageModeSelectPvpEnemy(StageMode mode);
  bool IsStageModeSaveOnlyOnEnd(StageMode mode) const;
  int GetBattleCount(StageMode mode) const;

  Engine::Ptr<Engine::Button> ButtonStart() const {
    return _useStartCostButton ? _buttonStartCost : _buttonStart;
  }
  Engine::Ptr<Engine::SceneObject> RootPlayerUnitParts() const { return _rootPlayerUnitParts; }
  Engine::Ptr<Engine::Canvas> Canvas() const { return Get<Engine::Canvas>(); }

  // ---- the shown team
  void SetPlayerUnit(int slotIndex, const PartySlotData& slot, bool refresh);
  void SetUserUnitID(const PartySlotData& slot);  // a tap on an idol of the list: in or out
  void ResetParty();
  void AutoEditParty();
  void UpdateScrollView();

 private:
  void Init();
  void SetupButtonEvent();
  void SetBg();
  void SetTitle();
  void SetTotalPowerStatus();
  void SetupSaveOnly();
  void SetupMultiplePartyButton();
  void SetMultipleButtonEvent(int index);
  void SetEnemyParty();
  void SetButtonStartEnableByPlayerUnit();
  void RemoveToPartyEditScene();
  void Leave();

  void ShowTeam();
  void ShowPlate(int slotIndex);
  void UpdateAfterUnitSetting();
  void MoveUnit(int from, int to);
  void ShowDragPreview(int slotIndex, int target);
  void UpdateFollowButton(int slotIndex);
  void OpenSelectFollow(int slotIndex);
  void SetBonus(Engine::Ptr<CampBonusIcon> icon, std::vector<int> unitIds);
  int64_t PowerOf(const UserUnit& unit) const;

  void SetupFilter();
  void SetupScrollCache();
  void SetupSort();
  void SortUnits();
  void UpdateFilterUserUnitList();
  void OnShowItem(Engine::Ptr<Engine::Element> item, int index);
  void UpdateUnitIcon(Engine::Ptr<UnitListIcon> icon);
  void TapUnit(const Unit& unit);

  void StartButtonEvent();
  BattleStartParams::RequestParams::DeckParams Deck() const;
  Engine::Task<> SaveParty();
  std::shared_ptr<struct PartyBattleStart> BattleStart() const;

  template <class T>
  T Parameter(std::string_view key, T otherwise = {}) const {
    return _currentSceneParmeters->GetValue<T>(key, std::move(otherwise));
  }

  PartyTeams _teams;
  std::vector<Unit> _filterUserUnitList;
  Engine::Ptr<ScreenInstance> _hostScene;
  SceneParametersPtr _currentSceneParmeters;
  StageMode _stageMode{};
  int _battleIndex = 0, _currentBattleIndex = 0, _partyEditMode = 0, _sortType = 0, _orderType = 0;
  bool _isSilentBattle = false, _isSaveOnlyParty = false, _useStartCostButton = false;
  std::function<void(Engine::Ptr<Engine::Element>, const Unit&)> _onUpdateScrollItem;
  std::function<bool(const UserUnit&)> _isAutoEditUnitFunc;
  Engine::CancelSource _background;

  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<Engine::Label> _textTitle, _textPlayerPower, _textEnemyPower, _textStart, _textStartCost;
  Engine::Ptr<Engine::SceneObject> _titleRoot, _rootPlayerUnitParts, _rootEnemy, _imageStartGuard,
      _rootNoUnit, _playerStatusInfo;
  Engine::Ptr<Engine::Button> _buttonBack, _buttonStart, _buttonStartCost, _buttonReset, _buttonAuto,
      _buttonReward, _buttonStats;
  Engine::Ptr<CurrencyView> _startCost;
  Engine::Ptr<CheckBoxButton> _checkLiveSkip, _checkStorySkip;
  Engine::Ptr<CampBonusIcon> _playerBonus, _enemyBonus;
  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<DropDownUI> _sort;
  Engine::Ptr<UnitFilterManager> _filter;
  Engine::Ptr<Engine::SceneObject> _list;  // carries the scroll view and the list on it
  std::vector<Engine::Ptr<PartySelectedUnitParts>> _playerParts, _enemyParts;
  std::vector<Engine::Ptr<ButtonSelectFollow>> _buttonSelectFollowList;
};
