// Turns the touches of every finger into gestures: tap, long tap, swipe and flick with their directions, and
// the turns of the mouse wheel.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Data/Map.h"
#include "Engine/Ui/Input.h"

class MultiTouchController : public Engine::Component {
 public:
  using Vector2 = Engine::Vector2;
  struct TouchInfo;
  // True: the gesture was used, which ends the finger at once.
  using OnInputEvent = std::function<bool(TouchInfo&, const Engine::TouchPoint&)>;
  using OnTouchEvent = std::function<void(TouchInfo&, const Engine::TouchPoint&)>;

  struct TouchInfo {
    int FingerId = 0;      // -1: the mouse
    double StartTime = 0;  // of real time
    Vector2 StartPos, StartPosRatio, LastPos;
    Engine::Value Args;  // the handlers' own
    OnTouchEvent OnTouchMove, OnTouchFinaly;
    OnInputEvent OnTap, OnLongTap, OnSwipe, OnSwipeLeft, OnSwipeRight, OnSwipeUp, OnSwipeDown, OnFlick,
        OnFlickLeft, OnFlickRight, OnFlickUp, OnFlickDown;
    bool Swiped = false, LongTapped = false;
    bool IsEnding = false;  // its last handlers are running

    double TouchingTime() const;
    float TouchingDistance() const;
    Vector2 TouchingAxis() const;     // moved so far, in parts of the screen's width and height
    Vector2 TouchingAxisAvg() const;  // in parts of the mean of both
    float TouchingAxisX() const { return TouchingAxis().x; }
    float TouchingAxisY() const { return TouchingAxis().y; }
    float TouchingAxisAvgX() const { return TouchingAxisAvg().x; }
    float TouchingAxisAvgY() const { return TouchingAxisAvg().y; }
    float TouchingDistanceRatioX() const { return std::fabs(TouchingAxis().x); }
    float TouchingDistanceRatioY() const { return std::fabs(TouchingAxis().y); }
    float TouchingDistanceRatioAvgX() const { return std::fabs(TouchingAxisAvg().x); }
    float TouchingDistanceRatioAvgY() const { return std::fabs(TouchingAxisAvg().y); }
  };

  HAS_FIELDS
  bool CanInput = true;  // while it is off, fingers stay as they are
  float LongTapTime = 0.5f;
  float SwipeAndFlickRatio = 0.05f;  // of the mean side of the screen
  bool IsTouchSimulation = true;     // the mouse stands in until the first real touch
  OnTouchEvent OnTouchBegan, OnTouchMove, OnTouchFinaly;
  std::function<void(float)> OnWheelUpdate;

  void TouchMain(const Engine::TouchPoint& touch, int fingerId, Engine::TouchPhase phase, Vector2 pos);
  void TouchFinaly(int fingerId, const Engine::TouchPoint& touch);
  void Clean();
  bool IsPointerOverUi(Vector2 pos) const;

 protected:
  void OnUpdate() override;

 private:
  bool Moved(TouchInfo& info, const Engine::TouchPoint& touch);  // false: a handler has used the gesture
  void Released(TouchInfo& info, const Engine::TouchPoint& touch);
  bool IsFar(const TouchInfo& info) const;
  struct Gesture {
    const char* name;
    const OnInputEvent& handler;
  };
  bool Raise(Gesture gesture, TouchInfo& info, const Engine::TouchPoint& touch) const;  // true: it was used
  bool _isDebugLogging = false;
  Engine::Map<int, std::shared_ptr<TouchInfo>> _touchList;
};
