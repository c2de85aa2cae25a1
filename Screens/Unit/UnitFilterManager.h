// The panel with which the player narrows a list of idols: labels always, jobs and types once it is widened.
#pragma once
#include "Screens/Unit/UnitFilter.h"

class UnitFilterManager : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int CAMP_TYPE_COUNT = 7, UNIT_TYPE_COUNT = 3, JOB_TYPE_COUNT = 5;
  void SetFilter(std::string keyName);  // a panel that is bound to a key begins with nothing selected
  void LockCampFilter(const std::string& keyName, UnitFilter::Camp lockedCamp);
  void SetActiveCampFilter(UnitFilter::Camp camp, bool active);
  void UpdateSelectMarkers(const std::string& keyName);
  void ChangeExpandStateSide();
  bool IsExpand() const { return _isExpand; }
  static Engine::Ptr<UnitFilterManager> Build(Engine::Ptr<Engine::SceneObject> parent);

 protected:
  void OnCreate() override;

 private:
  using Buttons = std::vector<Engine::Ptr<Engine::Button>>;  // the first one stands for all
  static Engine::Ptr<Engine::Button> AddChoice(Engine::Ptr<Engine::SceneObject> column, std::string name,
                                               const char* text = "");
  Buttons _btns_filter_camp, _btns_filter_unitType, _btns_filter_job;
  Engine::Ptr<Engine::Button> _buttonSideExpand;
  Engine::Ptr<Engine::SceneObject> _rootObjExpandGroup;
  Engine::Ptr<Engine::Label> _arrow;
  float _widthExpand = 296, _sizeInit = 104;
  bool _isExpand = false;
  std::string _filterKeyName;
  Engine::Tween _widen;
};
