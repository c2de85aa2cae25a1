/*
 * Holds what the event pages share: their own copy of the event's master row, the period shown by
 * the screen's limit timer, and the help button and item counters in the global header. The screen
 * hands over the parent data before anything else is called, because the timer and the event ID
 * are both reached through it. A page that is switched off clears its header entries again.
 */
#include "Screens/EventTop/EventContentsBase.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventLimitTimer.h"
#include "Screens/EventTop/EventMessages.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserEvent.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"

using namespace Engine;

static Ptr<GlobalResourcesView> Counters() { return Common::Inst()->GlobalMenu()->ResourcesView; }

std::string EventContentsBase::AddressOf(int eventType) {
  return Format(EVENT_CONTENT_TEMPLATE_FILE_PATH, eventType);
}

void EventContentsBase::SetEventContentsParentData(std::shared_ptr<EventContentsParentData> parentData) {
  ParentData = std::move(parentData);
  // Copied, because the parent data is one object for all pages and later describes whichever page
  // is shown last; this page must keep its own event.
  _mstEventTop = ParentData->MstEventTop;
  ParentData->EventTopScene->Params()->SetValue(EventTopConst::SceneParamKey, EventId());
}
void EventContentsBase::EndInitialize() {
  if (ParentData->OnFirstSetUp) ParentData->OnFirstSetUp();
}
// When the whole screen goes, the header may belong to the next one already.
void EventContentsBase::OnDisable() {
  if (!ParentData || !ParentData->EventTopScene || !ParentData->EventTopScene->object()->activeInTree())
    return;
  // Reached only while the screen itself is still active, as when another page takes over: this
  // page's counters and help button must not stay behind.
  Counters()->EnableAllView(false);
  Common::Inst()->GlobalMenu()->HideHelpButton();
}
bool EventContentsBase::IsOver() const { return ServerTimeKeeper::Inst().IsCheckOver(_mstEventTop.close); }
void EventContentsBase::ReloadEventTopButton() { ParentData->EventTopScene->ReloadEventTopButton(); }

Ptr<EventLimitTimer> EventContentsBase::LimitTimer() const { return ParentData->EventTopScene->LimitTimer(); }
void EventContentsBase::ShowTimeUntilClose(const std::string& title) {
  LimitTimer()->SetOverrideTextTitle(title, title, title);
  // The timer reads its two limits as the ends of the open time and of the extension. Between open
  // and close it is therefore in ExtensionTime and counts down to close, and IsOpenTime is false;
  // the same title for all three states hides this from the player.
  LimitTimer()->Init(_mstEventTop.open, _mstEventTop.close);
}
void EventContentsBase::ShowPeriodFrom(DateTime startDate, int openDay, int extensionDay) {
  // With a start on 10 May, openDay 7 and extensionDay 3, the open time ends as 17 May begins and
  // the extension as 20 May begins.
  LimitTimer()->Init(startDate.AddDays(openDay), startDate.AddDays(openDay + extensionDay));
}
std::optional<DateTime> EventContentsBase::StartDate() const {
  auto status = UserEventStatus::GetStatus(EventId());
  // The time of day is dropped, so periods counted from this date change at midnight and not at
  // the hour at which the player joined.
  return status ? std::optional(status->create_time.Date()) : std::nullopt;
}
bool EventContentsBase::IsOpenTime() const {
  return LimitTimer()->GetCurrentState() == EventLimitTimer::TimerState::OpenTime;
}
bool EventContentsBase::AdmitWhileRunning() const { return EventMessages::AdmitWhileRunning(*LimitTimer()); }

void EventContentsBase::ShowPicture(Ptr<Image> image, const char* addressFormat) const {
  ImageAttach::Load(image, ImageAttach::Hide::NONE, Format(addressFormat, EventId()));
}
void EventContentsBase::ShowHelp(std::string infoName) {
  Common::Inst()->GlobalMenu()->SetHelpButton([infoName] { ShowWindow<InfoWindow>(infoName); });
}
void EventContentsBase::ShowCounters(std::initializer_list<AppConstData::Item::ItemId> items) {
  Counters()->EnableAllView(false);
  for (auto item : items) Counters()->EnableView(true, item);
}
void EventContentsBase::AddCounter(int itemId, Action<> onPlus) {
  // An ID of 0 or less means that there is no item to count; UpdateCounter skips it in the same
  // way.
  if (itemId <= 0) return;
  GlobalResourcesView::ViewData view{.ItemId = itemId};
  if (onPlus) view.OnClickPlusButton = onPlus;
  Counters()->AddView(std::move(view)).Forget();
  Counters()->EnableView(true, itemId);
  UpdateCounter(itemId);
}
void EventContentsBase::UpdateCounter(int itemId) {
  if (itemId > 0) Counters()->UpdateView({.ItemId = itemId});
}

Task<> EventContentsBase::PlayTutorial(MstContentTutorial tutorial) {
  // The window waits for the server's answer, so it does not open if the page goes in the
  // meantime.
  co_await Server::Change("Home", "setContentProgressDone", {{"idList", std::to_string(tutorial.content_id)}})
      .With(token());
  ShowWindow<ImageTutorialWindow>(tutorial);
}
