// One or several idols as large moving figures, side by side in one picture.
#pragma once
#include "Engine/Engine.h"

class PuppetImage;

class UnitListVisualView : public Engine::Component {
 public:
  FIELDS(_puppet_unit)
  using BeforeRender = std::function<void(Engine::Ptr<Engine::SceneObject> puppet)>;
  void Construct(bool isPuppetView, bool isJoyEffect);                        // both are of no effect here
  Engine::Task<> LoadUnitView(int unitId, BeforeRender onBeforeRender = {});  // in place of all others
  Engine::Task<> AddLoadUnitView(int unitId, Engine::Vector3 offset);
  void Hide() { HidePuppet(); }
  void HidePuppet();
  void Dispose() { _showCancellation.Cancel(); }  // ends what still loads
  Engine::Ptr<PuppetImage> Puppets() const { return _puppet_unit; }

 private:
  Engine::Ptr<PuppetImage> _puppet_unit;
  Engine::CancelSource _showCancellation;
};
