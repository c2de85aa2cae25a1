// Base of the gallery's tabs: the player zooms a figure by buttons, wheel or pinch, and drags it within
// limits.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton;

class UnitGalleryViewer : public Engine::Component {
 public:
  HAS_FIELDS
  void SetScale(float value);  // by so much larger
  void ResetPosAndScale();

 protected:
  void BeginViewing();  // once the figure stands
  void EndViewing() { _canUpdate = false; }
  virtual void Place(Engine::Vector2 offset, float scale) = 0;  // from where it stood at first
  virtual Engine::Vector2 LimitAt(float scale) const = 0;
  void OnUpdate() override;

 private:
  void Pinch();
  void Drag();
  void Apply();

  Engine::Ptr<CommonUIButton> _btnZoomIn, _btnZoomOut;
  Engine::Ptr<Engine::Button> _btnReset;
  float _minScale = 1, _maxScale = 3, _zoomSens = 1, _moveSens = 1, _pinchSens = .003f, _zoomButtonSens = .3f;

  bool _canUpdate = false;
  float _scale = 1, _beforeTapDistance = 0;
  Engine::Vector2 _offset, _beforePosition;
  size_t _beforeTouchCount = 0;
};
