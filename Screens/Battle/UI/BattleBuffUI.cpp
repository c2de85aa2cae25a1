/*
 * Shows a unit's state effects as a row of icons, and the controls that hold it back as words. The
 * row makes its labels once. Refresh gathers the effects into a list of icons, and ShowPage writes
 * the current page of that list into the labels. Between two refreshes OnUpdate only turns the
 * pages. The words are put together anew at each refresh and need no update of their own.
 */
#include "Screens/Battle/UI/BattleBuffUI.h"

#include "Engine/Ui/Make.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

namespace {
// Ids of the controls with the word for each. The words are shown in this order, whatever order
// the effects came in.
constexpr std::pair<int, const char*> kControls[] = {
    {80002, "混乱"}, {80005, "ど忘れ"}, {80006, "凍結"}, {80015, "拘束"}, {80004, "恐怖"},    {80003, "放心"},
    {80012, "魅了"}, {80011, "誘惑"},   {80013, "挑発"}, {60009, "離脱"}, {80001, "びっくり"}};
}  // namespace

Ptr<BattleBuffUI> BattleBuffUI::Make(Ptr<SceneObject> parent, int itemsPerPage) {
  auto line = Make::Line("Buffs", parent, Direction::ROW, 4);
  auto element = line->Get<Element>();
  element->SetAnchors(0, 1, 0, 1);
  element->pivot = {0, 1};
  element->position = {14, -14};
  element->fitWidth = element->fitHeight = true;
  auto ui = line->object()->Add<BattleBuffUI>();
  // `itemsPerPage` must be above zero, since ShowPage divides by the number of labels. Only the
  // label is kept; its box is reached later as its parent.
  for (int i = 0; i < itemsPerPage; ++i) {
    auto box = Make::Box("Icon", line->object(), {}, {38, 38});
    box->raycastTarget = false;
    auto text = Make::Text("Text", box->object(), "",
                           {.size = 19,
                            .weight = Weight::EXTRA,
                            .color = Palette::WHITE,
                            .align = Align::RIGHT,
                            .outline = 4,
                            .outlineColor = Palette::DEEP});
    text->element()->SetAnchors(0, 0, 1, 0);
    text->element()->SetOffsets({0, -8}, {4, 16});
    ui->_items.push_back(text);
    box->object()->SetActive(false);
  }
  return ui;
}
// `kinds` and `_icons` grow together, so a place in one is the place in the other. Effects with
// settings A, B, A give two icons, the first with a count of 2. The page is kept, so a refresh
// does not throw the row back to its start.
void BattleBuffUI::Refresh(const BattleUnit& unit) {
  _icons.clear();
  std::vector<const BaseBasicSettings*> kinds;
  auto unitIcon = [](const BattleUnit& owner) {
    return "unit_icon/unit_icon_" + std::to_string(owner.Status.UnitId);
  };
  for (auto* effect : unit.StateEffect.ActiveStateEffects())
    for (auto* basic : effect->BasicEffectList) {
      if (!basic->IsActive || !basic->IsShowingIcon()) continue;
      auto known = std::find(kinds.begin(), kinds.end(), basic->Settings);
      if (known != kinds.end()) {
        ++_icons[size_t(known - kinds.begin())].count;
        continue;
      }
      kinds.push_back(basic->Settings);
      // Settings without an icon show the picture of the unit that owns the effect. The first
      // effect of a kind decides it; later ones only raise the count.
      auto shown = basic->Settings->BuildUISettings(unit.Battle.Config);
      _icons.push_back({shown.Icon.empty() ? unitIcon(effect->OwnerUnit) : shown.Icon, 1});
    }
  ShowPage();
}
void BattleBuffUI::OnUpdate() {
  // While all icons fit on one page the timer stands still.
  if (_icons.size() <= _items.size()) return;
  _timeLeft -= World::current->delta;
  if (_timeLeft > 0) return;
  _timeLeft = INTERVAL;
  ++_page;
  ShowPage();
}
void BattleBuffUI::ShowPage() {
  const int perPage = int(_items.size()), count = int(_icons.size());
  // With 6 icons and 4 labels the last page is 5 / 4 = 1, so page 2 turns back to 0. The same test
  // brings the row back when a refresh has left fewer pages.
  if (_page > (count - 1) / perPage) _page = 0;
  for (int i = 0; i < perPage; ++i) {
    const int at = _page * perPage + i;
    auto box = _items[i]->object()->parent();
    box->SetActive(at < count);
    if (at >= count) continue;
    auto& icon = _icons[at];
    box->Get<Image>()->address = icon.address;
    _items[i]->text = icon.count > 1 ? std::to_string(icon.count) : "";
  }
}

Ptr<BattleCcUI> BattleCcUI::Make(Ptr<SceneObject> parent) {
  auto text = Make::Text("Controls", parent, "",
                         {.size = 28,
                          .weight = Weight::EXTRA,
                          .color = {255, 240, 130},
                          .align = Align::CENTRE,
                          .outline = 5,
                          .outlineColor = {90, 50, 140}});
  text->element()->SetAnchors(0, .5f, 1, .5f);
  text->element()->SetOffsets({0, -20}, {0, 20});
  auto ui = text->object()->Add<BattleCcUI>();
  ui->_text = text;
  return ui;
}
void BattleCcUI::Refresh(const BattleUnit& unit) {
  std::string text;
  // A unit that is not alive gets an empty text, which also wipes the words it had before.
  if (unit.Status.IsAlive())
    for (auto& [id, name] : kControls)
      if (unit.StateEffect.IsCcByBefId(id) || (id == 60009 && unit.StateEffect.IsAway()))
        text += (text.empty() ? "" : " ") + std::string(name);
  _text->text = text;
}
