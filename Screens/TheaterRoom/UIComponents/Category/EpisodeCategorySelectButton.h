// One category in a list: its picture, its name, and how many of its episodes are open.
#pragma once
#include "Engine/Engine.h"

class IVisibleInEpisodeCategoryButton;

class EpisodeCategorySelectButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const IVisibleInEpisodeCategoryButton& content);
  void ShowUnlockedEpisodeView(int unlockedCount, int allCount, bool wasRead);
  Engine::Ptr<Engine::Button> Button() const { return _button; }

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _rootBadge, _obj_complete;
  Engine::Ptr<Engine::Image> _img_thumbnail;
  Engine::Ptr<Engine::Label> _txt_mainCategory, _txt_description, _txt_episodeOpenCount,
      _txt_episodeLimitCount;
};
