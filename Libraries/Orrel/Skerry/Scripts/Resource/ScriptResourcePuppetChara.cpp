#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptPuppetController.h"
#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"

using namespace Engine;

// Puppets are drawn for a camera about ten times as wide as the one that scripts measure them by.
// Raised like this, she is seen from the waist up.
static constexpr float MODEL_SCALE = .086f, MODEL_RISE = .095f;

Ptr<ScriptStageEffectController> ScriptResourcePuppetChara::AddController() {
  return object()->Add<ScriptPuppetController>();
}
void ScriptResourcePuppetChara::Clear() {
  BaseScriptResourceChara::Clear();
  _model = nullptr;
}

void ScriptResourcePuppetChara::AddPuppet(const std::string& pose, const std::string& role, Vector3 shift,
                                          Vector3 resize, const std::string& uri) {
  auto onLoaded = [=, this](Ptr<SceneObject> puppet) {
    CharaPose& entry = GetOrAddPose(pose);
    entry.PoseObject->scale = {MODEL_SCALE, MODEL_SCALE, 1};
    entry.PoseObject->position.y = MODEL_RISE;
    // Shift and resize act twice; stored scripts count on it.
    auto roleObject = Placed(SceneObject::Create(role, entry.PoseObject), shift, resize);
    _model = Placed(puppet->Clone(roleObject), shift, resize)->GetOrAdd<PuppetController>();
    entry.RendererList.Add(_model->Renderer());
  };
  Load<Ptr<SceneObject>>(uri, onLoaded, ResourceAdapter::Method::ASSET_CATALOG);
}

void ScriptResourcePuppetChara::SetActive(bool isActive) {
  if (!isActive && _model) _model->RestoreParams();
  BaseScriptResourceChara::SetActive(isActive);
}
Vector3 ScriptResourcePuppetChara::HeadPosition() const {
  return _model ? _model->GetMeshPositionFromUserDataTag(PuppetController::HITNAME_HEAD)
                : _root->worldPosition();
}

void ScriptResourcePuppetChara::SetCameraOrthographicSize(float orthographicSize) {
  _renderSizeAdjuster = orthographicSize / BASE_ORTHOGRAPHIC_SIZE;
}
void ScriptResourcePuppetChara::SetScale(Vector3 scale) {
  scale.x = IsReversed() ? -std::abs(scale.x) : std::abs(scale.x);
  _setScale = scale;
  const Vector3 world = object()->worldScale();
  if (world.x == 0 || world.y == 0 || world.z == 0) return;
  _root->scale = Vector3{scale.x / world.x, scale.y / world.y, scale.z / world.z} * _renderSizeAdjuster;
}

// ---------------------------------------------------------------- her puppet
void ScriptResourcePuppetChara::StartMotion(const std::string& animationName, float crossFade) {
  if (_model) _model->ChangeAnimation(animationName, crossFade);
}
void ScriptResourcePuppetChara::SetExpression(const std::string& expressionName, float fadeTime) {
  if (_model) _model->SetExpressionByAnimator(expressionName, fadeTime);
}
void ScriptResourcePuppetChara::SetExpression(int expressionIndex, float fadeTime) {
  if (_model) _model->SetExpression(expressionIndex, fadeTime);
}
bool ScriptResourcePuppetChara::IsEnableAutoEyeBlink() const {
  return _model && _model->IsEnableAutoEyeBlink();
}
void ScriptResourcePuppetChara::SetEnableAutoEyeBlink(bool isEnabled) {
  if (!_model) return;
  if (isEnabled)
    _model->StartAutoEyeBlink();
  else
    _model->StopAutoEyeBlink(1);
}
void ScriptResourcePuppetChara::SetEnableAutoKuchipaku(bool isEnabled) {
  if (!isEnabled) StopKuchipaku();
  _enabledAutoKuchipaku = isEnabled;
}
void ScriptResourcePuppetChara::StartKuchipaku(std::shared_ptr<SoundSource> audioSource, float gain,
                                               float smoothing) {
  if (_model) _model->StartKuchipaku(std::move(audioSource), gain, smoothing);
}
void ScriptResourcePuppetChara::SetKuchipakuDuration(float duration) {
  if (_model) _model->SetKuchipakuDuration(duration, 0);
}
void ScriptResourcePuppetChara::StopKuchipaku() {
  if (_model) _model->StopKuchipaku(0);
}
