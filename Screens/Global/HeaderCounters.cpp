/*
 * Puts a screen's own counters in place of the usual ones and brings those back later. ShowOnly
 * begins this and stores the items, which Refresh goes through at each change of the user data. An
 * empty list means that nothing was replaced.
 */
#include "Screens/Global/HeaderCounters.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenEnums.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

static Ptr<GlobalResourcesView> Counters() { return Common::Inst()->GlobalMenu()->ResourcesView; }

void HeaderCounters::ShowOnly(std::vector<AppConstData::Item::ItemId> items) {
  // However often ShowOnly is called, the two handlers are added once.
  if (!std::exchange(_isListening, true)) {
    UserData::Inst().Updated.Add(this, [this](UserDataChange) { Refresh(); });
    ScreenChanger::OnChangeGlobalSceneBegun.Add(this, [this](int, SceneChangeType type) {
      if (type != SceneChangeType::Add) Restore();  // a screen on top keeps them
    });
  }
  _items = std::move(items);
  auto counters = Counters();
  counters->EnableAllView(false);
  for (auto item : _items) {
    counters->AddView({.ItemId = item}).Forget();
    // AddView passes over an item that has a counter, which EnableAllView has just hidden, so it
    // is switched on here.
    counters->EnableView(true, item);
  }
  counters->object()->SetActive(true);
  Refresh();
}
void HeaderCounters::Hide() {
  Restore();
  Counters()->object()->SetActive(false);
}
void HeaderCounters::Refresh() const {
  for (auto item : _items) Counters()->UpdateView({.ItemId = item});
}
void HeaderCounters::Restore() {
  // The list is emptied in the same step, so a second call, or a scene change with nothing
  // replaced, leaves the header alone.
  if (!std::exchange(_items, {}).empty()) Counters()->ResetResourceView();
}
