#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceChara.h"

using namespace Engine;

void BaseScriptResourceChara::Setup(ScriptResourceType type, const std::string& name,
                                    Ptr<ScriptResourceManager> manager) {
  BaseScriptResourceImage::Setup(type, name, manager);
  constexpr float MARK_PIXELS = 150;
  _emotionRoot = SceneObject::Create("EmotionRoot", object());
  _emotionRoot->scale = {MARK_PIXELS, MARK_PIXELS, 1};
}

void BaseScriptResourceChara::Clear() {
  BaseScriptResourceImage::Clear();
  UseFadeTrans = true;
  _focusColor = {};
  _transAlpha = 1;
  _pose.clear();
  SetReversed(false);
  for (auto& [name, pose] : _poseDict) pose.PoseObject->Destroy();
  _poseDict.clear();
}

void BaseScriptResourceChara::OnLateUpdate() {
  if (_emotionRoot->childCount() == 0) return;
  constexpr Vector3 BESIDE_HEAD{250, 130, -10};
  _emotionRoot->position = object()->ToLocal(HeadPosition()) + BESIDE_HEAD;
}

// ---------------------------------------------------------------- her look
Tint BaseScriptResourceChara::DrawnColor() const { return Color() * _focusColor * Tint{.a = _transAlpha}; }
void BaseScriptResourceChara::SetFocusColor(Tint color) {
  _focusColor = color;
  Refresh();
}
void BaseScriptResourceChara::SetStageSort(int order) {
  BaseScriptResourceImage::SetStageSort(order);
  for (auto& renderer : object()->GetAll<Renderer>(true)) renderer->sortingOrder = order;
}
void BaseScriptResourceChara::SetReversed(bool isReversed) {
  if (std::exchange(_isReversed, isReversed) != isReversed) _root->scale.x = -_root->scale.x;
}

// ---------------------------------------------------------------- poses
BaseScriptResourceChara::CharaPose& BaseScriptResourceChara::GetOrAddPose(const std::string& pose) {
  CharaPose& entry = _poseDict[pose];
  if (!entry.PoseObject) entry.PoseObject = SceneObject::Create(pose, _root);
  return entry;
}

void BaseScriptResourceChara::ChangePose(const std::string& pose) {
  _rendererList.Clear();
  for (auto& [name, entry] : _poseDict) {
    entry.PoseObject->SetActive(name == pose);
    if (name == pose) _rendererList = entry.RendererList;
  }
  Refresh();
}

void BaseScriptResourceChara::SetPose(const std::string& pose) {
  if (pose == _pose) return;
  const std::string previous = std::exchange(_pose, pose);
  ++_poseChanges;
  ChangePose(pose);
  FadeInPose().Forget();
  if (_poseDict.Contains(previous)) FadeOutPose(previous).Forget();
}

// Shows each step from 0 up to, but without, 1.
Task<> BaseScriptResourceChara::Fade(std::function<bool()> isWanted, std::function<void(float)> show) {
  ++_runningFades;
  Finally ended([this] { --_runningFades; });
  float progress = 0;
  do {
    show(progress);
    co_await Seconds(MIN_FADE_TRANS_SEC, Clock::FIXED, token());
    progress += _fadeTransSpeed;
  } while (progress < 1 && UseFadeTrans && isWanted());
}

Task<> BaseScriptResourceChara::FadeInPose() {
  auto isNewest = [this, change = _poseChanges] { return change == _poseChanges; };
  auto show = [this](float alpha) {
    _transAlpha = alpha;
    Refresh();
  };
  co_await Fade(isNewest, show);
  if (isNewest()) show(1);
}

Task<> BaseScriptResourceChara::FadeOutPose(std::string pose) {
  const CharaPose leaving = _poseDict.At(pose);
  auto isLeft = [&] { return pose != _pose && leaving.PoseObject; };
  leaving.PoseObject->SetActive(true);
  co_await Fade(isLeft, [&, start = Color()](float progress) {
    for (auto& renderer : leaving.RendererList) renderer->color = (start * Tint{.a = 1 - progress}).Bytes();
  });
  if (isLeft()) leaving.PoseObject->SetActive(false);
}
