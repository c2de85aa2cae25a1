#include "Scripts/Common/ErrorWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(ErrorWindow)
FIELDS_IN(ErrorWindow, VantorWindow, _textTitle, _content, _buttonClose, _buttonRetry, _buttonTitle,
          _buttonUpdate, _buttonInquiry, _buttonOfficialSite, _buttonYes)
REGISTER OnReset([] { ErrorWindow::DropWaiting(); });

void ErrorWindow::OpenErrorWindow(std::string title, std::string content, int showButtonType,
                                  ErrorWindow::OnResult onResult) {
  _waiting.push_back(std::make_shared<WindowParams>(std::move(title), std::move(content), showButtonType,
                                                    std::move(onResult)));
  if (_waiting.size() == 1) OpenNext();
}
void ErrorWindow::OpenNext() {
  if (_waiting.empty()) return;
  ShowWindow<ErrorWindow>.In(LayerName::OVERLAY)(_waiting[0]);
}
void ErrorWindow::DropWaiting() { _waiting.clear(); }
Task<> ErrorWindow::OnWindowClosed(Token) {
  const auto isDropped = [this] { return _waiting.empty() || _waiting[0] != _params; };
  if (isDropped()) co_return;
  if (!_isAnswered && _params->OnResult) _params->OnResult(Result::CLOSE);  // closed with all windows
  if (isDropped()) co_return;  // this answer has led to the title
  _waiting.erase(_waiting.begin());
  if (!_waiting.empty())
    Start(Common::Inst().get(),
          []() -> Task<> {  // when this one has left its layer
            co_await NextFrame();
            OpenNext();
          })
        .Forget();
}

void ErrorWindow::OnCreate() { Common::Inst()->TapGuardActivity(false); }  // a waiting request may hold it
void ErrorWindow::Init(std::shared_ptr<WindowParams> params) {
  _params = params;
  _textTitle->text = params->Title;
  _content->text = params->Content;
  auto wire = [&](Ptr<Button>& button, int type, Result result) {
    button->clicked.Add(this, [this, result] { SetResult(result); });
    button->object()->SetActive(params->Buttons & type);
  };
  wire(_buttonClose, CLOSE, Result::CLOSE);
  wire(_buttonRetry, RETRY, Result::ERROR_RETRY);
  wire(_buttonTitle, TITLE, Result::ERROR_TITLE);
  wire(_buttonUpdate, UPDATE, Result::UPDATE);
  wire(_buttonInquiry, INQUIRY, Result::INQUIRY);
  wire(_buttonOfficialSite, OFFICIAL_SITE, Result::OFFICIAL_SITE);
  wire(_buttonYes, OK_ONLY, Result::OK_ONLY);
}
void ErrorWindow::SetResult(Result result) {
  if (!_params->OnResult || IsCloseCalled()) return;
  _isAnswered = true;
  _params->OnResult(result);
  Close();
}
