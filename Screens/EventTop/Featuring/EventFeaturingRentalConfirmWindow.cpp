#include "Screens/EventTop/Featuring/EventFeaturingRentalConfirmWindow.h"

#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(EventFeaturingRentalConfirmWindow)
FIELDS_IN(EventFeaturingRentalConfirmWindow, VantorWindow, _giftIcon, _btnClose, _btnExecute)

static GiftData TrialIdol(int64_t eventUnitId, int fallbackUnitId) {
  auto unit = UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(eventUnitId);
  if (!unit) return {GiftData::GiftType::UNIT, fallbackUnitId, 1};
  return {GiftData::GiftType::UNIT, unit->unit_id, 1, unit->rank, unit->level};
}

void EventFeaturingRentalConfirmWindow::Init(const MstEventSampleUnit& record, Action<> onClick,
                                             Action<APIResult> resultAction) {
  if (MasterData::Inst().MASTER_UNIT_LIST.Contains(record.unit_id))
    _giftIcon->Init({GiftData::GiftType::UNIT, record.unit_id, 1}, IconSize::GIFT);
  _btnExecute->OnlyOnClick(this, [=, this] { return ActivateSampleUnit(record, onClick, resultAction); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
Task<> EventFeaturingRentalConfirmWindow::ActivateSampleUnit(MstEventSampleUnit record, Action<> onClick,
                                                             Action<APIResult> resultAction) {
  if (std::exchange(_isSent, true)) co_return;
  std::optional<APIResult> reply;
  Finally allowAgain([&] { _isSent = reply.has_value(); });
  reply = co_await Server::Change("EventSampleUnit", "activateSampleUnit",
                                  {{"event_id", record.event_id}, {"event_unit_id", record.event_unit_id}});
  resultAction(*reply);
  const int64_t eventUnitId = (*reply)["ActivateSampleUnitStatus"]["event_unit_id"].Or(int64_t(0));
  if (eventUnitId <= 0) co_return;
  auto onCloseReceived = [me = Ptr(this), onClick] {
    if (me) me->Close();
    onClick();
  };
  ShowRewards({.added = {TrialIdol(eventUnitId, record.unit_id)}},
              {.Title = "利用開始", .Message = "おためしアイドルを開始しました", .Grouping = false})
      .Then(onCloseReceived);
}
