#include "Scripts/Common/Reward/ReceiveRewardManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Const/UnitSerifConst.h"

using namespace Engine;

static SceneParameters ParametersOf(const GiftData& idol, const APIResult& lines) {
  SceneParameters parameters{{"unitID", idol.ID}, {"rank", idol.DetailID1}, {"level", idol.DetailID2}};
  for (auto& line : lines["MstUnitSerif"].Rows())
    if (line["unit_id"].Or(0) == idol.ID)
      for (auto* key : {"serif", "voice_path"}) parameters.SetValue(key, line[key].Or(""));
  return parameters;
}

// The window that has brought the idol, such as the bag, stays open meanwhile.
static void RaiseAboveWindows(Ptr<ScreenInstance> presentation) {
  auto canvas = presentation->object()->GetInChildren<Canvas>();
  canvas->overrideSorting = true;
  canvas->sortingLayer = SortingLayerID::MAIN;
  canvas->sortingOrder = WindowConstData::CanvasLayer::FADE - 1;
}

Task<> ReceiveRewardManager::PlayNewUnitSequences(std::vector<GiftData> idols) {
  if (idols.empty()) co_return;
  auto hub = Common::Inst();
  const Token token = hub->SessionToken();  // it outlasts the screen that has asked for it
  std::vector<int> ids;
  for (auto& idol : idols) ids.push_back(idol.ID);
  const auto lines = co_await Server::Ask(
      "UnitSerif", "getSerif",
      {{"unit_id", Join(",", ids)}, {"serif_type", int(UnitSerifConst::SerifType::NEW_UNIT_SEQUENSE)}},
      token);
  if (auto changer = ScreenChanger::Current()) {
    const BackKeyOffScope noBackKey;  // it would leave the screen, and the list of rewards would never come
    for (bool isFirst = true; auto& idol : idols) {
      const Completion<> begun(nullptr), seen(nullptr);
      auto parameters = ParametersOf(idol, lines);
      parameters.SetValue("onBegin", std::function<void()>([begun] { begun.Set(); }));
      parameters.SetValue("onEnd", std::function<void()>([seen] { seen.Set(); }));
      auto opening = changer->Add(ScreenName::NewUnitSequence, std::move(parameters));
      co_await opening->AwaitInstantiateFinished(token);
      RaiseAboveWindows(opening->SceneInstance());
      // The one before stays until the next can be seen, so that nothing shows between them.
      co_await begun.With(token);
      if (!std::exchange(isFirst, false)) changer->Remove(ScreenName::NewUnitSequence);
      hub->RefreshCameraList();
      co_await seen.With(token);
    }
    changer->Remove(ScreenName::NewUnitSequence);
  }
  hub->RefreshCameraList();
}
