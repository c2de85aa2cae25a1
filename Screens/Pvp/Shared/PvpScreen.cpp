#include "Screens/Pvp/Shared/PvpScreen.h"

#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

using namespace AppConstData::ContentRelease::ContentID;

void PvpScreen::EditParties(BattleConst::StageMode stageMode, const PvpMatch::Parties& parties,
                            OnSaved onSaved) {
  OpenPartyEdit({.battle = {.mode = stageMode}, .parties = parties, .savesOnly = true, .onEnd = onSaved})
      .Forget();
}
void PvpScreen::UpdateCounter(ItemId item, int64_t amount) {
  Common::Inst()->GlobalMenu()->ResourcesView->UpdateView({.ItemId = item, .Amount = amount});
}

void PvpScreen::Enter(std::string title, std::string helpKey) {
  _helpKey = std::move(helpKey);
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  SetPanelTitleView(std::move(title), HeaderColorMode::FIELD);
}
void PvpScreen::SetupGlobalButtons() {
  Common::Inst()->GlobalMenu()->SetHelpButton([key = _helpKey] { ShowWindow<InfoWindow>(key); });
}
void PvpScreen::ShowCounters(std::vector<GlobalResourcesView::ViewData> counters) {
  auto header = Common::Inst()->GlobalMenu()->ResourcesView;
  header->ResetResourceView();
  header->EnableAllView(false);
  header->EnableView(true, ItemId::FREE_GEM);
  UpdateCounter(ItemId::FREE_GEM);
  for (auto& counter : counters) header->AddView(std::move(counter), token()).Forget();
  header->object()->SetActive(true);
}
void PvpScreen::InitSkipCheck(const Ptr<CheckBoxButton>& check) {
  std::function<void()> onLocked;
  if (!ContentLock::IsOpen(CONTENT_ID_PVP_LIVE_SKIP))
    onLocked = [] { ContentLock::Explain(CONTENT_ID_PVP_LIVE_SKIP); };
  check->Initialize(false, onLocked);
}
Task<> PvpScreen::GoBack(ScreenName fallback) { return ScreenFlows::GoBack(fallback); }
