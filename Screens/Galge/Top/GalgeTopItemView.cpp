#include "Screens/Galge/Top/GalgeTopItemView.h"

#include "Screens/Galge/Top/GalgeProgressBadge.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/ConstPictures.h"

using namespace Engine;

COMPONENT(GalgeTopItemView)
FIELDS_IN(GalgeTopItemView, Component, _button, _textTitle, _textUnitName, _textSummary, _textLockStage,
          _textLockPrevGalge, _imageString, _imageTopLine, _imagePanel, _badge, _objPlaying, _objLock,
          _objCheckStage, _objCheckPrevGalge, _rowPrevGalge, _colorTable)

void GalgeTopItemView::SetUI(const GalgeTopItemViewData& viewData) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(viewData.PickUpUnitId);
  object()->name = Format("Story{0}", viewData.GalgeId);
  _textTitle->text = viewData.TitleName;
  _textSummary->text = viewData.Summary;
  _textUnitName->text = unit ? unit->name : "";
  _objPlaying->SetActive(viewData.IsPlaying);
  GalgeConst::AttachPanelImage(_imagePanel, viewData.GalgeId);
  SetLabelColor(viewData.GalgeId);
  _badge->SetProgressUI(viewData.ReceivedStatus);
  SetLockUI(viewData.LockData);
  _button->OnlyOnClick(this, [this, galgeId = viewData.GalgeId] { OnClick(galgeId); });
}
void GalgeTopItemView::SetLabelColor(int galgeId) {
  auto& records = _colorTable.DataList;
  const auto found = std::ranges::find(records, galgeId, &GalgeTopUnitColorRecord::GalgeId);
  const auto colors = found == records.end() ? GalgeTopUnitColorRecord{} : *found;
  _imageString->color = colors.StringColor;
  _imageTopLine->color = colors.TopLineColor;
}
void GalgeTopItemView::SetLockUI(const GalgeTopItemViewData::GalgeTopItemLockData& lock) {
  _button->interactable = lock.CanPlay();
  _objLock->SetActive(!lock.CanPlay());
  _textLockStage->text = lock.LockMesssageStage;
  _objCheckStage->SetActive(lock.IsClearStage);
  _rowPrevGalge->SetActive(!lock.LockMesssagePrevGalge.empty());
  _textLockPrevGalge->text = lock.LockMesssagePrevGalge;
  _objCheckPrevGalge->SetActive(lock.IsClearPrevGalge);
}
