// How a cut-in's timeline moves the figure and the camera that films her.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/EventTimeline/TrackCommander.h"

class BaseCutInTrack : public TrackCommander {
 public:
  void End(EventTimeline&) override {}
  void Reset() override {}
  const Operations& GetOperations() const override;
  void SetCutInOffset(bool overridePosition, Vector3Param localPosition, bool overrideRotation,
                      Vector3Param localRotation, bool overrideScale, Vector3Param localScale);
  void SetCameraOrthographicSize(float orthographicSize);

 protected:
  Engine::Ptr<Engine::SceneObject> _model;
  Engine::Ptr<Engine::Camera> _renderCamera;
};
