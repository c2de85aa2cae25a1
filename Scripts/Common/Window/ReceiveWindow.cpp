#include "Scripts/Common/Window/ReceiveWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ReceiveWindow)

COMPONENT(ReceiveWindowS)
FIELDS_IN(ReceiveWindow, VantorWindow, _textTitle, _textMsg, _rootIconParent)

void ReceiveWindow::Create(Gifts gifts, bool showEffect, std::string title, Action onClose, bool grouping,
                           std::string message) {
  if (grouping) gifts = GiftData::MergeSameGift(gifts);
  bool large = int(gifts.size()) > ONE_LINE_NUM;
  Common::Inst()->WindowManager->Open<ReceiveWindow>(
      LayerName::MAIN, large ? WindowName::RECEIVE_WINDOW : WindowName::RECEIVE_WINDOW_S,
      [=](Ptr<ReceiveWindow> w) {
        w->Init(gifts, large ? SIZE_L : SIZE_S, title, showEffect, onClose, false, message);
      });
}

void ReceiveWindow::Create(Gifts gifts, int, std::string title, Action onClose, bool grouping) {
  Create(std::move(gifts), true, std::move(title), std::move(onClose), grouping, "");
}

void ReceiveWindow::CreateNoEffect(Gifts gifts, int, std::string title, Action onClose, bool grouping) {
  Create(std::move(gifts), false, std::move(title), std::move(onClose), grouping, "");
}

void ReceiveWindow::Create(WindowParam param) {
  Create(std::move(param.AddGifts), param.ShowEffect, std::move(param.Title), std::move(param.OnClose),
         param.Grouping, std::move(param.Message));
}

void ReceiveWindow::Init(Gifts gifts, int, std::string title, bool useEffect, Action onClose, bool grouping,
                         std::string message) {
  SoundManager::Inst()->PlayCommonSE("se_sys_item_get");
  if (grouping) gifts = GiftData::MergeSameGift(gifts);
  _useEffect = useEffect;
  _onClose = std::move(onClose);
  SetReceiveList(gifts);
  if (!title.empty()) _textTitle->text = std::move(title);
  if (!message.empty()) _textMsg->text = std::move(message);
}

void ReceiveWindow::SetReceiveList(const Gifts& gifts) {
  for (auto& gift : gifts) GiftIcon::Create(_rootIconParent)->Init(gift, IconSize::GIFT);
  for (int id : AUTO_ITEM_ID_LIST) {
    auto isIt = [id](const GiftData& gift) { return gift.Type == GiftData::GiftType::ITEM && gift.ID == id; };
    if (std::ranges::any_of(gifts, isIt)) _baseRewards.push_back(id);
  }
}

void ReceiveWindow::Close() {
  if (std::exchange(_told, true)) return VantorWindow::Close();  // the callback may close all windows
  if (_useEffect)
    for (int id : _baseRewards) OnItemTaken(id);
  if (_onClose) _onClose();
  VantorWindow::Close();
}
