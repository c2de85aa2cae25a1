// The vacant areas and those that can be jacked, of all pages. Choosing one leads to its page.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PvpSurvivalSearchOccupiedAreaView;
class PvpSurvivalSearchVacantAreaView;
class ToggleTab;

class PvpSurvivalSearchWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const Engine::Value& found, bool isLimitedBoost, float vipBoostRatio,
            Engine::Action<int> goToPage);

 private:
  void ShowVacant(bool isVacant);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::SceneObject> _vacantScrollRect, _occupiedScrollRect, _vacantList, _occupiedList;
  Engine::Ptr<PvpSurvivalSearchVacantAreaView> _vacantAreaViewItem;
  Engine::Ptr<PvpSurvivalSearchOccupiedAreaView> _occupiedAreaViewItem;
  Engine::Ptr<Engine::Label> _emptyUI;
  Engine::Ptr<Engine::Button> _buttonClose;
};
