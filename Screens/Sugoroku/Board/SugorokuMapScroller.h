// Moves the map below the screen: with the finger, after the figure, or to her when the player has lost her.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"

class SugorokuMapScroller : public Engine::Component {
 public:
  FIELDS(_rootObj, _rootSkeletonView, _arrowRange, _buttonArrow, _imageArrow)
  static constexpr float WholeScale = .9f;
  static constexpr Engine::Vector2 MapScale{144 * WholeScale, 64.5f * WholeScale};  // of a unit of the grid
  static constexpr Engine::Vector2 SkeletonViewOffset{0, 100};  // the middle of a figure, seen from her feet
  struct Bounds {
    Engine::Vector2 min, max;
  };
  static Engine::Vector2 PlaceOf(const UserSugorokuMap& space) {
    return {space.x * MapScale.x, space.y * MapScale.y};
  }
  static Bounds ExtentOf(const std::vector<UserSugorokuMap>& spaces);  // with the origin in it

  void Init(std::function<bool()> canDrag);
  void InitMovableField(const std::vector<UserSugorokuMap>& spaces);
  Engine::Task<> CentreOnFigure();
  void FollowFigure();                     // only when she has strayed from the middle
  bool IsMouseDraggedAndNotMoved() const;  // the present press still counts as a tap
  bool IsMoving() const { return _isMoving; }

 protected:
  void OnUpdate() override;
  void OnLateUpdate() override;

 private:
  bool MayDrag() const;
  void Drag();
  void ClampFieldPos();
  void UpdateArrow();
  Engine::Vector2 CentredPosition() const;

  Engine::Ptr<Engine::Element> _rootObj, _rootSkeletonView, _arrowRange, _imageArrow;
  Engine::Ptr<Engine::Button> _buttonArrow;

  std::function<bool()> _canDrag;
  Engine::Vector2 _movableMin, _movableMax, _prevMousePos, _lastMousePos, _inertia, _lastRootObjPos;
  bool _isDragged = false, _isMoving = false;
  float _arrowScallingTime = 0;
  Engine::Tween _centring;
};
