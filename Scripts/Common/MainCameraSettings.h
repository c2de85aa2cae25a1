// How a camera looks at its scene, to be put on another one.
#pragma once
#include "Engine/Draw/Camera.h"

class MainCameraSettings {
 public:
  MainCameraSettings(const Engine::Camera& camera, float addDepthValue = 0)
      : _orthographic(camera.orthographic),
        _backgroundColor(camera.background),
        _cullingMask(camera.cullingMask),
        _depth(camera.depth + addDepthValue),
        _orthographicSize(camera.orthographic ? camera.orthographicSize : 0),
        _fieldOfView(camera.orthographic ? 0 : camera.fieldOfView) {}
  static void Apply(Engine::Camera& camera, const MainCameraSettings& applyData) {
    camera.orthographic = applyData._orthographic;
    camera.background = applyData._backgroundColor;
    camera.cullingMask = applyData._cullingMask;
    camera.depth = applyData._depth;
    if (camera.orthographic)
      camera.orthographicSize = applyData._orthographicSize;
    else
      camera.fieldOfView = applyData._fieldOfView;
  }

 private:
  bool _orthographic;
  Engine::Color _backgroundColor;
  uint32_t _cullingMask;
  float _depth, _orthographicSize, _fieldOfView;
};
