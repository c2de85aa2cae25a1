#include "Screens/EventTop/Exchange/EventExchangeContent.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

COMPONENT(EventExchangeContent)
FIELDS_IN(EventExchangeContent, Component, _giftIconFrom, _giftIconTo, _textName, _textAmount, _textAmountMax,
          _textLocked, _rootLeft, _buttonExchange)

static void OpenUnitDetail(int unitId) {
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId))
    UnitDetailWindow::Create(unitId, int(AppConstData::Unit::BaseRank_Grade.GetOrDefault(unit->grade)), 1);
}

void EventExchangeContent::Init(const EventOffer& offer, Action<> onExchange) {
  _giftIconFrom->Init(offer.cost, IconSize::TILE);
  _giftIconTo->Init(offer.reward, IconSize::TILE);
  if (offer.reward.Type == GiftData::GiftType::UNIT)
    _giftIconTo->SetOnClickEvent([unitId = offer.reward.ID] { OpenUnitDetail(unitId); });
  _textName->text = GiftData::GetGiftName(offer.reward.Type, offer.reward.ID);
  _textAmount->text = Format(offer.Left() < 1 ? "<color=#ff4b78>{0}</color>" : "{0}", offer.Left());
  _textAmountMax->text = Format("/{0}", offer.limit);
  _rootLeft->SetActive(offer.isUnlocked);
  _textLocked->object()->SetActive(!offer.isUnlocked);
  _textLocked->text =
      offer.opener.empty() ? "まだ交換できません" : Format("「{0}」の交換で解放", offer.opener);
  _buttonExchange->interactable = offer.IsAvailable();
  _buttonExchange->OnlyOnClick(this, [onExchange] { onExchange(); });
}
