// Makes an item icon one of the tour's energy.
#pragma once
#include "Scripts/Common/Icon/ItemIcon.h"

class LegionEnergyIcon : public Engine::Component {
 public:
  FIELDS(ItemIcon)
  static constexpr const char* IconAddress =
      "Legion/icon/weapon_material/ui_dream_icon01.png[dreamtour_icon_dreamfund]";
  static Engine::Ptr<LegionEnergyIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);
  // Must come before Set and SetFrameAndPlate, which use the pointer without a check; Create does
  // it for its callers.
  void AttachIcon(Engine::Ptr<::ItemIcon> itemIcon) { ItemIcon = itemIcon; }
  void Set(int64_t amount);
  void SetFrameAndPlate();
  // Named like its type, hence the type is written ::ItemIcon inside this class.
  Engine::Ptr<::ItemIcon> ItemIcon;
};
