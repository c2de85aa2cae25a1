#include "Scripts/Common/Window/AcquirableRewardWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/AcquirableRewardWindowL.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

void AcquirableRewardWindowSwitcher::Create(const Gifts& giftDataList, std::string title, bool isReceived) {
  Gifts merged = GiftData::MergeSameGift(giftDataList);
  if (int(merged.size()) <= LIMIT_GIFT_COUNT_DISPLAYED)
    CreateWindowS(std::move(merged), std::move(title), isReceived);
  else
    CreateWindowL(std::move(merged), std::move(title), isReceived);
}
void AcquirableRewardWindowSwitcher::CreateWindowS(Gifts gifts, std::string title, bool isReceived) {
  ShowWindow<AcquirableRewardWindowS>(std::move(gifts), std::move(title), isReceived);
}
void AcquirableRewardWindowSwitcher::CreateWindowL(Gifts gifts, std::string title, bool isReceived) {
  ShowWindow<AcquirableRewardWindowL>(std::move(gifts), std::move(title), isReceived);
}
