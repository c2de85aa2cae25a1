// An amount with the icon of its currency, a tap that tells of it, and perhaps a plus for more.
#pragma once
#include "Scripts/Common/UI/RichTextOffset.h"

class CurrencyView : public Engine::Component, public Engine::SelfBuilt {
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
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Image> _resourceIcon;
  Engine::Ptr<Engine::Label> _amountText;
  Engine::Ptr<Engine::SceneObject> _offSetObj;  // in place of the plus
  Engine::Ptr<Engine::Button> _viewButton, _plusButton, _grayOutPlusButton;
  RichTextOffset _enoughOffset{Engine::Palette::DEEP, {}}, _notEnoughOffset{{240, 110, 110}, {}};
};

// Fills a view from an item of the player's.
struct CurrencyViewExtensions {
  using View = Engine::Ptr<CurrencyView>;
  static constexpr int64_t OWNED = INT64_MIN;  // as many as the player has
  static View SetupByItem(View view, int itemId, int64_t amount = OWNED,
                          CurrencyView::Action onClickPlusButton = {});
  static View SetItemIcon(View view, int itemId);
  static View SetItemAmount(View view, int itemId, int64_t amount = OWNED);
  static View SetViewEventByItem(View view, int itemId, int64_t amount = OWNED);  // a tap tells of the item
};

// What something costs beside what the player has.
class CurrencyCostView : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  static constexpr Engine::Color DEFAULT_COLOR{250, 250, 250, 191}, NOT_ENOUGH_COLOR{255, 180, 190};
  Engine::Ptr<Engine::Element> IconImageRect() const { return _iconImage->element(); }
  void SetCurrencyText(int64_t useCost,
                       int64_t userAmount);  // the owned amount is coloured when it is too small
  void SetIconImage(Engine::Picture sprite);
  void SetIconImage(int itemId);
  void SetDescription(int itemId);  // a tap tells of the item
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Label> _useCostText, _userAmountText;
  Engine::Ptr<Engine::Image> _iconImage;
  Engine::Ptr<Engine::Button> _btnCostDescription;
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
  void SetImage(Engine::Picture sprite) { _before->SetResourceIcon(std::move(sprite)); }
  void SetAfterImage(Engine::Picture sprite);
  void SetItemIcon(int itemId) { _before->SetItemIcon(itemId); }
  void Build(const std::string&) override;

 private:
  Engine::Ptr<CurrencyView> _before, _after;
  Engine::Color _reducedCurrencyColor{240, 110, 110};
};
