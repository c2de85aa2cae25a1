// A resource that stands somewhere on the stage. Its object is moved about the stage; its root below that
// carries the scale and the small offsets of jumps and quakes. A unit is a pixel of the screen.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResource.h"

class BaseScriptResourcePlaced : public BaseScriptResource {
 public:
  using Vector3 = Engine::Vector3;
  void Setup(ScriptResourceType type, const std::string& name,
             Engine::Ptr<ScriptResourceManager> manager) override;
  void Clear() override;
  virtual void SetActive(bool isActive) { object()->SetActive(isActive); }
  Engine::Ptr<Engine::SceneObject> Root() const { return _root; }

  // Setting a position keeps the depth.
  virtual Vector3 StagePosition() const { return object()->position; }
  virtual void SetStagePosition(Vector3 position);
  virtual Vector3 RootPosition() const { return _root->position; }
  virtual void SetRootPosition(Vector3 position);
  virtual Vector3 Scale() const { return _root->scale; }
  virtual void SetScale(Vector3 scale) { _root->scale = scale; }

  std::string Align;  // the point that the align position is measured from
  Vector3 AlignPoint(const std::string& name) const;
  Vector3 AlignPosition() const { return StagePosition() - AlignPoint(Align); }
  void SetAlignPosition(Vector3 position) { SetStagePosition(position + AlignPoint(Align)); }
  void MoveToAlign(const std::string& name);

 protected:
  static Engine::Ptr<Engine::SceneObject> Placed(Engine::Ptr<Engine::SceneObject> part, Vector3 shift,
                                                 Vector3 resize);
  Engine::Ptr<Engine::SceneObject> _root;
};
