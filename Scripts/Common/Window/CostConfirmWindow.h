// Asks before something is spent, and shows what is left afterwards.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CommonUIButton;
class CurrencyFluctuationView;

class CostConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Action = std::function<void()>;
  struct WindowData {
    std::string Message, HeaderText = "確認", YesButtonText = "OK", NoButtonText = "キャンセル";
    int UseItemId = -1;                             // -1: no item, the icon is `UseIconSprite`
    int64_t BeforeAmount = 0, AfterAmount = 0;      // below 0: not enough
    std::string BeforeAmountText, AfterAmountText;  // in place of the numbers, if both are set
    std::string AmountCaption;                      // where the amounts are not what the player has
    Action ConsumeAction;
    Engine::Picture UseIconSprite;
    Action OnClickUseIcon;
    Engine::Picture AfterIconSprite;

    void AttachItemAmount(int useItemId, int64_t useItemAmount);
    bool CanConsume() const { return AfterAmount >= 0; }
  };
  void SetView(const WindowData& windowData);
  void Init(std::string message, int useItemId, int64_t useItemAmount, Action consumeAction,
            std::string headerText = "確認", std::string yesButtonText = "OK",
            std::string noButtonText = "キャンセル");

 private:
  void SetUseIcon(int useItemId, Engine::Picture sprite, Action onClick);
  void SetButtons(bool canConsume, Action consumeAction, const std::string& yes, const std::string& no);

  Engine::Ptr<Engine::Label> _textHeader, _textMessage;
  Engine::Ptr<Engine::SceneObject> _freeMark;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<CommonUIButton> _buttonYes, _buttonNo;
};
