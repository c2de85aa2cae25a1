/*
 * Fills a sale panel from a pack and keeps a purchase from going through once its countdown is
 * over. SetUI sets up the gifts, the countdown and the button; OnUpdate makes the countdown's text
 * blink after the end; OnPurchase checks the time, gathers the choices and opens the confirmation.
 * The countdown and _selectBoxIconList carry the state between these steps.
 */
#include "Screens/GiftPack/TimeSale/GiftPackTimeSaleItem.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/GiftPack/Card/GiftPackConfirmWindow.h"
#include "Screens/GiftPack/Card/GiftPackPicture.h"
#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"
#include "Screens/GiftPack/Card/SelectBoxIcon.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/SaleCountdown.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using GiftPackConst::FrameType;

COMPONENT(GiftPackTimeSaleItem)
FIELDS_IN(GiftPackTimeSaleItem, Component, _frames, _picture, _textName, textItemDescription, textVipAmount,
          _countdown, buttonPurchase, rootGiftItem, objBargain, _runningColor, _endedColor, speed)

static constexpr float BLINK_RATE = 5;

void GiftPackTimeSaleItem::SetUI(const MstGiftPack& mstGiftPack, const Seller& seller) {
  ShowFrame(mstGiftPack.GetValue("frame_type", int(FrameType::BEGINNER)));
  _picture->Show(mstGiftPack.image_id).Forget();
  _textName->text = mstGiftPack.name;
  textItemDescription->text = StringUtil::ReplaceEndLine(mstGiftPack.description);
  textVipAmount->text = std::to_string(GiftPackGifts::VipPointsOf(mstGiftPack.GetGiftSetList()));
  objBargain->SetActive(mstGiftPack.tag_type == int(GiftPackConst::TagType::BARGAIN));
  ShowGifts(mstGiftPack);
  // Without a closing time the countdown is set to the present moment, which leaves no time to
  // run.
  _countdown->CountTo(mstGiftPack.GetValue("sale_close_time", ServerTimeKeeper::Inst().Now()));
  // Undoes the blinking colour that an ended sale may have left on a panel that is filled again.
  _countdown->Text()->color = _runningColor;
  buttonPurchase->SetPrice(mstGiftPack);
  // Pack and seller are copied into the handler, so they need not outlive this call.
  buttonPurchase->Btn()->OnlyOnClick(this, [this, mstGiftPack, seller] { OnPurchase(mstGiftPack, seller); });
}

void GiftPackTimeSaleItem::ShowFrame(int frameType) {
  // A type outside SR to LR falls back to frame 0, so the panel is not left without a frame.
  const int shown = frameType >= int(FrameType::SR) && frameType <= int(FrameType::LR) ? frameType : 0;
  for (int i = 0; auto& frame : _frames) frame->SetActive(i++ == shown);
}

void GiftPackTimeSaleItem::ShowGifts(const MstGiftPack& pack) {
  rootGiftItem->DestroyChildren();
  // Goes together with the destroyed children above; otherwise OnPurchase would read choices from
  // icons that are gone.
  _selectBoxIconList.clear();
  for (auto& set : pack.GetGiftSetList()) {
    const GiftData gift = set.ToGiftData();
    // Select boxes are kept in the list because their choices are read at the purchase. VIP points
    // get no icon, as their sum already stands in textVipAmount.
    if (gift.Type == GiftData::GiftType::TYPE_SELECT_BOX)
      _selectBoxIconList.emplace_back(SelectBoxIcon::Create(rootGiftItem))->Init(set, IconSize::GOODS);
    else if (gift.Type != GiftData::GiftType::VIP_POINT)
      GiftIcon::Create(rootGiftItem)->Init(gift, IconSize::GOODS);
  }
}

void GiftPackTimeSaleItem::OnUpdate() {
  if (!_countdown->IsOver()) return;
  _blinkPhase += World::current->delta * BLINK_RATE * speed;
  Color blinking = _endedColor;
  // Moves the sine from -1..1 to 0..1 and then to an alpha of 0 to 255; a sine of 0 gives 127.
  blinking.a = uint8_t((std::sin(_blinkPhase) * .5f + .5f) * 255);
  _countdown->Text()->color = blinking;
}

void GiftPackTimeSaleItem::OnPurchase(const MstGiftPack& pack, const Seller& seller) {
  if (_countdown->IsOver()) return seller.OnOverLimitTime();
  const auto choices = SelectBoxIcon::ChoicesOrComplain(_selectBoxIconList);
  // Without a result the purchase stops here, before the confirmation opens.
  if (!choices) return;
  const Action<GiftPackConfirmWindow::Choices> buy(
      this, [this, pack, seller](const GiftPackConfirmWindow::Choices& chosen) {
        // Tested a second time, since the sale can end while the confirmation is open.
        if (_countdown->IsOver())
          seller.OnOverLimitTime();
        else
          seller.OnPurchase(pack, chosen);
      });
  // When the seller does not check prices, the second argument is true and IsEnoughPrice is not
  // even called.
  ShowWindow<GiftPackConfirmWindow>(pack, !seller.ChecksPrice || pack.IsEnoughPrice(), buy, choices);
}
