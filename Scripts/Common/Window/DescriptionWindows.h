// Small windows that tell of one thing: a piece of furniture, a song, who can wear something.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct UserUnit;

class InteriorDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int interiorId);

 private:
  using VantorWindow::Init;
  Engine::Ptr<Engine::Label> _textHeaderName;
  Engine::Ptr<Engine::SceneObject> _rootInteriorIcon;
  Engine::Ptr<Engine::Label> _textAmount, _textSize, _textStatus, _textRoute;
};

class MusicDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int musicId);

 private:
  using VantorWindow::Init;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::SceneObject> _rootMusicIcon;
  Engine::Ptr<Engine::Label> _textSubTitle, _textDescription, _textRoute;
};

class UnitsCanEquipWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<std::shared_ptr<UserUnit>>& userUnits);

 private:
  using VantorWindow::Init;
  Engine::Ptr<Engine::SceneObject> _createRoot, _notExistIndicator;
};
