#include "Scripts/Common/Window/AcquirableRewardWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(AcquirableRewardWindowS)
COMPONENT(AcquirableRewardWindowL)
FIELDS_IN(AcquirableRewardWindowS, VantorWindow, _textTitle, _rootGift, _btnClose)
FIELDS_IN(AcquirableRewardWindowL, VantorWindow, _textTitle, _rootGift, _rootGiftScroll, _btnClose)

void AcquirableRewardWindowSwitcher::Create(const Gifts& giftDataList, std::string title, bool isReceived) {
  auto merged = GiftData::MergeSameGift(giftDataList);
  int(merged.size()) <= LIMIT_GIFT_COUNT_DISPLAYED
      ? CreateWindowS(std::move(merged), std::move(title), isReceived)
      : CreateWindowL(std::move(merged), std::move(title), isReceived);
}
template <class W>
static void Open(WindowName name, std::vector<GiftData> gifts, std::string title, bool isReceived) {
  Common::Inst()->WindowManager->Open<W>(LayerName::MAIN, name,
                                         [=](Ptr<W> w) { w->InitView(gifts, title, isReceived); });
}
void AcquirableRewardWindowSwitcher::CreateWindowS(Gifts gifts, std::string title, bool isReceived) {
  Open<AcquirableRewardWindowS>(WindowName::ACQUIRABLE_REWARD_S_WINDOW, std::move(gifts), std::move(title),
                                isReceived);
}
void AcquirableRewardWindowSwitcher::CreateWindowL(Gifts gifts, std::string title, bool isReceived) {
  Open<AcquirableRewardWindowL>(WindowName::ACQUIRABLE_REWARD_L_WINDOW, std::move(gifts), std::move(title),
                                isReceived);
}

static void Fill(Ptr<SceneObject> root, const std::vector<GiftData>& gifts, bool isReceived) {
  for (auto& gift : gifts) {
    auto icon = GiftIcon::Create(root);
    icon->Init(gift, .728f);
    icon->SetSelectIndicatorActive(isReceived);
  }
  root->SetActive(true);
}
void AcquirableRewardWindowS::InitView(const std::vector<GiftData>& gifts, std::string title,
                                       bool isReceived) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _textTitle->text = std::move(title);
  Fill(_rootGift, gifts, isReceived);
}
void AcquirableRewardWindowL::InitView(const std::vector<GiftData>& gifts, std::string title,
                                       bool isReceived) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _textTitle->text = std::move(title);
  Fill(int(gifts.size()) < LIMIT_GIFT_COUNT_DISPLAYED_NOT_SCROLL ? _rootGift : _rootGiftScroll, gifts,
       isReceived);
}
