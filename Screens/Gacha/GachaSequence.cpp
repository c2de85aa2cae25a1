#include "Screens/Gacha/GachaSequence.h"

#include "Engine/Data/Random.h"
#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

static constexpr int MUSIC = 23, RARE_PLUS = 4, RARE = 3;

// ---------------------------------------------------------------- what is seen
int GachaEffectEventManager::GetHighlightUnitId(const std::vector<UserGachaResult>& results) {
  for (int lowest : {RARE_PLUS + 1, RARE}) {  // the rarest, else the rare
    std::vector<int> pool;
    for (auto& r : results)
      if (r.gift_type == int(GiftData::GiftType::UNIT) && r.detail_id_1 >= lowest) pool.push_back(r.gift_id);
    if (!pool.empty()) return pool[size_t(Random::Shared().Range(0, int(pool.size())))];
  }
  return 0;
}
Task<> GachaEffectEventManager::AsyncAwake(std::vector<UserGachaResult> results) {
  const int id = GetHighlightUnitId(results);
  _idol->object()->SetActive(id != 0);
  if (id) _idol->sprite = co_await Common::Inst()->AssetLoader->UnitIllust.LoadIllustAsync(id, token());
}
void GachaEffectEventManager::PlayMainEffect(Variant variant) {
  _variant = variant;
  _time = 0;
  _end = GATHERING;
  _opened = -1;
  _ground->look = variant == Variant::NORMAL ? BoxStyle{.top = {60, 40, 130}, .bottom = {190, 70, 170}}
                                             : BoxStyle{.top = {120, 40, 120}, .bottom = {255, 170, 80}};
  _sparks->Play();
}
void GachaEffectEventManager::OnProcessMainAnimator() {
  _opened = _time;
  _end = _time + OPENING;
}
void GachaEffectEventManager::OnUpdate() {
  _time += World::current->delta;
  const float gather = std::clamp(_time / GATHERING, 0.f, 1.f);
  const float open = _opened < 0 ? 0 : std::clamp((_time - _opened) / OPENING, 0.f, 1.f);
  const bool isHigh = _variant != Variant::NORMAL;
  _ray->Get<Element>()->rotation = _time * (12 + 60 * open);
  _rayBack->Get<Element>()->rotation = -_time * (8 + 40 * open);
  const float ray = .5f + .7f * gather + 1.4f * open;
  _ray->Get<Element>()->scale = {ray, ray};
  _ray->color = (isHigh ? Color{255, 226, 130} : Color{255, 220, 250}).Alpha(uint8_t(110 + 120 * gather));
  _rayBack->color = (isHigh ? Color{255, 150, 210} : Color{170, 200, 255}).Alpha(uint8_t(60 + 90 * gather));
  const float pulse = 1 + .06f * std::sin(_time * 6) + .5f * gather + 2.5f * open;
  _glow->Get<Element>()->scale = {pulse, pulse};
  // The one who comes is a shadow until the light bursts.
  const float come = std::clamp((_time - 1.2f) / 1.6f, 0.f, 1.f);
  _idol->color = Color{0, 0, 0, uint8_t(225 * come * (1 - open))};
  const float grow = .86f + .1f * gather + .25f * open;
  _idol->Get<Element>()->scale = {grow, grow};
  _flash->color.a = uint8_t(255 * open * open);
  _call->object()->SetActive(_variant == Variant::CHANCE && _time > 2.6f && _opened < 0);
  _call->Get<Element>()->scale = Vector2{1, 1} * (1 + .05f * std::sin(_time * 14));
}
Ptr<GachaEffectEventManager> GachaEffectEventManager::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("Effect", parent);
  root->Fill();
  auto view = root->object()->Add<GachaEffectEventManager>();
  auto image = [&](const char* name, const char* address, float size) {
    auto box = Make::Box(name, root->object(), BoxStyle::Flat(Color::Clear()), {size, size});
    box->raycastTarget = false;
    box->address = address;
    if (!size) box->Get<Element>()->Fill();
    return box;
  };
  view->_ground = image("Ground", "", 0);
  view->_ground->color = Palette::WHITE;
  view->_rayBack = image("RayBack", "Effect/gacha_ray_02.png", 2300);
  view->_ray = image("Ray", "Effect/gacha_ray_01.png", 1900);
  view->_glow = image("Glow", "Effect/gacha_glow.png", 900);
  view->_idol = image("MainIdol", "", 0);
  view->_idol->preserveAspect = true;
  view->_idol->Get<Element>()->Fill(400, -160, 400, 40);
  auto sparks = Make::Node("Sparks", root->object());
  sparks->Fill();
  view->_sparks = sparks->object()->Add<UIParticle>();
  view->_sparks->Count = 46;
  view->_sparks->SparkSize = 54;
  view->_sparks->Rise = 260;
  view->_sparks->raycastTarget = false;
  view->_call = Make::Text("Chance", root->object(), "CHANCE!!",
                           {.size = 150,
                            .weight = Weight::EXTRA,
                            .color = {255, 240, 130},
                            .align = Align::CENTRE,
                            .outline = 14,
                            .outlineColor = {230, 40, 120}});
  view->_call->Get<Element>()->SetAnchors(0, .08f, 1, .3f);
  view->_flash = image("Flash", "", 0);
  view->_flash->look = BoxStyle::Flat(Palette::WHITE);
  view->_flash->color = {255, 255, 255, 0};
  return view;
}

// ---------------------------------------------------------------- how it runs
Ptr<GachaSequence> GachaSequence::Create(Ptr<SceneObject> parent) {
  auto root = Make::Node("GachaSequence", parent);
  root->Fill();
  auto canvas = root->object()->Add<Canvas>();
  canvas->overrideSorting = true;
  canvas->sortingOrder = WindowConstData::CanvasLayer::GLOBAL + 10;
  auto sequence = root->object()->Add<GachaSequence>();
  sequence->_effectEventManager = GachaEffectEventManager::Build(root->object());
  auto screen = Make::Node("Screen", root->object());
  screen->Fill();
  screen->object()->Add<Image>()->color = Color::Clear();
  sequence->_screen = screen->object()->Add<Button>();
  sequence->_screen->pressedScale = 1;
  sequence->_btnSkip = Make::Button("ButtonSkip", root->object(), "SKIP", Make::Face::WHITE, "fast_forward");
  auto skip = sequence->_btnSkip->Get<Element>();
  skip->SetAnchors(1, 1, 1, 1);
  skip->pivot = {1, 1};
  skip->position = {-32, -28};
  skip->size = {230, 84};
  return sequence;
}
bool GachaSequence::IsGetHighRare(const std::vector<UserGachaResult>& results) {
  return std::ranges::any_of(results, [](auto& r) { return r.detail_id_1 > RARE_PLUS; });
}
Task<> GachaSequence::Initialize(std::vector<UserGachaResult> results) {
  co_await SoundManager::Inst()->PreloadBGM(MUSIC);
  SoundManager::Inst()->StopBGM(0.25f);
  _screen->OnlyOnClick(this, [this] { _isTapped = true; });
  _btnSkip->OnlyOnClick(this, [this] {
    _isSkipByBtn = true;
    _btnSkip->interactable = false;
  });
  _isGetHighRareOnResult = IsGetHighRare(results);
  co_await _effectEventManager->AsyncAwake(std::move(results));
}
Task<> GachaSequence::AwaitPlaying() {
  using Variant = GachaEffectEventManager::Variant;
  SoundManager::Inst()->PlayBGM(MUSIC);
  const bool isHigh = _isGetHighRareOnResult;
  const bool isChance = isHigh && Random::Shared().Unit() <= _invokeChanceEffRate;
  _effectEventManager->PlayMainEffect(isChance ? Variant::CHANCE : isHigh ? Variant::HIGH : Variant::NORMAL);
  if (isChance) DelayPlaySEAsync("se_gacha_raising", 4.15f, true).Forget();
  DelayPlaySEAsync(isHigh ? "se_gacha_kirakira_rare" : "se_gacha_kirakira_normal", 0.2f, true).Forget();
  DelayPlaySEAsync("se_gacha_trackup", 3.6f, true).Forget();
  co_await WaitAsync(WAIT_SECONDS_ON_INIT_EFFECT);
  // Taps count only here, not during the shortest time that each half takes.
  for (_isTapped = false;
       _effectEventManager->IsPlayingMainEffect() && !_isSkipByBtn && !_isSkipped1stEffect;) {
    _isSkipped1stEffect = _isTapped;
    co_await NextFrame(token());
  }
  co_await NextFrame(token());
  _effectEventManager->OnProcessMainAnimator();
  DelayPlaySEAsync(isHigh ? "se_gacha_open_rare" : "se_gacha_open_normal", 0.05f, false).Forget();
  co_await WaitAsync(isChance ? WAIT_SECONDS_ON_AFTER_EFFECT : 0.3f);
  for (_isTapped = false; _effectEventManager->IsPlayingMainEffect() && !_isSkipped2ndEffect;) {
    _isSkipped2ndEffect = _isTapped;
    co_await NextFrame(token());
  }
}
Task<> GachaSequence::WaitAsync(float seconds) {
  const double end = World::current->now[int(Clock::GAME)] + seconds;
  co_await Until([this, end] { return _isSkipByBtn || World::current->now[int(Clock::GAME)] >= end; },
                 token());
}
Task<> GachaSequence::DelayPlaySEAsync(std::string seName, float delaySecond, bool is1stEffectSE) {
  if (_isSkipByBtn || (is1stEffectSE ? _isSkipped1stEffect : _isSkipped2ndEffect)) co_return;
  co_await Seconds(delaySecond, token());
  if (!_voiceCts.token().cancelled()) SoundManager::Inst()->PlaySE(seName);
}
void GachaSequence::Close() {
  if (std::exchange(_isClosed, true)) return;
  object()->SetActive(false);
  SoundManager::Inst()->StopSE();
  _voiceCts.Cancel();
}
