// Shows any reward. A tap opens the view that tells of it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/ItemIcon.h"

class GiftIcon : public Engine::Component, public Engine::SelfBuilt {
 public:
  FIELDS(_itemIcon)
  static Engine::Ptr<GiftIcon> Create(Engine::Ptr<Engine::SceneObject> parent);
  void Init(const GiftData& data, float iconScale);
  void SetButtonEnabled(bool isEnabled) { _itemIcon->SetButtonEnabled(isEnabled); }
  void SetOnClickEvent(std::function<void()> action) { _itemIcon->SetOnClickEvent(std::move(action)); }
  void ShowGrayoutView(bool isView) { _itemIcon->SetGrayoutView(isView); }
  void SetSelectIndicatorActive(bool isActive) { _itemIcon->SetSelectIndicatorActive(isActive); }
  Engine::Ptr<ItemIcon> GetItemIcon() const { return _itemIcon; }
  void Build(const std::string&) override;

 private:
  Engine::Ptr<ItemIcon> _itemIcon;
};
