/*
 * Places penlights and drives them as a group. PenlightManager::Init clones a template at random
 * background points and at the given parents, and gathers the Penlight components of the copies;
 * motion and colour calls then run over that list through Each. The dataset supplies templates,
 * colours and noise, so it must be set before lights are placed. Random speeds, start times and
 * colours keep the lights from moving as one.
 */
#include "Screens/Battle/Stage/Fans/PenlightField.h"

#include "Engine/Figure/FigureView.h"
#include "Engine/Motion/Tween.h"

using namespace Engine;
COMPONENT(Penlight)
COMPONENT(PenlightManager)

static Random& Dice() { return Random::Shared(); }

static Tint AnyOf(const std::vector<ColorValueParam>& colors) {
  // The upper end of an integer range is left out, so the index stays inside the list.
  return colors.empty() ? Tint() : Tint(colors[size_t(Dice().Range(0, int(colors.size())))]);
}
Tint PenlightDataset::GetColorByRandom() const { return AnyOf(RandomColors.Colors); }
Tint PenlightDataset::GetImageColorByRandom() const {
  auto& colors = NearImageColors.Colors;
  const float r = Dice().Range(0.f, UniteDegree), first = .7f * UniteDegree, second = .9f * UniteDegree;
  // With UniteDegree 10, a draw of 5 takes the first colour, 8 the second and 9.5 the third. A
  // list too short for the index gives the default tint.
  const size_t i = r < first ? 0 : r > first && r < second ? 1 : 2;
  return i < colors.size() ? Tint(colors[i]) : Tint();
}

void Penlight::Init(bool visible, Tint color, SceneRef initPoint, SceneRef attachRoot) {
  object()->SetParent(attachRoot);
  // The light hangs under attachRoot, not under the point, so the place is copied once in world
  // terms and later moves of the point do not carry it along.
  object()->SetWorldPosition(initPoint->worldPosition());
  object()->SetWorldRotation(initPoint->worldRotation());
  object()->scale = initPoint->worldScale();
  Visible(visible, color);
}
void Penlight::Visible(bool visible, Tint color) {
  IsHide = !visible;
  SetColor(color, 1, false);
  for (auto& r : _spriteRenderers)
    if (r) r->SetEnabled(visible);
}
void Penlight::SetColor(Tint color, float fadeTime, bool isTransparentFade) {
  if (isTransparentFade) color.a = 0;
  for (auto& r : _spriteRenderers)
    if (r)
      Animate(this, r->color, color.Bytes(), fadeTime, [r](Color c) {
        if (r) r->color = c;
      });
}
void Penlight::Play(PenlightMotionPattern motion, float startTime) {
  for (auto& a : _animators)
    if (a) a->Play(*NamesOf(motion).Find(int64_t(motion)), 0, startTime);
}
void Penlight::AsyncDelayPlay(PenlightMotionPattern motion, float delayNoise) {
  Start(this, [this, motion, delayNoise]() -> Task<> {
    // Cut to whole milliseconds: 1.2345 waits 1.234 seconds.
    co_await Seconds(std::floor(delayNoise * 1000) / 1000, Clock::GAME, token());
    Play(motion, 0);
  }).Forget();
}
void Penlight::SetPlaySpeed(const std::string& speedName, float playSpeed) {
  for (auto& a : _animators)
    if (a) a->SetFloat(speedName, playSpeed);
}

void PenlightManager::Init(float tempo, std::string speedName, const std::vector<SceneRef>& mobParents,
                           const BgEffectData::PenlightSpawnParams& penlightSpawnParams) {
  _basePlaySpeed = tempo;
  _syncSpeedName = std::move(speedName);
  _isShowedAllPenlights = false;
  InitPenlights(InstantiateBgPoints(penlightSpawnParams), _bgPenlightRoot);
  InitPenlights(mobParents, _audiencePenlightRoot);
}
std::vector<PenlightManager::SceneRef> PenlightManager::InstantiateBgPoints(
    const BgEffectData::PenlightSpawnParams& p) {
  std::vector<SceneRef> points;
  auto draw = [](const Vector2Param& range) { return Dice().Range(range.x, range.y); };
  for (int i = 0; i < p.Spawns; ++i) {
    auto point = p.PointTemplate ? p.PointTemplate->Clone(_bgPenlightRoot)
                                 : SceneObject::Create("Point", _bgPenlightRoot);
    const float x = draw(p.SpawnRange.X), y = draw(p.SpawnRange.Y), z = draw(p.SpawnRange.Z);
    point->position = {x, y, z};
    points.push_back(point);
  }
  return points;
}
void PenlightManager::InitPenlights(const std::vector<SceneRef>& points, SceneRef root) {
  for (auto& point : points)
    if (point && point != root) AddPenlight(point, true);
}
PenlightManager::SceneRef PenlightManager::InstantiatePenlight() {
  // A pair at even odds; if the drawn template is missing, the point gets no light.
  auto& t = Dice().Range(0, 2) == 0 ? _penlightDataset->PairTemplate : _penlightDataset->Template;
  return t ? t->Clone(_audiencePenlightRoot) : SceneRef();
}
void PenlightManager::MatchBonePosition(SceneRef target, SceneRef unitTransform,
                                        std::optional<Vector2> bone) {
  constexpr float UNIT = FigureRenderer::UNIT;
  // The bone is scaled by UNIT into the space of unitTransform before it goes to the world.
  if (target && unitTransform && bone)
    target->SetWorldPosition(unitTransform->ToWorld({bone->x * UNIT, bone->y * UNIT, 0}));
}
void PenlightManager::AddPenlight(SceneRef point, bool isForceVisible) {
  auto copy = InstantiatePenlight();
  if (!copy) return;
  for (auto& light : copy->GetAll<Penlight>(true)) {
    const bool visible = isForceVisible || Dice().Range(0.f, 1.f) > _penlightDataset->InitLightRate;
    // Each light leaves its copy and hangs under the manager's object; a pair's lights draw their
    // colours separately.
    light->Init(visible, _penlightDataset->GetColorByRandom(), point, object());
    _penlights.push_back(light);
  }
}

void PenlightManager::IdleMotion() {
  Each([this](Penlight& p) {
    // Slightly different speeds let idle lights drift apart; shaking goes back to one speed to
    // hold the tempo.
    p.SetPlaySpeed(_syncSpeedName, Dice().Range(_basePlaySpeed, _basePlaySpeed + .05f));
    p.Play(MotionPattern::Idle, Dice().Range(0.f, _penlightDataset->ShakeNoise));
  });
}
void PenlightManager::ShakeMotion(float startTime) {
  Each([&](Penlight& p) {
    p.SetPlaySpeed(_syncSpeedName, _basePlaySpeed);
    p.Play(MotionPattern::Shake, startTime + Dice().Range(0.f, _penlightDataset->ShakeNoise));
  });
}
void PenlightManager::PreparationMotion() {
  Each([this](Penlight& p) {
    p.SetPlaySpeed(_syncSpeedName, _basePlaySpeed);
    // A real wait, not a later start within the clip, so each light plays the motion from its
    // beginning.
    p.AsyncDelayPlay(MotionPattern::Preparation, Dice().Range(0.f, 1.5f));
  });
}
void PenlightManager::ExMotion() {
  Each([](Penlight& p) {
    // The speed is left as the motion before set it.
    p.Play(Dice().Range(0.f, 1.f) > .5f ? MotionPattern::ExInv : MotionPattern::Ex, 0);
  });
}
void PenlightManager::ToIdle() {
  Each([this](Penlight& p) {
    p.SetPlaySpeed(_syncSpeedName, _basePlaySpeed);
    p.Play(MotionPattern::Idle, 0);
  });
}
void PenlightManager::ChangeToImageColor(float fadeTime, bool isTransparentFade) {
  Each([&](Penlight& p) {
    // All near colours are equally likely here, unlike in GetImageColorByRandom.
    p.SetColor(AnyOf(_penlightDataset->NearImageColors.Colors), fadeTime, isTransparentFade);
  });
}
void PenlightManager::ShowAllPenlights() {
  if (_isShowedAllPenlights) return;
  Each([this](Penlight& p) {
    // Lights already shown keep their colour.
    if (p.IsHide) p.Visible(true, _penlightDataset->GetImageColorByRandom());
  });
}
