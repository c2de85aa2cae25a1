/*
 * Draws the map for the choice of a start area: its picture, an item for each area and one for the
 * final boss. The map's Init needs the tables of LegionAPI to be filled, because the items look up
 * their bosses there. Afterwards UpdateView passes the selected point on, and each area item
 * recolours itself from that and the _canSelect it has kept. Area items and the final boss share
 * SetBossIcon, which turns a boss cell into an icon that opens the boss window.
 */
#include "Screens/Legion/LegionStartArea/LegionSelectStartAreaMap.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionStartArea/LegionSelectStartAreaBossWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Icon/UnitListIcon.h"

using namespace Engine;
using ConstLegion::ObjectType;

FIELDS_IN(LegionSelectStartAreaMapItem, Component, icon, _textAreaName, _imgAreaName, _objDisable,
          _objGateBossPopupImage, _objFinalBossPopupImage)
FIELDS_IN(LegionSelectStartAreaMap, Component, _imageMap, _startAreaIconArray, _finalBossIcon)

void LegionSelectStartAreaMapItem::Init(int startPoint, bool canSelect) {
  _canSelect = canSelect;
  // Start points count from 0 but area ids from 1, so point 0 is labelled and looked up as area 1.
  _textAreaName->text = Format("エリア{0}", startPoint + 1);
  SetBossIcon(LegionAPI::Inst()->MstLegionBossCellList.Find(&MstLegionBossCell::start_area_id, startPoint + 1,
                                                            &MstLegionBossCell::object_type,
                                                            int(ObjectType::GATE_BOSS3)),
              false);
  UpdateView(false);
}
void LegionSelectStartAreaMapItem::InitFinalBossIcon() {
  _imgAreaName->object()->SetActive(false);
  SetBossIcon(LegionAPI::Inst()->MstLegionBossCellList.Find(&MstLegionBossCell::object_type,
                                                            int(ObjectType::FINAL_BOSS)),
              true);
}
void LegionSelectStartAreaMapItem::UpdateView(bool isSelect) {
  // A closed area keeps the off image and the disabled text colour even while it is the selected
  // point.
  _imgAreaName->color = isSelect && _canSelect ? _colorOnImage : _colorOffImage;
  _textAreaName->color = !_canSelect ? _colorDisableText : isSelect ? _colorOnText : _colorOffText;
  _objDisable->SetActive(!_canSelect);
}
void LegionSelectStartAreaMapItem::SetBossIcon(const MstLegionBossCell* bossCell, bool isFinalBoss) {
  _objGateBossPopupImage->SetActive(!isFinalBoss);
  _objFinalBossPopupImage->SetActive(isFinalBoss);
  const auto store = LegionAPI::Inst();
  // The cell only names the boss; rank and level come from its status row. If either is missing,
  // the icon is hidden and gets no click action.
  auto* status =
      bossCell ? store->MstLegionBossStatusBaseList.Find(&MstLegionBossStatusBase::unit_id, bossCell->boss_id)
               : nullptr;
  icon->object()->SetActive(status);
  if (!status) return;
  icon->Set(status->unit_id, status->rank, status->level);
  icon->SetRankStageFrame(status->rank);
  icon->RegisterOnClickAction(
      [boss = store->MstLegionBossList.Find(&MstLegionBoss::boss_id, status->unit_id), isFinalBoss] {
        if (boss) ShowWindow<LegionSelectStartAreaBossWindow>(*boss, isFinalBoss);
      });
}

void LegionSelectStartAreaMap::Init(int mapId, int startAreaCount) {
  // D2 pads the id to two digits, so map 3 loads LegionSelectStartAreaMap03.png from the folder
  // legion_map03.
  ImageAttach::Load(_imageMap, ImageAttach::Hide::COLOR, Format(PICTURE_ADDRESS, mapId));
  object()->SetActive(true);
  for (int startPoint = 0; auto& item : _startAreaIconArray) {
    // With 3 areas, items 0 to 2 show. The rest are hidden, though Init still runs for them.
    item->object()->SetActive(startPoint < startAreaCount);
    item->Init(startPoint, LegionAPI::Inst()->CanSelectStartArea(startPoint));
    ++startPoint;
  }
  _finalBossIcon->InitFinalBossIcon();
}
void LegionSelectStartAreaMap::UpdateView(int selectedStartPoint) {
  for (int startPoint = 0; auto& item : _startAreaIconArray)
    item->UpdateView(startPoint++ == selectedStartPoint);
}
