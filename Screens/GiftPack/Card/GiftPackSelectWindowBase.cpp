#include "Screens/GiftPack/Card/GiftPackSelectWindowBase.h"

#include "Screens/GiftPack/Card/GiftPackSelectGiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(GiftPackSelectWindowBase, VantorWindow, _choiceTemplate, _buttonConfirm)

void GiftPackSelectWindowBase::Init(const MstGiftPackGiftSet& entry, OnSelect onSelect) {
  for (const MstGiftSelect& record :
       MasterData::Inst().MASTER_GIFT_SELECT.All(&MstGiftSelect::gift_set_id, entry.gift_id)) {
    _choices.push_back({&record, CopyView(_choiceTemplate)});
    _choices.back().icon->SetupGiftIcon(record, {this, [this, &record] { Select(record); }});
  }
  OnChoicesListed();
  if (!_choices.empty()) Select(*_choices.front().record);
  _buttonConfirm->OnlyOnClick(this, [this, onSelect, entryId = entry.id] {
    onSelect(entryId, _selectId);
    Close();
  });
}

void GiftPackSelectWindowBase::Select(const MstGiftSelect& chosen) {
  _selectId = chosen.id;
  for (auto& [record, icon] : _choices) icon->SetSelected(record == &chosen);
  UpdateUI(chosen);
}
