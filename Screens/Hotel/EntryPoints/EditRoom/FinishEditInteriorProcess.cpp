#include "Screens/Hotel/EntryPoints/EditRoom/FinishEditInteriorProcess.h"

#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"

void IFinishEditInteriorProcess::Delete() { _edit->RoomHolder->DeleteInterior(Interior); }
void IFinishEditInteriorProcess::Submit() {
  _edit->Changes.AddPutInterior(Interior->LayoutId(), Interior->Master().interior_id, Interior->Layout());
}

void FinishPutNewInteriorProcess::Submit() {
  _edit->FreeAmounts.Use(Interior->Master().interior_id);
  IFinishEditInteriorProcess::Submit();
}

void FinishEditExistInteriorProcess::Cancel() {
  _edit->RoomHolder->MoveInteriorToGridPos(Interior, _lastLayout);
}
void FinishEditExistInteriorProcess::Delete() {
  _edit->FreeAmounts.RemoveFromRoom(Interior->Master().interior_id);
  _edit->Changes.AddDeleteInterior(Interior->LayoutId());
  if (Interior->LayoutId() < 0) _edit->Changes.DeleteAddedPutInterior(Interior->LayoutId());
  IFinishEditInteriorProcess::Delete();
}
