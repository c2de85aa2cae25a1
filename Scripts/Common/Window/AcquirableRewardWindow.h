// Shows what something grants, before or after it has been received. The switcher chooses the layout by the
// count.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

struct AcquirableRewardWindowSwitcher {
  static constexpr int LIMIT_GIFT_COUNT_DISPLAYED = 10;
  using Gifts = std::vector<GiftData>;
  static void Create(const Gifts& giftDataList, std::string title, bool isReceived);
  static void CreateWindowS(Gifts giftDataList, std::string title, bool isReceived);
  static void CreateWindowL(Gifts giftDataList, std::string title, bool isReceived);
};

class AcquirableRewardWindowS : public VantorWindow {
 public:
  HAS_FIELDS
  void InitView(const std::vector<GiftData>& giftDataList, std::string title, bool isReceived);

 private:
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _rootGift;
  Engine::Ptr<Engine::Button> _btnClose;
};

class AcquirableRewardWindowL : public VantorWindow {
 public:
  static constexpr int LIMIT_GIFT_COUNT_DISPLAYED_NOT_SCROLL = 28;
  HAS_FIELDS
  void InitView(const std::vector<GiftData>& giftDataList, std::string title, bool isReceived);

 private:
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _rootGift, _rootGiftScroll;
  Engine::Ptr<Engine::Button> _btnClose;
};
