// Tells of a song: who wrote it and where it is to be had.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class MusicDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int musicId);

 private:
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::SceneObject> _rootMusicIcon;
  Engine::Ptr<Engine::Label> _textSubTitle, _textDescription, _textRoute;
};
