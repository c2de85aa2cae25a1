// One fan in the crowd, seen from behind, with penlights in her hands.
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
  void SetPenlight(Engine::Tint right, Engine::Tint left, float fadeTime);  // colours change only by a fade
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
  struct Figure {
    struct Line {
      Engine::Vector3 from, to;
      Engine::Tint color;
    };
    Engine::Vector3 foot;
    Line arms[2], sticks[4];
    size_t armCount = 0, stickCount = 0;
  };
  enum { LEFT_HOLDS_TWO = 1, RIGHT_HOLDS_TWO, BOTH_HOLD_TWO };  // else one penlight in each hand
  Pose PoseOf(const Motion& m) const;
  Pose PresentPose() const;
  Figure FigureFor(const Engine::Projection& view) const;
  bool IsSeen(const Engine::Projection& view) const;
  void Separate();

  static constexpr float DISTANCE = 1;       // that fans keep from each other
  static constexpr float EX_CHEER_TIME = 3;  // then she follows the song again
  Engine::Ptr<LiveFanManager> _manager;
  Engine::Ptr<StageFanNode> _node;
  int _type = 0, _look = 0, _penlights = 0;
  float _delay = 0, _beat = 0, _playDelay = 0, _mixed = 1, _event = 0, _eventTo = 0, _eventTime = 1;
  float _cheerTimeLeft = 0;
  Motion _now, _before, _next;
  Engine::Tint _fadeFrom[2], _fadeTo[2], _colors[2]{{0, 0, 0, 1}, {0, 0, 0, 1}};  // right, left
  float _fadeDelay = 0, _fadeDuration = 0, _fadeTimeLeft = 0;
  bool _isInited = false, _isMoving = false;
};
