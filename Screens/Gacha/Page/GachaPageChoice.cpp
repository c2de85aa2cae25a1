#include "Screens/Gacha/Page/GachaPageChoice.h"

#include <ranges>

#include "Engine/Data/Find.h"
#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Gacha/GachaPayment.h"
#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/Page/GachaVideoPlayer.h"
#include "Screens/Gacha/Window/GachaUnitSelectWindow.h"
#include "Screens/GiftPack/Card/GiftPackTabbedWindow.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Unit/Skill/SkillInfoPopupWindow.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Payment/PaymentHandler.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using ItemId = AppConstData::Item::ItemId;

COMPONENT(GachaPageChoice)
FIELDS_IN(GachaPageChoice, GachaPageWithTarget, _buttonShop, _lockRootObjButtonShop, _rootViewItems,
          _txtGuaranteedCountdown, _txtDetailRemainingMainItemDraw, _txtNumRemainingMainItemDraw,
          _txtResetTime, _videoPlayer, _unitSkillView, _standardObjects, _limitedObjects, _viewItemCount,
          _viewItemScale)
REGISTER TemplateAddress(GachaPageBase::AddressOf(GachaConst::Category::CATEGORY_CHOICE), "GachaPageChoice");

static constexpr int SHOP = AppConstData::ContentRelease::ContentID::CONTENT_ID_GIFT_PACK;

bool GachaPageChoice::IsStandard() const {
  return FirstGacha().payment_item_id_sub == ItemId::STANDARD_CHOICE_GACHATICKET;
}
UserGachaChoice GachaPageChoice::UserRecord() const {
  auto record = UserData::Inst().USER_GACHA_CHOICE.Find(&UserGachaChoice::page_id, _mstGachaPage.page_id);
  return record ? *record : UserGachaChoice();
}
std::vector<int> GachaPageChoice::Candidates() const {
  std::vector<int> ids;
  for (auto& candidate : _selectableGachaChoiceGuaranteedList) ids.push_back(candidate.unit_id);
  return ids;
}
const MstGachaChoiceGuaranteed* GachaPageChoice::FindCandidate(int unitId) const {
  auto& all = _selectableGachaChoiceGuaranteedList;
  return FindBy(all, &MstGachaChoiceGuaranteed::unit_id, unitId);
}
int GachaPageChoice::GetGuaranteedCount(const MstGachaChoiceGuaranteed& candidate) const {
  return std::max(candidate.guaranteed_count - UserRecord().no_guaranteed_count, 1);
}
int GachaPageChoice::GetRemainingMainItemDrawCount() const {
  return std::max(_mstGachaChoice.day_main_item_count - UserRecord().last_day_main_item_count, 0);
}

Task<> GachaPageChoice::Init(Ptr<GachaSceneManager> gachaSceneManager, int pageID) {
  co_await GachaPageBase::Init(gachaSceneManager, pageID);
  for (auto& object : _standardObjects) object->SetActive(IsStandard());
  for (auto& object : _limitedObjects) object->SetActive(!IsStandard());
  co_await LoadData();
  if (auto* schedule = MasterData::Inst().MASTER_GACHA_SCHEDULE.Find(&MstGachaSchedule::page_id, pageID))
    _txtResetTime->text = Format("{0:yyyy/MM/dd HH:mm} まで", schedule->close_view);
  _lockRootObjButtonShop->SetActive(!ContentLock::IsOpen(SHOP));
  _buttonShop->OnlyOnClick(this, &GachaPageChoice::OpenTicketShop);
  UpdateUI();
}
Value::Map GachaPageChoice::ShopParameters() const {
  using enum GiftPackConst::GetDataType;
  return {{"page_id", _mstGachaPage.page_id},
          {"get_data_type", int(IsStandard() ? GACHA_CHOICE_STANDARD : GACHA_CHOICE_LIMITED)}};
}
Task<> GachaPageChoice::OpenTicketShop() {
  if (!ContentLock::Admit(SHOP)) co_return;
  const auto reply = co_await Server::Ask("GiftPack", "index", ShopParameters(), token());
  auto readLists = [](const APIResult& result) {
    std::vector<GiftPackListContentManager::GiftPackListContentData> lists;
    for (auto& list : result["GiftPackData"]["gacha_data"].Rows()) lists.emplace_back(list);
    return lists;
  };
  auto tellClosed = [] {
    Tell("購入失敗", GiftPackConst::OVER_CLOSE_TIME_ERROR_MESSAGE).Then(GachaSceneManager::ReloadScene);
  };
  ShowWindow<GiftPackTabbedWindow>(reply,
                                   {readLists, {this, &GachaPageChoice::BuyTickets}, {this, tellClosed}});
}
Task<> GachaPageChoice::BuyTickets(MstGiftPack pack, Map<int, int> choices,
                                   Ptr<GiftPackListContentManager> list) {
  const auto purchase = co_await PaymentHandler::RequestPurchase(pack, token(), ShopParameters(), choices);
  if (!purchase.IsBought()) co_return;
  GiftPackGifts::Present(purchase.Gifts);
  Common::Inst()->GlobalMenu()->UpdateView();
  GuildAPI::Inst().SetAPIResult(purchase.Result);
  UpdateUI();
  if (list) list->RefreshGiftPackList(purchase.Result);
}
Task<> GachaPageChoice::LoadData() {
  const auto reply =
      co_await Server::Change("Gacha", "getGachaChoiceData",
                              {{"gacha_category", _mstGachaPage.category}, {"pageId", _mstGachaPage.page_id}},
                              {.onError = GachaSceneManager::OnError})
          .With(token());
  _selectableGachaChoiceGuaranteedList =
      reply["MstSelectableGachaChoiceGuaranteedList"].Rows<MstGachaChoiceGuaranteed>();
  _mstGachaChoice = reply["MstGachaChoiceData"].As<MstGachaChoice>();
  if (IsStandard()) ShowPreviewItems(reply);
}
void GachaPageChoice::ShowPreviewItems(const APIResult& reply) {
  ItemIcon::Create(_rootViewItems, _viewItemScale)->Init(ItemId::FREE_GEM, reply["ViewItemGemAmount"].Or(0));
  for (int itemId : reply["ViewItemIdList"].Rows<int>() | std::views::take(_viewItemCount))
    ItemIcon::Create(_rootViewItems, _viewItemScale)->Init(itemId, 1);
}

void GachaPageChoice::UpdateUI() {
  GachaPageWithTarget::UpdateUI();
  _txtDetailRemainingMainItemDraw->text =
      Format("本日の{0}勧誘回数", GachaPayment{FirstGacha().payment_item_id_main}.ItemName());
  _txtNumRemainingMainItemDraw->text =
      Format("{0}/<alpha=#BF>{1}", GetRemainingMainItemDrawCount(), _mstGachaChoice.day_main_item_count);
  auto* target = FindCandidate(TargetUnitId());
  _txtGuaranteedCountdown->text = target ? std::to_string(GetGuaranteedCount(*target)) : "";
  if (!target) return;
  ShowTarget(target->unit_id);
  if (!IsStandard()) ShowSkills(target->unit_id);
}
void GachaPageChoice::ShowTarget(int unitId) {
  if (IsPlayingGachaSequence) return;
  if (std::ranges::count(_mstGachaPage.PickupUnitIds(), unitId))
    _videoPlayer->PlayAsync(unitId).Forget();
  else
    _videoPlayer->ShowPuppet(unitId);
}
void GachaPageChoice::ShowSkills(int unitId) {
  using namespace AppConstData::Unit;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) return;
  const Rank maxRank = MaxRank_Grade.GetOrDefault(unit->grade);
  auto explain = [](const MstUnit* unit, int rank, int level, int dormLevel, UnitSkill::SlotPtr slot,
                    int index) {
    const SkillInfoPopupWindow::WindowData data{unit, rank, level, dormLevel, index, slot};
    ShowWindow<SkillInfoPopupWindow>(data);
  };
  _unitSkillView->Init(unitId, int(maxRank), MaxLevel_RankDict.GetOrDefault(maxRank),
                       UnitSkillView::HIDE_INTERIOR_SKILL_LEVEL, explain);
}
void GachaPageChoice::OnStartGachaSequence() { _videoPlayer->Stop(); }
void GachaPageChoice::OnEndGachaSequence() {
  if (TargetUnitId()) ShowTarget(TargetUnitId());
}

void GachaPageChoice::SetUnitSelect() {
  ShowWindow<GachaUnitSelectWindow>(Candidates(), Action<int>(this, &GachaPageChoice::OnChosen),
                                    TargetUnitId(), _mstGachaPage.page_id);
}
// The draws made so far count for the new idol, too; she may need more or fewer of them.
void GachaPageChoice::OnChosen(int unitId) {
  const Action<> send(this, [this, unitId] {
    return SetSelectUnit(
        {{"pageId", _mstGachaPage.page_id}, {"lotId", FirstGacha().lot_id}, {"unitId", unitId}});
  });
  auto *before = FindCandidate(TargetUnitId()), *after = FindCandidate(unitId);
  if (!before || !after || before->guaranteed_count == after->guaranteed_count) return send();
  const CostConfirmWindow::WindowData question{
      .Message = "確定GETまでの回数が変更されます。\nよろしいですか？",
      .BeforeAmountText = std::to_string(GetGuaranteedCount(*before)),
      .AfterAmountText = std::to_string(GetGuaranteedCount(*after)),
      .AmountCaption = "確定GETまで",
      .ConsumeAction = send};
  ShowWindow<CostConfirmWindow, &CostConfirmWindow::SetView>(question);
}
