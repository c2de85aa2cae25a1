#include "Screens/Battle/UI/BattleBuffUI.h"

#include "Engine/Ui/Make.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using StateEffectConst::Category;

namespace {
constexpr Color BUFF{255, 120, 90}, DEBUFF{90, 110, 225}, OTHER{150, 120, 190};
constexpr std::pair<int, const char*> kControls[] = {
    {80002, "混乱"}, {80005, "ど忘れ"}, {80006, "凍結"}, {80015, "拘束"}, {80004, "恐怖"},    {80003, "放心"},
    {80012, "魅了"}, {80011, "誘惑"},   {80013, "挑発"}, {60009, "離脱"}, {80001, "びっくり"}};

// A sign for a kind of effect: what it changes, up or down.
const char* SignOf(int befId) {
  switch (befId % 10000 < 1000 ? befId % 1000 : 0) {
    case 1:
      return "攻";
    case 2:
      return "防";
    case 3:
      return "速";
    case 4:
      return "会";
    case 5:
      return "避";
    case 6:
      return "体";
    case 11:
      return "命";
    case 12:
      return "撃";
    case 13:
      return "守";
    case 15:
      return "癒";
    case 16:
      return "技";
    default:
      return "効";
  }
}
}  // namespace

Ptr<BattleBuffUI> BattleBuffUI::Make(Ptr<SceneObject> parent, int itemsPerPage) {
  auto line = Make::Line("Buffs", parent, Direction::ROW, 4);
  auto element = line->Get<Element>();
  element->SetAnchors(0, 1, 0, 1);
  element->pivot = {0, 1};
  element->position = {14, -14};
  element->fitWidth = element->fitHeight = true;
  auto ui = line->object()->Add<BattleBuffUI>();
  for (int i = 0; i < itemsPerPage; ++i) {
    auto box = Make::Box("Icon", line->object(), BoxStyle::Flat({255, 255, 255}, 9), {34, 34});
    box->raycastTarget = false;
    auto text =
        Make::Text("Text", box->object(), "",
                   {.size = 21, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE});
    text->element()->Fill();
    ui->_items.push_back(text);
    box->object()->SetActive(false);
  }
  return ui;
}
void BattleBuffUI::Refresh(const BattleUnit& unit) {
  _icons.clear();
  std::vector<const BaseBasicSettings*> kinds;
  for (auto* effect : unit.StateEffect.ActiveStateEffects())
    for (auto* basic : effect->BasicEffectList) {
      if (!basic->IsActive || !basic->IsShowingIcon()) continue;
      auto known = std::find(kinds.begin(), kinds.end(), basic->Settings);
      if (known != kinds.end()) {
        ++_icons[size_t(known - kinds.begin())].count;
        continue;
      }
      kinds.push_back(basic->Settings);
      auto category = basic->Settings->Cate();
      _icons.push_back(
          {category == Category::SHIELD      ? "盾"
           : category == Category::NO_DAMAGE ? "無"
           : category == Category::CC        ? "妨"
                                             : SignOf(basic->Settings->BefID()),
           category == Category::BUFF || category == Category::SHIELD || category == Category::NO_DAMAGE
               ? BUFF
           : category == Category::DEBUFF || category == Category::CC ? DEBUFF
                                                                      : OTHER,
           1});
    }
  ShowPage();
}
void BattleBuffUI::OnUpdate() {
  if (_icons.size() <= _items.size()) return;
  _timeLeft -= World::current->delta;
  if (_timeLeft > 0) return;
  _timeLeft = INTERVAL;
  ++_page;
  ShowPage();
}
void BattleBuffUI::ShowPage() {
  const int perPage = int(_items.size()), count = int(_icons.size());
  if (_page > (count - 1) / perPage) _page = 0;
  for (int i = 0; i < perPage; ++i) {
    const int at = _page * perPage + i;
    auto box = _items[i]->object()->parent();
    box->SetActive(at < count);
    if (at >= count) continue;
    auto& icon = _icons[at];
    box->Get<Image>()->color = icon.color;
    _items[i]->text =
        icon.count > 1 ? icon.text + "<size=15>" + std::to_string(icon.count) + "</size>" : icon.text;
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
  if (unit.Status.IsAlive())
    for (auto& [id, name] : kControls)
      if (unit.StateEffect.IsCcByBefId(id) || (id == 60009 && unit.StateEffect.IsAway()))
        text += (text.empty() ? "" : " ") + std::string(name);
  _text->text = text;
}
