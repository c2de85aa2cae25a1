// An amount with the icon of its currency, a tap that tells of it, and perhaps a plus for more.
#pragma once
#include "Scripts/Common/UI/RichTextOffset.h"

class CurrencyView : public Engine::Component {
 public:
  HAS_FIELDS
  using Action = std::function<void()>;
  void SetAmountText(int64_t amount);
  void SetAmountText(std::string amountText) { _amountText->text = std::move(amountText); }
  void SetAmountTextColor(Engine::Color color) { _amountText->color = color; }
  void SetEnough(bool isEnough) { (isEnough ? _enoughOffset : _notEnoughOffset).Apply(_amountText); }
  void SetResourceIcon(Engine::Picture sprite, Engine::Color color = {});
  void SetPlusButton(Action onClickPlusButton);  // none: there is no plus
  void SetGrayOutPlusButton(bool isGrayout, Action onClick);
  void SetViewEvent(Action onClickView);
  void SetItemIcon(int itemId);
  Engine::Ptr<Engine::SceneObject> ResourceIconObj() const { return _resourceIcon->object(); }
  Engine::Ptr<Engine::Label> AmountText() const { return _amountText; }

 private:
  void SetAction(const Engine::Ptr<Engine::Button>& button, Action onClick);

  Engine::Ptr<Engine::Image> _resourceIcon;
  Engine::Ptr<Engine::Label> _amountText;
  Engine::Ptr<Engine::SceneObject> _offSetObj;  // in place of the plus
  Engine::Ptr<Engine::Button> _viewButton, _plusButton, _grayOutPlusButton;
  RichTextOffset _enoughOffset{Engine::Palette::DEEP, {}}, _notEnoughOffset{{240, 110, 110}, {}};
};
