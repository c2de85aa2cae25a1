#include "Screens/Unit/UnitStatusView.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/UI/RichTextCountUpAnim.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;

FIELDS_IN(UnitStatusView, Component, _hpView, _atkView, _defView, _totalPowerView, _levelView)

void UnitStatusView::Show(const Status& status, bool isCountUp) {
  _hpView->SetValue(status.hp, isCountUp);
  _atkView->SetValue(status.atk, isCountUp);
  _defView->SetValue(status.def, isCountUp);
  _totalPowerView->SetValue(status.TotalPower(), isCountUp);
  if (!isCountUp) return;
  _swell.Kill();
  _swell =
      Animate(this, 1.35f, 1.f, .3f, [label = _levelView](float s) { label->element()->scale = {s, s}; });
  _swell.SetEase(Ease::OUT_BACK);
}
void UnitStatusView::ShowLevel(int level) { _levelView->text = std::to_string(level); }

Ptr<UnitStatusView> UnitStatusView::Build(Ptr<SceneObject> parent) {
  auto card = Make::Line("Status", parent, Direction::COLUMN, 14, {30, 18, 30, 22});
  card->object()->Add<Image>()->look = Make::ChipLook(255);
  card->object()->Get<Image>()->look.radius = 30;
  auto view = card->object()->Add<UnitStatusView>();
  auto number = [](const char* name, Ptr<SceneObject> on, float size, Color color) {
    auto label = Make::Text(
        name, on, "0",
        {.size = size, .weight = Weight::EXTRA, .color = color, .align = Align::RIGHT, .lineSpacing = 1.1f});
    label->element()->grow = 1;
    return label;
  };
  auto top = Make::Line("Top", card->object(), Direction::ROW, 14);
  Make::Text("LvTitle", top->object(), "Lv.", {.size = 34, .weight = Weight::EXTRA, .color = Palette::PINK});
  view->_levelView =
      Make::Text("Level", top->object(), "",
                 {.size = 64, .weight = Weight::EXTRA, .color = Palette::DEEP, .lineSpacing = 1.1f});
  view->_levelView->element()->least.x = 130;
  auto caption = Make::Text("PowerTitle", top->object(), "アイドル力",
                            {.size = 26, .weight = Weight::BOLD, .align = Align::RIGHT});
  caption->element()->grow = 1;
  auto power = number("TotalPower", top->object(), 50, Palette::PINK);
  power->element()->grow = 0;
  power->element()->least.x = 190;
  view->_totalPowerView = power->object()->Add<RichTextCountUpAnim>();

  auto row = Make::Line("Figures", card->object(), Direction::ROW, 14);
  auto figure = [&](const char* name, const char* title, Color color) {
    auto box = Make::Line(name, row->object(), Direction::ROW, 8, {18, 8, 18, 8});
    box->object()->Add<Image>()->look = BoxStyle::Flat({240, 234, 247}, 18);
    box->Get<Element>()->grow = 1;
    box->Get<Element>()->wish.x = 200;
    Make::Text("Title", box->object(), title, {.size = 22, .weight = Weight::EXTRA, .color = color});
    return number("Value", box->object(), 30, Palette::DEEP)->object()->Add<RichTextCountUpAnim>();
  };
  view->_hpView = figure("Hp", "HP", {20, 160, 120});
  view->_atkView = figure("Atk", "ATK", {225, 80, 60});
  view->_defView = figure("Def", "DEF", {60, 120, 220});
  return view;
}
