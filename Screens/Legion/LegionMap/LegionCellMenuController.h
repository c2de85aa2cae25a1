// The menu that pops up over a touched venue. It decides which actions the venue's state offers, and tells
// which one was chosen.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon;
class LegionCell;
class LegionCurseIcon;

// One button of the menu.
class LegionCellMenuItem : public Engine::Component {
 public:
  HAS_FIELDS
  enum class State { ENABLED, DISABLED, REFUSING };  // the last looks disabled, but tells of a tap
  void Set(const char* symbol, std::string title, State state, Engine::Action<> onClick);
  Engine::Ptr<Engine::Button> Button() const { return button; }

 private:
  Engine::Ptr<Engine::Button> button, _buttonDisable;
  Engine::Ptr<Engine::Label> _imageIcon, _textTitle;
};

class LegionCellMenuController : public Engine::Component {
 public:
  HAS_FIELDS
  enum class MenuType { NONE, ATTACK, SHARE, DISCARD, CONFIRM, CHANGE_CAMP, PLACE_UNIT };
  using State = LegionCellMenuItem::State;
  struct Entry {
    MenuType type = MenuType::NONE;
    State state = State::ENABLED;
    bool operator==(const Entry&) const = default;
  };
  struct Menu {
    Entry right, top, left;
    bool isLit = true;
  };
  static Menu MenuOf(const LegionCell& cell, bool isNextToTerritory, bool isOffLimits);

  Engine::Event<LegionCell*> OnAttack, OnShare, OnDiscard, OnConfirm, OnChangeCamp, OnPlaceUnit;
  void Show(LegionCell* cell);
  void ShowAttackCellMenuForTutorial(LegionCell* cell);
  void ShowCampCellMenuForTutorial(LegionCell* cell);
  void Hide();
  void UpdatePosition(Engine::Vector2 screenPos, float scale);
  LegionCell* CenterCell() const { return centerCell; }  // none while it is hidden
  bool IsShow() const { return centerCell; }
  Engine::Ptr<LegionCellMenuItem> LeftMenuItem() const { return _leftMenuItem; }
  Engine::Ptr<LegionCellMenuItem> RightMenuItem() const { return _rightMenuItem; }

 private:
  void ShowMenu(LegionCell* cell, const Menu& menu);
  void RegisterMenu(LegionCellMenuItem& item, Entry entry);
  void SetFavoriteIcon(int64_t userId);  // of a member; hidden for anybody else

  Engine::Ptr<Engine::Element> _rootRect;
  Engine::Ptr<LegionCellMenuItem> _leftMenuItem, _topMenuItem, _rightMenuItem;
  Engine::Ptr<Engine::Label> _textObjectName, _textLevelAndCoordinate;
  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<FavoriteIcon> _objFavoriteIcon;
  Engine::Ptr<LegionCurseIcon> _curseIcon;
  Engine::Color _enableBgColor, _disableBgColor;
  LegionCell* centerCell = nullptr;
};
