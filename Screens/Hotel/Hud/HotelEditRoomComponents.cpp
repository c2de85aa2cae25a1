#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"

#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Hud/HotelEditCanvas.h"
#include "Screens/Hotel/Hud/HotelInteriorListView.h"
#include "Screens/Hotel/Hud/HotelRoomShapeSelector.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

FIELDS_IN(HotelEditRoomPalette, Component, EditCanvas, InteriorListView, RoomShapeSelector, _mainCategoryView)
FIELDS_IN(HotelEditRoomComponents, Component, ConfirmLayoutButton, CancelLayoutModeButton, MySetButton,
          Palette, ControlInteriorView, _rootPicking, _openInteriorPaletteButton)

void HotelEditRoomPalette::Construct(Ptr<HotelEditState> edit) {
  EditCanvas->Init(edit);
  InteriorListView->Construct(edit);
  _mainCategoryView->OnChangeTab = Action<int>(this, &HotelEditRoomPalette::OnMainCategorySelected);
  OnMainCategorySelected(0);
}
void HotelEditRoomPalette::OnMainCategorySelected(int tab) {
  const auto category = HotelInteriorCategory(tab + 1);
  const bool isRoomSize = category > HotelInteriorCategory::Environment;
  RoomShapeSelector->object()->SetActive(isRoomSize);
  InteriorListView->object()->SetActive(!isRoomSize);
  if (!isRoomSize) InteriorListView->ShowCategory(category);
}

void HotelEditRoomComponents::Construct(Ptr<HotelEditState> edit) {
  Palette->Construct(edit);
  _openInteriorPaletteButton->OnlyOnClick(this, [this] {
    Palette->RoomShapeSelector->UpdateLocked();
    Palette->EditCanvas->SwitchExpandState();
  });
}
void HotelEditRoomComponents::ShowPicking() {
  Palette->EditCanvas->SetExpandState(false);
  _rootPicking->SetActive(true);
  ControlInteriorView->object()->SetActive(false);
}
void HotelEditRoomComponents::ShowEditing(const MstHotelInterior& interior) {
  Palette->EditCanvas->SetExpandState(false);
  _rootPicking->SetActive(false);
  ControlInteriorView->object()->SetActive(true);
  ControlInteriorView->TextName->text = interior.name;
  ControlInteriorView->FlipButton->object()->SetActive(interior.sub_category_id !=
                                                       HotelConst::INTERIOR_SUB_CATEGORY_WALL_DECORATION);
}
Ptr<Button> HotelEditRoomComponents::WayBack() const {
  if (ControlInteriorView->object()->active()) return ControlInteriorView->BackButton;
  return Palette->EditCanvas->IsExpand() ? _openInteriorPaletteButton : CancelLayoutModeButton;
}
