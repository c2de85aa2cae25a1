// The songs that the player has just obtained.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MusicNewTitleData {
  FIELDS(title, sub_title)
  std::string title, sub_title;
};

class MusicNewTitleListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<MusicNewTitleData>& titles);

 private:
  Engine::Ptr<Engine::SceneObject> _contentTransform, _musicContent;
  Engine::Ptr<Engine::Button> _buttonOk;
};
