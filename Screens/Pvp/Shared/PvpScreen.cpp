#include "Screens/Pvp/Shared/PvpScreen.h"

#include "Libraries/Orrel/SceneTemplates/Core/SceneInstanceContainer.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

using namespace AppConstData::ContentRelease::ContentID;
static constexpr auto HEADER_COLOR = GlobalPanelTitleView::HeaderColorMode::FIELD;
static Ptr<PvpScreen> countersOwner;  // the next screen may have set them before the last one is gone

void PvpScreen::OpenPartyEdit(SceneParameters parameters) {
  parameters.SetValue("backCloseSceneEvent",
                      PartyEditSceneManager::Callback(Action<>(this, &PvpScreen::RestoreHeader)));
  PvpMatch::SetGuard(true);  // the party screen lowers it
  ScreenChanger::Current()->Add(ScreenName::PartyEdit, std::move(parameters));
}
void PvpScreen::EditParties(BattleConst::StageMode stageMode, const PvpMatch::Parties& parties,
                            OnSaved onSaved) {
  SceneParameters parameters{{"stage_mode", int(stageMode)}, {"is_save_only", true}};
  parameters.SetValue("user_party_list", parties);
  const OnSaved onEnd(this, [this, onSaved](const APIResult& reply) {
    onSaved(reply);
    return RestoreHeader();
  });
  parameters.SetValue("on_end", PartyEditSceneManager::OnReply(onEnd));
  OpenPartyEdit(std::move(parameters));
}
void PvpScreen::UpdateCounter(ItemId item, int64_t amount) {
  Common::Inst()->GlobalMenu()->ResourcesView->UpdateView({.ItemId = int(item), .Amount = amount});
}

void PvpScreen::Enter(std::string title, std::string helpKey) {
  _title = std::move(title);
  _helpKey = std::move(helpKey);
  Common::Inst()->GlobalMenu()->SlideOutUI();
  Common::Inst()->GlobalFooter()->SlideOutUI();
  SetPanelTitleView(_title, int(HEADER_COLOR));
}
void PvpScreen::SetupGlobalButtons() {
  Common::Inst()->GlobalMenu()->SetHelpButton([key = _helpKey] { InfoWindow::Create(key); });
}
void PvpScreen::ShowCounters(std::vector<GlobalResourcesView::ViewData> counters) {
  auto header = Common::Inst()->GlobalMenu()->ResourcesView;
  countersOwner = this;
  header->ResetResourceView();
  header->EnableAllView(false);
  header->EnableView(true, int(ItemId::FREE_GEM));
  UpdateCounter(ItemId::FREE_GEM);
  for (auto& counter : counters) header->AddView(std::move(counter), token()).Forget();
  header->object()->SetActive(true);
}
Task<> PvpScreen::RestoreHeader() {
  auto changer = ScreenChanger::Current();
  auto isEditorGone = [changer] {
    return !changer || std::ranges::count(changer->AliveSceneInstances(), int(ScreenName::PartyEdit),
                                          &SceneInstanceInfo::SceneID) == 0;
  };
  co_await Until(isEditorGone, token());
  Common::Inst()->GlobalMenu()->panelTitleView->Show({_title, HEADER_COLOR}, true, true);
  SetupGlobalButtons();
}
void PvpScreen::InitSkipCheck(const Ptr<CheckBoxButton>& check) {
  std::function<void()> onLocked;
  if (!ContentLock::IsOpen(CONTENT_ID_PVP_LIVE_SKIP))
    onLocked = [] { ContentLock::Explain(CONTENT_ID_PVP_LIVE_SKIP); };
  check->Initialize(false, onLocked);
}
Task<> PvpScreen::OpenMarket(int category, ScreenName from) {
  return ScreenFlows::Open(ScreenName::Market, {{"marketCategory", category}, {"sceneID", int(from)}});
}
Task<> PvpScreen::GoBack(ScreenName fallback) { return ScreenFlows::GoBack(fallback); }
void PvpScreen::OnDestroy() {
  if (!Common::HasInstance() || countersOwner) return;
  if (auto menu = Common::Inst()->GlobalMenu()) menu->ResourcesView->ResetResourceView();
}
