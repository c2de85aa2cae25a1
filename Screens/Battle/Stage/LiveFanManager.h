// The crowd before the stage: fans in blocks of seats, with penlights that follow the song.
#pragma once
#include "Engine/Draw/Camera.h"

class LiveFanManager;
class StageFanNode;

class StageFanUnit final : public Engine::Renderer {
 public:
  ENUM_IN_CLASS(FanCommand, FAN_WAIT, FAN_HIGH_JUMP, FAN_JUMP_LOOP)
  ENUM_IN_CLASS(PenlightCommand, PEN_NONE = 0, PEN_UP, PEN_CHEERS, PEN_SWING = 100, PEN_SWING_CROSS,
                PEN_SWING_WIDE)
  ENUM_IN_CLASS(EventCommand, EVENT_IDLE, EVENT_CHEERS_EX, EVENT_CHEERS_FINISH)
  float TimeScale = 1;

  void Init(Engine::Ptr<LiveFanManager> manager, Engine::Ptr<StageFanNode> node, int type);
  void Play(FanCommand fanCmd, PenlightCommand penCmd);  // after the fan's own moment of reaction
  void PlayEvent(EventCommand evtCmd, float normalizedTransitionDuration);
  void SetPenlight(Engine::Tint right, Engine::Tint left, float fadeTime);
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;
  void DrawLight(Engine::DrawList& list, const Engine::Camera& camera) override;

 protected:
  void OnUpdate() override;

 private:
  struct Pose {
    float lift = 0, raise = 0, left = .2f, right = .2f;  // body, arms; how far each arm leans out
  };
  struct Motion {
    FanCommand fan = FanCommand::FAN_WAIT;
    PenlightCommand pen = PenlightCommand::PEN_NONE;
  };
  Pose PoseOf(const Motion& m) const;
  void Separate();
  template <class F>
  void EachPenlight(Engine::Vector3 side, F f) const;

  static constexpr float DISTANCE = 1;  // that fans keep from each other
  Engine::Ptr<LiveFanManager> _manager;
  Engine::Ptr<StageFanNode> _node;
  int _type = 0, _look = 0, _penlights = 0;
  float _delay = 0, _beat = 0, _playDelay = 0, _mixed = 1, _event = 0, _eventTo = 0, _eventTime = 1;
  Motion _now, _before, _next;
  EventCommand _eventCmd = EventCommand::EVENT_IDLE;
  Engine::Tint _fadeFrom[2], _fadeTo[2], _colors[2]{{0, 0, 0, 1}, {0, 0, 0, 1}};  // right, left
  float _fadeDelay = 0, _fadeDuration = 0, _fadeTimeLeft = 0;
  bool _isInited = false, _isMoving = false;
};

// The far seats, of which only the penlights are seen.
class StageFanStands : public Engine::Renderer {
 public:
  FIELDS_OF(Renderer, box, number)
  Engine::Vector3 box{10, 10, 10};
  int number = 100;
  float TimeScale = 1;
  void SetPenlight(Engine::Tint right, Engine::Tint left, float fadeTime);
  void Play(StageFanUnit::PenlightCommand penCmd) { _command = penCmd; }
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;
  void DrawLight(Engine::DrawList& list, const Engine::Camera& camera) override;

 protected:
  void OnUpdate() override;

 private:
  struct Light {
    Engine::Vector3 at;
    int color;
    float delay, strength;
  };
  template <class F>
  void Each(const Engine::DrawList& list, F f) const;
  std::vector<Light> _lights;
  Engine::Tint _from[2], _to[2], _colors[2]{{0, 0, 0, 1}, {0, 0, 0, 1}};
  float _beat = 0, _fade = 0, _fadeDuration = 1;
  StageFanUnit::PenlightCommand _command{};
};

class StageFanNode : public Engine::Component {
 public:
  FIELDS(_lineLength, _lineCount, _space, _random)
  int _lineLength = 6, _lineCount = 7;
  Engine::Vector2 _space{2, 3};
  Engine::Vector3 _random{.2f, .1f, .25f};
  float FrontBorderZ = 0;
  int MaxFanCount() const { return _lineLength * _lineCount; }
  void Init(const std::vector<Engine::Ptr<StageFanUnit>>& fanList);
  void SetLayout();
  template <class F>
  void EachOfLine(int line, F f) {
    if (line < 0 || line >= _lineCount) return;
    for (int i = line * _lineLength; i < (line + 1) * _lineLength && i < int(_places.size()); ++i)
      if (_places[i]) f(*_places[i]);
  }

 private:
  std::vector<Engine::Ptr<StageFanUnit>> _places;  // empty seats included, in random order
};

class LiveFanManager : public Engine::Component {
 public:
  FIELDS(_fanNodeList, _standList, _fanDefaultCount)
  std::vector<Engine::Ptr<StageFanNode>> _fanNodeList;
  std::vector<Engine::Ptr<StageFanStands>> _standList;
  int _fanDefaultCount = 0;
  static inline bool IsReduceLiveFan = false;  // a setting of the battle's menu
  std::vector<Engine::Ptr<StageFanUnit>> FanList;
  bool IsPause() const { return _isPause; }

  void Init(Engine::Ptr<Engine::Camera> camera, int fanCount);  // -1: no crowd; 0: as many as usual
  void SetTimeScale(float timeScale);
  void Pause(), Resume();
  void SetMergeColor(bool useMergeColor, Engine::Tint color, float mergeRatio);
  void PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
  void PlayFanLine(int line, StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
  void SetPenlightAll(Engine::Tint right, Engine::Tint left, float fadeTime);
  void SetPenlightLine(int line, Engine::Tint right, Engine::Tint left, float fadeTime);
  void PlayEventAll(StageFanUnit::EventCommand evtCmd, float normalizedTransitionDuration);
  Engine::Tint ApplyMergeColor(Engine::Tint color) const;

 private:
  bool _useMergeColor = false, _isPause = false;
  Engine::Tint _mergeColor;
  float _mergeRatio = .5f, _timeScale = 1;
};
