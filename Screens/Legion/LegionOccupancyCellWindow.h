// The venues that the player holds, by area. A row leads to its venue, withdraws from it or stations an idol.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionCell;
class LegionMapAreaTabGroup;
class LegionTileIcon;

class LegionOccupancyCellItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const LegionCell& cell, Engine::Action<> onCheck, Engine::Action<> onDiscard,
            Engine::Action<> onPlacement);

 private:
  Engine::Ptr<LegionTileIcon> _icon;
  Engine::Ptr<Engine::Label> _txtObjectName, _txtLevel, _txtAreaName, _txtCoordinate;
  Engine::Ptr<Engine::Button> _btnCheck, _btnDiscard, _btnPlacement;
};

class LegionOccupancyCellWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `onUpdateMap` runs after each withdrawal and each stationing.
  void Init(Engine::Action<> onUpdateMap);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void UpdateScrollView();
  void ShowItem(Engine::Ptr<Engine::Element> item, int index);
  Engine::Task<> OnClickDiscard(LegionCell* cell);
  Engine::Task<> OnClickPlacement(LegionCell* cell);

  Engine::Ptr<LegionMapAreaTabGroup> _tabGroup;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _scrollItemTemplate, _objNotExist;

  std::vector<LegionCell*> _shownVenues;
  int _currentSelectArea = 0;
  Engine::Action<> _onUpdateMap;
};
