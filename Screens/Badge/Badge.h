// A badge on a page of the profile's board. In the editor it can be dragged and taken off.
#pragma once
#include "Scripts/Common/UserData/UserStatus.h"

class Badge : public Engine::Component, public Engine::DragHandler {
 public:
  HAS_FIELDS
  static constexpr Engine::Vector2 BOARD_HALF_SIZE{395, 240};
  Engine::Event<> OnRemove, OnMoved;  // of the editor; the second also when its size has become known
  ::UserBadge UserBadge;
  int PlacedPageID = -1;  // from 0
  bool IsEditted = false;

  void Init(const ::UserBadge& userBadge, bool isEditMode);
  void SetClickEvent(Engine::Action<> onClick) { _buttonSelf->OnlyOnClick(this, onClick); }
  Engine::Vector2 GetPosition() const { return Get<Engine::Element>()->position; }
  bool Meets(const Badge& other) const;
  bool IsOverlap() const { return _isOverlap; }
  void SetOverlap(bool isOverlap);
  static Engine::Vector2 ClampToBoard(Engine::Vector2 position, Engine::Vector2 halfSize);

 protected:
  void OnBeginDrag(const Engine::Pointer&) override;
  void OnDrag(const Engine::Pointer& pointer) override;
  void OnEndDrag(const Engine::Pointer&) override { SetDragging(false); }

 private:
  Engine::Task<> LoadPicture();
  void SetDragging(bool isDragging);
  void UpdateLook();

  Engine::Ptr<Engine::Image> _imageBadge, _imageShadow;
  Engine::Ptr<Engine::Button> _buttonSelf, _buttonCancel;
  Engine::Ptr<Engine::SceneObject> _objResting, _objDragged, _objOverlapping;
  Engine::Vector2 _halfSize, _lastPos;
  bool _isEditMode = false, _isDragging = false, _isOverlap = false;
};
