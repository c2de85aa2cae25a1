// Base of the page of an event. The screen makes it once and calls `Init` whenever its tab is chosen, each
// time with a fresh reply; a new page holds the screen until it calls `EndInitialize`.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/EventConst.h"

class EventLimitTimer;
class EventTopSceneManager;

// What the screen hands to its pages. There is one for all of them: it tells of the page that was shown last.
struct EventContentsParentData {
  Engine::Ptr<EventTopSceneManager> EventTopScene;
  ::MstEventTop MstEventTop;
  ::APIResult APIResult;  // already merged into the master data and the player's
  std::function<void()> OnFirstSetUp;
};

class EventContentsBase : public Engine::Component {
 public:
  static constexpr const char* EVENT_CONTENT_TEMPLATE_FILE_PATH =
      "EventScreen/eventtop/content_prefab/EventTop_Contents_{0}.prefab";
  // Kinds of events that are known by number only.
  static constexpr int TYPE_SAMPLE_DUNGEON = 14, TYPE_GACHA_TICKET_CAMPAIGN = 15, TYPE_CHEERING = 16;
  // A page says which kind it serves:
  //   REGISTER TemplateAddress(EventContentsBase::AddressOf(type), "ItsClass");
  static std::string AddressOf(int eventType);
  static std::string AddressOf(EventTopConst::EventType eventType) { return AddressOf(int(eventType)); }

  std::shared_ptr<EventContentsParentData> ParentData;
  void SetEventContentsParentData(std::shared_ptr<EventContentsParentData> parentData);
  virtual void Init() = 0;
  void EndInitialize();

  const MstEventTop& MstEvent() const { return _mstEventTop; }  // its own, whichever page is shown
  int EventId() const { return _mstEventTop.event_id; }
  bool IsOver() const;
  void ReloadEventTopButton();

 protected:
  void OnDisable() override;

  Engine::Ptr<EventLimitTimer> LimitTimer() const;
  void ShowTimeUntilClose(const std::string& title);
  // For events that each player begins on a day of his own.
  void ShowPeriodFrom(Engine::DateTime startDate, int openDay, int extensionDay);
  std::optional<Engine::DateTime> StartDate() const;  // none while the player takes no part
  bool IsOpenTime() const;
  bool AdmitWhileRunning() const;  // tells the player when the period is over

  void ShowPicture(Engine::Ptr<Engine::Image> image, const char* addressFormat) const;
  void ShowHelp(std::string infoName);
  void ShowCounters(std::initializer_list<AppConstData::Item::ItemId> items);  // and no others
  void AddCounter(int itemId, Engine::Action<> onPlus = {});
  void UpdateCounter(int itemId);
  // On the player's first visit: marks it as seen, then shows it.
  Engine::Task<> PlayTutorial(MstContentTutorial tutorial);

 private:
  MstEventTop _mstEventTop;
};
