// Objects of the concert stage that the song's timeline colours, dims and sets in motion.
#pragma once
#include "Engine/Draw/Camera.h"

class LiveStageManager;

class BaseLiveStageObj : public Engine::Component {
 public:
  ENUM_IN_CLASS(TeamType, PLAYER, ENEMY)
  ENUM_IN_CLASS(ObjGroupID, NONE = 0, CENTER = 1, RIGHT = 2, RIGHT2 = 4, LEFT = 8, LEFT2 = 16, FRONT = 32,
                BACK = 64, ALL = 127)
  ENUM_IN_CLASS(LiveStageObjType, NONE, BG, SKY, FLOOR, DECO, LIGHT, EFFECT, LASER, SPOT_LIGHT, ONE_SHOT,
                MONITOR = 100, SCREEN_EFFECT, POST_PROCESS, SKELETON = 200)
  ENUM_IN_CLASS(PatternTrigger, HIDDEN, SHOW, PLAY_1, PLAY_2, ROTATE, PAUSE)
  // A renderer has one colour, so the first two act alike: they tint its own. The third replaces it.
  ENUM_IN_CLASS(ColorControlMode, MATERIAL_COLOR, SET_PROPERTY, SET_PROPERTY_WITH_LIGHT_INTENSITY)
  struct RendererInfo {
    Engine::Ptr<Engine::Renderer> Renderer;
    ColorControlMode Mode = ColorControlMode::MATERIAL_COLOR;
    Engine::Tint OrgColor;  // read at Init
    FIELDS(Renderer, Mode)
  };
  FIELDS(Tag, Enabled, IsLiveStageControl, Team, GroupID, Name, MirrorObj, IsMirrorPosition,
         IsMirrorEulaAngle, IsMirrorLocalScale, IsMirrorReverse, _rendererList, _animatorList)
  std::string Tag, Name = "（不明）";
  bool Enabled = true, IsLiveStageControl = true;
  TeamType Team = TeamType::PLAYER;
  ObjGroupID GroupID = ObjGroupID::NONE;
  // For those who edit stages: its twin on the other side, and what that one takes over.
  Engine::Ptr<BaseLiveStageObj> MirrorObj;
  bool IsMirrorPosition = true, IsMirrorEulaAngle = true, IsMirrorLocalScale = true, IsMirrorReverse = true;

  // What its template consists of.
  void AddRenderer(Engine::Ptr<Engine::Renderer> renderer,
                   ColorControlMode mode = ColorControlMode::MATERIAL_COLOR) {
    _rendererList.push_back({renderer, mode});
  }
  void AddAnimator(Engine::Ptr<Engine::Animator> animator) { _animatorList.push_back(animator); }
  virtual std::string ToString() const;
  virtual LiveStageObjType Type() const = 0;
  virtual void Init();
  virtual void SetColor(Engine::Tint color, float fadeTime);
  virtual void SetLightIntensity(float value, float fadeTime);
  virtual void SetActive(bool isOn) { object()->SetActive(isOn); }
  virtual void Play() { Play(PatternTrigger::SHOW, 0, 1); }
  virtual void Stop() { Play(PatternTrigger::HIDDEN, 0, 1); }
  virtual void Play(PatternTrigger trigger, float normalizedTime, float timeScale);
  virtual void OnInitLiveStage() {}
  Engine::Tint CurrentColor() const { return _color.current; }
  float CurrentLightIntensity() const { return _light.current; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;  // in real time: fades stand neither still nor hurry with the battle
  void ShowColors();

  std::vector<RendererInfo> _rendererList;
  std::vector<Engine::Ptr<Engine::Animator>> _animatorList;

 private:
  template <class T>
  struct Fade {
    T start, end, current;
    float time = 0, duration = 1;
    bool isRunning = false;
    bool Step(float dt);
  };
  Fade<Engine::Tint> _color;
  Fade<float> _light{1, 1, 1};
};

template <BaseLiveStageObj::LiveStageObjType type, bool hiddenAtFirst = false>
class LiveStageObj : public BaseLiveStageObj {
 public:
  LiveStageObjType Type() const override { return type; }
  void Init() override {
    BaseLiveStageObj::Init();
    if (hiddenAtFirst) SetActive(false);
  }
};
using StageObjType = BaseLiveStageObj::LiveStageObjType;
class LiveStageObjBg : public LiveStageObj<StageObjType::BG> {};
class LiveStageObjSky : public LiveStageObj<StageObjType::SKY> {};
class LiveStageObjFloor : public LiveStageObj<StageObjType::FLOOR> {};
class LiveStageObjDeco : public LiveStageObj<StageObjType::DECO> {};
class LiveStageObjLight : public LiveStageObj<StageObjType::LIGHT, true> {};
class LiveStageObjEffect : public LiveStageObj<StageObjType::EFFECT, true> {};
class LiveStageObjLaser : public LiveStageObj<StageObjType::LASER, true> {};
class LiveStageObjOneShot : public LiveStageObj<StageObjType::ONE_SHOT, true> {};

// Covers the picture for a moment, as the crowd is being won over.
class LiveStageObjScreenEffect : public LiveStageObj<StageObjType::SCREEN_EFFECT, true> {
 public:
  void Play(PatternTrigger trigger, float normalizedTime, float timeScale) override {
    SetActive(false);  // from its beginning each time
    BaseLiveStageObj::Play(trigger, normalizedTime, timeScale);
  }
  void SetColor(Engine::Tint, float) override { throw std::logic_error("a screen effect has no colour"); }
  void SetLightIntensity(float, float) override { throw std::logic_error("a screen effect has no light"); }
};
