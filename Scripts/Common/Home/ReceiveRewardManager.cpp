/*
 * Shows new idols one after another on their own screen and then opens the reward dialogs.
 * `Introduce` fetches the lines of all the idols, then adds a screen for each and waits until it
 * reports its end. `Receive` runs that first and opens the dialogs afterwards. The public members
 * only pass their arguments on by value, so the running tasks hold their own copies.
 */
#include "Scripts/Common/Home/ReceiveRewardManager.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Const/UnitSerifConst.h"

using namespace Engine;

// The members are no coroutines: callers drop the manager at once.
static Task<> Introduce(ReceiveRewardManager::Gifts idols, ReceiveRewardManager::Next onClose) {
  auto hub = Common::Inst();
  std::vector<std::string> ids;
  for (auto& idol : idols) ids.push_back(std::to_string(idol.ID));
  // One request serves all idols, with their ids joined as in "3,7".
  auto reply = co_await hub->NetManager->LoadAsync(
      "UnitSerif", "getSerif",
      {{"unit_id", Join(",", ids)}, {"serif_type", int(UnitSerifConst::SerifType::NEW_UNIT_SEQUENSE)}},
      hub->token());
  auto changer = ScreenChanger::Current();
  const bool hasScreen =
      ScreenNameToPathConverter::Exists(ScreenName::NewUnitSequence);
  // Without a screen changer or without the sequence screen nothing is shown, yet the code below
  // the loop still runs and calls `onClose`.
  for (size_t i = 0; changer && hasScreen && i < idols.size(); ++i) {
    auto& idol = idols[i];
    SceneParameters parameters{{"unitID", idol.ID}, {"rank", idol.DetailID1}, {"level", idol.DetailID2}};
    // The reply holds the lines of all idols together, so they are matched by `unit_id`. An idol
    // without a row gets neither `serif` nor `voice_path` among her parameters.
    for (auto& line : reply.GetNestResultList("MstUnitSerif"))
      if (line.GetValue("unit_id", 0) == idol.ID)
        for (auto* key : {"serif", "voice_path"}) parameters.SetValue(key, line.GetValue(key, ""));
    // The screen sets this through `onEnd`; the callback holds its own copy. The wait at the end
    // of the loop body keeps the next idol back until then.
    Completion<> seen(hub.get());
    parameters.SetValue("onEnd", std::function<void()>([seen] { seen.Set(); }));
    auto opening = changer->Add(ScreenName::NewUnitSequence, std::move(parameters));
    co_await Until([opening] { return opening->IsInstantiateFinished(); }, hub->token());
    // The one before stays until the next is there, so that nothing shows between them.
    if (i > 0) changer->Remove(ScreenName::NewUnitSequence);
    hub->RefreshCameraList();
    co_await seen;
  }
  // The loop removes only predecessors, so the last screen is still up here. For two idols the
  // order is: add first, add second, remove one, remove the other.
  if (changer && hasScreen) changer->Remove(ScreenName::NewUnitSequence);
  hub->RefreshCameraList();
  if (onClose) onClose();
}
static Task<> Receive(ReceiveRewardManager::Gifts added, ReceiveRewardManager::Gifts sent,
                      ReceiveRewardManager::Gifts idols, std::string title,
                      ReceiveRewardManager::Next onClose) {
  if (!idols.empty()) try {
      // `Introduce` gets no callback here, since `onClose` belongs to the dialogs that follow.
      co_await Introduce(std::move(idols), {});
    } catch (const Cancelled&) {  // their lines were dropped: what was received is told all the same
      // If `Common` itself is gone there is nothing left to show dialogs with, so the cancellation
      // goes on to the caller.
      if (!Common::HasInstance()) throw;
    }
  GiftData::OpenAddAndSendGiftWindow(std::move(added), std::move(sent), ReceiveWindow::SIZE_S,
                                     std::move(title), std::move(onClose));
}

Task<> ReceiveRewardManager::ReceiveNewUnits(Gifts idols, Next onClose) const {
  return Introduce(std::move(idols), std::move(onClose));
}
Task<> ReceiveRewardManager::PlayNewUnitSequences(Gifts idols, Next onClose) const {
  // An empty list ends here without a request and without calling `onClose`.
  if (idols.empty()) return {};
  return Introduce(std::move(idols), std::move(onClose));
}
Task<> ReceiveRewardManager::ReceiveReward(Gifts added, Gifts sent, Gifts idols, std::string title,
                                           Next onClose) const {
  return Receive(std::move(added), std::move(sent), std::move(idols), std::move(title), std::move(onClose));
}
