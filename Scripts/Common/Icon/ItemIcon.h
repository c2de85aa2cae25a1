// An item with its amount, its rank's frame and the marks that lists put on it.
#pragma once
#include "Engine/Engine.h"

class ItemIcon : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  static Engine::Ptr<ItemIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);
  using Action = std::function<void()>;
  void Init(int itemID, int64_t amount, Action onClick = {}, bool check = false,
            bool isViewByContainOneValue = false, bool isShowCamp = false);
  void SetItemIcon(int itemId);
  void SetItemIcon(Engine::Picture sprite);  // none leaves it clear
  void SetFrameImageFromRank(int index);
  void SetRankPlusIcon(int rank);
  void SetTextAmount(int64_t amount) { SetTextAmount(std::to_string(amount)); }
  void SetTextAmount(std::string text);
  void SetTextNeedAmount(int64_t possessAmount, int64_t needAmount, const std::string& missingColorCode);
  void SetColorAmount(Engine::Color color) { _textAmount->color = color; }
  void SetOnClickEvent(Action onClick) { _onClick = std::move(onClick); }
  void SetDescriptionEvent();  // a tap tells of the item
  void OpenDescriptionWindow();
  void SetButtonEnabled(bool isEnabled) { _button->SetEnabled(isEnabled); }
  void SetGrayoutView(bool isView) { _cover->SetActive(isView); }
  void SetSelectIndicatorActive(bool isActive) { _select->SetActive(isActive); }
  void SetBadge(bool isActive) { _badge->SetActive(isActive); }
  void SetItemLimitedDateVisible(bool isVisible) { _isItemLimitedDateVisible = isVisible; }
  void SetLimitedDateEnable(bool isActive) { _imgLimitedDate->SetActive(isActive); }
  Engine::Ptr<Engine::Button> Btn() const { return _button; }
  Engine::Ptr<Engine::Image> ImageIcon() const { return _imageIcon; }
  void Build(const std::string&) override;

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imageIcon, _imgRankFrame;
  Engine::Ptr<Engine::Label> _textAmount;
  Engine::Ptr<Engine::SceneObject> _cover, _select, _badge, _imgRankPlusIcon, _imgLimitedDate;
  int _itemID = 0;
  Action _onClick;
  bool _isItemLimitedDateVisible = false;
};
