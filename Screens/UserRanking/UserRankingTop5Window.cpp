#include "Screens/UserRanking/UserRankingTop5Window.h"

#include "Screens/UserRanking/UserRankingTop5LogInfo.h"

using namespace Engine;

COMPONENT(UserRankingTop5Window)
FIELDS_IN(UserRankingTop5Window, VantorWindow, _rows, _buttonClose)

void UserRankingTop5Window::Init(UserRankingConst::MenuEnum menu, const std::vector<TopLogUser>& achievers) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  for (auto& achiever : achievers)
    Templates::Create<UserRankingTop5LogInfo>("UserRankingTop5LogInfo", _rows)->Init(menu, achiever);
}
