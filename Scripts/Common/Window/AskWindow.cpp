#include "Scripts/Common/Window/AskWindow.h"

using namespace Engine;

COMPONENT(AskWindow)
FIELDS_IN(AskWindow, VantorWindow, _textTitle, _textMessage, _buttons, _closeButton)

void AskWindow::Init(std::string title, std::string message, const std::vector<ButtonParameter>& params,
                     bool isCloseOnButtonTapped, bool isCloseOnTapOutOfWindow, bool useCloseButton) {
  _isCloseOnTapOutOfWindow = isCloseOnTapOutOfWindow;
  _useCloseButton = useCloseButton;
  _textTitle->text = std::move(title);
  _textMessage->text = std::move(message);
  _closeButton->OnlyOnClick(this, [this] { Close(); });
  for (int i = 0; i < int(_buttons.size()); ++i) {
    auto& button = _buttons[size_t(i)];
    button->object()->SetActive(i < int(params.size()));
    if (i >= int(params.size())) continue;
    auto& param = params[size_t(i)];
    button->object()->Find("Text")->Get<Label>()->text = param.Text;
    if (auto image = button->Get<Image>(); image && param.Image) image->sprite = param.Image;
    button->OnlyOnClick(this, [this, i, tell = param.OnClick, isCloseOnButtonTapped] {
      if (tell) tell();
      answer.Set(i);
      if (isCloseOnButtonTapped) Close();
    });
  }
}
void AskWindow::OnOpenCompleted() {
  _buttonBackground->interactable = _isCloseOnTapOutOfWindow;
  _closeButton->object()->SetActive(_useCloseButton);
}
void AskWindow::Close() {
  answer.Set(-1);
  VantorWindow::Close();
}
Task<int> AskWindow::WhenAnyButtonPushed(Token token) {
  auto taken = answer;  // outlives the window
  co_return co_await taken.With(token);
}
