#include "Screens/GiftPack/Card/GiftPackSelectWindow.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GiftPackSelectWindow)
FIELDS_IN(GiftPackSelectWindow, GiftPackSelectWindowBase, _largeIcon, _textName, _textDescription,
          _textAmount)

void GiftPackSelectWindow::Create(const MstGiftPackGiftSet& entry, OnSelect onSelect) {
  const char* name = entry.IsAllUnitData() ? "GiftPackSelectUnitWindow" : "GiftPackSelectWindow";
  ShowWindow<GiftPackSelectWindowBase>.As(name)(entry, onSelect);
}

void GiftPackSelectWindow::UpdateUI(const MstGiftSelect& chosen) {
  const GiftData gift = chosen.ToGiftData();
  _largeIcon->InitSpecifyUnitDetailRankAndLevel(gift, 1);
  _textName->text = GiftData::GetGiftName(gift.Type, gift.ID);
  _textDescription->text = WithLineBreaks(GiftData::GetGiftDescription(gift.Type, gift.ID));
  const bool isItem = gift.Type == GiftData::GiftType::ITEM;
  _textAmount->text = isItem ? Format("<color=#6e647dbf><size=20>所持数</size></color> {0:#,0}",
                                      UserItemManager::GetAmount(gift.ID, true))
                             : "";
}
