// A character: a set of poses, of which one shows and fades into the next. She can be mirrored, stands in the
// light while she speaks, and has a place above her head for emotion marks.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceImage.h"

class BaseScriptResourceChara : public BaseScriptResourceImage {
 public:
  static constexpr float MIN_FADE_TRANS_SEC = 0.02f;  // one step of a fade
  void Setup(ScriptResourceType type, const std::string& name,
             Engine::Ptr<ScriptResourceManager> manager) override;
  void Clear() override;
  bool IsReady() const override { return IsLoaded() && !IsFadePose(); }

  const std::string& Pose() const { return _pose; }
  void SetPose(const std::string& pose);
  bool IsFadePose() const { return _runningFades > 0; }
  float TransSpeed() const { return _fadeTransSpeed; }  // how much of a fade each step does
  void SetTransSpeed(float speed) { _fadeTransSpeed = std::clamp(speed, MIN_FADE_TRANS_SEC, 1.f); }
  bool UseFadeTrans = true;

  Tint FocusColor() const { return _focusColor; }
  void SetFocusColor(Tint color);
  void SetStageSort(int order) override;
  bool IsReversed() const { return _isReversed; }
  void SetReversed(bool isReversed);
  Engine::Ptr<Engine::SceneObject> EmotionRoot() const { return _emotionRoot; }
  int RefUnitID = 0;

 protected:
  struct CharaPose {
    Engine::PtrList<Engine::Renderer> RendererList;
    Engine::Ptr<Engine::SceneObject> PoseObject;
  };
  CharaPose& GetOrAddPose(const std::string& pose);
  void OnLoadedAll() override { ChangePose(_pose); }
  void OnLateUpdate() override;
  Tint DrawnColor() const override;
  virtual Vector3 HeadPosition() const = 0;  // in the world

 private:
  void ChangePose(const std::string& pose);
  Engine::Task<> Fade(std::function<bool()> isWanted, std::function<void(float)> show);
  Engine::Task<> FadeInPose();
  Engine::Task<> FadeOutPose(std::string pose);

  Engine::Map<std::string, CharaPose> _poseDict;
  std::string _pose;
  Engine::Ptr<Engine::SceneObject> _emotionRoot;
  Tint _focusColor;
  float _transAlpha = 1, _fadeTransSpeed = 0.05f;
  int _runningFades = 0, _poseChanges = 0;
  bool _isReversed = false;
};
