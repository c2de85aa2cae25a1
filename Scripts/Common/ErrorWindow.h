// Tells what went wrong and offers what can be done about it. It stays until one of its buttons is pressed.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ErrorWindow : public VantorWindow {
 public:
  HAS_FIELDS
  enum Type {  // one button for each bit
    CLOSE = 1,
    RETRY = 2,
    TITLE = 4,
    UPDATE = 8,
    INQUIRY = 16,
    OK_ONLY = 32,
    OFFICIAL_SITE = 64,
    TITLE_OR_RETRY = 6,
    MASK = 127
  };
  enum class Result { CLOSE = 1, OK_ONLY, ERROR_RETRY, ERROR_TITLE, UPDATE, INQUIRY, OFFICIAL_SITE };
  using OnResult = std::function<void(Result)>;

  struct WindowParams {
    std::string Title, Content;
    int Buttons = 0;
    ErrorWindow::OnResult OnResult;
  };

  // While one is open the next waits for its turn.
  static void OpenErrorWindow(std::string title, std::string content, int showButtonType,
                              OnResult onResult = {});
  static void DropWaiting();  // on the way to the title
  void Init(std::shared_ptr<WindowParams> params);

 protected:
  void OnCreate() override;
  Engine::Task<> OnWindowClosed(Engine::Token token) override;
  void OnBackgroundPressed() override {}  // only a choice closes it

 private:
  static void OpenNext();
  void SetResult(Result result);

  Engine::Ptr<Engine::Button> _buttonClose, _buttonRetry, _buttonTitle, _buttonUpdate, _buttonInquiry,
      _buttonOfficialSite, _buttonYes;
  Engine::Ptr<Engine::Label> _textTitle, _content;
  std::shared_ptr<WindowParams> _params;
  bool _isAnswered = false;
  static inline std::vector<std::shared_ptr<WindowParams>> _waiting;  // the first is the one that is open
};
