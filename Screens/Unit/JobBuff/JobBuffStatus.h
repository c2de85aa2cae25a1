// What a skill lesson gives now and at its next level. It lists only what some level of the lesson changes.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UI/ViewPool.h"

class BuffStatusView;
struct Status;

class JobBuffStatus : public Engine::Component {
 public:
  HAS_FIELDS
  using Job = AppConstData::Unit::Job;
  void Set(Job job, const Status& status, const Status& nextStatus, bool isLevelMax,
           bool isOpenContent = true);

 private:
  void SetStatusView(Job job, const Status& status, const Status& nextStatus);

  Engine::Ptr<Engine::Image> _jobIcon;
  Engine::Ptr<Engine::Label> _currentLevel, _nextLevel;
  Engine::Ptr<Engine::SceneObject> _imageArrow, _rootOpenContent;
  Engine::Ptr<BuffStatusView> _lineOrigin;
  ViewPool<BuffStatusView> _lines;
};
