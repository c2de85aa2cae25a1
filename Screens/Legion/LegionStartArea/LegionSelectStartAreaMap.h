// The picture of the map in the choice of a start area: the areas with their last gate bosses, and the final
// boss.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct MstLegionBossCell;

class LegionSelectStartAreaMapItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int startPoint, bool canSelect);
  void InitFinalBossIcon();
  void UpdateView(bool isSelect);

 private:
  // Without a cell the icon is hidden, but the popup images are still switched by isFinalBoss.
  void SetBossIcon(const MstLegionBossCell* bossCell, bool isFinalBoss);

  Engine::Ptr<UnitListIcon> icon;
  Engine::Ptr<Engine::Label> _textAreaName;
  Engine::Ptr<Engine::Image> _imgAreaName;
  Engine::Ptr<Engine::SceneObject> _objDisable, _objGateBossPopupImage, _objFinalBossPopupImage;
  Engine::Color _colorOnImage{155, 255, 210}, _colorOffImage{110, 100, 125, 191}, _colorOnText{40, 125, 125},
      _colorOffText{250, 250, 250}, _colorDisableText{250, 250, 250, 191};
  // Kept from Init so that a later UpdateView(true) cannot light up a closed area.
  bool _canSelect = false;
};

class LegionSelectStartAreaMap : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* PICTURE_ADDRESS =
      "Legion/legion_map/legion_map{0:D2}/LegionSelectStartAreaMap{0:D2}.png";
  void Init(int mapId, int startAreaCount);
  // A point that belongs to no item, such as -1, leaves them all unselected.
  void UpdateView(int selectedStartPoint);

 private:
  Engine::Ptr<Engine::Image> _imageMap;
  // The place in the list is the start point, so the order matters: the first item is point 0.
  // Items beyond the number of areas are hidden.
  std::vector<Engine::Ptr<LegionSelectStartAreaMapItem>> _startAreaIconArray;
  Engine::Ptr<LegionSelectStartAreaMapItem> _finalBossIcon;
};
