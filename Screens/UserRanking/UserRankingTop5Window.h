// The first five players who reached a threshold.
#pragma once
#include "Screens/UserRanking/Data/UserRankingData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class UserRankingTop5Window : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(UserRankingConst::MenuEnum menu, const std::vector<TopLogUser>& achievers);

 private:
  Engine::Ptr<Engine::SceneObject> _rows;
  Engine::Ptr<Engine::Button> _buttonClose;
};
