#include "Screens/Global/GlobalResourcesView.h"

#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"

using namespace Engine;

using ItemId = AppConstData::Item::ItemId;
static constexpr ItemId DEFAULTS[] = {ItemId::FREE_GEM, ItemId::UNIT_EXPERIENCE, ItemId::GOLD};

Task<> GlobalResourcesView::InitAsync() {
  std::vector<Task<>> all;
  for (auto id : DEFAULTS) {
    ViewData data{.ItemId = int(id), .Amount = 0};
    if (id == ItemId::FREE_GEM) data.OnClickPlusButton = [] { OpenGemShop().Forget(); };
    all.push_back(AddView(std::move(data)));
  }
  return WhenAll(std::move(all));
}
GlobalResourcesView::ViewData* GlobalResourcesView::Find(int itemId) {
  auto* found = currencyViewDataDict.Find(itemId);
  if (!found) Log::Write(LogType::WARNING, "指定されているItemIdは初期化されてない or 指定できません");
  return found;
}
Task<> GlobalResourcesView::AddView(ViewData data, Token, bool setupView) {
  if (!setupView && currencyViewDataDict.Find(data.ItemId)) co_return;
  auto view = SceneObject::Create("CurrencyView", currencyViewRoot)->Add<::CurrencyView>();
  BuildOwnLook(view, "");
  data.CurrencyView = view;
  CurrencyViewExtensions::SetItemAmount(view, data.ItemId, data.Amount);
  view->SetPlusButton(data.OnClickPlusButton);
  CurrencyViewExtensions::SetViewEventByItem(view, data.ItemId);
  view->SetGrayOutPlusButton(data.ShowGrayOut, data.OnClickGrayoutPlusButton);
  view->SetItemIcon(data.ItemId);
  currencyViewDataDict.Set(data.ItemId, std::move(data));
}
void GlobalResourcesView::UpdateView(const ViewData& data) {
  auto* view = Find(data.ItemId);
  if (!view) return;
  view->Amount = data.Amount;
  CurrencyViewExtensions::SetItemAmount(view->CurrencyView, data.ItemId, data.Amount);
  view->CurrencyView->SetGrayOutPlusButton(data.ShowGrayOut, data.OnClickGrayoutPlusButton);
}
void GlobalResourcesView::EnableView(bool isEnable, int itemId) {
  if (auto* view = Find(itemId)) view->CurrencyView->object()->SetActive(isEnable);
}
void GlobalResourcesView::EnableAllView(bool isEnable) {
  for (auto& [id, view] : currencyViewDataDict) view.CurrencyView->object()->SetActive(isEnable);
}
void GlobalResourcesView::UpdateGlobalResourceView() {
  for (auto id : DEFAULTS) UpdateView({.ItemId = int(id)});
}
void GlobalResourcesView::ResetResourceView() {
  Map<int, ViewData> kept;
  for (auto& [id, view] : currencyViewDataDict)
    if (std::ranges::find(DEFAULTS, ItemId(id)) == std::end(DEFAULTS))
      view.CurrencyView->object()->Destroy();
    else
      kept.Set(id, view);
  currencyViewDataDict = std::move(kept);
  EnableAllView(true);
}
Ptr<CurrencyView> GlobalResourcesView::GetCurrencyView(int itemId) const {
  auto* view = const_cast<GlobalResourcesView*>(this)->Find(itemId);
  return view ? view->CurrencyView : nullptr;
}
Task<> GlobalResourcesView::OpenGemShop() {
  constexpr int SHOP = AppConstData::ContentRelease::ContentID::CONTENT_ID_GIFT_PACK;
  if (!UserContentRelease::IsContentRelease(SHOP)) {
    MiniMessageWindow::Create(UserContentRelease::GetConditionContentRelease(SHOP));
    co_return;
  }
  if (!GlobalFooter::CanShow(ScreenName::GiftPack)) co_return;
  auto hub = Common::Inst();
  hub->GlobalFooter()->SlideOutUI();
  hub->GlobalMenu()->SlideOutUI();
  co_await GlobalFooter::OpenStacked(ScreenName::GiftPack,
                                     {{"SelectGiftPackMenu", 5}, {"SelectGiftPackSubMenu", 6}});
}
Ptr<GlobalResourcesView> GlobalResourcesView::Build(Ptr<SceneObject> parent) {
  auto row = Make::Line("Resources", parent, Direction::ROW, 14);
  row->along = Place::END;
  auto place = row->Get<Element>();
  place->SetAnchors(1, 1, 1, 1);
  place->pivot = {1, 1};
  place->position = {-22, -18};
  place->size = {1000, 60};
  auto view = row->object()->Add<GlobalResourcesView>();
  view->currencyViewRoot = row->object();
  return view;
}
