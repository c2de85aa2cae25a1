// Which part of the map is seen, and how large: follows the unit, glides to what happens, zooms with two
// fingers, and points at the unit when she is out of sight.
#pragma once
#include "Engine/Engine.h"

class DungeonMapManager;

class DungeonCameraController : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<DungeonMapManager> manager);
  void FollowPlayerPosition();
  void SetFollowPlayer(bool isFollowing) { _isFlowPlayer = isFollowing; }
  Engine::Task<> CatchUpAndFollow();  // before a walk
  Engine::Task<> MoveToTarget(Engine::Vector2 target, float duration);
  Engine::Task<> MoveToPlayer(float duration);
  Engine::Task<> MoveToPlayer() { return MoveToPlayer(_moveSpeed); }
  Engine::Task<> Shake(float duration, float magnitude);
  void Drag(Engine::Vector2 pixels);  // the map stays under the finger
  Engine::Vector2 ScreenToMap(Engine::Vector2 pixel) const;
  void SetArrowUIIfNeeded();
  void ClosePlayerArrow() { _arrowButton->object()->SetActive(false); }

  float GetScrollSpeed() const { return _scrollMagnification; }
  void SetScrollSpeed(float speed) { _scrollMagnification = speed; }
  float GetScrollSize() const { return _expandMax; }
  void SetScrollSize(float size) { _expandMax = size; }

 protected:
  void OnLateUpdate() override;

 private:
  void LookAt(Engine::Vector2 place);
  void Pinch();
  float PixelsPerUnit() const;

  Engine::Ptr<Engine::Button> _arrowButton;
  Engine::Ptr<Engine::Element> _imagePlayerArrow;
  float _moveSpeed = 0.5f;
  float _size = 5.4f, _expandMin = 3.5f, _expandMax = 8;  // half the height that is seen, in units of the map
  float _pinchSensitivity = 0.2f, _scrollMagnification = 1;
  float _viewPortMargin = 0, _arrowMargin = 0;  // from the edges, as parts of the screen

  Engine::Ptr<DungeonMapManager> Manager;
  Engine::Vector2 _cameraPos;
  bool _isFlowPlayer = false;
  float _tapDistance = 0;
  Engine::Tween _glide;
};
