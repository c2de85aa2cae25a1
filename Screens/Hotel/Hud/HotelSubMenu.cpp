/*
 * Opens and closes a small menu whose buttons lead to separate windows. Init wires the buttons,
 * sets the badges and leaves the menu closed. The badges depend on whether a mission reward can be
 * received, so they are worked out again after a reward and after the mission window's task.
 */
#include "Screens/Hotel/Hud/HotelSubMenu.h"

#include "Screens/Hotel/Mission/HotelMissionData.h"
#include "Screens/Hotel/Mission/HotelMissionWindow.h"
#include "Screens/Hotel/Window/HotelBonusWindow.h"
#include "Screens/Hotel/Window/HotelSelectUnitWindow.h"
#include "Screens/Hotel/Window/InteriorStorageWindow.h"

using namespace Engine;

COMPONENT(HotelSubMenu)
FIELDS_IN(HotelSubMenu, Component, _subMenuButton, _btnClose, _btnBonus, _btnMission, _btnStorage, _btnUnit,
          _rootMenus, _subMenuBadge, _missionBadge)

void HotelSubMenu::Init(Ptr<NowHotelRoomHolder> nowRoomHolder, Action<> onReceiveReward) {
  // The badges are renewed before the caller's own action runs.
  const Action<> onReceive(this, [this, onReceiveReward] {
    UpdateBadges();
    onReceiveReward();
  });
  _subMenuButton->OnlyOnClick(this, &HotelSubMenu::Open);
  _btnClose->OnlyOnClick(this, &HotelSubMenu::Close);
  _btnBonus->OnlyOnClick(this, [] { ShowWindow<HotelBonusWindow>(); });
  _btnStorage->OnlyOnClick(this, [] { ShowWindow<InteriorStorageWindow>(); });
  _btnUnit->OnlyOnClick(this, [nowRoomHolder] { ShowWindow<HotelSelectUnitWindow>(nowRoomHolder); });
  _btnMission->OnlyOnClick(this, [this, onReceive]() -> Task<> {
    co_await HotelMissionWindow::Create(onReceive, token());
    // Runs even if no reward was reported through onReceive.
    UpdateBadges();
  });
  UpdateBadges();
  Close();
}
void HotelSubMenu::UpdateBadges() {
  for (auto& badge : {_subMenuBadge, _missionBadge})
    badge->SetActive(HotelMissionData::Inst()->CanReceiveAnyReward());
}
void HotelSubMenu::SetOpen(bool isOpen) {
  _rootMenus->SetActive(isOpen);
  _btnClose->object()->SetActive(isOpen);
  // The opening button is the reverse of the closing one, so just one of them is active at a time.
  _subMenuButton->object()->SetActive(!isOpen);
}
