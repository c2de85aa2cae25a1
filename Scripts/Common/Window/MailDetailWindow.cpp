#include "Scripts/Common/Window/MailDetailWindow.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/Window/MailAPI.h"
#include "Scripts/Common/Window/MailRewardView.h"
#include "Scripts/Common/Window/MailWindow.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(MailDetailWindow)
FIELDS_IN(MailDetailWindow, VantorWindow, _textTitle, _mailRewardView, _textMessage, _textFrom,
          _textCloseTime, _cancel, _receive, _close, _sceneTransition, _shopTransition)

void MailDetailWindow::Create(Ptr<MailWindow> parent, APIResult result) {
  Common::Inst()->WindowManager->Open<MailDetailWindow>(
      LayerName::MAIN, WindowName::MAIL_DETAIL, [=](Ptr<MailDetailWindow> w) { w->Init(parent, result); });
}
void MailDetailWindow::Init(Ptr<MailWindow> parent, const APIResult& result) {
  _parent = parent;
  APIResult mail = result.GetNestResult("mail_detail");
  _status = mail.GetValue("status", 0);
  _isRemind = mail.GetValue("is_remind", 0) == 1;
  _closeTime = mail.GetValue("close", ServerTimeKeeper::Inst().Now());
  _userMailID = mail.GetValue<int64_t>("user_mail_id");
  _contentName = mail.GetValue("button_text", "");
  _textTitle->text = mail.GetValue("title", "");
  SetText(mail.GetValue("message", ""), mail);

  bool gifts = !mail["gift_list"].AsList().empty(), received = _status > 0;
  std::string scene = mail.GetValue("scene_name", ""), param = mail.GetValue("scene_param", "");
  bool link = !gifts && !scene.empty(), shop = scene == "GiftPack";
  _receive->object()->SetActive(gifts && !received);
  _close->object()->SetActive(gifts ? received : !link);
  _cancel->object()->SetActive((gifts && !received) || link);
  _sceneTransition->object()->SetActive(link && !shop);
  _shopTransition->object()->SetActive(link && shop);
  if (link && !_contentName.empty()) _sceneTransition->Text()->text = _contentName;

  _receive->onClick().Add(this, [this] { return Receive(); });
  _close->onClick().Add(this, [this] { return Receive(); });  // a received mail only closes
  _cancel->clicked.Add(this, [this] { Close(); });
  for (auto& button : {_sceneTransition, _shopTransition})
    button->onClick().Add(this, [this, scene, param] { return ChangeScene(scene, param); });
  if (std::string sender = mail.GetValue("sender", ""); !sender.empty()) _textFrom->text = "From : " + sender;
  if (gifts && !received) _textCloseTime->text = mail.GetValue("delete_time", "") + "<size=24>まで";
  _mailRewardView->SetupView(mail, received, GIFT_ICON_SCALE);
}
void MailDetailWindow::SetText(const std::string& message, const APIResult& mail) {
  auto& gifts = mail["gift_list"].AsList();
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
  Finally done(
      [this] { _receiving = false; });  // also when the request fails or is dropped: then it can be closed
  APIResult reply = co_await MailReceived::Show(MailAPI::Receive(_userMailID, token()), false);
  if (_parent) _parent->LoadMail(reply, true);
  if (reply.GetValue("over_count", 0) > 0)
    MessageWindow::Create("所持数上限", "所持数が上限に達したため\n受け取れませんでした。");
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

Task<> MailDetailWindow::ChangeScene(std::string sceneName, std::string sceneParamOrigin) {
  auto buttons = [this](bool on) {
    _sceneTransition->SetInteractable(on);
    _shopTransition->SetInteractable(on);
  };
  buttons(false);
  std::string refusal;
  if (ServerTimeKeeper::Inst().IsCheckOver(_closeTime)) {
    std::string name = _contentName;  // "ショップへ" has ended as "ショップ"
    if (name.ends_with("へ") && name.size() > 3) name.resize(name.size() - 3);
    refusal = name + "は終了しました";
  } else if (auto* content = AppConstData::ContentRelease::SceneNameKeyContentIDValueDic.Find(sceneName);
             content && !UserContentRelease::IsContentRelease(*content))
    refusal = UserContentRelease::GetConditionContentRelease(*content);
  if (!refusal.empty()) {
    MiniMessageWindow::Create(refusal);
    buttons(true);
    co_return;
  }
  // Only what is open now closes: the link may open a window itself.
  auto hub = Common::Inst();
  auto windows = hub->WindowManager->OpenWindows();
  co_await Receive();
  if (auto changer = ScreenChanger::Current(); changer && changer->CurrentTopScene())
    TransitionSceneChanger().TransitionScene(changer->CurrentTopScene()->Scene, sceneName,
                                             TransitionSceneChanger::CreateSceneParameters(sceneParamOrigin));
  for (auto& window : windows)
    if (window) window->Close();
}
