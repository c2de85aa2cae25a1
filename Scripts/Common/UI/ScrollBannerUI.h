// An endless row of pages. It stops at whole pages, goes on by itself, and shows any number of banners with a
// few views: the owner fills a view whenever it shows another banner.
#pragma once
#include "Scripts/Common/UI/RowFiller.h"

class ScrollBannerUI : public Engine::Component, public Engine::DragHandler {
 public:
  // Default coasts and stops at the nearest page; ForceNext turns the page as soon as it is dragged by half.
  ENUM_IN_CLASS(MoveTypeEnum, Default, ForceNext)
  FIELDS(MoveType, _isAutoUpdate, AutoFocusStartValue, ChangeDuration, DisplayTime)
  using View = Engine::Ptr<Engine::Element>;
  Engine::Event<View, int> OnShowItem;
  Engine::Event<int> OnShowItemPager;  // the banner in the middle
  MoveTypeEnum MoveType = MoveTypeEnum::Default;
  float AutoFocusStartValue = 5;  // slower than so many units a frame it stops
  float ChangeDuration = 0.2f, DisplayTime = 5;

  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Vector2 itemSize, int objCount);  // once
  template <class Row, class Records, class Fill>
  void Show(Records records, Fill fill) {  // as `CachedVerticalList` does
    const int count = int(std::size(records));
    OnShowItem.Clear();
    OnShowItem.Add(this, RowFiller<Row>(std::move(records), std::move(fill)));
    SetItemCount(count);
  }
  void SetItemCount(int itemCount);
  void SetNotScroll() { _canScroll = false; }
  void FocusToNext() { FocusTo(_page + 1); }
  void FocusToPrev() { FocusTo(_page - 1); }
  void ResetScroll();

 protected:
  void OnTouch(const Engine::Pointer&) override;
  void OnBeginDrag(const Engine::Pointer&) override;
  void OnDrag(const Engine::Pointer& p) override;
  void OnEndDrag(const Engine::Pointer&) override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  struct BannerItem {
    View Trf;
    int Page = INT32_MIN;
  };
  void FocusTo(int page);
  void Place(bool isForced = false);
  std::vector<BannerItem> _itemList;
  Engine::Vector2 _itemSize;
  int _itemCount = 0, _pagerIndex = -1;
  int _page = 0;  // where it stands or is going; page 0 shows the first banner
  float _at = 0;  // in pages
  float _speed = 0, _nowChangeBannerTime = 0;
  bool _isAutoUpdate = true, _canScroll = true, _isHeld = false, _isCoasting = false, _hasTurned = false;
  Engine::Tween _focus;
};
