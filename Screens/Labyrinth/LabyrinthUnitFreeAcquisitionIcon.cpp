/*
 * Fills one selectable entry for a unit: its icon, names and power, its press actions, and the
 * state of its exchange item. Set, SetButtonEvent and ShowExchangeItem write separate parts, so
 * the owner can call them in whatever order it likes. Selection and recommendation are plain marks
 * switched from the header.
 */
#include "Screens/Labyrinth/LabyrinthUnitFreeAcquisitionIcon.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(LabyrinthUnitFreeAcquisitionIcon)
FIELDS_IN(LabyrinthUnitFreeAcquisitionIcon, Component, _unitListIcon, _touch, _checkBoxButton,
          _exchangeItemButton, _selectedMark, _recommendMark, _exchangeItemRoot, _guestRoot,
          _exchangeItemIcon, _textDressName, _textName, _textPower, _exchangeAmount)

void LabyrinthUnitFreeAcquisitionIcon::Set(const UserUnit& unit, int64_t totalPower) {
  _unitListIcon->SetScale(1);
  _unitListIcon->Set(unit.unit_id, unit.rank, unit.level);
  // A unit without a master record leaves both name labels as they were, while icon and power are
  // still updated.
  if (auto* record = MasterData::Inst().MASTER_UNIT_LIST.Find(unit.unit_id)) {
    _textDressName->text = Format("【{0}】", record->dress_name);
    _textName->text = record->name;
  }
  _textPower->text = VantorTextFormat::ToRoundedStatusText(totalPower);
}
void LabyrinthUnitFreeAcquisitionIcon::SetButtonEvent(std::function<void()> onPress,
                                                      std::function<void()> onLongPress) {
  // The check box and a tap on the icon do the same thing. The action is copied here first,
  // because the next line moves it away; swapping the two would leave the check box with an
  // emptied function.
  _checkBoxButton->OnlyOnClick(this, onPress);
  _touch->OnPointerUpAction = std::move(onPress);
  _touch->LongPressAction = std::move(onLongPress);
}
void LabyrinthUnitFreeAcquisitionIcon::ShowExchangeItem(bool isShow, bool isGuest, int64_t amount,
                                                        int itemId) {
  // The two flags are independent: isShow governs the exchange root, and isGuest swaps the item
  // button for the guest root. Amount, picture and click action are set even when hidden.
  _exchangeItemRoot->SetActive(isShow);
  _guestRoot->SetActive(isGuest);
  _exchangeItemButton->object()->SetActive(!isGuest);
  _exchangeAmount->text = VantorTextFormat::ToRoundedItemAmountText(amount);
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_exchangeItemIcon, itemId);
  // The id is captured by value because the click comes long after this call has returned.
  _exchangeItemButton->OnlyOnClick(this, [itemId] { ItemDescriptionWindow::Create(itemId, false); });
}
