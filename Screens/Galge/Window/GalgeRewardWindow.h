// All rewards of a story: those of its final live on one page, those of its mid-way live on the other.
#pragma once
#include "Screens/Galge/Data/GalgeRewardData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ToggleTab;

class GalgeRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  enum class Page { FINAL, HALF };
  struct WindowParam {
    GalgeRewardData::Rewards FinalRewardList, HalfRewardList;
    Page ShowPage{};
  };
  void Init(const WindowParam& param);

 private:
  static void CreateIcon(const GalgeRewardData::Rewards& rewards, Engine::Ptr<Engine::SceneObject> root);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::SceneObject> _finalRoot, _halfRoot;
};
