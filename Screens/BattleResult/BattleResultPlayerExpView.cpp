#include "Screens/BattleResult/BattleResultPlayerExpView.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

Ptr<BattleResultPlayerExpView> BattleResultPlayerExpView::Create(Ptr<SceneObject> parent) {
  auto root = Make::Line("Exp", parent, Direction::COLUMN, 6);
  auto view = root->object()->Add<BattleResultPlayerExpView>();
  auto head = Make::Line("Head", root->object(), Direction::ROW, 10);
  Make::Text("Caption", head->object(), "プレイヤーLv", {.size = 26, .color = Palette::DEEP});
  view->_textLevel =
      Make::Text("Level", head->object(), "", {.size = 38, .weight = Weight::EXTRA, .color = Palette::PINK});
  view->_uiExpGauge = Make::Gauge("ExpGauge", root->object(), Palette::PINK, 18);
  auto foot = Make::Line("Foot", root->object(), Direction::ROW, 6);
  foot->along = Place::END;
  const Make::TextLook look{.size = 22, .color = Palette::INK};
  view->_currentExpText = Make::Text("CurrentExp", foot->object(), "", look);
  Make::Text("Slash", foot->object(), "/", look);
  view->_nextExpText = Make::Text("NextExp", foot->object(), "", look);
  return view;
}
void BattleResultPlayerExpView::SetupResultExpView() {
  auto& status = *UserData::Inst().USER_STATUS;
  int64_t before = 0, need = 0;
  for (auto& row : MasterData::Inst().MASTER_USER_LEVEL_LIST) {
    if (row.level < status.level) before += row.exp;
    if (row.level == status.level) need = row.exp;
  }
  const int64_t current = status.exp - before;
  _textLevel->text = std::to_string(status.level);
  _uiExpGauge->fillAmount = need > 0 ? std::clamp(float(double(current) / double(need)), 0.f, 1.f) : 1;
  _currentExpText->text = std::to_string(current);
  _nextExpText->text = std::to_string(need);
}
