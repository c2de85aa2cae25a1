// Chooses the idols for one sales job, with a lamp for each of its conditions.
#pragma once
#include "Screens/DispatchMission/DispatchMissionLineup.h"
#include "Screens/DispatchMission/DispatchMissionTeam.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class DispatchMissionTopWindow;
class ItemIcon;
class UnitFilterManager;
class UnitListIcon;
struct UserUnit;

class DispatchMissionUnitSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "Home::DispatchMissionUnitSelectWindow";
  void Init(Engine::Ptr<DispatchMissionTopWindow> parentManager, const MstDispatchMission& job,
            DispatchMissionLineup lineup);

 private:
  void SetBaseInfo();
  void SetUnitIconScrollView();
  void DisplayUnitIcon(UnitListIcon& icon);
  void OnSelectUnit(std::shared_ptr<UserUnit> unit);
  void OffSelectUnit(int64_t userUnitId);
  void AutoSelect();
  void UpdateSelectState();
  void Dispatch();

  struct CampLamp {
    FIELDS(icon, met)
    Engine::Ptr<Engine::Image> icon;
    Engine::Ptr<Engine::SceneObject> met;
  };
  Engine::Ptr<Engine::Label> _textMissionTitle, _textMissionDescription, _txtUnitRank, _textLeftNum;
  Engine::Ptr<ItemIcon> _rewardIcon;
  std::vector<CampLamp> _campLamps;
  Engine::Ptr<Engine::Image> _unitRankLabel;
  Engine::Ptr<Engine::SceneObject> _checkIcon, _notExistIndicator;
  Engine::Ptr<UnitListIcon> _slotIconTemplate;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _contentLayoutGroup;
  Engine::Ptr<UnitFilterManager> _unitFilterManager;
  Engine::Ptr<Engine::Button> _buttonDispatch, _buttonAutoSelect;
  std::vector<Engine::Color> _rankLabelColors;  // of SR, SSR and UR, with their plus

  Engine::Ptr<DispatchMissionTopWindow> _parentManager;
  DispatchMissionLineup _lineup;
  DispatchMissionTeam _team;
  std::vector<Engine::Ptr<UnitListIcon>> _selectCharaListIconList;
};
