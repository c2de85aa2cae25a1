// How long a lent idol stays.
#pragma once
#include "Engine/Engine.h"

// Keeps one closing time, set by Show() and read by OnUpdate(), which writes the time left to the
// label that Build() made.
class SampleUnitInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct();
  void Show(int64_t eventUnitId);
  static std::string TimeText(Engine::TimeSpan left);
  static Engine::Ptr<SampleUnitInfoView> Build(Engine::Ptr<Engine::SceneObject> parent);

 protected:
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::Button> _openInfoWindowButton;
  Engine::Ptr<Engine::Label> _limitTimeText;
  Engine::DateTime _closeTime;
};
