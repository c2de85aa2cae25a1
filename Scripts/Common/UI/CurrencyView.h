// An amount with the icon of its currency, a tap that tells of it, and perhaps a plus for more.
#pragma once
#include "Engine/Engine.h"

class CurrencyView : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  using Action = std::function<void()>;
  void SetAmountText(int64_t amount);
  void SetAmountText(std::string amountText) { _amountText->text = std::move(amountText); }
  void SetAmountTextColor(Engine::Color color) { _amountText->color = color; }
  void SetEnough(bool isEnough);
  void SetResourceIcon(Engine::Picture sprite, Engine::Color color = {});
  void SetPlusButton(Action onClickPlusButton);
  void SetViewEvent(Action onClickView);
  void SetItemIcon(int itemId);
  Engine::Ptr<Engine::SceneObject> ResourceIconObj() const { return _resourceIcon->object(); }
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Image> _resourceIcon;
  Engine::Ptr<Engine::Label> _amountText;
  Engine::Ptr<Engine::Button> _viewButton, _plusButton;
};

// What the player has before and after something.
class CurrencyFluctuationView : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  Engine::Ptr<CurrencyView> Before() const { return _before; }
  Engine::Ptr<CurrencyView> After() const { return _after; }
  void Output(int64_t before, int64_t after);  // a shortage is coloured
  void Output(std::string before, std::string after);
  void SetActive(bool isActive);
  void SetImage(Engine::Picture sprite);
  void SetAfterImage(Engine::Picture sprite);
  void SetItemIcon(int itemId) { _before->SetItemIcon(itemId); }
  void Build(const std::string&) override;

 private:
  Engine::Ptr<CurrencyView> _before, _after;
};
