// How the party screen is put together: the two teams on the stage, below them the idols to choose from and
// what to do.
#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Screens/PartyEdit/ButtonSelectFollow.h"
#include "Screens/PartyEdit/CampBonusIcon.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/PartyEdit/PartySelectedUnitParts.h"
#include "Screens/Unit/UnitFilterManager.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;
using Node = Ptr<SceneObject>;

// These are the fields that Build below assigns, one for one. A widget added to Build and kept in
// a field belongs in this list too.
FIELDS_IN(PartyEditSceneManager, Component, _imageBg, _textTitle, _textPlayerPower, _textEnemyPower,
          _textStart, _textStartCost, _titleRoot, _rootPlayerUnitParts, _rootEnemy, _imageStartGuard,
          _rootNoUnit, _playerStatusInfo, _buttonBack, _buttonStart, _buttonStartCost, _buttonReset,
          _buttonAuto, _buttonReward, _buttonStats, _startCost, _checkLiveSkip, _checkStorySkip, _playerBonus,
          _enemyBonus, _tab, _sort, _filter, _list, _playerParts, _enemyParts)
static const ScreenTemplate<PartyEditSceneManager> partyEdit(ScreenName::PartyEdit);

namespace {
// EDGE is the left margin shared by the player's power bar, the player's slots and the unit panel.
// SPAN comes from the slot parts, so the distance between slots follows their picture.
constexpr float EDGE = 24, SPAN = PartySelectedUnitParts::SpanImage;

// By the upper left corner on a screen of 1920 x 1080.
Ptr<Element> At(Ptr<Element> e, float x, float y, float width = 0, float height = 0) {
  // Anchor and pivot are both put on the upper left corner, so x and y measure from the same
  // corner of parent and child. The layout counts y upwards, hence the minus: At(e, 24, 604) gives
  // the position {24, -604}.
  e->SetAnchors(0, 1, 0, 1);
  e->pivot = {0, 1};
  e->position = {x, -y};
  // Without a width the element keeps the size it was built with, as the slots do. A height passed
  // with a width of 0 is ignored.
  if (width > 0) e->size = {width, height};
  return e;
}
Ptr<Label> Say(const char* name, Node parent, const char* text, float size, Color color,
               Align align = Align::LEFT) {
  auto label = Make::Text(name, parent, text,
                          {.size = size,
                           .weight = Weight::EXTRA,
                           .color = color,
                           .align = align,
                           .outline = 5,
                           .outlineColor = {58, 30, 104}});
  // Labels lie over buttons and slots; left as a target, a label would catch the taps meant for
  // what is under it.
  label->raycastTarget = false;
  return label;
}
bool IsFront(int slotIndex) {  // nearer to the audience
  return slotIndex == PartyTeams::FRONT_INDEX_1 || slotIndex == PartyTeams::FRONT_INDEX_2;
}
template <class Widget>
Ptr<Widget> Add(const char* name, Node parent, const char* text = "") {
  // The component has to exist before its look is built, since BuildOwnLook receives the widget
  // itself. Each type used with Add needs a BuildOwnLook that accepts it and a text, which may be
  // empty.
  auto widget = Make::Node(name, parent)->object()->Add<Widget>();
  BuildOwnLook(widget, text);
  return widget;
}

// A team's power with the lights of its bonus.
Ptr<Label> PowerBar(const char* name, Node parent, float x, float y, Color top, Color bottom,
                    const char* caption, Ptr<CampBonusIcon>& bonus) {
  // Returns the number's label, still empty, and hands the bonus icon back through the reference.
  // Within the 560 of the bar the caption runs from 34 to 234, the number from 170 to 430 and the
  // icon from 452 to 544. Caption and number share 170 to 234, which works because one is aligned
  // left and the other right; a longer caption would run into a large number.
  auto bar = Make::Box(name, parent,
                       {.top = top,
                        .bottom = bottom,
                        .radius = 36,
                        .border = 3,
                        .line = {255, 255, 255, 190},
                        .shadow = 10,
                        .drop = 4});
  At(bar->element(), x, y, 560, 72);
  auto title = Say("Caption", bar->object(), caption, 26, {255, 255, 255});
  At(title->element(), 34, 0, 200, 72);
  auto power = Say("Power", bar->object(), "", 46, {255, 255, 255}, Align::RIGHT);
  At(power->element(), 170, 0, 260, 72);
  bonus = CampBonusIcon::Build(bar->object(), std::string(name) + "Bonus");
  At(bonus->Get<Element>(), 452, 4, 92, 64);
  return power;
}
}  // namespace

void PartyEditSceneManager::Build(Ptr<PartyEditSceneManager> screen) {
  auto root = screen->object();
  // Background and shade are made before everything else so that the rest lies on top of them. The
  // picture starts out flat and without colour and is filled in later through _imageBg.
  screen->_imageBg = Make::Box("Background", root, BoxStyle::Flat({}));
  screen->_imageBg->element()->Fill();
  auto shade = Make::Box("Shade", root, {.top = {40, 16, 84, 60}, .bottom = {40, 16, 84, 170}});
  shade->element()->Fill();
  shade->raycastTarget = false;

  // ---- above
  screen->_buttonBack = Make::Button("ButtonBack", root, "もどる", Make::Face::WHITE, "arrow_back");
  At(screen->_buttonBack->Get<Element>(), EDGE, 18, 232, 80);
  auto title = Make::Box("Title", root,
                         {.top = {255, 132, 196},
                          .bottom = {236, 58, 148},
                          .radius = 36,
                          .border = 3,
                          .line = {255, 255, 255, 190}});
  At(title->element(), 282, 22, 330, 72);
  screen->_titleRoot = title->object();
  screen->_textTitle =
      Make::Text("Text", title->object(), "",
                 {.size = 32, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE});
  screen->_textTitle->element()->Fill(20, 0, 20, 0);
  // One string carries the captions of all three tabs, parted by commas, so a caption cannot
  // contain a comma itself.
  screen->_tab = Add<ToggleTab>("TeamTab", root, "ユニット1,ユニット2,ユニット3");
  At(screen->_tab->Get<Element>(), 640, 18, 600, 76);
  screen->_buttonReward = Make::Button("ButtonReward", root, "報酬", Make::Face::WHITE, "redeem");
  At(screen->_buttonReward->Get<Element>(), 1480, 18, 200, 80);
  screen->_buttonStats = Make::Button("ButtonStats", root, "戦績", Make::Face::WHITE, "bar_chart");
  At(screen->_buttonStats->Get<Element>(), 1696, 18, 200, 80);

  // ---- the opponents
  auto enemies = At(Make::Node("Enemy", root), 0, 0, 1920, 1080)->object();
  // This node covers the full 1920 x 1080, so its children use screen coordinates, and the whole
  // opposing side, VS included, can be switched through one object. The player's side is built the
  // same way.
  screen->_rootEnemy = enemies;
  screen->_textEnemyPower = PowerBar("EnemyPower", enemies, 1336, 116, {255, 120, 150}, {214, 40, 110},
                                     "相手の力", screen->_enemyBonus);
  auto versus = Say("Versus", enemies, "VS", 92, {255, 226, 90}, Align::CENTRE);
  versus->outlineWidth = 9;
  versus->outlineColor = {190, 30, 110};
  versus->element()->rotation = 8;
  At(versus->element(), 860, 92, 200, 120);

  // ---- the player's team
  auto players = At(Make::Node("Player", root), 0, 0, 1920, 1080)->object();
  screen->_textPlayerPower = PowerBar("PlayerPower", players, EDGE, 116, {110, 196, 255}, {70, 104, 240},
                                      "ユニット力", screen->_playerBonus);
  // Starts 16 to the right of the power bar, which ends at 24 + 560 = 584.
  screen->_playerStatusInfo = At(Make::Node("StatusInfo", players), 600, 116, 340, 72)->object();
  auto slots = At(Make::Node("rootPlayerUnitParts", players), 0, 0, 1920, 1080)
                   ->object();  // the first tutorial points at them
  screen->_rootPlayerUnitParts = slots;
  // Build is given a number that counts from 1, while positions and the vector count from 0:
  // _enemyParts[0] is the slot built as number 1. The push order therefore has to stay the slot
  // order.
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
    auto enemy = PartySelectedUnitParts::Build(enemies, i + 1, false);
    // The parent is moved, not the part itself, because the part sits inside a holder node. Front
    // slots stand 26 lower than the others, at 232 instead of 206. This row starts at 984 and the
    // player's at 24, so PARTY_UNIT_MAX times SPAN must stay within 960 or the rows overlap.
    At(enemy->object()->parent()->Get<Element>(), 984 + float(i) * SPAN, IsFront(i) ? 232 : 206);
    screen->_enemyParts.push_back(enemy);
  }
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
    auto player = PartySelectedUnitParts::Build(slots, i + 1, true);
    At(player->object()->parent()->Get<Element>(), EDGE + float(i) * SPAN, IsFront(i) ? 232 : 206);
    screen->_playerParts.push_back(player);
  }

  // ---- whom to choose from
  auto panel = Make::Box("Units", root,
                         {.top = {255, 255, 255, 236},
                          .bottom = {244, 238, 252, 240},
                          .radius = 30,
                          .border = 3,
                          .line = {255, 255, 255},
                          .shadow = 14,
                          .drop = 4});
  // The panel ends at 24 + 1452 = 1476, which leaves 24 before the column of buttons at 1500. Both
  // end at 604 + 456 = 1060, so a change of one size usually calls for the other.
  At(panel->element(), EDGE, 604, 1452, 456);
  auto heading = Make::Text("Heading", panel->object(), "アイドルをタップして編成",
                            {.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP});
  At(heading->element(), 130, 12, 560, 68);
  screen->_sort = Add<DropDownUI>("Sort", panel->object());
  At(screen->_sort->Get<Element>(), 1010, 12, 420, 68);
  auto scroll = Make::Scroll("List", panel->object());
  // The margin of 122 keeps the strip on the left free for the filter, and 88 clears the heading
  // and the sort box, which end at 12 + 68 = 80.
  scroll->Get<Element>()->Fill(122, 14, 18, 88);
  scroll->object()->Add<CachedVerticalList>();
  screen->_list = scroll->object();
  scroll->content->object()->name = "_gridLayout";
  auto none = Make::Text("NoUnit", panel->object(), "条件に合うアイドルがいません",
                         {.size = 32, .weight = Weight::BOLD, .color = Palette::INK, .align = Align::CENTRE});
  // The same margins as the list, so the message stands in the middle of the empty list area.
  none->element()->Fill(122, 14, 18, 88);
  none->raycastTarget = false;
  screen->_rootNoUnit = none->object();
  screen->_filter = Templates::Create<UnitFilterManager>("UnitFilterManager", panel->object());
  At(screen->_filter->Get<Element>(), 14, 14, 104, 742);
  // The filter is laid out at 104 x 742 and then shrunk. With the pivot in the upper left corner
  // it stays at 14, 14 and takes about 60 x 428, which is the panel's 456 less 14 above and below.
  // Changing the panel's height means changing this factor.
  screen->_filter->Get<Element>()->scale = {.577f, .577f};

  // ---- what to do
  auto actions = Make::Line("Actions", root, Direction::COLUMN, 14);
  // Packs the entries towards the lower end, so the start button stays at the bottom when entries
  // above it are hidden.
  actions->along = Place::END;
  At(actions->Get<Element>(), 1500, 604, 396, 456);
  screen->_checkLiveSkip = Add<CheckBoxButton>("LiveSkip", actions->object(), "ライブをスキップ");
  screen->_checkStorySkip = Add<CheckBoxButton>("StorySkip", actions->object(), "ストーリーをスキップ");
  screen->_buttonReset =
      Make::Button("ButtonReset", actions->object(), "リセット", Make::Face::WHITE, "restart_alt");
  screen->_buttonAuto =
      Make::Button("ButtonAuto", actions->object(), "自動編成", Make::Face::MINT, "auto_fix_high");
  // Both start buttons share this look. The label is found by the child name "Text" and handed
  // back through the reference, so renaming that child in Make::Button would break this. At least
  // 148 high, a button also grows into the height the column has left.
  auto start = [&](const char* name, Ptr<Label>& text) {
    auto button = Make::Button(name, actions->object(), "ライブスタート", Make::Face::PINK, "music_note");
    button->Get<Element>()->least.y = 148;
    button->Get<Element>()->grow = 1;
    button->Get<Image>()->look.radius = 44;
    text = button->object()->Find("Text")->Get<Label>();
    text->fontSize = 42;
    text->weight = Weight::EXTRA;
    return button;
  };
  // Both variants stand in the same column and are left active here, so the screen has to choose
  // which one shows; together they would share the free height.
  screen->_buttonStart = start("ButtonStart", screen->_textStart);
  screen->_buttonStartCost = start("ButtonStartCost", screen->_textStartCost);
  screen->_startCost = Add<CurrencyView>("Cost", screen->_buttonStartCost->object());
  // Stretches the buttons over the full width of the column, 396. The check boxes are left out and
  // keep their own width.
  for (auto& button :
       {screen->_buttonReset, screen->_buttonAuto, screen->_buttonStart, screen->_buttonStartCost})
    button->Get<Element>()->across = Place::FILL;
  // A child of the root and not of the column, so it takes no room there. It lies over the lower
  // end of the start button, from 1010 to 1054, and lets taps through.
  auto guard = Make::Text(
      "StartGuard", root, "アイドルを編成してください",
      {.size = 26, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE, .outline = 5});
  guard->raycastTarget = false;
  At(guard->element(), 1500, 1010, 396, 44);
  screen->_imageStartGuard = guard->object();
}
