// The panel over the tour's map: season, class, energy, the name of the area, the menu's buttons and the mini
// map. It only shows; the screen feeds it and acts on its buttons.
#pragma once
#include "Engine/Engine.h"

class EventLimitTimer;
class LegionMiniMapView;
struct MstLegion;
struct UserLegionStatus;

class LegionMapMenuView : public Engine::Component {
 public:
  HAS_FIELDS
  struct MenuButton {
    Engine::Ptr<Engine::Button> Button;
    Engine::Ptr<Engine::SceneObject> Badge;
    FIELDS(Button, Badge)
    Engine::Event<>& OnClick() const { return Button->clicked; }
  };
  MenuButton BulkCollectEnergy, Menu, Weapon, Slot, Reward, Chat, ClassInfo;
  // There is no check here, so _miniMapView has to be set before this is called.
  LegionMiniMapView& MiniMap() const { return *_miniMapView; }

  void Init(const MstLegion& season, int mapId);
  void UpdateClassView(const UserLegionStatus& status);
  // Sets only the current number; the maximum is a label of its own that UpdateClassView writes
  // with the slash, so "12" and "/40" stand side by side.
  void UpdateOccupiedCellCount(int count) { _textCurrentOccupyCellCount->text = std::to_string(count); }
  void UpdateEnergyAmountView(const UserLegionStatus& status, int64_t energyPerMinute,
                              int64_t totalCollectEnergy, const MstLegion& season);
  void SetAreaName(std::string areaName);
  Engine::Vector2 GetCollectEnergyTargetPosition() const {
    return _objCollectEnergyTargetPosition->worldPosition();
  }

 private:
  Engine::Ptr<Engine::Label> _textMapTitle, _textAreaName, _textCurrentOccupyCellCount,
      _textMaxOccupyCellCount, _textEnergyAmountPerMinute, _textTotalCollectEnergy, _textOwnEnergyAmount;
  Engine::Ptr<Engine::Image> _imgClassIcon;
  Engine::Ptr<EventLimitTimer> _eventLimitTimer;
  Engine::Ptr<LegionMiniMapView> _miniMapView;
  Engine::Ptr<Engine::SceneObject> _rootTxtMapBreak, _objTextSeasonFinalDay, _objEnergyPerMinute,
      _objButtonBulkCollectEnergyGrayout;
  Engine::Ptr<Engine::Element> _objCollectEnergyTargetPosition;
  // The length of one fade. SetAreaName runs two in a row, out and in, so a change of name takes
  // .5 at this default.
  float _areaNameFadeDurationTime = .25f;
  // Kept so that the next SetAreaName can stop it.
  Engine::Tween _areaNameFade;
  // The class whose icon was attached last. It starts at 0, so a first status with class 0
  // attaches nothing.
  int _shownClassId = 0;
};
