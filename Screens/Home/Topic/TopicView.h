// One page of topics: a picture, and the period that it is about.
#pragma once
#include "Engine/Engine.h"

class TopicView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Picture picture, std::string term);

 private:
  Engine::Ptr<Engine::Image> _topicImage;
  Engine::Ptr<Engine::SceneObject> _txtRoot;
  Engine::Ptr<Engine::Label> _termText;
};
