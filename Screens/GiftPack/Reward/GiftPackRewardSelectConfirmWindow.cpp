/*
 * Shows the chosen reward with a warning about what will fix it, and runs the caller's action only
 * on OK.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardSelectConfirmWindow.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackRewardSelectConfirmWindow)
FIELDS_IN(GiftPackRewardSelectConfirmWindow, VantorWindow, txtDetail, _giftIcon, btnOk)

void GiftPackRewardSelectConfirmWindow::Init(const MstGiftPackRewardSelect& choice, bool isOpenPremiumPass,
                                             Action<> onOK) {
  // The flag changes only the wording: true before the premium track is opened, false before a
  // claim.
  txtDetail->text =
      isOpenPremiumPass
          ? "一度プレミアム解放すると\n次の商品更新まで変更できなくなります。\nよろしいですか？"
          : "一度リワードを受け取ると\n次の商品更新まで変更できなくなります。\nよろしいですか？";
  _giftIcon->Init({GiftData::GiftType(choice.gift_type), choice.gift_id, 0}, IconSize::GOODS);
  btnOk->OnlyOnClick(this, [this, onOK] {
    onOK();
    Close();
  });
}
