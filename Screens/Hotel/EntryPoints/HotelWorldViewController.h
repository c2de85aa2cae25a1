// The dorm's camera and the world that it sees: the room on top of its building, before a background and
// under a light. It frames each shape of room, pans, zooms, and follows an idol.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Engine.h"

class HotelPicture;

class HotelWorldViewController : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  Engine::Ptr<Engine::Camera> MainCamera() const { return _mainCamera; }
  Engine::Ptr<Engine::SceneObject> RoomParent() const { return _trfWorld; }
  Engine::Vector2 ToWorld(Engine::Vector2 pointer) const;
  float UnitsPerPixel() const { return 2 * _mainCamera->orthographicSize / Engine::Interface::HEIGHT; }

  static Engine::Task<> PreloadRoomShape(int roomShapeId, Engine::Token token);
  void SetRoomShapeId(int roomShapeId);  // and frames it
  void SetBackground(int interiorId);    // the house below the room stands in its light
  void ResetWorld();                     // the whole room again

  void MoveWorld(Engine::Vector2 pixels);
  void SetZoomValueScroll(float step);
  void SetFollower(Engine::Ptr<Engine::SceneObject> follower);
  void ResetFollower();  // the view stays as it is

 protected:
  void OnLateUpdate() override;

 private:
  Engine::Task<> ShowBackground(int interiorId);
  float BaseZoom() const { return _baseCameraZoomScale[_currentRoomShapeIndex]; }
  void SetCameraZoom(float zoom) { _mainCamera->orthographicSize = zoom; }
  void SetCameraPosition(Engine::Vector2 point);
  Engine::Vector2 CameraPosition() const;

  Engine::Ptr<Engine::Camera> _mainCamera;
  std::vector<float> _baseCameraZoomScale;  // by shape: half the height that shows the whole room
  float _cameraHeight = 0;
  Engine::Vector2 _moveLimit;  // while the whole room is seen
  float _zoomMin = 2, _zoomMaxRate = 1.25f, _zoomRatio = .3f, _zoomToChara = 2.4f, _followSeconds = 1;
  Engine::Vector2 _camOffsetOnFollowing;

  Engine::Ptr<Engine::SceneObject> _trfWorld, _follower;
  Engine::Ptr<HotelPicture> _background, _building, _lighting;
  size_t _currentRoomShapeIndex = 0;
  Engine::Tween _approach;
  Engine::Vector2 _lag;  // of the camera behind the followed idol, while it comes closer
};
