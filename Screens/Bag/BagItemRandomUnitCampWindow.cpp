#include "Screens/Bag/BagItemRandomUnitCampWindow.h"

#include "Screens/Bag/BagItemHeadView.h"
#include "Screens/Bag/BagItemProbabilityWindow.h"
#include "Screens/Bag/BagItemRandomUnitCampParts.h"
#include "Screens/Bag/ItemUse.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"

using namespace Engine;

COMPONENT(BagItemRandomUnitCampWindow)
FIELDS_IN(BagItemRandomUnitCampWindow, VantorWindow, _head, unitCampParts, btnUse, btnProbability)

void BagItemRandomUnitCampWindow::Init(int itemId, int64_t amount, Action<> onClick) {
  if (auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId)) _head->Show(*item, amount);
  _head->SetDescriptionEvent();
  for (int camp = 1; camp <= int(unitCampParts.size()); ++camp)
    unitCampParts[camp - 1]->Set(camp, {this, [this, camp] { UpdatePartsSelectedAndView(camp); }});
  btnUse->interactable = false;
  btnUse->OnlyOnClick(this, [=, this] { return ExecuteUse(itemId, onClick); });
  btnProbability->OnlyOnClick(this, [itemId] { BagItemProbabilityWindow::Create(itemId); });
}

void BagItemRandomUnitCampWindow::UpdatePartsSelectedAndView(int campId) {
  _campId = campId;
  for (int camp = 1; auto& part : unitCampParts) part->SetSelected(camp++ == campId);
  btnUse->interactable = true;
}

Task<> BagItemRandomUnitCampWindow::ExecuteUse(int itemId, Action<> onClick) {
  co_await ItemUse::Send("GetRandomUnitCampItem", {{"item_id", itemId}, {"camp_id", _campId}}, onClick,
                         token());
  Close();
}
