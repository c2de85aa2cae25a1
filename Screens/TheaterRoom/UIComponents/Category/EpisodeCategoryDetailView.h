// Tells of the category whose episodes are listed beside it.
#pragma once
#include "Engine/Engine.h"

struct EpisodeCategory;

class EpisodeCategoryDetailView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const EpisodeCategory& category);

 private:
  Engine::Ptr<Engine::Label> _txt_title, _txt_subTitle, _txt_description;
  Engine::Ptr<Engine::Image> _img_thumbnail;
  Engine::Ptr<Engine::SceneObject> _obj_complete;
};
