#include "Scripts/Common/Window/AskWindow.h"

using namespace Engine;

COMPONENT(AskWindow)
FIELDS_IN(AskWindow, VantorWindow, _textTitle, _textMessage, _buttons, _windowContent, _closeButton)

void AskWindow::Init(std::string title, std::string message, const std::vector<ButtonParameter>& params,
                     bool isCloseOnButtonTapped, bool isCloseOnTapOutOfWindow, bool useCloseButton) {
  _isCloseOnTapOutOfWindow = isCloseOnTapOutOfWindow;
  _useCloseButton = useCloseButton;
  _textTitle->text = std::move(title);
  _textMessage->text = std::move(message);
  _closeButton->OnlyOnClick(this, [this] { Close(); });
  for (size_t i = 0; i < _buttons.size(); ++i) {
    _buttons[i].Button->object()->SetActive(i < params.size());
    if (i < params.size()) SetUpButton(int(i), params[i], isCloseOnButtonTapped);
  }
}
void AskWindow::SetUpButton(int index, const ButtonParameter& parameter, bool isCloseOnButtonTapped) {
  const ButtonContainer& slot = _buttons[size_t(index)];
  slot.Text->text = parameter.Text;
  if (parameter.Image) slot.Image->sprite = parameter.Image;
  slot.Button->OnlyOnClick(this, [this, index, tell = parameter.OnClick, isCloseOnButtonTapped] {
    if (tell) tell();
    answer.Set(index);
    if (isCloseOnButtonTapped) Close();
  });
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
