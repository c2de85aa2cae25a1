/*
 * Runs the page that pays rewards for collected idols. OnCreate wires the links and the gauge's
 * receive event; Init reads the parent's reply and draws the page from it. A claim comes from a
 * gauge item through the gauge to ReceiveReward, whose reply goes through the same ConvertAPIData
 * before the gauge is drawn again.
 */
#include "Screens/EventTop/UnitCollect/EventUnitCollect.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/UnitCollect/EventUnitCollectGauge.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(EventUnitCollect)
FIELDS_IN(EventUnitCollect, EventContentsBase, _btnSceneChangeGacha, _btnSceneChangeUnitRankUp,
          _btnSceneChangeMarket, _btnSceneChangeShop, _eventUnitCollectGauge, _objEventClose,
          _textEventDescriptionList, _imageBG)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::UnitCollect),
                         "EventUnitCollect");

void EventUnitCollect::OnCreate() {
  _btnSceneChangeGacha->OnlyOnClick(this, [] { EventLinks::Open(ScreenName::Gacha); });
  _btnSceneChangeUnitRankUp->OnlyOnClick(this, [] { EventLinks::Open(ScreenName::UnitRankUp); });
  _btnSceneChangeMarket->OnlyOnClick(this, [] { EventLinks::Open(ScreenName::Market); });
  _btnSceneChangeShop->OnlyOnClick(this, [] {
    EventLinks::Open(ScreenName::GiftPack,
                     {{GiftPackConst::SelectMenuKey, int(GiftPackConst::MenuEnum::INDEX_MEMORY)}});
  });
  _eventUnitCollectGauge->OnClickReceive.Add(this, &EventUnitCollect::ReceiveReward);
}
void EventUnitCollect::Init() {
  ConvertAPIData(ParentData->APIResult);
  // Guards the dereference of _usrEventCollect further down. Without a record or without rewards
  // the gauge is hidden and the rest is skipped, but EndInitialize is still called.
  const bool hasRecords = _usrEventCollect && !_rewardList.empty();
  _eventUnitCollectGauge->object()->SetActive(hasRecords);
  if (!hasRecords) return EndInitialize();

  // Without a start date the period is counted from the server's current day.
  ShowPeriodFrom(StartDate().value_or(ServerTimeKeeper::Inst().Today()), _openDay, _extensionDay);
  _objEventClose->SetActive(!IsOpenTime());
  ShowHelp("EventUnitCollect");
  _eventUnitCollectGauge->Init(_rewardList, *_usrEventCollect);
  SetEventDescription();
  ShowPicture(_imageBG, ITEM_COLLECTION_IMAGE_PATH);
  EndInitialize();
}
void EventUnitCollect::ConvertAPIData(const APIResult& reply) {
  // The master data is optional in a reply: when it is absent, the rewards and day counts read
  // earlier stay as they are, while the user's record is read from each reply.
  if (reply.ContainsKey("MasterData")) {
    const auto master = reply["MasterData"];
    ReadReply(master, {"MstEventUnitCollectRewardSet", _rewardList});
    // The gauge needs ascending thresholds, and a reward's number is its place in this order plus
    // one. Rewards for 5, 1 and 3 idols get the numbers 3, 1 and 2.
    SortBy(_rewardList, &MstEventUnitCollectRewardSet::need_unit_count);
    _openDay = master["OpenDay"].Or(0);
    _extensionDay = master["ExtensionDay"].Or(0);
  }
  ReadReply(reply["UserData"], {"UserEventUnitCollect", _usrEventCollect});
}
void EventUnitCollect::SetEventDescription() {
  auto lines = Split(MstEvent().description, "\n", false);
  // Gives each label exactly one line: with four labels, two lines leave the last two labels
  // empty, and a fifth line is dropped.
  lines.resize(_textEventDescriptionList.size());
  for (size_t i = 0; i < lines.size(); ++i) _textEventDescriptionList[i]->text = lines[i];
}
Task<> EventUnitCollect::ReceiveReward(int rewardNumber) {
  if (!AdmitWhileRunning()) co_return;
  const auto grant = co_await EventRequest::Claim("EventUnitCollect", "getReward",
                                                  {{"event_id", EventId()}, {"reward_id", rewardNumber}})
                         .With(token());
  // The record must be renewed before the gauge is drawn from it, or the claimed reward would
  // still look open.
  ConvertAPIData(grant.reply);
  ReloadEventTopButton();
  _eventUnitCollectGauge->Init(_rewardList, *_usrEventCollect);
  grant.OpenWindows("受取完了");
}
