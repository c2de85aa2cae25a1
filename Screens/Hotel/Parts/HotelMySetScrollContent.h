// One slot for a saved layout: its picture, the interiors in it, and the buttons that save, load and empty
// it.
#pragma once
#include "Engine/Engine.h"

class InteriorIcon;
struct UserHotelMyset;

class HotelMySetInteriorIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int interiorId, int amount);

 private:
  Engine::Ptr<InteriorIcon> _icon;
  Engine::Ptr<Engine::Label> _textAmount;
};

class HotelMySetScrollContent : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> ButtonSave, ButtonLoad, ButtonReset;

  void Show(int setId, const UserHotelMyset* myset);  // none: the slot is empty

 private:
  void SetIcon(const UserHotelMyset& myset);
  void LoadScreenShot(int setId);

  Engine::Ptr<Engine::Image> _imageThumb;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::SceneObject> _rootEmpty, _rootIcons, _imageMaskReset;
  Engine::Ptr<HotelMySetInteriorIcon> _iconOrigin;
  Engine::CancelSource _download;
};
