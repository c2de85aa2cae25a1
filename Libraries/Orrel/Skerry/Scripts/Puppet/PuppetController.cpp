#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"

#include "Libraries/Orrel/Skerry/Scripts/Puppet/AudioSourcePuppetMouthInput.h"

using namespace Engine;
COMPONENT(PuppetController)

Ptr<FigureRenderer> PuppetController::Renderer() {
  if (_renderer) return _renderer;
  _renderer = object()->GetOrAdd<FigureRenderer>();
  if (!_renderer->figure && !address.empty()) _renderer->SetFigure(Figures::Load(address));
  if (auto& figure = _renderer->figure) {
    figure->late = [this](std::vector<float>& pose) { Apply(pose); };
    ChangeAnimation(motion, 0);
    if (!expression.empty()) SetExpression(expression, 0);
    _renderer->Advance(0);
  }
  return _renderer;
}
void PuppetController::SetSortingLayer(int layer, int order) {
  Renderer()->sortingLayer = layer;
  _renderer->sortingOrder = order;
}
Color PuppetController::MultiplyColor() { return Renderer()->color; }
Color PuppetController::ScreenColor() { return Renderer()->look.glow; }
void PuppetController::SetMultiplyColor(Color color) {
  color.a = Renderer()->color.a;
  _renderer->color = color;
}
void PuppetController::SetScreenColor(Color color) { Renderer()->look.glow = color; }
void PuppetController::SetOpacity(float opacity) {
  Renderer()->color.a = uint8_t(std::clamp(opacity, 0.f, 1.f) * 255 + .5f);
}

void PuppetController::ChangeAnimation(const std::string& animName, float crossFadeDuration,
                                       float startFixedTime, int layerIndex) {
  auto& figure = Renderer()->figure;
  auto* motion = figure ? figure->Find(animName) : nullptr;
  if (!motion) return;
  const int track = layerIndex == ANIM_LAYER_EXPRESSION ? FACE_UP_TRACK : MOTION_TRACK;
  figure->Play(track, motion, motion->loop, std::max(0.f, crossFadeDuration))->time = startFixedTime;
}
void PuppetController::SetExpressionByAnimator(const std::string& animName, float crossFadeDuration) {
  SetExpression(animName, crossFadeDuration);
}
const std::vector<std::string>& PuppetController::Expressions() {
  if (_expressions.empty() && Renderer()->figure) {
    _expressions = _renderer->figure->motions->faces;
    std::ranges::sort(_expressions);
  }
  return _expressions;
}
void PuppetController::SetExpression(int index, float crossFadeDuration) {
  auto& all = Expressions();
  if (index < 0 || index >= int(all.size())) return;
  auto& figure = _renderer->figure;
  for (auto [track, half] : {std::pair(FACE_UP_TRACK, "_up"), {FACE_LOW_TRACK, "_low"}})
    if (auto* face = figure->Find("fa_" + all[size_t(index)] + half))
      figure->Play(track, face, true, crossFadeDuration);
}
void PuppetController::SetExpression(const std::string& expression, float crossFadeDuration) {
  auto& all = Expressions();
  auto found = std::ranges::find_if(all, [&](auto& name) { return name.find(expression) != name.npos; });
  if (!expression.empty() && found != all.end())
    return SetExpression(int(found - all.begin()), crossFadeDuration);
  if (auto& figure = Renderer()->figure)
    for (int track : {FACE_UP_TRACK, FACE_LOW_TRACK}) figure->Clear(track, crossFadeDuration);
}

void PuppetController::StartAutoEyeBlink(float mean, float maximumDeviation, float timeScale) {
  _isBlinking = true;
  _blinkMean = mean;
  _blinkDeviation = maximumDeviation;
  _blinkSpeed = timeScale;
  _blinkTime = 10;  // open
  _nextBlink = _blinkTime + mean;
}
void PuppetController::StopAutoEyeBlink(float eyeOpeningValue) {
  if (std::exchange(_isBlinking, false) && eyeOpeningValue >= 0) SetEyeOpening(eyeOpeningValue);
}
void PuppetController::Blink() {
  _blinkTime += World::current->delta;
  if (_blinkTime >= _nextBlink) {
    constexpr float SHORTEST = .4f;
    _blinkTime = 0;
    _nextBlink = std::max(SHORTEST, _blinkMean + Random::Shared().Range(-_blinkDeviation, _blinkDeviation));
  }
  const float t = _blinkTime * _blinkSpeed;  // closes fast and opens slower
  SetEyeOpening(t < 1 ? 1 - t : t < 1.5f ? 0 : (t - 1.5f) / 1.5f);
}

Ptr<AudioSourcePuppetMouthInput> PuppetController::MouthInput() {
  if (!_audioMouth) {
    _audioMouth = object()->GetOrAdd<AudioSourcePuppetMouthInput>();
    _audioMouth->Target = this;
  }
  _mouthMode = BlendMode::OVERRIDE;
  _audioMouth->SetEnabled(true);
  return _audioMouth;
}
void PuppetController::StartKuchipaku(std::shared_ptr<SoundSource> source, float gain, float smoothing) {
  auto input = MouthInput();
  input->AudioInput = std::move(source);
  input->Gain = gain;
  input->Smoothing = smoothing;
}
void PuppetController::SetKuchipakuDuration(float duration, float smoothing) {
  auto input = MouthInput();
  input->SetDuration(duration);
  input->Smoothing = smoothing;
}
void PuppetController::StopKuchipaku(float mouthOpeningValue) {
  if (!IsEnableAutoKuchipaku()) return;
  _audioMouth->AudioInput.reset();
  _audioMouth->SetDuration(0);
  _audioMouth->SetEnabled(false);
  _mouthMode = BlendMode::MULTIPLY;
  if (mouthOpeningValue >= 0) SetMouthOpening(mouthOpeningValue);
}
bool PuppetController::IsEnableAutoKuchipaku() const { return _audioMouth && _audioMouth->enabled(); }
void PuppetController::OnUpdate() {
  if (_isBlinking) Blink();
  if (IsEnableAutoKuchipaku() && !_audioMouth->IsPlaying()) StopKuchipaku();
}

void PuppetController::BlendParameter(const std::string& parameterName, BlendMode blendMode, float value,
                                      float weight) {
  weight = std::clamp(weight, 0.f, 1.f);
  if (auto* known = _blendParameters.Find(parameterName)) {
    known->Mode = blendMode, known->Value = value, known->Weight = weight;
    return;
  }
  if (!Renderer()->figure) return;
  const auto& model = *_renderer->figure->model;
  std::vector<int> channels = model.Channels(parameterName);
  for (auto& p : model.parameters)
    if (channels.empty() && ToLower(p.name) == ToLower(parameterName)) channels = {p.channel};
  if (!channels.empty()) _blendParameters.Set(parameterName, {std::move(channels), blendMode, value, weight});
}
void PuppetController::SetWeightBlendParameter(const std::string& name, float weight) {
  if (auto* known = _blendParameters.Find(name)) known->Weight = weight;
}
std::vector<std::string> PuppetController::GetAllParameterNames() const {
  std::vector<std::string> names;
  for (auto& [name, p] : _blendParameters) names.push_back(name);
  return names;
}
static void Blend(float& v, PuppetController::BlendMode mode, float to, float weight) {
  using enum PuppetController::BlendMode;
  v = mode == OVERRIDE   ? v * (1 - weight) + to * weight
      : mode == ADDITIVE ? v + to * weight
                         : v * (1 + (to - 1) * weight);
}
void PuppetController::Apply(std::vector<float>& pose) const {
  const auto& model = *_renderer->figure->model;
  for (int c : model.Channels("eye")) Blend(pose[size_t(c)], _eyeMode, _eyeOpening, 1);
  for (int c : model.Channels("mouth")) Blend(pose[size_t(c)], _mouthMode, _mouthOpening, 1);
  for (auto& [name, p] : _blendParameters)
    for (int c : p.Param) Blend(pose[size_t(c)], p.Mode, p.Value, p.Weight);
}

void PuppetController::RestoreParams() {
  if (auto& figure = Renderer()->figure) figure->Settle();
}

void PuppetController::GetAllUserDataTag(std::vector<std::string>& tagList) {
  tagList.clear();
  if (auto& figure = Renderer()->figure)
    for (auto& hit : figure->model->hits) tagList.push_back(hit.name);
}
std::vector<std::string> PuppetController::TryGetRaycaster(const Ray& ray) {
  if (!_hasRaycaster || !Renderer()->figure || std::fabs(ray.direction.z) < 1e-5f) return {};
  // She stands upright and faces the camera.
  const float way = (object()->worldPosition().z - ray.origin.z) / ray.direction.z;
  const Vector3 at = object()->ToLocal(ray.At(way));
  auto hits = _renderer->figure->HitsAt(
      {at.x / FigureRenderer::UNIT * _renderer->scaleX, -at.y / FigureRenderer::UNIT});
  constexpr size_t MOST = 4;
  if (hits.size() > MOST) hits.resize(MOST);
  return hits;
}
Vector3 PuppetController::GetAreaPosition(const std::string& area) {
  const Rect r = Renderer()->figure ? _renderer->figure->HitArea(area) : Rect();
  if (r.empty()) return object()->worldPosition();
  return object()->ToWorld({(r.x + r.w / 2) * FigureRenderer::UNIT * _renderer->scaleX,
                            -(r.y + r.h / 2) * FigureRenderer::UNIT, 0});
}
