#include "Scripts/Common/Window/ReceiveWindow.h"

#include "Engine/Ui/Make.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ReceiveWindow)
COMPONENT(ReceiveWindowS)
COMPONENT(RewardSendMailBoxWindow)
FIELDS_IN(ReceiveWindow, VantorWindow, _textTitle, _textMsg, _rootIconParent)
FIELDS_IN(RewardSendMailBoxWindow, VantorWindow, _textMessage, _content)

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
static void Icons(Ptr<SceneObject> root, const std::vector<GiftData>& gifts, float scale) {
  for (auto& gift : gifts) GiftIcon::Create(root)->Init(gift, scale);
}
void ReceiveWindow::SetReceiveList(const Gifts& gifts) {
  Icons(_rootIconParent, gifts, .8523f);
  for (auto& gift : gifts)
    if (gift.Type == GiftData::GiftType::ITEM)
      for (int i = 0; i < 4; ++i) _isBaseReward[i] |= gift.ID == AUTO_ITEM_ID_LIST[i];
}
void ReceiveWindow::Close() {
  if (std::exchange(_told, true)) return VantorWindow::Close();  // the callback may close all windows
  if (auto canvas = Common::Inst()->GlobalReceiveAnimationCanvas; canvas && _useEffect)
    for (int i = 0; i < 4; ++i)
      if (_isBaseReward[i]) canvas->MoveRewardEndPoint(AUTO_ITEM_ID_LIST[i]);
  if (_onClose) _onClose();
  VantorWindow::Close();
}

void RewardSendMailBoxWindow::Create(std::vector<GiftData> gifts, std::function<void()> onClose) {
  Common::Inst()->WindowManager->Open<RewardSendMailBoxWindow>(
      LayerName::MAIN, WindowName::REWARD_SEND_MAIL_BOX_WINDOW,
      [gifts = std::move(gifts)](Ptr<RewardSendMailBoxWindow> w) { w->Init(gifts); },
      [onClose](Ptr<RewardSendMailBoxWindow>) -> Task<> {
        if (onClose) onClose();
        co_return;
      });
}
void RewardSendMailBoxWindow::Init(const std::vector<GiftData>& gifts) { Icons(_content, gifts, .8523f); }
