#include "Screens/Gacha/GachaResult.h"

#include "Engine/Ui/Make.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

// ---------------------------------------------------------------- one reward
void GachaResultIcon::Init(const UserGachaResult& r, float iconScale) {
  _isUnit = r.gift_type == int(GiftData::GiftType::UNIT);
  _isHighRare = _isUnit && r.detail_id_1 > 4;
  GiftIcon::Create(_rootGiftIcon)
      ->InitSpecifyUnitDetailRankAndLevel(
          GiftData(GiftData::GiftType(r.gift_type), r.gift_id, r.amount, r.detail_id_1, r.detail_id_2),
          iconScale);
  _rootNewIndicator->SetActive(_isUnit && r.is_new);
  _effBack->object()->SetActive(_isUnit);
  _effBack->color = _isHighRare ? Color{255, 220, 110} : Color{255, 200, 235};
  _canvasGroup->alpha = 0;
}
void GachaResultIcon::Play() {
  if (_isUnit) SoundManager::Inst()->PlaySE(_isHighRare ? "se_gacha_result_2" : "se_gacha_result_1");
  const float from = _isHighRare ? 2.2f : 1.5f;
  Animate(this, 0.f, 1.f, _isHighRare ? .45f : .28f,
          [this, from](float t) {
            _canvasGroup->alpha = std::min(1.f, t * 2);
            Get<Element>()->scale = Vector2{1, 1} * (from + (1 - from) * t);
          })
      .SetEase(Ease::OUT_BACK)
      .SetClock(Clock::REAL);
}
Ptr<GachaResultIcon> GachaResultIcon::Build(Ptr<SceneObject> parent) {
  auto node = Make::Node("ResultIcon", parent, {236, 280});
  auto view = node->object()->Add<GachaResultIcon>();
  view->_canvasGroup = node->object()->Add<CanvasGroup>();
  view->_effBack = Make::Box("EffBack", node->object(), BoxStyle::Flat(Color::Clear()), {420, 420});
  view->_effBack->address = "Effect/gacha_glow.png";
  view->_effBack->raycastTarget = false;
  auto holder = Make::Node("GiftIcon", node->object(), {10, 10});
  view->_rootGiftIcon = holder->object();
  auto mark = Make::Box("New", node->object(), Make::FaceOf(Make::Face::PINK, 18), {92, 40});
  mark->raycastTarget = false;
  mark->Get<Element>()->SetAnchors(0, 1, 0, 1);
  mark->Get<Element>()->position = {48, -34};
  auto text =
      Make::Text("Text", mark->object(), "NEW",
                 {.size = 26, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE});
  text->Get<Element>()->Fill();
  view->_rootNewIndicator = mark->object();
  return view;
}

// ---------------------------------------------------------------- the screen
void GachaResult::SetTexture(Picture screenShot) {
  _imageScreenShot->object()->SetActive(bool(screenShot));
  _imageScreenShot->sprite = std::move(screenShot);
}
Task<> GachaResult::Play(std::vector<UserGachaResult> results, GachaPageBase::RepeatViewData repeat,
                         std::function<void()> onBack, std::function<void()> onRetry) {
  auto hub = Common::Inst();
  TouchGuardScope guard;
  std::vector<Ptr<GachaResultIcon>> icons;
  for (auto& result : results) {
    icons.push_back(GachaResultIcon::Build(_rootResult));
    icons.back()->Init(result, 1.2273f);
  }
  _buttonBack->OnlyOnClick(this, [hub, onBack] {
    hub->GlobalMenu()->panelTitleView->Hide().Forget();
    if (onBack) onBack();
  });
  _rootButtons->SetActive(bool(repeat.Button));
  if (repeat.Button) {
    _buttonRepeat->OnlyOnClick(this, [onRetry] { onRetry(); });
    _textRepeatCost->text = Format("{0:#,0}", repeat.Button->GetCost());
    hub->AssetLoader->Item.AttachNoframeIcon(_iconRepeatCost, repeat.Button->CostItem());
  }
  _textRemainingAcquireCount->text = repeat.GachaSelectRemainingCountText;

  SoundManager::Inst()->UnPauseBGM();
  SoundManager::Inst()->PlayCommonSE("se_gacha_result_transition");
  _rootEffect->object()->SetActive(true);
  // The last picture is wiped away by a light that runs over the screen.
  co_await Animate(this, 0.f, 1.f, TimeMax,
                   [this](float t) {
                     _imageScreenShot->color.a = uint8_t(255 * (1 - t));
                     _rootEffect->Get<Element>()->position.x =
                         EFFECT_X_MIN + t * (EFFECT_X_MAX - EFFECT_X_MIN);
                   })
      .SetEase(Ease::LINEAR)
      .SetClock(Clock::REAL);
  _imageScreenShot->object()->SetActive(false);
  _rootEffect->object()->SetActive(false);
  hub->GlobalMenu()->panelTitleView->Show({"ガチャリザルト", GlobalPanelTitleView::HeaderColorMode::GACHA},
                                          true, true);
  co_await Seconds(.1, Clock::REAL, token());
  for (auto& icon : icons) {
    icon->Play();
    co_await Seconds(icon->IsHighRare() ? .35 : .1, Clock::REAL, token());
  }
  co_await Seconds(.2, Clock::REAL, token());
}
void GachaResult::OnDestroy() {
  if (auto sound = SoundManager::Inst()) sound->StopSE();
}
Ptr<GachaResult> GachaResult::Create(Ptr<SceneObject> parent) {
  auto root = Make::Node("GachaResult", parent);
  root->Fill();
  auto canvas = root->object()->Add<Canvas>();
  canvas->overrideSorting = true;
  canvas->sortingOrder = WindowConstData::CanvasLayer::GLOBAL - 1;
  auto view = root->object()->Add<GachaResult>();
  auto ground = root->object()->Add<Image>();
  ground->address = "Bg/gacha/bg_000000.png";
  auto grid = Make::Line("RootResult", root->object(), Direction::GRID);
  grid->cellSize = {236, 280};
  grid->columns = 5;
  grid->spacing = {52, 44};
  grid->along = Place::CENTRE;
  auto place = grid->Get<Element>();
  place->SetAnchors(.5f, .5f, .5f, .5f);
  place->size = {1400, 620};
  place->position = {0, 24};
  view->_rootResult = grid->object();

  auto row = Make::Line("Buttons", root->object(), Direction::ROW, 40);
  row->along = Place::CENTRE;
  row->Get<Element>()->SetAnchors(0, 0, 1, 0);
  row->Get<Element>()->SetOffsets({0, 50}, {0, 152});
  view->_rootButtons = row->object();
  view->_buttonBack = Make::Button("ButtonBack", row->object(), "もどる", Make::Face::WHITE);
  view->_buttonBack->Get<Element>()->least = {360, 100};
  view->_buttonRepeat = Make::Button("ButtonRepeat", row->object(), "もう一度引く", Make::Face::PINK);
  view->_buttonRepeat->Get<Element>()->least = {460, 100};
  view->_iconRepeatCost =
      Make::Box("CostIcon", view->_buttonRepeat->object(), BoxStyle::Flat(Color::Clear()), {46, 46});
  view->_iconRepeatCost->Get<Element>()->across = Place::CENTRE;
  view->_iconRepeatCost->raycastTarget = false;
  view->_textRepeatCost = Make::Text("Cost", view->_buttonRepeat->object(), "",
                                     {.size = 30, .weight = Weight::BOLD, .color = Palette::WHITE});
  view->_textRepeatCost->raycastTarget = false;
  view->_textRemainingAcquireCount =
      Make::Text("RemainingAcquireCount", root->object(), "",
                 {.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  view->_textRemainingAcquireCount->Get<Element>()->SetAnchors(0, 0, 1, 0);
  view->_textRemainingAcquireCount->Get<Element>()->SetOffsets({0, 156}, {0, 196});

  view->_imageScreenShot = Make::Box("ScreenShot", root->object(), BoxStyle::Flat(Color::Clear()));
  view->_imageScreenShot->Get<Element>()->Fill();
  view->_rootEffect = Make::Box("Sweep", root->object(), BoxStyle::Flat(Color::Clear()), {900, 1500});
  view->_rootEffect->address = "Effect/gacha_glow.png";
  view->_rootEffect->Get<Element>()->SetAnchors(0, .5f, 0, .5f);
  view->_rootEffect->raycastTarget = false;
  return view;
}
