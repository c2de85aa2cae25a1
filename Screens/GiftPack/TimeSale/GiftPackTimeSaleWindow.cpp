#include "Screens/GiftPack/TimeSale/GiftPackTimeSaleWindow.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/TimeSale/GiftPackTimeSalePager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Payment/PaymentHandler.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackTimeSaleWindow)
FIELDS_IN(GiftPackTimeSaleWindow, VantorWindow, _pager, buttonClose)

static Value::Map DataType() { return {{"get_data_type", int(GiftPackConst::GetDataType::TIME_SALE)}}; }

void GiftPackTimeSaleWindow::Init(std::vector<MstGiftPack> packs, bool hasArrows, Action<> onClose,
                                  Action<> onPurchased) {
  _onClose = onClose;
  _onPurchased = onPurchased;
  _pager->Show(packs,
               {{this, &GiftPackTimeSaleWindow::OnPurchase},
                {this, &GiftPackTimeSaleWindow::ReUpdateTimeSaleData},
                false},
               hasArrows);
}

// The caller may open the next one, for which this one must have gone.
static Task<> RunOnceGone(Ptr<GiftPackTimeSaleWindow> window, Action<> action) {
  co_await Until([window] { return !window; }, Common::Inst()->token());
  action();
}

Task<> GiftPackTimeSaleWindow::OnWindowClosed(Token) {
  if (_onClose) RunOnceGone(this, _onClose).Forget();
  co_return;
}

Task<> GiftPackTimeSaleWindow::OnPurchase(MstGiftPack pack, MstGiftPackGiftSet::SelectDict choices) {
  const auto purchase =
      co_await PaymentHandler::RequestPurchase(std::move(pack), token(), DataType(), std::move(choices));
  if (!purchase.IsBought()) co_return;
  _onClose = {};
  GiftPackGifts::Present(purchase.Gifts, _onPurchased);
  Common::Inst()->GlobalMenu()->UpdateView();
  Common::Inst()->GlobalMenu()->TimeSaleView->UpdateTimeSaleData(purchase.Result);
  Close();
}

Task<> GiftPackTimeSaleWindow::ReUpdateTimeSaleData() {
  Tell(GiftPackConst::OVER_CLOSE_TIME_ERROR_MESSAGE)
      .Then([window = Ptr(this), onClose = std::exchange(_onClose, {})] {
        RunOnceGone(window, onClose).Forget();
      });
  Finally close([this] { Close(); });
  const APIResult reply = co_await Server::Change("GiftPack", "updateGiftPackData", DataType());
  Common::Inst()->GlobalMenu()->TimeSaleView->UpdateTimeSaleData(reply);
}
