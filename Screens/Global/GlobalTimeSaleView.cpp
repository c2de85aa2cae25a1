#include "Screens/Global/GlobalTimeSaleView.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Utils/IntervalEvent.h"

using namespace Engine;

GlobalTimeSaleView::~GlobalTimeSaleView() = default;
void GlobalTimeSaleView::Construct() {
  _btnTimeSale->OnlyOnClick(this, [this] { OnClickTimeSale(); });
}
void GlobalTimeSaleView::OnClickTimeSale() {
  if (!_timeSaleDataList.empty())
    Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN,
                                                      WindowName::GIFT_PACK_TIME_SALE_WINDOW);
}
void GlobalTimeSaleView::UpdateTimeSaleData(const APIResult& result) {
  _timeSaleDataList.clear();
  for (auto& pack : result.GetNestResultList("TimeSaleData")) _timeSaleDataList.emplace_back(pack);
  std::ranges::stable_sort(_timeSaleDataList, std::greater(), &MstGiftPack::priority);
  InitTimeSale();
}
void GlobalTimeSaleView::InitTimeSale() {
  const DateTime now = ServerTimeKeeper::Inst().Now();
  _timeSaleEndTime = now;
  for (auto& pack : _timeSaleDataList) {
    const DateTime close = pack.GetValue<DateTime>("sale_close_time", now);
    if (close > now && (_timeSaleEndTime == now || close < _timeSaleEndTime)) _timeSaleEndTime = close;
  }
  const bool isOpen = _timeSaleEndTime != now;
  if (!isOpen) _timeSaleDataList.clear();
  OnShowTimeSale(isOpen);
  object()->SetActive(isOpen);
  _tick = nullptr;
  if (!isOpen) return;
  UpdateTimeSaleView();
  _tick = std::make_unique<IntervalEvent>(0.5f, object(), false, Clock::UNSCALED);
  _tick->OnIntervalAction = [this] { UpdateTimeSaleView(); };
  _tick->StartInterval();
  _tick->StartSubscribe();
}
void GlobalTimeSaleView::UpdateTimeSaleView() {
  if (!object()->active()) return;
  const TimeSpan left = _timeSaleEndTime - ServerTimeKeeper::Inst().Now();
  if (left <= TimeSpan()) {
    // The tick that runs this must not be replaced while it does: the next frame takes up the next sale.
    _saleLeftTime->text = "00:00:00";
    return Start(this,
                 [this]() -> Task<> {
                   co_await NextFrame(token());
                   InitTimeSale();
                 })
        .Forget();
  }
  const int seconds = int(left.TotalSeconds()), hours = seconds / 3600;
  const char* head = "<size=20><color=#FAFAFABF>終了まで</size></color> ";
  _saleLeftTime->text =
      head + (hours > 24 ? Format("{0:D2}日 {1:D2}:{2:D2}", hours / 24, hours % 24, seconds / 60 % 60)
                         : Format("{0:D2}:{1:D2}:{2:D2}", hours, seconds / 60 % 60, seconds % 60));
}
Ptr<GlobalTimeSaleView> GlobalTimeSaleView::Build(Ptr<SceneObject> parent) {
  auto plate = Make::Box("TimeSale", parent, BoxStyle::Flat({70, 50, 100, 225}, 26), {336, 52});
  auto place = plate->Get<Element>();
  place->SetAnchors(1, 1, 1, 1);
  place->pivot = {1, 1};
  place->position = {-22, -388};
  auto view = plate->object()->Add<GlobalTimeSaleView>();
  view->_btnTimeSale = plate->object()->Add<Button>();
  view->_saleLeftTime =
      Make::Text("SaleLeftTime", plate->object(), "",
                 {.size = 28, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  view->_saleLeftTime->Get<Element>()->Fill();
  view->_saleLeftTime->raycastTarget = false;
  plate->object()->SetActive(false);
  return view;
}

void GlobalKeepGachaView::Initialize() {
  _btnKeepGacha->object()->SetActive(false);
  _btnKeepGacha->OnlyOnClick(this, [] {
    Common::Inst()->SceneChanger->ChangeSceneFromLocal("KeepGacha", 0.1f, true, true);
    SoundManager::Inst()->PlayButtonSE();
  });
}
void GlobalKeepGachaView::SetKeepGachaView(int openKeepGachaID, int keepGachaCount) {
  _btnKeepGacha->object()->SetActive(openKeepGachaID > 0);
  _txtKeepGachaCount->text = Format("あと{0}回", keepGachaCount);
  _txtKeepGachaCount->object()->parent()->SetActive(keepGachaCount > 0);
}
Ptr<GlobalKeepGachaView> GlobalKeepGachaView::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("KeepGacha", parent, {226, 64});
  root->SetAnchors(1, 1, 1, 1);
  root->pivot = {1, 1};
  root->position = {-22, -450};
  auto view = root->object()->Add<GlobalKeepGachaView>();
  view->_btnKeepGacha = Make::Button("ButtonKeepGacha", root->object(), "キープガチャ", Make::Face::MINT);
  view->_btnKeepGacha->Get<Element>()->Fill();
  auto plate =
      Make::Box("Count", view->_btnKeepGacha->object(), BoxStyle::Flat({240, 50, 80}, 14), {110, 30});
  plate->Get<Element>()->loose = true;
  plate->Get<Element>()->SetAnchors(1, 1, 1, 1);
  plate->Get<Element>()->position = {-40, 0};
  plate->raycastTarget = false;
  view->_txtKeepGachaCount =
      Make::Text("Text", plate->object(), "",
                 {.size = 20, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  view->_txtKeepGachaCount->Get<Element>()->Fill();
  return view;
}
