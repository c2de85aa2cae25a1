/*
 * Fills the beginner event's line from a server reply, or hides the whole object when the reply
 * names no event. Both buttons lead to the same event page and differ only in the day they open,
 * which is read from the reply during `Init` and kept in each button's handler.
 */
#include "Screens/Home/Side/HomeEventBeginnerInfo.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

FIELDS_IN(HomeEventBeginnerInfo, Component, _textInfo, _giftIcon, _btnMissionInfo, _btnReward)

static constexpr int NO_EVENT = -1, LONGEST_TEXT = 15;

std::string HomeEventBeginnerInfo::Shortened(const std::string& text) {
  // A text of 15 stays whole; one of 16 is cut to 15 and gets the ellipsis.
  return LengthOf(text) > LONGEST_TEXT ? Cut(text, 0, LONGEST_TEXT) + "…" : text;
}
void HomeEventBeginnerInfo::Init(const APIResult& info) {
  const int eventId = info["EventId"].Or(NO_EVENT);
  object()->SetActive(eventId != NO_EVENT);
  if (eventId == NO_EVENT) return;
  _textInfo->text = Shortened(info["Text"].Or(""));
  const GiftData gift(info["GiftData"]);
  // An amount of zero counts as no gift: the icon is hidden and not initialised.
  _giftIcon->object()->SetActive(gift.Amount > 0);
  if (gift.Amount > 0) _giftIcon->Init(gift, IconSize::DOT);

  // The helper takes `info` by reference and is used only within `Init`. The click handler
  // outlives that, so it holds copies of the event id and day.
  auto leadTo = [&](Ptr<Button> button, const char* dayKey) {
    button->OnlyOnClick(this,
                        [this, eventId, day = info[dayKey].Or(0)] { return SendToEventScene(eventId, day); });
  };
  leadTo(_btnMissionInfo, "TabDay");
  leadTo(_btnReward, "RewardTabDay");
  _btnReward->object()->SetActive(info["CanGetReward"].Or(false));
}
Task<> HomeEventBeginnerInfo::SendToEventScene(int eventId, int tabDay) {
  co_await ScreenFlows::Open(ScreenName::EventTop,
                             {{EventTopConst::SceneParamKey, eventId}, {"TabDay", tabDay}});
  SoundManager::Inst()->PlayButtonSE();
}
