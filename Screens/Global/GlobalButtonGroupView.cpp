#include "Screens/Global/GlobalButtonGroupView.h"

#include "Engine/Ui/Make.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/MailWindow.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace ContentID = AppConstData::ContentRelease::ContentID;
namespace {
constexpr int FREE = 0;
struct Kind {
  const char *node, *caption, *symbol;
  int content;
  WindowName window;
  bool isLeft;
};
constexpr Kind KINDS[] = {  // by their numbers
    {"ButtonMission", "ミッション", "assignment_turned_in", ContentID::CONTENT_ID_MISSION,
     WindowName::MISSION, true},
    {"ButtonMail", "メール", "mail", ContentID::CONTENT_ID_MAIL, WindowName::MAIL, true},
    {"ButtonDispatchMission", "派遣", "flight_takeoff", ContentID::CONTENT_ID_DISPATCH_MISSION,
     WindowName::DISPATCH_MISSION_TOP_WINDOW, true},
    {"ButtonTalk", "トーク", "forum", ContentID::CONTENT_ID_TALK, WindowName::TALK_WINDOW, true},
    {"ButtonShop", "ショップ", "storefront", ContentID::CONTENT_ID_GIFT_PACK, {}, false},
    {"ButtonChat", "チャット", "chat", FREE, WindowName::CHAT, false},
    {"ButtonBagItem", "バッグ", "backpack", FREE, WindowName::BAG, false},
    {"ButtonMenu", "メニュー", "menu", FREE, WindowName::CONTROL_MENU, false}};
static_assert(std::size(KINDS) == GlobalButtonGroupView::BUTTON_COUNT);
}  // namespace

bool GlobalButtonGroupView::IsReleased(int button) {
  return KINDS[button].content == FREE || UserContentRelease::IsContentRelease(KINDS[button].content);
}
void GlobalButtonGroupView::Construct() {
  for (int i = 0; i < BUTTON_COUNT; ++i) {
    _buttons[i].button->OnlyOnClick(this, [this, i] { Open(i); });
    _buttons[i].attention->SetActive(false);
  }
  _timeSaleIcon->SetActive(false);
}
void GlobalButtonGroupView::Open(int button) {
  auto& kind = KINDS[button];
  if (!IsReleased(button))
    return MiniMessageWindow::Create(UserContentRelease::GetConditionContentRelease(kind.content));
  if (button == SHOP) return GlobalFooter::OpenStacked(ScreenName::GiftPack).Forget();
  if (button == MAIL) return MailWindow::Create();
  Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, kind.window, {},
                                                    [this](Ptr<VantorWindow>) -> Task<> {
                                                      SetControlMenuBadge();
                                                      co_return;
                                                    });
}
void GlobalButtonGroupView::Count(int button, int count) {
  Mark(button, count >= 1);
  _buttons[button].count->text = std::to_string(std::min(count, 99));
}
void GlobalButtonGroupView::SetDispatchMissionBadgeActive(bool on) {
  if (IsReleased(DISPATCH_MISSION)) _buttons[DISPATCH_MISSION].attention->SetActive(on);
}
void GlobalButtonGroupView::SetControlMenuBadge() { Mark(MENU, UserData::Inst().IsAchievementBadgeActive); }
void GlobalButtonGroupView::CloseLockedContent() {
  for (int i = 0; i < BUTTON_COUNT; ++i) _buttons[i].imageGrayout->object()->SetActive(!IsReleased(i));
}
void GlobalButtonGroupView::RegisterContentReleaseLockImageSet() {
  for (int i : {DISPATCH_MISSION, TALK, MISSION, MAIL, SHOP})
    Common::Inst()->GlobalMenu()->RegisterContentReleaseLockImageSet(
        KINDS[i].content, _buttons[i].imageGrayout, _buttons[i].imageLock);
}
void GlobalButtonGroupView::SetEventRewardUpIcon(const std::vector<MstEventRewardUp>& list) {
  for (auto& icon : _eventRewardUpObjDataList) {
    const bool isUp = icon.IsContentRelease() && std::ranges::any_of(list, [&](auto& row) {
                        return row.content_id == int(icon.ContentId());
                      });
    icon.ObjIcon()->SetActive(isUp);
    if (isUp) icon.RePlayAnim();
  }
}

Ptr<GlobalButtonGroupView> GlobalButtonGroupView::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("ButtonGroup", parent);
  root->Fill();
  auto view = root->object()->Add<GlobalButtonGroupView>();
  auto column = [&](const char* name, float side) {
    auto line = Make::Line(name, root->object(), Direction::GRID);
    line->cellSize = {108, 108};
    line->columns = 2;
    line->spacing = {10, 10};
    auto place = line->Get<Element>();
    place->SetAnchors(side, 1, side, 1);
    place->pivot = {side, 1};
    place->position = {side ? -22.f : 22.f, -146};
    place->size = {226, 226};
    return line->object();
  };
  view->_objLeftUIRoot = column("LeftUIRoot", 0);
  view->_objRightUIRoot = column("RightUIRoot", 1);
  for (auto& kind : KINDS) {
    auto& entry = view->_buttons.emplace_back();
    entry.button = Make::Tile(kind.node, kind.isLeft ? view->_objLeftUIRoot : view->_objRightUIRoot,
                              kind.caption, kind.symbol, 108);
    auto tile = entry.button->object();
    auto cover = Make::Box("Grayout", tile, BoxStyle::Flat({60, 50, 80, 150}, 24));
    cover->Get<Element>()->loose = true;
    cover->Get<Element>()->Fill();
    cover->raycastTarget = false;
    entry.imageGrayout = cover;
    auto lock = Make::Box("Lock", cover->object(), BoxStyle::Flat({255, 255, 255, 235}, 22), {44, 44});
    lock->raycastTarget = false;
    auto symbol = Make::Icon("Symbol", lock->object(), "lock", 30, Palette::DEEP);
    symbol->Get<Element>()->Fill();
    symbol->align = Align::CENTRE;
    entry.imageLock = lock;
    cover->object()->SetActive(false);
    auto mark = Make::Box("Attention", tile, BoxStyle::Flat({240, 50, 80}, 16), {32, 32});
    mark->raycastTarget = false;
    auto place = mark->Get<Element>();
    place->loose = true;
    place->SetAnchors(1, 1, 1, 1);
    place->position = {-8, -8};
    entry.attention = mark->object();
    entry.count =
        Make::Text("Count", mark->object(), "",
                   {.size = 20, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
    entry.count->Get<Element>()->Fill();
    entry.count->raycastTarget = false;
  }
  auto up = Make::Icon("EventRewardUp", view->_buttons[DISPATCH_MISSION].button->object(),
                       "keyboard_double_arrow_up", 40, {255, 150, 40});
  up->Get<Element>()->loose = true;
  up->Get<Element>()->SetAnchors(0, 1, 0, 1);
  up->Get<Element>()->position = {18, -18};
  up->raycastTarget = false;
  up->object()->SetActive(false);
  auto& mark = view->_eventRewardUpObjDataList.emplace_back();
  mark._contentId = EventRewardUpConst::ContentID::DISPATCH_MISSION;
  mark._objIcon = up->object();
  auto sale = Make::Box("TimeSaleIcon", view->_buttons[SHOP].button->object(),
                        Make::FaceOf(Make::Face::PINK, 14), {84, 28});
  sale->raycastTarget = false;
  sale->Get<Element>()->loose = true;
  sale->Get<Element>()->SetAnchors(.5f, 1, .5f, 1);
  auto text =
      Make::Text("Text", sale->object(), "SALE",
                 {.size = 20, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  text->Get<Element>()->Fill();
  view->_timeSaleIcon = sale->object();
  return view;
}
