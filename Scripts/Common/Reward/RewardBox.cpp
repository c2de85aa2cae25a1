#include "Scripts/Common/Reward/RewardBox.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"

using namespace Engine;

COMPONENT(GiftBalloon)
COMPONENT(RewardBox)
COMPONENT(RewardListView)
FIELDS_IN(GiftBalloon, Component, _rootGiftIcon, _canvasBallon, _fadeDelay, _fadeSpeed)
FIELDS_IN(RewardBox, Component, _btnBox, _objGray, _textPoint, _ballon)
FIELDS_IN(RewardListView, Component, _viewContent)

// ---------------------------------------------------------------- GiftBalloon
void GiftBalloon::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {8, 0};
  row->padding = Sides::All(12);
  auto e = object()->GetOrAdd<Element>();
  e->fitWidth = e->fitHeight = true;
  object()->GetOrAdd<Image>()->look = Make::ChipLook(250);
  auto tail = Make::Box("Tail", object(), BoxStyle::Flat({255, 255, 255, 250}), {22, 22});
  auto t = tail->Get<Element>();
  t->loose = true;
  t->anchorMin = t->anchorMax = {.5f, 0};
  t->rotation = 45;
  tail->object()->SetAsFirstSibling();
  auto icons = Make::Line("Icons", object(), Direction::ROW, 8);
  _rootGiftIcon = icons->object();
  _canvasBallon = object()->Add<CanvasGroup>();
}
void GiftBalloon::InitView(const std::vector<GiftData>& giftDataList, float iconScale) {
  for (auto& gift : giftDataList) GiftIcon::Create(_rootGiftIcon)->Init(gift, iconScale);
}
void GiftBalloon::FadeBallon() {
  _ballonTweener.Kill();
  _canvasBallon->alpha = 1;
  _ballonTweener = Animate(this, 1.f, 0.f, _fadeSpeed, [this](float a) { _canvasBallon->alpha = a; });
  _ballonTweener.SetDelay(_fadeDelay).SetEase(Ease::LINEAR);
}
void GiftBalloon::ResetBalloon() {
  _ballonTweener.Kill();
  _canvasBallon->alpha = 1;
  _rootGiftIcon->DestroyChildren();
}

// ---------------------------------------------------------------- RewardBox
void RewardBox::Build(const std::string&) {
  auto e = object()->GetOrAdd<Element>();
  e->size = e->wish = {104, 128};
  e->across = Place::CENTRE;
  auto box = Make::Box("Box", object(), BoxStyle::Flat({}), {96, 96});
  box->address = "Screen/CommonUI/present_01.png";
  box->Get<Element>()->position = {0, 14};
  _btnBox = box->object()->Add<Button>();
  auto grey = Make::Box("Gray", box->object(), BoxStyle::Flat({45, 40, 50, 140}, 20));
  grey->Get<Element>()->Fill();
  Make::Icon("Check", grey->object(), "check_circle", 52, Palette::WHITE);
  grey->raycastTarget = false;
  _objGray = grey->object();
  _objGray->SetActive(false);
  _textPoint =
      Make::Text("Point", object(), "",
                 {.size = 24, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  auto text = _textPoint->Get<Element>();
  text->SetAnchors(0, 0, 1, 0);
  text->pivot = {.5f, 0};
  text->size = {20, 30};
  _ballon = SceneObject::Create("Balloon", object())->Add<GiftBalloon>();
  _ballon->Build("");
  auto balloon = _ballon->Get<Element>();
  balloon->loose = true;
  balloon->anchorMin = balloon->anchorMax = {.5f, 1};
  balloon->pivot = {.5f, 0};
  balloon->position = {0, 14};
  _ballon->object()->SetActive(false);
}
void RewardBox::SetRewardList(std::vector<GiftData> giftDataList, float iconScale) {
  _giftDataList = std::move(giftDataList);
  _iconScale = iconScale;
}
static void TellEmpty() { Log::Write(LogType::WARNING, "GiftDataを指定していません"); }
void RewardBox::SetGiftIconBalloon() {
  if (_giftDataList.empty()) return TellEmpty();
  _ballon->InitView(_giftDataList, _iconScale);
  _ballon->object()->SetActive(true);
}
void RewardBox::SetGiftIconBalloonWithFadeOut() {
  SetGiftIconBalloon();
  _ballon->FadeBallon();
}
void RewardBox::SetOnClickAction(std::function<void()> onClickAction) {
  _btnBox->OnlyOnClick(this, [action = std::move(onClickAction)] {
    if (action) action();
  });
}
void RewardBox::SetAcquirableRewardWindowOpenAction() {
  if (_giftDataList.empty()) return TellEmpty();
  SetOnClickAction(
      [gifts = _giftDataList] { AcquirableRewardWindowSwitcher::Create(gifts, "獲得できる報酬", false); });
}
void RewardBox::PlayAnime(BoxAnimation anime) {
  _shake.Kill();
  auto rect = _btnBox->Get<Element>();
  rect->rotation = 0;
  if (anime == BoxAnimation::Idle) return;
  _shake = Animate(this, 0.f, 1.f, 1.4f, [rect](float t) {  // shakes, then rests
    if (rect) rect->rotation = t < .45f ? 9 * std::sin(t * 42) * (1 - t / .45f) : 0;
  });
  _shake.SetEase(Ease::LINEAR).SetRepeat(-1);
}
void RewardBox::ResetUI() {
  _btnBox->clicked.Clear();
  PlayAnime(BoxAnimation::Idle);
  _objGray->SetActive(false);
  _giftDataList.clear();
  _ballon->ResetBalloon();
  _ballon->object()->SetActive(false);
}

// ---------------------------------------------------------------- RewardListView
void RewardListView::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {12, 0};
  object()->GetOrAdd<Element>()->across = Place::CENTRE;
  _viewContent = object();
}
void RewardListView::Init(const std::vector<GiftData>& giftDataList, float iconScale) {
  DestroyGiftIcon();
  for (auto& gift : giftDataList) {
    auto icon = GiftIcon::Create(_viewContent);
    icon->Init(gift, iconScale);
    _giftIconList.push_back(icon);
  }
}
void RewardListView::DestroyGiftIcon() {
  for (auto& icon : std::exchange(_giftIconList, {}))
    if (icon) icon->object()->Destroy();
}
