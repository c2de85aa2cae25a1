#include "Screens/Battle/Stage/LiveFanManager.h"

using namespace Engine;
COMPONENT(LiveFanManager)
COMPONENT(StageFanNode)
COMPONENT(StageFanStands)

constexpr float TURN = 6.2831853f;

// ---------------------------------------------------------------- one fan
void StageFanUnit::Init(Ptr<LiveFanManager> manager, Ptr<StageFanNode> node, int type) {
  auto& dice = Random::Shared();
  _manager = manager;
  _node = node;
  _type = type;
  _look = dice.Range(0, 6);
  _delay = dice.Range(0.f, .1f);
  _penlights = dice.Range(0, 5);
  _beat = 0;
  Play(FanCommand::FAN_WAIT, PenlightCommand::PEN_NONE);
  SetPenlight({0, 0, 0, 1}, {0, 0, 0, 1}, 0);
  _isInited = _isMoving = true;
}
void StageFanUnit::Play(FanCommand fanCmd, PenlightCommand penCmd) {
  _next = {fanCmd, penCmd};
  _playDelay = std::max(.0001f, _delay);
}
void StageFanUnit::PlayEvent(EventCommand evtCmd, float normalizedTransitionDuration) {
  _eventCmd = evtCmd;
  _eventTo = evtCmd == EventCommand::EVENT_IDLE ? 0 : 1;
  _eventTime = std::max(.05f, normalizedTransitionDuration);
}
void StageFanUnit::SetPenlight(Tint right, Tint left, float fadeTime) {
  _fadeTo[0] = right, _fadeTo[1] = left;
  _fadeFrom[0] = _colors[0], _fadeFrom[1] = _colors[1];
  _fadeDelay = fadeTime > 0 ? _delay : 0;
  _fadeDuration = _fadeTimeLeft = fadeTime;
  if (fadeTime <= 0) _colors[0] = right, _colors[1] = left;
}
void StageFanUnit::OnUpdate() {
  if (!_isInited) return;
  const float dt = World::current->unscaledDelta;
  constexpr float BEATS_PER_SECOND = 3;  // at 180 a minute, where the time scale is 1
  _beat += dt * TimeScale * BEATS_PER_SECOND;
  if (_playDelay > 0 && (_playDelay -= dt) <= 0) {
    _before = std::exchange(_now, _next);
    _mixed = 0;
  }
  _mixed = std::min(1.f, _mixed + dt * 3);
  _event += std::clamp(_eventTo - _event, -dt / _eventTime, dt / _eventTime);
  if (_fadeTimeLeft > 0) {
    if (_fadeDelay > 0)
      _fadeDelay -= dt;
    else
      _fadeTimeLeft = std::max(0.f, _fadeTimeLeft - dt);
    for (int i : {0, 1}) _colors[i] = Mix(_fadeTo[i], _fadeFrom[i], _fadeTimeLeft / _fadeDuration);
  }
  if (_isMoving) Separate();
}
void StageFanUnit::Separate() {
  Vector3 at = object()->worldPosition();
  bool close = false;
  for (auto& other : _manager->FanList) {
    if (!other || other.get() == this) continue;
    const Vector3 o = other->object()->worldPosition();
    const float dx = at.x - o.x, dz = at.z - o.z, d = std::sqrt(dx * dx + dz * dz);
    if (d >= DISTANCE) continue;
    close = true;
    const float push = (DISTANCE - d) * .5f + .01f;
    if (d == 0)
      at.z -= push;
    else if (d > .00001f)
      at.x += dx / d * push, at.z += dz / d * push;
  }
  object()->SetWorldPosition(at);
  if (_node && object()->position.z > _node->FrontBorderZ)
    object()->position.z = _node->FrontBorderZ;
  else if (!close)
    _isMoving = false;
}

StageFanUnit::Pose StageFanUnit::PoseOf(const Motion& m) const {
  const float b = _beat - _delay * 3, slow = std::sin(TURN * b / 4), quick = std::sin(TURN * b / 2),
              up = std::fabs(quick);
  Pose p;
  p.lift = (m.fan == FanCommand::FAN_WAIT ? .06f : m.fan == FanCommand::FAN_HIGH_JUMP ? .8f : .4f) * up;
  switch (m.pen) {
    case PenlightCommand::PEN_UP:
      p.raise = 1, p.left = p.right = .18f;
      break;
    case PenlightCommand::PEN_CHEERS:
      p.raise = .7f + .3f * up, p.left = p.right = .3f - .2f * up;
      break;
    case PenlightCommand::PEN_SWING:
      p.raise = 1, p.right = .5f * slow, p.left = -.5f * slow;
      break;
    case PenlightCommand::PEN_SWING_CROSS:
      p.raise = 1, p.left = p.right = .2f + .6f * quick;
      break;
    case PenlightCommand::PEN_SWING_WIDE:
      p.raise = .9f, p.right = .1f + .9f * slow, p.left = .1f - .9f * slow;
      break;
    default:
      break;
  }
  return p;
}
static Picture FanPicture(const char* kind, int look) {
  static std::map<std::pair<std::string, int>, Picture> all;
  static const OnReset forget([] { all.clear(); });
  auto& p = all[{kind, look}];
  if (!p) p = LoadPicture("stage/" + std::string(kind) + (look < 0 ? "" : std::to_string(look)));
  return p;
}
// f(from the hand, to the stick's end, colour); from the shoulder to the hand first, without a colour.
template <class F>
void StageFanUnit::EachPenlight(Vector3 side, F f) const {
  auto mix = [&](float Pose::* v) {
    const Pose a = PoseOf(_before), b = PoseOf(_now),
               cheer = PoseOf({FanCommand::FAN_HIGH_JUMP, PenlightCommand::PEN_CHEERS});
    const float now = a.*v + (b.*v - a.*v) * _mixed;
    return now + (cheer.*v - now) * _event;
  };
  const Vector3 foot = object()->worldPosition() + Vector3{0, mix(&Pose::lift), 0};
  f(foot, foot, nullptr, 0);
  const float raise = mix(&Pose::raise);
  for (int s : {-1, 1}) {
    if (raise < .3f || (_type == 2 && s < 0)) continue;
    const float k = float(s), angle = mix(s < 0 ? &Pose::left : &Pose::right) * k;
    const Vector3 shoulder = foot + side * (k * .36f) + Vector3{0, .87f, .01f};
    const Vector3 hand = shoulder + side * (std::sin(angle * .7f + k * .2f) * 1.1f) +
                         Vector3{0, std::cos(angle * .7f) * 1.1f * raise, 0};
    f(shoulder, hand, nullptr, 1);
    const int sticks = _penlights == 3 || (_penlights == 1 && s < 0) || (_penlights == 2 && s > 0) ? 2 : 1;
    for (int i = 0; i < sticks; ++i) {
      const float w = angle * 1.25f + (i ? .34f * k : 0);
      f(hand, hand + side * (std::sin(w) * .95f) + Vector3{0, std::cos(w) * .95f, 0},
        &_colors[(s > 0) == (i == 0) ? 0 : 1], 2);
    }
  }
}
static bool IsLit(const Tint& c) { return std::max({c.r, c.g, c.b}) > .2f; }

void StageFanUnit::Draw(DrawList& list, const Camera&) {
  if (!_isInited || list.view.Depth(object()->worldPosition()) < 3) return;
  const Tint dim{.42f, .36f, .55f, 1};
  const int order = Order();
  Vector3 foot;
  EachPenlight({list.view.right.x, 0, list.view.right.z},
               [&](Vector3 from, Vector3 to, const Tint* color, int what) {
                 if (what == 0) foot = from;
                 if (what == 1)
                   list.Strip(FanPicture("arm", -1), from, to, .3f, .3f, dim * Tint{.9f, .8f, 1, 1}, order);
                 if (what != 2 || !IsLit(*color)) return;
                 Tint pale = Mix(*color, {1, 1, 1, 1}, .72f), c = *color;
                 c.a = pale.a = 1;
                 list.Strip(FanPicture("stick", -1), from, to, .12f, .12f, c, order);
                 list.Strip(FanPicture("stick", -1), from, to, .06f, .06f, pale, order);
               });
  list.Sprite(FanPicture("fan", _look), foot, 1.84f, 2.65f, dim, order);
  list.Sprite(FanPicture("fanrim", _look), foot, 1.84f, 2.65f, {.57f, .36f, .6f, 1}, order);
}
void StageFanUnit::DrawLight(DrawList& list, const Camera&) {
  if (!_isInited || list.view.Depth(object()->worldPosition()) < 3) return;
  Vector3 foot;
  EachPenlight({list.view.right.x, 0, list.view.right.z},
               [&](Vector3 from, Vector3 to, const Tint* color, int what) {
                 if (what == 0) foot = from;
                 if (what != 2 || !IsLit(*color)) return;
                 const Vector3 half = (to - from) * .5f;
                 Tint c = *color * .55f;
                 c.a = 1;
                 list.Strip(FanPicture("soft", -1), from - half, to + half, .84f, .84f, c, 0);
               });
  list.Sprite(FanPicture("fan", _look), foot, 1.84f, 2.65f, {0, 0, 0, .8f}, 0);
}

// ---------------------------------------------------------------- the far seats
void StageFanStands::SetPenlight(Tint right, Tint left, float fadeTime) {
  _to[0] = right, _to[1] = left;
  _from[0] = _colors[0], _from[1] = _colors[1];
  _fade = _fadeDuration = std::max(.001f, fadeTime);
}
void StageFanStands::OnUpdate() {
  const float dt = World::current->unscaledDelta;
  _beat += dt * TimeScale * 3;
  if (_fade > 0) {
    _fade = std::max(0.f, _fade - dt);
    for (int i : {0, 1}) _colors[i] = Mix(_to[i], _from[i], _fade / _fadeDuration);
  }
  if (!_lights.empty()) return;
  auto& dice = Random::Shared();
  constexpr int ROWS = 7;
  for (int i = 0; i < number; ++i)
    _lights.push_back({{box.x * dice.Range(-.5f, .5f), box.y * float(dice.Range(0, ROWS)) / ROWS,
                        box.z * dice.Range(-.5f, .5f)},
                       dice.Range(0, 3),
                       dice.Range(0.f, .2f),
                       dice.Range(0.f, 1.f)});
}
template <class F>
void StageFanStands::Each(const DrawList& list, F f) const {
  const Vector3 side{list.view.right.x, 0, list.view.right.z}, place = object()->worldPosition();
  for (auto& l : _lights) {
    if (_command == StageFanUnit::PenlightCommand::PEN_NONE && l.strength > .3f) continue;
    const Tint c = l.color == 2 ? Mix(_colors[0], {1, 1, .8f, 1}, .6f) : _colors[l.color];
    if (!IsLit(c)) continue;
    const float a = .5f * std::sin(TURN * (_beat / 4 + l.delay));
    f(place + l.at, place + l.at + side * (std::sin(a) * .7f) + Vector3{0, .75f, 0},
      c * (.55f + .45f * l.strength));
  }
}
void StageFanStands::Draw(DrawList& list, const Camera&) {
  const Picture stick = FanPicture("stick", -1);
  Each(list, [&](Vector3 from, Vector3 to, Tint c) {
    list.Strip(stick, from, to, .13f, .13f, Mix(c, {1, 1, 1, 1}, .25f), Order());
  });
}
void StageFanStands::DrawLight(DrawList& list, const Camera&) {
  const Picture soft = FanPicture("soft", -1);
  Each(list,
       [&](Vector3, Vector3 to, Tint c) { list.Sprite(soft, to, 1.3f, 1.3f, c * .5f, 0, 0, {.5f, .6f}); });
}

// ---------------------------------------------------------------- a block of seats
void StageFanNode::Init(const std::vector<Ptr<StageFanUnit>>& fanList) {
  _places = fanList;
  for (auto& f : fanList) f->object()->SetParent(object());
  if (int(_places.size()) < MaxFanCount()) _places.resize(MaxFanCount());
  Random::Shared().Shuffle(_places);
  FrontBorderZ = _random.z;
  SetLayout();
}
void StageFanNode::SetLayout() {
  auto& dice = Random::Shared();
  for (int line = 0; line < _lineCount; ++line)
    for (int i = 0; i < _lineLength; ++i)
      if (auto& f = _places[size_t(line * _lineLength + i)])
        f->object()->position = {
            _space.x * (float(i) - .5f * float(_lineLength - 1)) + dice.Range(-_random.x, _random.x),
            dice.Range(-_random.y, _random.y), -_space.y * float(line) + dice.Range(-_random.z, _random.z)};
}

// ---------------------------------------------------------------- the crowd
void LiveFanManager::Init(Ptr<Camera>, int fanCount) {
  if (fanCount == -1) {
    object()->SetActive(false);
    return;
  }
  int capacity = 0;
  for (auto& n : _fanNodeList) capacity += n->MaxFanCount();
  if (IsReduceLiveFan) capacity /= 2;
  if (fanCount == 0) fanCount = _fanDefaultCount >= 1 ? _fanDefaultCount : capacity;
  const int count = std::min(capacity, fanCount), nodes = int(_fanNodeList.size());
  if (!nodes) return;
  const int share = (count + nodes - 1) / nodes;
  for (int n = 0; n < nodes; ++n) {
    std::vector<Ptr<StageFanUnit>> part;
    for (int i = n * share; i < std::min(count, (n + 1) * share); ++i) {
      auto fan = SceneObject::Create("Fan", object())->Add<StageFanUnit>();
      fan->sortingOrder = 2;
      fan->Init(this, _fanNodeList[n], Random::Shared().Range(1, 3));
      part.push_back(fan);
      FanList.push_back(fan);
    }
    _fanNodeList[n]->Init(part);
  }
  SetTimeScale(_timeScale);
}
void LiveFanManager::SetTimeScale(float timeScale) {
  _timeScale = timeScale;
  for (auto& f : FanList)
    if (f && !_isPause) f->TimeScale = timeScale;
  for (auto& s : _standList)
    if (s && !_isPause) s->TimeScale = timeScale;
}
void LiveFanManager::Pause() {
  if (std::exchange(_isPause, true)) return;
  for (auto& f : FanList)
    if (f) f->TimeScale = 0;
  for (auto& s : _standList)
    if (s) s->TimeScale = 0;
}
void LiveFanManager::Resume() {
  if (std::exchange(_isPause, false)) SetTimeScale(_timeScale);
}
void LiveFanManager::SetMergeColor(bool useMergeColor, Tint color, float mergeRatio) {
  _useMergeColor = useMergeColor;
  _mergeColor = color;
  _mergeRatio = mergeRatio;
}
Tint LiveFanManager::ApplyMergeColor(
    Tint color) const {  // hue and saturation of the team, brightness of the colour
  const float value = std::max({color.r, color.g, color.b}),
              team = std::max({_mergeColor.r, _mergeColor.g, _mergeColor.b});
  const float k = team > 0 ? value / team : 0;
  Tint merged = team > 0 ? Tint{_mergeColor.r * k, _mergeColor.g * k, _mergeColor.b * k, 1}
                         : Tint{value, value, value, 1};
  return Mix(color, merged, std::clamp(_mergeRatio, 0.f, 1.f));
}
void LiveFanManager::PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd) {
  for (auto& f : FanList)
    if (f) f->Play(fanCmd, penCmd);
  for (auto& s : _standList)
    if (s) s->Play(penCmd);
}
void LiveFanManager::PlayFanLine(int line, StageFanUnit::FanCommand fanCmd,
                                 StageFanUnit::PenlightCommand penCmd) {
  for (auto& n : _fanNodeList) n->EachOfLine(line, [&](StageFanUnit& f) { f.Play(fanCmd, penCmd); });
}
void LiveFanManager::SetPenlightAll(Tint right, Tint left, float fadeTime) {
  if (_useMergeColor) right = ApplyMergeColor(right), left = ApplyMergeColor(left);
  for (auto& f : FanList)
    if (f) f->SetPenlight(right, left, fadeTime);
  for (auto& s : _standList)
    if (s) s->SetPenlight(right, left, fadeTime);
}
void LiveFanManager::SetPenlightLine(int line, Tint right, Tint left, float fadeTime) {
  if (_useMergeColor) right = ApplyMergeColor(right), left = ApplyMergeColor(left);
  for (auto& n : _fanNodeList)
    n->EachOfLine(line, [&](StageFanUnit& f) { f.SetPenlight(right, left, fadeTime); });
}
void LiveFanManager::PlayEventAll(StageFanUnit::EventCommand evtCmd, float normalizedTransitionDuration) {
  for (auto& f : FanList)
    if (f) f->PlayEvent(evtCmd, normalizedTransitionDuration);
}
