// The part of the tour's map that is in sight. It sits on the map's surface, and pans and zooms by the
// touches that reach it.
#pragma once
#include "Engine/Engine.h"

class LegionCameraController : public Engine::Component,
                               public Engine::DragHandler,
                               public Engine::WheelHandler,
                               public Engine::ClickHandler {
 public:
  HAS_FIELDS
  static constexpr float DISPLACE_VALUE = 2;  // both bounds of a drag are shifted by it
  Engine::Event<> OnScroll, OnCameraMove;
  Engine::Event<Engine::Vector2> OnTap;          // at a place of the world
  Engine::Reactive<float> OrthographicRatio{1};  // 1 at first; more when closer

  Engine::Vector2 Position() const { return _position; }
  float PixelsPerUnit() const { return Engine::Interface::HEIGHT / (2 * _orthographicSize); }
  void SetDragBounds(Engine::Vector2 min, Engine::Vector2 max);
  void MoveTo(Engine::Vector2 place);
  Engine::Vector2 WorldToStageCameraScreenPos(Engine::Vector2 place) const;
  Engine::Vector2 ScreenToWorld(Engine::Vector2 pixel) const;

 protected:
  void OnCreate() override { _firstOrthographicSize = _orthographicSize; }
  void OnUpdate() override;
  void OnTouch(const Engine::Pointer&) override;
  void OnDrag(const Engine::Pointer& pointer) override;
  void OnWheel(const Engine::Pointer& pointer) override;
  void OnClick(const Engine::Pointer& pointer) override;

 private:
  void Zoom(float scroll);

  float _orthographicSize = 15;  // half the height of the view, in world units
  float _expandMin = 10, _expandMax = 25, _scrollMagnification = 5, _wheelSensitivity = .1f,
        _pinchSensitivity = .2f;
  float _moveRate = .05f, _mouseScrollRange = 5;
  float _firstOrthographicSize = 1, _mouseMoveRange = 0, _tapDistance = 0;
  bool _isHeld = false, _hasPinched = false;
  Engine::Vector2 _position, _dragMin, _dragMax;
};
