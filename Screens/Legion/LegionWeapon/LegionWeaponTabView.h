// A tab for the core of each job.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

class LegionWeaponTabView : public Engine::Component {
 public:
  HAS_FIELDS
  using Job = AppConstData::Unit::Job;
  void Init(Job job);
  void SetBadge(Job job, bool isActive);

  Engine::Reactive<Job> SelectedJob;

 private:
  struct Tab {
    Engine::Ptr<Engine::Toggle> toggle;
    Engine::Ptr<Engine::Image> image;
    Engine::Ptr<Engine::SceneObject> badge;
    FIELDS(toggle, image, badge)
  };
  std::vector<Tab> _tabs;  // in the order of the jobs
};
