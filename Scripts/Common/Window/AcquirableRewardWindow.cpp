#include "Scripts/Common/Window/AcquirableRewardWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/AcquirableRewardWindowS.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

static void Open(WindowName name, std::vector<GiftData> gifts, std::string title, bool isReceived) {
  ShowWindow<AcquirableRewardWindowS>(
      name, [=](Ptr<AcquirableRewardWindowS> window) { window->InitView(gifts, title, isReceived); });
}

void AcquirableRewardWindowSwitcher::Create(const Gifts& giftDataList, std::string title, bool isReceived) {
  Gifts merged = GiftData::MergeSameGift(giftDataList);
  if (int(merged.size()) <= LIMIT_GIFT_COUNT_DISPLAYED)
    CreateWindowS(std::move(merged), std::move(title), isReceived);
  else
    CreateWindowL(std::move(merged), std::move(title), isReceived);
}
void AcquirableRewardWindowSwitcher::CreateWindowS(Gifts gifts, std::string title, bool isReceived) {
  Open(WindowName::ACQUIRABLE_REWARD_S_WINDOW, std::move(gifts), std::move(title), isReceived);
}
void AcquirableRewardWindowSwitcher::CreateWindowL(Gifts gifts, std::string title, bool isReceived) {
  Open(WindowName::ACQUIRABLE_REWARD_L_WINDOW, std::move(gifts), std::move(title), isReceived);
}
