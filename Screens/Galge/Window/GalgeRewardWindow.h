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
  static void Create(WindowParam param);

 private:
  void SetUI(const WindowParam& param);
  static void CreateIcon(const GalgeRewardData::Rewards& rewards, Engine::Ptr<Engine::SceneObject> root);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::SceneObject> _finalRoot, _halfRoot;
};
