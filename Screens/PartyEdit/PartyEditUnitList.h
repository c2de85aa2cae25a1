// The idols that the party screen offers: filtered, and marked by where they stand.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/PartyEdit/PartyTeams.h"

class CachedVerticalList;
class UnitFilterManager;
class UnitListIcon;

class PartyEditUnitList : public Engine::Component {
 public:
  HAS_FIELDS
  using Unit = PartyTeams::Unit;
  using OnUpdateScrollItem = std::function<void(Engine::Ptr<Engine::Element>, const Unit&)>;
  struct Rows {  // a mode's own look of the idols
    Engine::Ptr<Engine::SceneObject> item;
    std::optional<Engine::Vector2> size, spacing;
    std::string nobody;  // why none of them can take part, should it come to that
    OnUpdateScrollItem onShow;
  };
  static constexpr const char *FILTER_KEY_CAMP = "UnitFilterCamp", *FILTER_KEY_JOB = "UnitFilterJob",
                              *FILTER_KEY_UNIT_TYPE = "UnitFilterUnitType";
  Engine::Event<Unit> OnTap;

  // The filter is read from the parameters and written back, so that a rebuilt screen shows the same idols.
  void Init(const PartyTeams& teams, const Rows& rows, SceneParametersPtr parameters);
  void UpdateScrollView(int shownTeam);
  Engine::Ptr<CachedVerticalList> GridLayout() const { return _list; }

 private:
  void SetupFilter();
  void SetupScrollCache(const Rows& rows);
  void OnShowItem(Engine::Element& item, const Unit& unit, int index);
  void UpdateUnitIcon(UnitListIcon& icon, const UserUnit& unit) const;

  Engine::Ptr<CachedVerticalList> _list;
  Engine::Ptr<UnitFilterManager> _filter;
  Engine::Ptr<Engine::Label> _textNoUnit;
  Engine::Vector2 _scrollCellSize, _scrollSpacing;
  float _iconScale = 1;

  const PartyTeams* _teams = nullptr;
  std::optional<int> _shownTeam;  // none until the first is shown
  SceneParametersPtr _parameters;
  std::vector<Unit> _filterUserUnitList;
  OnUpdateScrollItem _onUpdateScrollItem;
};
