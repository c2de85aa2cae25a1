/*
 * Writes the season, class and energy values it is handed into the panel's labels and switches.
 * Init sets what stays for the season, while the Update methods can be called again whenever their
 * values change. Only the class icon and the area's name depend on what was shown before.
 */
#include "Screens/Legion/LegionMap/LegionMapMenuView.h"

#include "Screens/EventTop/EventLimitTimer.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionMap/LegionMiniMapView.h"
#include "Scripts/Common/UserData/Legion.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(LegionMapMenuView, Component, BulkCollectEnergy, Menu, Weapon, Slot, Reward, Chat, ClassInfo,
          _textMapTitle, _textAreaName, _textCurrentOccupyCellCount, _textMaxOccupyCellCount,
          _textEnergyAmountPerMinute, _textTotalCollectEnergy, _textOwnEnergyAmount, _imgClassIcon,
          _eventLimitTimer, _miniMapView, _rootTxtMapBreak, _objTextSeasonFinalDay, _objEnergyPerMinute,
          _objButtonBulkCollectEnergyGrayout, _objCollectEnergyTargetPosition, _areaNameFadeDurationTime)

void LegionMapMenuView::Init(const MstLegion& season, int mapId) {
  constexpr auto TIME_LEFT = "残り時間";
  _textMapTitle->text = season.name;
  _miniMapView->Init(mapId);
  _eventLimitTimer->SetOverrideTextTitle(TIME_LEFT, TIME_LEFT, TIME_LEFT);
  _eventLimitTimer->Init(season.map_close, season.map_close);
}
void LegionMapMenuView::UpdateClassView(const UserLegionStatus& status) {
  // The exchange stores the new class and gives back the old one, so the icon is attached only
  // when the class has changed.
  if (std::exchange(_shownClassId, status.class_id) != status.class_id)
    LegionSpriteLoader::AttachClassIconImage(_imgClassIcon, status.class_id);
  _textMaxOccupyCellCount->text = Format("/{0}", status.GetOccupancyMax());
}
void LegionMapMenuView::UpdateEnergyAmountView(const UserLegionStatus& status, int64_t energyPerMinute,
                                               int64_t totalCollectEnergy, const MstLegion& season) {
  _textEnergyAmountPerMinute->text = VantorTextFormat::ToRoundedItemAmountText(energyPerMinute);
  _textTotalCollectEnergy->text = VantorTextFormat::ToRoundedItemAmountText(totalCollectEnergy);
  _textOwnEnergyAmount->text = VantorTextFormat::ToRoundedItemAmountText(status.energy);
  const bool hasStopped = season.IsStopEnergyAndStamina();
  _rootTxtMapBreak->SetActive(hasStopped);
  _objTextSeasonFinalDay->SetActive(hasStopped);
  _objEnergyPerMinute->SetActive(!hasStopped);
  // Both conditions are needed: after the stop the button stays ungreyed while, say, 5 energy is
  // left, and before it even a total of 0 does not grey it.
  _objButtonBulkCollectEnergyGrayout->SetActive(hasStopped && totalCollectEnergy < 1);
}
void LegionMapMenuView::SetAreaName(std::string areaName) {
  auto fade = [this](float from, float to) {
    return Animate(this, from, to, _areaNameFadeDurationTime,
                   [this](float alpha) { _textAreaName->color = _textAreaName->color.Alpha(alpha); });
  };
  // A fade still running would write the same alpha and could later put its older name back.
  _areaNameFade.Kill();
  _areaNameFade = Sequence(this)
                      .Append(fade(float(_textAreaName->color.a) / 255, 0))
                      .AppendCallback([this, areaName] { _textAreaName->text = areaName; })
                      .Append(fade(0, 1));
}
