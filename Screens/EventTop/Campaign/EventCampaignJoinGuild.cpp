/*
 * Shows the reward for joining a guild and lets the player claim it. Init draws the picture and
 * the first gift from the parent's reply, then leaves the receive button to UpdateUI. That method
 * looks the event status up anew at each call, so it is run again after a claim.
 */
#include "Screens/EventTop/Campaign/EventCampaignJoinGuild.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserEvent.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(EventCampaignJoinGuild)
FIELDS_IN(EventCampaignJoinGuild, EventContentsBase, _imageBG, _itemIcon, _buttonGuild, _buttonInfo,
          _buttonReceive, _textButtonReceieve)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::CampaignEventType12),
                         "EventCampaignJoinGuild");

static constexpr const char *TEXT_RECEIVE = "受取", *TEXT_RECEIVED = "受取済";

void EventCampaignJoinGuild::Init() {
  ShowPicture(_imageBG, "EventScreen/JoinGuild/event_top_img_{0}.png");
  const auto rewards = ParentData->APIResult["EventCampaign"]["GiftList"].Rows<GiftData>();
  // Only the first gift is shown. With an empty list both the icon and the info button are hidden,
  // and ShowReward is not called.
  _itemIcon->object()->SetActive(!rewards.empty());
  _buttonInfo->object()->SetActive(!rewards.empty() && EventLinks::IsMemory(rewards.front().ID));
  if (!rewards.empty()) ShowReward(rewards.front());
  UpdateUI();
  _buttonReceive->OnlyOnClick(this, &EventCampaignJoinGuild::OnReceiveReward);
  // A player without a group is led to the search for one.
  _buttonGuild->OnlyOnClick(this, [] { EventLinks::Follow("Guild"); });
  ShowHelp("EventCampaignJoinGuild");
  EndInitialize();
}
void EventCampaignJoinGuild::ShowReward(const GiftData& reward) {
  _itemIcon->Init(reward.ID, reward.Amount);
  _itemIcon->SetDescriptionEvent();
  // The ID is copied, because the reward lives in a local list of Init that is gone when the
  // button is pressed.
  _buttonInfo->OnlyOnClick(this, [itemId = reward.ID] { EventLinks::OpenMemoryOfItem(itemId); });
}
void EventCampaignJoinGuild::UpdateUI() {
  auto status = UserEventStatus::GetStatus(EventId());
  // Without a status record the button stays disabled and keeps the plain receive text; only a
  // closed status reads as received.
  _buttonReceive->interactable = status && status->IsStatsOpenOn();
  _textButtonReceieve->text = status && status->IsStatsClose() ? TEXT_RECEIVED : TEXT_RECEIVE;
}
Task<> EventCampaignJoinGuild::OnReceiveReward() {
  const auto grant =
      co_await EventRequest::Claim("EventTop", "receiveEventCampaignJoinGuild", {{"event_id", EventId()}})
          .With(token());
  grant.OpenWindows();
  // Comes after the awaited claim, as the status read before it would still offer the reward.
  UpdateUI();
  ReloadEventTopButton();
}
