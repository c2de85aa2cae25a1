#include "Screens/Hotel/EntryPoints/EditRoom/SelectEditInteriorFlow.h"

#include "Screens/Hotel/EntryPoints/HotelInputBlocker.h"
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"
#include "Screens/Hotel/Hud/HotelInteriorListView.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

static void PutOn(HotelEditState& edit, InEditRoomInfoHolder::Skin& skin, int interiorId) {
  edit.FreeAmounts.RemoveFromRoom(skin.value());
  edit.FreeAmounts.Use(interiorId);
  skin.Set(interiorId);
  if (&skin != &edit.RoomInfo.Background) SoundManager::Inst()->PlaySE("se_hotel_design_change");
}
Task<PickedInterior> SelectNewInteriorFlow::BootFlow(Ptr<HotelEditState> edit, Token token) {
  auto list = edit->Scene->EditRoomComponents->Palette->InteriorListView;
  for (;;) {
    const MstHotelInterior master = co_await list->AwaitSelectPutInterior(token);
    if (auto* skin = edit->RoomInfo.SkinOf(master)) {
      PutOn(*edit, *skin, master.interior_id);
      continue;
    }
    const HotelInteriorLayoutData layout{
        HotelInteriorLayerExtension::GetNewInteriorSpace(master.SubCategory()->Layer())};
    if (auto interior = edit->RoomHolder->GenerateInterior(master, layout, edit->Changes.NewLayoutId()))
      co_return std::make_unique<FinishPutNewInteriorProcess>(edit, interior);
  }
}
Task<PickedInterior> SelectExistInteriorFlow::BootFlow(Ptr<HotelEditState> edit, Token token) {
  for (;;) {
    const auto touch = co_await edit->Scene->InputPanel->OnTouchWorld.Once(token);
    if (auto interior = edit->RoomHolder->InteriorAt(touch.Point))
      co_return std::make_unique<FinishEditExistInteriorProcess>(edit, interior);
  }
}
