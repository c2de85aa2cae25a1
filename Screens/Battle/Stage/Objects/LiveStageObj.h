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
  FIELDS(Tag, Enabled, IsLiveStageControl, Team, GroupID, Name, _rendererList, _animatorList)
  std::string Tag, Name = "（不明）";
  bool Enabled = true, IsLiveStageControl = true;
  TeamType Team = TeamType::PLAYER;
  ObjGroupID GroupID = ObjGroupID::NONE;

  // What its template consists of.
  void SetParts(std::vector<Engine::Ptr<Engine::Renderer>> renderers,
                std::vector<Engine::Ptr<Engine::Animator>> animators = {}) {
    _rendererList = std::move(renderers);
    _animatorList = std::move(animators);
  }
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

  struct RendererInfo {
    Engine::Ptr<Engine::Renderer> Renderer;
    Engine::Tint OrgColor;
  };
  std::vector<RendererInfo> _infos;
  std::vector<Engine::Ptr<Engine::Renderer>> _rendererList;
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

template <BaseLiveStageObj::LiveStageObjType kType, bool kHiddenAtFirst = false>
class LiveStageObj : public BaseLiveStageObj {
 public:
  LiveStageObjType Type() const override { return kType; }
  void Init() override {
    BaseLiveStageObj::Init();
    if (kHiddenAtFirst) SetActive(false);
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
