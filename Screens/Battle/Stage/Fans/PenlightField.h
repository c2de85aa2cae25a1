// Penlights without fans, strewn over the background and the seats.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Motion/Animator.h"
#include "Screens/Battle/Stage/StageData.h"

struct PenlightDataset {
  struct ColorList {
    std::vector<ColorValueParam> Colors;
    FIELDS(Colors)
  };
  BgEffectData::Template Template, PairTemplate;
  ColorList RandomColors, NearImageColors;  // when they are placed; the live's own colours, at least three
  float SwitchColorFadeTime = .5f;
  Vector2Param SwitchColorRandomRange;
  // UniteDegree is the upper end of the draw that picks an image colour. InitLightRate is what a
  // light's draw must beat to start visible when not forced, so a higher rate shows fewer.
  // ShakeNoise is a share of the clip, .2 being up to a fifth of it.
  float UniteDegree = 0, InitLightRate = .7f, ShakeNoise = .2f, ExShakeNoise = .1f, OpenSEPlaySpeed = .1f,
        OpeningPlaySpeed = .333f;
  FIELDS(RandomColors, NearImageColors, SwitchColorFadeTime, SwitchColorRandomRange, UniteDegree,
         InitLightRate, ShakeNoise, ExShakeNoise, OpenSEPlaySpeed, OpeningPlaySpeed)
  Engine::Tint GetColorByRandom() const;
  Engine::Tint GetImageColorByRandom() const;  // mostly the first, seldom the third
};
// Play looks up the animator state by these names, so renaming one means renaming the state.
ENUM(PenlightMotionPattern, Idle, Preparation, Shake, Ex, ExInv)

class Penlight : public Engine::Component {
 public:
  FIELDS(_animators, _spriteRenderers)
  using SceneRef = Engine::Ptr<Engine::SceneObject>;
  // Kept by Visible; ShowAllPenlights lights only those that have it set.
  bool IsHide = false;
  void Init(bool visible, Engine::Tint color, SceneRef initPoint, SceneRef attachRoot);
  // The renderers switch at once, while the colour fades over a time of 1, hidden or not.
  void Visible(bool visible, Engine::Tint color);
  // With isTransparentFade the target's alpha is set to 0, so the light fades out whatever alpha
  // the colour has.
  void SetColor(Engine::Tint color, float fadeTime, bool isTransparentFade);
  // startTime is a share of the clip, not seconds.
  void Play(PenlightMotionPattern motion, float startTime);
  void AsyncDelayPlay(PenlightMotionPattern motion, float delayNoise);
  void SetPlaySpeed(const std::string& speedName, float playSpeed);

 private:
  std::vector<Engine::Ptr<Engine::Animator>> _animators;
  std::vector<Engine::Ptr<Engine::SpriteRenderer>> _spriteRenderers;
};

class PenlightManager : public Engine::Component {
 public:
  FIELDS(_audiencePenlightRoot, _bgPenlightRoot)
  using MotionPattern = PenlightMotionPattern;
  using SceneRef = Engine::Ptr<Engine::SceneObject>;
  // Background points are made under _bgPenlightRoot; copies of the templates start under
  // _audiencePenlightRoot, wherever their point is.
  SceneRef _audiencePenlightRoot, _bgPenlightRoot;
  std::shared_ptr<PenlightDataset> _penlightDataset;

  // Adds to the lights already there, as the list is not cleared.
  void Init(float tempo, std::string speedName, const std::vector<SceneRef>& mobParents,
            const BgEffectData::PenlightSpawnParams& penlightSpawnParams);
  std::vector<SceneRef> InstantiateBgPoints(const BgEffectData::PenlightSpawnParams& penlightSpawnParams);
  void InitPenlights(const std::vector<SceneRef>& points, SceneRef root);
  void AddPenlight(SceneRef point, bool isForceVisible);
  SceneRef InstantiatePenlight();
  // To a bone of the figure that stands there, as `FigureView::BonePoint` tells it; without one it stays.
  static void MatchBonePosition(SceneRef target, SceneRef unitTransform, std::optional<Engine::Vector2> bone);
  void IdleMotion(), PreparationMotion(), ExMotion(), ToIdle();
  void ShakeMotion(float startTime);
  void ChangeToImageColor(float fadeTime, bool isTransparentFade);
  void ShowAllPenlights();

 private:
  template <class F>
  void Each(F f) {
    for (auto& p : _penlights)
      if (p) f(*p);
  }
  std::vector<Engine::Ptr<Penlight>> _penlights;
  float _basePlaySpeed = 1;
  bool _isShowedAllPenlights = false;
  std::string _syncSpeedName;
};
