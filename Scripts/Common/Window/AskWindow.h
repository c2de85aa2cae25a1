// Offers a list of choices and tells which one was taken.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class AskWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct ButtonParameter {
    std::string Text;
    Engine::Picture Image;
    std::function<void()> OnClick;
  };
  struct ButtonContainer {
    FIELDS(Button, Image, Text)
    Engine::Ptr<Engine::Button> Button;
    Engine::Ptr<Engine::Image> Image;
    Engine::Ptr<Engine::Label> Text;
  };
  // With at most as many buttons as there are slots.
  void Init(std::string title, std::string message, const std::vector<ButtonParameter>& useButtonParams,
            bool isCloseOnButtonTapped, bool isCloseOnTapOutOfWindow, bool useCloseButton);
  Engine::Task<int> WhenAnyButtonPushed(Engine::Token token = {});  // -1: closed without a choice
  const std::vector<ButtonContainer>& Buttons() const { return _buttons; }
  Engine::Ptr<Engine::Element> Content() const { return _windowContent; }
  void Close() override;

 protected:
  void OnOpenCompleted() override;

 private:
  void SetUpButton(int index, const ButtonParameter& parameter, bool isCloseOnButtonTapped);

  Engine::Ptr<Engine::Element> _windowContent;
  Engine::Ptr<Engine::Label> _textTitle, _textMessage;
  std::vector<ButtonContainer> _buttons;
  Engine::Ptr<Engine::Button> _closeButton;
  bool _isCloseOnTapOutOfWindow = true, _useCloseButton = true;
  Engine::Completion<int> answer{this};
};
