/*
 * Builds and runs the plain gacha page: a slideshow of featured idols behind a panel with title,
 * links and draw buttons. FillPage makes the widgets, and Init must come after it to wire the
 * buttons, fill the header and start the slideshow. GachaTransitionController turns through the
 * idols with two stacked views, each holding a GachaUnitInfoView. UpdateUI only rewrites contents,
 * so GachaPageBase can call it again after a draw.
 */
#include "Screens/Gacha/GachaPageNormal.h"

#include "Engine/Ui/Make.h"
#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

// ---------------------------------------------------------------- one idol
void GachaUnitInfoView::SetUnitInfo(int unitId, int unitRank) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  // An unknown id leaves the view as it was, with the former idol.
  if (!unit) return;
  // Rank 5 and up gives SSR, 3 and 4 give SR, and anything lower gives R.
  _rarity->text = unitRank >= 5 ? "SSR" : unitRank >= 3 ? "SR" : "R";
  _dressNameText->text = "【" + unit->dress_name + "】";
  _unitName->text = unit->name;
  // Padded to two digits, so camp 3 loads cmn_logo_camp_03.png.
  _campIcon->address = Format("Icon/camp/cmn_logo_camp_{0:D2}.png", unit->camp_id);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_illust, unitId, token());
}
Ptr<GachaUnitInfoView> GachaUnitInfoView::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("UnitInfo", parent);
  root->Fill();
  auto view = root->object()->Add<GachaUnitInfoView>();
  view->_illust = Make::Box("Illust", root->object(), BoxStyle::Flat(Color::Clear()));
  // The illustration must not catch touches meant for the buttons.
  view->_illust->raycastTarget = false;
  view->_illust->preserveAspect = true;
  auto place = view->_illust->Get<Element>();
  // Both horizontal anchors are 0, so the illustration keeps a width of 1180 - 440 = 740, while
  // its height follows the parent.
  place->SetAnchors(0, 0, 0, 1);
  place->SetOffsets({440, -40}, {1180, -96});
  auto plate = Make::Box(
      "Plate", root->object(),
      {.top = {255, 255, 255, 240}, .bottom = {255, 240, 248, 240}, .radius = 30, .shadow = 16, .drop = 5},
      {620, 166});
  plate->raycastTarget = false;
  plate->Get<Element>()->SetAnchors(0, 0, 0, 0);
  plate->Get<Element>()->pivot = {0, 0};
  plate->Get<Element>()->position = {56, 292};
  // Places a label by two opposite corners measured from the plate's corner: the rarity, from (34,
  // 96) to (180, 156), is 146 by 60.
  auto text = [&](const char* name, Make::TextLook look, Vector2 min, Vector2 max) {
    auto label = Make::Text(name, plate->object(), "", look);
    label->raycastTarget = false;
    label->Get<Element>()->SetAnchors(0, 0, 0, 0);
    label->Get<Element>()->SetOffsets(min, max);
    return label;
  };
  view->_rarity = text("Rarity",
                       {.size = 44,
                        .weight = Weight::EXTRA,
                        .color = {255, 190, 40},
                        .outline = 4,
                        .outlineColor = {160, 60, 90}},
                       {34, 96}, {180, 156});
  view->_dressNameText =
      text("DressName", {.size = 26, .weight = Weight::BOLD, .color = Palette::PINK}, {150, 104}, {600, 148});
  view->_unitName =
      text("UnitName", {.size = 46, .weight = Weight::EXTRA, .color = Palette::DEEP}, {34, 18}, {500, 92});
  view->_campIcon = Make::Box("Camp", plate->object(), BoxStyle::Flat(Color::Clear()), {84, 84});
  view->_campIcon->raycastTarget = false;
  view->_campIcon->preserveAspect = true;
  view->_campIcon->Get<Element>()->SetAnchors(1, 0, 1, 0);
  view->_campIcon->Get<Element>()->position = {-64, 56};
  return view;
}

// ---------------------------------------------------------------- taking turns
static constexpr const char* GROUNDS[] = {"Bg/gacha/bg_000000.png", "Bg/dream/bg_000002.png",
                                          "Bg/dream/bg_000004.png"};

void GachaTransitionController::Show(const TransitionViewData& view, int index) {
  // The three grounds repeat, so index 4 takes GROUNDS[1]. The idol's index is not wrapped and
  // must lie within _showUnitIdArray.
  view.BgImage->address = GROUNDS[index % int(std::size(GROUNDS))];
  view.UnitInfoView->SetUnitInfo(_showUnitIdArray[size_t(index)], int(AppConstData::Unit::Rank::ELITE));
}
Task<> GachaTransitionController::PlayTransition(Token outer, int startIndex) {
  const int count = int(_showUnitIdArray.size());
  // Without idols the clamp below would give -1 and the modulo would divide by 0.
  if (!count) co_return;
  // A start past the end begins with the last idol: with 3 idols, 7 becomes 2. There is no lower
  // bound, so it must not be negative.
  _currentIndex = std::min(count - 1, startIndex);
  _beforeView.Canvas->alpha = 0;
  Show(_currentView, _currentIndex);
  // Dispose cancels through the same source, which ends the loop.
  Token run = _cts.Renew(std::move(outer));
  auto isShown = [this] { return object()->activeInTree(); };
  while (!run.cancelled()) {
    shown(_showUnitIdArray[size_t(_currentIndex)]);
    co_await Seconds(_waitTime, Clock::REAL, run);
    // A hidden page stays on its idol; the fade waits until the page is active again.
    co_await Until(isShown, run);
    // A lone idol has nothing to fade to and is only announced again through shown after each
    // wait.
    if (count == 1) continue;
    // The front view takes over the present idol at full opacity, so the view behind can change
    // unseen; fading the front to 0 then reveals the next idol. Raising the alpha before this Show
    // would bring back the idol of the turn before.
    Show(_beforeView, _currentIndex);
    _beforeView.Canvas->alpha = 1;
    // After the last of 3 idols, (2 + 1) % 3 leads back to 0.
    _currentIndex = (_currentIndex + 1) % count;
    Show(_currentView, _currentIndex);
    co_await Animate(this, 1.f, 0.f, _fadeTime, [canvas = _beforeView.Canvas](float a) { canvas->alpha = a; })
        .SetEase(Ease::IN_OUT_SINE)
        .SetClock(Clock::REAL)
        .With(run);
  }
}
Ptr<GachaTransitionController> GachaTransitionController::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("Transition", parent);
  root->Fill();
  auto controller = root->object()->Add<GachaTransitionController>();
  auto view = [&](const char* name) {
    auto node = Make::Node(name, root->object());
    node->Fill();
    TransitionViewData data;
    data.Canvas = node->object()->Add<CanvasGroup>();
    data.BgImage = node->object()->Add<Image>();
    data.BgImage->raycastTarget = false;
    data.UnitInfoView = GachaUnitInfoView::Build(node->object());
    return data;
  };
  // The order matters: Before is added later and so lies on top, as the fade in PlayTransition
  // needs.
  controller->_currentView = view("Current");
  controller->_beforeView = view("Before");
  return controller;
}

// ---------------------------------------------------------------- the page
Task<> GachaPageNormal::SetUpHeader() {
  auto header = Common::Inst()->GlobalMenu()->ResourcesView;
  // Everything is turned off first, so that only this page's items are enabled: free gems, then
  // what the single draw can be paid with.
  header->EnableAllView(false);
  std::vector<int> items{int(AppConstData::Item::ItemId::FREE_GEM)};
  if (_mstGachaOnce) {
    items.push_back(_mstGachaOnce->payment_item_id_main);
    if (_mstGachaOnce->payment_item_id_sub > 0) items.push_back(_mstGachaOnce->payment_item_id_sub);
  }
  for (int item : items) {
    co_await header->AddView({.ItemId = item});
    header->EnableView(true, item);
  }
}
Task<> GachaPageNormal::Init(Ptr<GachaSceneManager> gachaSceneManager, int pageID) {
  // Fills the pointers that the steps below test. The header views are then added before UpdateUI
  // refreshes them.
  co_await GachaPageBase::Init(gachaSceneManager, pageID);
  co_await SetUpHeader();
  UpdateUI();
  UpdateBonusGauge(false);
  std::vector<int> featured;
  for (auto& page : MasterData::Inst().MASTER_GACHA_PAGE_LIST)
    if (page.page_id == pageID) featured = page.PickupUnitIds();
  _transitionController->Construct(featured);
  // The detail button keeps to the first featured idol while the slideshow moves on.
  if (!featured.empty()) SetUnitIdToUnitDetailButton(featured[0]);
  _buttonProbability->clicked.Add(this, [this] { OpenProbability(0); });
  // The handler reads the pointer at the click, so after a draw it uses the record that DrawGacha
  // has looked up again.
  if (_mstGachaOnce) _buttonDrawOnce->ResetOnClick([this] { OnClickDrawGacha(_mstGachaOnce->gacha_id); });
  if (_mstGacha10Times)
    _buttonDraw10Times->ResetOnClick([this] { OnClickDrawGacha(_mstGacha10Times->gacha_id); });
  // A page without a draw of this kind has a null pointer here and hides the button.
  _buttonDrawOnce->object()->SetActive(_mstGachaOnce);
  _buttonDraw10Times->object()->SetActive(_mstGacha10Times);
  // The slideshow loops until it is cancelled, so awaiting it would keep Init from finishing.
  _transitionController->PlayTransition(token()).Forget();
}
void GachaPageNormal::UpdateUI() {
  auto header = Common::Inst()->GlobalMenu()->ResourcesView;
  header->UpdateView({.ItemId = int(AppConstData::Item::ItemId::FREE_GEM)});
  for (auto [gacha, button] :
       {std::pair{_mstGachaOnce, _buttonDrawOnce}, {_mstGacha10Times, _buttonDraw10Times}}) {
    if (!gacha) continue;
    header->UpdateView({.ItemId = gacha->payment_item_id_main});
    if (gacha->payment_item_id_sub > 0) header->UpdateView({.ItemId = gacha->payment_item_id_sub});
    button->SetUI(*gacha, GetRemainingFreeDrawCount(gacha->gacha_id), gacha->payment_item_id_main,
                  gacha->payment_item_id_sub, true);
  }
  for (auto& page : MasterData::Inst().MASTER_GACHA_PAGE_LIST)
    if (page.page_id == _pageID) {
      _textGachaTitle->text = page.name;
      _textGachaDetail->text = page.detail;
    }
}
Ptr<SceneObject> GachaPageNormal::SceneFor(Ptr<SceneObject> parent) {
  auto node = Make::Node("GachaPage", parent);
  node->Fill();
  return node->object();
}
void GachaPageNormal::FillPage() {
  // Built before RootUI to lie behind it, and outside it, so that SetUIActive(false) hides the
  // panel but not the idols.
  _transitionController = GachaTransitionController::Build(object());
  auto ui = Make::Node("RootUI", object());
  ui->Fill();
  _rootUI = ui->object();
  auto panel = Make::Box("Panel", ui->object(), BoxStyle::Flat(Color::Clear()), {840, 500});
  panel->raycastTarget = false;
  auto place = panel->Get<Element>();
  // Anchors and pivot share one corner, so the panel's right edge stays 40 from the parent's edge
  // at any width.
  place->SetAnchors(1, 0, 1, 0);
  place->pivot = {1, 0};
  place->position = {-40, 290};
  // The labels span the panel's width, so only their heights differ. The parts must not overlap:
  // draws take 14 to 150, links 186 to 262, the detail 286 to 346 and the title 350 to 440 of the
  // panel's 500.
  auto text = [&](const char* name, Make::TextLook look, Vector2 min, Vector2 max) {
    auto label = Make::Text(name, panel->object(), "", look);
    label->raycastTarget = false;
    label->Get<Element>()->SetAnchors(0, 0, 1, 0);
    label->Get<Element>()->SetOffsets(min, max);
    return label;
  };
  _textGachaTitle = text("GachaTitle",
                         {.size = 62,
                          .weight = Weight::EXTRA,
                          .color = Palette::WHITE,
                          .align = Align::RIGHT,
                          .outline = 7,
                          .outlineColor = {200, 40, 120}},
                         {0, 350}, {0, 440});
  _textGachaDetail =
      text("GachaDetail",
           {.size = 30, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::RIGHT, .outline = 4},
           {0, 286}, {0, 346});
  auto row = Make::Line("Details", panel->object(), Direction::ROW, 18);
  row->along = Place::END;
  row->Get<Element>()->SetAnchors(0, 0, 1, 0);
  row->Get<Element>()->SetOffsets({0, 186}, {0, 262});
  _buttonUnitDetail =
      Make::Button("ButtonUnitDetail", row->object(), "アイドル詳細", Make::Face::WHITE, "person_search");
  _buttonProbability =
      Make::Button("ButtonProbability", row->object(), "提供割合", Make::Face::WHITE, "percent");
  auto draws = Make::Line("Draws", panel->object(), Direction::ROW, 24);
  draws->along = Place::END;
  draws->keepSizes = true;
  draws->Get<Element>()->SetAnchors(0, 0, 1, 0);
  draws->Get<Element>()->SetOffsets({0, 14}, {0, 150});
  _buttonDrawOnce = GachaDrawButton::Build(draws->object(), "DrawOnce", "1回引く", false);
  _buttonDraw10Times = GachaDrawButton::Build(draws->object(), "Draw10Times", "10回引く", true);
}
