/*
 * Keeps the counters in a map by item id, each a clone of a hidden template. InitAsync adds the
 * three defaults, screens add others through AddView, and ResetResourceView goes back to the
 * defaults. The stored ViewData also holds the pointer to its counter, which the data passed to
 * UpdateView may lack, so an update takes over single values and does not replace the entry.
 */
#include "Screens/Global/GlobalResourcesView.h"

#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GlobalResourcesView)
FIELDS_IN(GlobalResourcesView, Component, _currencyViewRoot, _currencyView)

using ItemId = AppConstData::Item::ItemId;
static constexpr ItemId DEFAULTS[] = {ItemId::FREE_GEM, ItemId::UNIT_EXPERIENCE, ItemId::GOLD};

Task<> GlobalResourcesView::InitAsync() {
  std::vector<Task<>> all;
  for (auto id : DEFAULTS) {
    // Zero is given on purpose, as the default would be OWNED; UpdateGlobalResourceView passes
    // that later.
    ViewData data{.ItemId = id, .Amount = 0};
    if (id == ItemId::FREE_GEM) data.OnClickPlusButton = [] { OpenGemShop().Forget(); };
    all.push_back(AddView(std::move(data)));
  }
  return WhenAll(std::move(all));
}
GlobalResourcesView::ViewData* GlobalResourcesView::Find(int itemId) {
  // An unknown id is logged as a warning and gives null, so the result has to be tested before
  // use.
  auto* found = _currencyViewDataDict.Find(itemId);
  if (!found) Log::Write(LogType::WARNING, "指定されているItemIdは初期化されてない or 指定できません");
  return found;
}
Task<> GlobalResourcesView::AddView(ViewData data, Token, bool setupView) {
  // An id that has a counter is passed over, so callers may add it again without asking. With
  // setupView a new counter is built regardless.
  if (!setupView && _currencyViewDataDict.Find(data.ItemId)) co_return;
  auto view = _currencyView->object()->Clone(_currencyViewRoot)->Get<::CurrencyView>();
  view->object()->SetActive(true);
  data.CurrencyView = view;
  CurrencyViewExtensions::SetItemAmount(view, data.ItemId, data.Amount);
  view->SetPlusButton(data.OnClickPlusButton);
  CurrencyViewExtensions::SetViewEventByItem(view, data.ItemId);
  view->SetGrayOutPlusButton(data.ShowGrayOut, data.OnClickGrayoutPlusButton);
  view->SetItemIcon(data.ItemId);
  _currencyViewDataDict.Set(data.ItemId, std::move(data));
}
void GlobalResourcesView::UpdateView(const ViewData& data) {
  auto* view = Find(data.ItemId);
  if (!view) return;
  // Only the amount is stored. The grey state goes straight to the counter, and data that leaves
  // it out passes false; the normal plus action stays as AddView set it.
  view->Amount = data.Amount;
  CurrencyViewExtensions::SetItemAmount(view->CurrencyView, data.ItemId, data.Amount);
  view->CurrencyView->SetGrayOutPlusButton(data.ShowGrayOut, data.OnClickGrayoutPlusButton);
}
void GlobalResourcesView::EnableView(bool isEnable, int itemId) {
  if (auto* view = Find(itemId)) view->CurrencyView->object()->SetActive(isEnable);
}
void GlobalResourcesView::EnableAllView(bool isEnable) {
  for (auto& [id, view] : _currencyViewDataDict) view.CurrencyView->object()->SetActive(isEnable);
}
void GlobalResourcesView::UpdateGlobalResourceView() {
  for (auto id : DEFAULTS) UpdateView({.ItemId = id});
}
void GlobalResourcesView::ResetResourceView() {
  // The survivors are gathered in a second map, so that the first does not change while it is
  // walked through.
  Map<int, ViewData> kept;
  for (auto& [id, view] : _currencyViewDataDict)
    if (std::ranges::find(DEFAULTS, ItemId(id)) == std::end(DEFAULTS))
      view.CurrencyView->object()->Destroy();
    else
      kept.Set(id, view);
  _currencyViewDataDict = std::move(kept);
  // HeaderCounters switches all counters off before it shows its own, so the kept ones have to be
  // switched on again.
  EnableAllView(true);
}
Ptr<CurrencyView> GlobalResourcesView::GetCurrencyView(int itemId) {
  auto* view = Find(itemId);
  return view ? view->CurrencyView : nullptr;
}
Task<> GlobalResourcesView::OpenGemShop() {
  return OpenShop(int(GiftPackConst::MenuEnum::INDEX_NORMAL), int(GiftPackConst::NormalMenuEnum::INDEX_GEM));
}
Task<> GlobalResourcesView::OpenShop(int menuIndex, int subIndex) {
  // A shop that is not admitted ends the call here, before header and footer slide out.
  if (!ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_GIFT_PACK)) co_return;
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  co_await ScreenFlows::Open(ScreenName::GiftPack, {{GiftPackConst::SelectMenuKey, menuIndex},
                                                    {GiftPackConst::SelectSubMenuKey, subIndex}});
}
