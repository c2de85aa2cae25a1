/*
 * Lists the bonus rewards, one row for each lap, and marks how far the player has come. The window
 * copies a template row for each reward id and hands it the lap number, and the row looks up the
 * interior and fills itself in. Rows are numbered by position, so the ids have to arrive in lap
 * order, beginning with lap 1.
 */
#include "Screens/InteriorGacha/InteriorGachaBonusWindow.h"

#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(InteriorGachaBonusWindow)
FIELDS_IN(InteriorGachaBonusWindow, VantorWindow, _rowOrigin, _btnClose)
FIELDS_IN(InteriorGachaBonusContent, Component, _icon, _textCount, _textName, _textSize, _textCategory,
          _textDescription, _imageCount, _imageBg, _rootCheck)

void InteriorGachaBonusContent::Init(int lap, int interiorId, int currentLap) {
  const bool isCurrent = lap == currentLap;
  _textCount->text = Format("{0}回目", lap);
  _imageCount->color = isCurrent ? ConstUIColor::BG_PLATE_ROUND_FOCUS : ConstUIColor::BG_PLATE_ROUND_NORMAL;
  _imageBg->color = isCurrent ? ConstUIColor::BG_PLATE_MENUPANEL_FOCUS : Palette::WHITE;
  // With lap 3 current, laps 1 and 2 carry the check and lap 3 has the focus colours.
  _rootCheck->SetActive(lap < currentLap);
  auto* interior = MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(interiorId);
  // An unknown interior still gets its lap number and colours, but its icon and texts stay as the
  // template has them.
  if (!interior) return;
  _icon->SetMstInterior(interiorId);
  _icon->ShowFrame(true);
  _textName->text = interior->name;
  _textSize->text = Format("{0}×{1}", interior->size_x, interior->size_y);
  _textCategory->text = interior->SubCategory() ? interior->SubCategory()->name : "";
  _textDescription->text = interior->description;
}

void InteriorGachaBonusWindow::Init(std::vector<int> bonusInteriorIds, int currentLap) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  for (int lap = 1; int id : bonusInteriorIds) CopyView(_rowOrigin)->Init(lap++, id, currentLap);
}
