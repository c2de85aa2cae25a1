#include "Screens/Mail/MailDetailWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Mail/MailRewardView.h"
#include "Screens/Mail/MailRewards.h"
#include "Screens/Mail/MailWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(MailDetailWindow)
FIELDS_IN(MailDetailWindow, VantorWindow, _textTitle, _mailRewardView, _textMessage, _textFrom,
          _textCloseTime, _receiveButtonRoot, _closeButtonRoot, _sceneTransitionButtonRoot, _receiveCancel,
          _sceneTransitionCancel, _receive, _close, _sceneTransition, _shopTransition)

void MailDetailWindow::Init(Ptr<MailWindow> parent, const APIResult& result) {
  _parent = parent;
  APIResult mail = result["mail_detail"];
  _status = mail["status"].Or(0);
  _isRemind = mail["is_remind"].Or(0) == 1;
  _closeTime = mail["close"].Or(ServerTimeKeeper::Inst().Now());
  _userMailID = mail["user_mail_id"].Or(int64_t(0));
  _contentName = mail["button_text"].Or("");
  _textTitle->text = mail["title"].Or("");
  SetText(mail["message"].Or(""), mail);

  const bool gifts = !mail["gift_list"].IsEmpty(), received = _status > 0;
  SetButtonRoot(gifts, received, !mail["scene_name"].Or("").empty());
  SetButtonEvents(mail["scene_name"].Or(""), mail["scene_param"].Or(""));
  if (std::string sender = mail["sender"].Or(""); !sender.empty()) _textFrom->text = "From : " + sender;
  if (gifts && !received) _textCloseTime->text = mail["delete_time"].Or("") + "<size=24>まで";
  _mailRewardView->SetupView(mail, received, IconSize::GIFT);
  ShowWholeTitle();
}
void MailDetailWindow::ShowWholeTitle() {
  constexpr float MARGINS = 20;
  _textTitle->wrap = true;
  Get<Element>()->LayOut();
  auto head = _textTitle->Get<Element>()->parent();
  head->wish.y = std::max(head->wish.y, _textTitle->preferredHeight() + MARGINS);
}
void MailDetailWindow::SetButtonRoot(bool anyItemData, bool isReceived, bool isSceneName) {
  const bool offersGifts = anyItemData && !isReceived, offersLink = !anyItemData && isSceneName;
  _receiveButtonRoot->SetActive(offersGifts);
  _sceneTransitionButtonRoot->SetActive(offersLink);
  _closeButtonRoot->SetActive(!offersGifts && !offersLink);
}
void MailDetailWindow::SetButtonEvents(const std::string& sceneName, const std::string& sceneParam) {
  for (auto& button : {_receive, _close})  // a received mail only closes
    button->onClick().Add(this, [this] { return Receive(); });
  for (auto& button : {_receiveCancel, _sceneTransitionCancel})
    button->clicked.Add(this, [this] { Close(); });
  for (auto& button : {_sceneTransition, _shopTransition})
    button->onClick().Add(this, [=, this] { return ChangeScene(sceneName, sceneParam); });
  const bool isShop = sceneName == "GiftPack";
  _sceneTransition->object()->SetActive(!isShop);
  _shopTransition->object()->SetActive(isShop);
  if (!_contentName.empty()) _sceneTransition->Text()->text = _contentName;
}
void MailDetailWindow::SetText(const std::string& message, const APIResult& mail) {
  const auto gifts = mail["gift_list"].Rows();
  _textMessage->text = message;
  if (gifts.empty()) {
    _textMessage->fontSize = ONLY_TEXT_SIZE;
    return;
  }
  std::string lines;
  for (auto& record : gifts) {
    GiftData gift(record);
    std::string name = GiftData::GetGiftName(gift.Type, gift.ID);
    if (!name.empty()) lines += Format("・{0} × {1}\n", name, gift.Amount);
  }
  _textMessage->text += Format("\n<size={0}>{1}</size>", GIFT_TEXT_SIZE, lines);
}

Task<> MailDetailWindow::Receive() {
  if (_receiving) co_return;
  if (_status > 0) {
    VantorWindow::Close();
    co_return;
  }
  _receiving = _tried = true;
  Finally done([this] { _receiving = false; });  // after a failure, too: then it can be closed
  APIResult reply = co_await MailRewards::Receive(_userMailID, token());
  if (_parent) _parent->LoadMail(reply, true);
  if (auto menu = Common::Inst()->GlobalMenu()) menu->UpdateView();
  VantorWindow::Close();
}
void MailDetailWindow::Close() {
  if (_receiving) return;
  if (_isRemind && _status <= 0 && !_tried)
    Receive().Forget();
  else
    VantorWindow::Close();
}

// Why the link cannot be followed; empty when it can.
std::string MailDetailWindow::Refusal(const std::string& sceneName) const {
  if (ServerTimeKeeper::Inst().IsCheckOver(_closeTime)) {
    constexpr std::string_view TO = "へ";  // "ショップへ" has ended as "ショップ"
    std::string name = _contentName;
    if (name.ends_with(TO) && name != TO) name.resize(name.size() - TO.size());
    return name + "は終了しました";
  }
  auto* content = AppConstData::ContentRelease::SceneNameKeyContentIDValueDic.Find(sceneName);
  const bool isLocked = content && !ContentLock::IsOpen(*content);
  return isLocked ? UserContentRelease::GetConditionContentRelease(*content) : "";
}
void MailDetailWindow::ActiveSceneTransitionButton(bool active) {
  _sceneTransition->SetInteractable(active);
  _shopTransition->SetInteractable(active);
}
Task<> MailDetailWindow::ChangeScene(std::string sceneName, std::string sceneParamOrigin) {
  if (std::string refusal = Refusal(sceneName); !refusal.empty()) {
    Tell(refusal);
    co_return;
  }
  ActiveSceneTransitionButton(false);
  Finally again([this] {
    if (!destroyed() && !IsCloseCalled()) ActiveSceneTransitionButton(true);
  });
  // Only what is open now closes: the link may open a window itself.
  const auto windows = Common::Inst()->WindowManager->OpenWindows();
  co_await Receive();
  TransitionSceneChanger::FollowLink(sceneName,
                                     TransitionSceneChanger::CreateSceneParameters(sceneParamOrigin));
  for (auto& window : windows)
    if (window) window->Close();
}
