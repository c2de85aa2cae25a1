// The menu that unfolds above its button, with the ways to the dorm's bonuses, missions, storage and idols.
#pragma once
#include "Engine/Engine.h"

class NowHotelRoomHolder;

class HotelSubMenu : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<NowHotelRoomHolder> nowRoomHolder, Engine::Action<> onReceiveReward);
  void Open() { SetOpen(true); }
  void Close() { SetOpen(false); }
  void UpdateBadges();

 private:
  void SetOpen(bool isOpen);

  Engine::Ptr<Engine::Button> _subMenuButton, _btnClose, _btnBonus, _btnMission, _btnStorage, _btnUnit;
  Engine::Ptr<Engine::SceneObject> _rootMenus, _subMenuBadge, _missionBadge;
};
