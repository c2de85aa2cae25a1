#include "Screens/GiftPack/Vip/VipWindow.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenEnums.h"
#include "Screens/GiftPack/Vip/VipDetailItem.h"
#include "Screens/GiftPack/Vip/VipProgress.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalUserInfoView.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/TabMenuButton.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/VipIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserVipGiftReceive.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Utils/ScrollRectExtensions.h"

using namespace Engine;
using AppConstData::ContentRelease::ContentID::CONTENT_ID_GIFT_PACK;

COMPONENT(VipWindow)
FIELDS_IN(VipWindow, VantorWindow, _vipIcon, _gauge, _textLevelPoint, _textNextPoint, _textNowPoint,
          _textDetailTitle, _tabScroll, _detailScroll, _rewardScroll, _tabTemplate, _detailTemplate,
          _rewardRoot, _shopGrayOut, _buttonInfo, _buttonReceive, _buttonShop)

static constexpr const char* NEW_MARK = "{NewIcon}";

static int PlayerLevel() { return UserData::Inst().USER_STATUS->vip_level; }

static const MstVipLevel* RecordOf(int level) {
  return MstVipLevel::getDataByLevel(level, MasterData::Inst().MASTER_VIP_LEVEL_LIST);
}

static std::vector<GiftData> GiftsOf(int level) {
  std::vector<GiftData> gifts;
  if (auto* record = RecordOf(level))
    for (auto& gift : MasterData::Inst().MASTER_VIP_LEVEL_GIFT_SET.All(&MstVipLevelGiftSet::gift_set_id,
                                                                       record->gift_set_id))
      gifts.emplace_back(GiftData::GiftType(gift.gift_type), gift.gift_id, gift.amount, gift.detail_id_1,
                         gift.detail_id_2);
  return gifts;
}

static bool IsReceived(int level) {
  auto claim = UserData::Inst().USER_VIP_GIFT_RECEIVE_LIST.Find(level);
  return claim && claim->is_receive == 1;
}

static bool CanReceive(int level) {
  return level <= PlayerLevel() && !IsReceived(level) && !GiftsOf(level).empty();
}

Task<> VipWindow::Prepare(Token token) {
  co_await Server::Change("GiftPack", "openVipWindow").With(token);
  _buttonInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("Vip"); });
  _buttonReceive->OnlyOnClick(this, [this] { return AddVipReward(_nowDisplayLevel); });
  _buttonShop->OnlyOnClick(this, [this] { return OnClickShop(); });
  _shopGrayOut->SetActive(!ContentLock::IsOpen(CONTENT_ID_GIFT_PACK));
  SetBaseInfo();
  SetNavigationTabs();
  Common::Inst()->GlobalMenu()->UpdateView();
  SetScreen(std::max(PlayerLevel(), MIN_LEVEL));
  Get<Element>()->LayOut();
  ScrollRectExtensions::ScrollItemToCenterY(_tabScroll,
                                            _tabMenuButtonDic.At(_nowDisplayLevel)->Get<Element>());
}

void VipWindow::SetBaseInfo() {
  const auto progress = VipProgress::OfPlayer();
  _vipIcon->SetVipImage(PlayerLevel());
  _textNextPoint->text = std::to_string(progress.Missing());
  _textNowPoint->text = Format("{0}<color=#6E647DBF>/{1}</color>", progress.point, progress.nextLevelPoint);
  _textLevelPoint->text = std::to_string(progress.levelPoint);
  _gauge->fillAmount = progress.Ratio();
}

void VipWindow::SetNavigationTabs() {
  const auto* furthest = RecordOf(PlayerLevel() + MAX_MARGIN_LEVEL);  // or that of the table's last level
  const int last = std::max({MIN_LEVEL, PlayerLevel(), furthest ? furthest->level : 0});
  for (int level = MIN_LEVEL; level <= last; ++level) {
    auto tab = _tabMenuButtonDic.Add(level, CopyView(_tabTemplate));
    tab->Construct();
    tab->SetText(Format("VIP{0}", level));
    tab->Button()->OnlyOnClick(this, [this, level] { SetScreen(level); });
  }
}

void VipWindow::SetScreen(int displayLevel) {
  _nowDisplayLevel = displayLevel;
  for (auto& [level, tab] : _tabMenuButtonDic) {
    tab->SetOn(level == displayLevel);
    tab->SetBadge(CanReceive(level));
  }
  _textDetailTitle->text = Format("VIP{0}特典", displayLevel);
  _buttonReceive->interactable = CanReceive(displayLevel);
  ShowGifts();
  if (auto* record = RecordOf(displayLevel)) ShowPerks(record->detail_text);
}

void VipWindow::ShowGifts() {
  using enum GiftData::GiftType;
  _rewardRoot->DestroyChildren();
  for (auto& gift : GiftsOf(_nowDisplayLevel)) {
    if (gift.Type == FAVORITE_ICON_FRAME || gift.Type == BADGE || gift.Type == TYPE_SELECT_BOX ||
        gift.Type == VIP_POINT)
      continue;
    auto icon = GiftIcon::Create(_rewardRoot);
    icon->InitSpecifyUnitDetailRankAndLevel(gift, IconSize::GOODS);
    icon->SetSelectIndicatorActive(IsReceived(_nowDisplayLevel));
  }
  _rewardScroll->SetHorizontalNormalizedPosition(0);
}

void VipWindow::ShowPerks(const std::string& detailText) {
  _details.HideAll();
  for (auto& perk : SplitAtBlanks(WithLineBreaks(detailText)))
    _details.Next(_detailTemplate)->Init(Replace(perk, NEW_MARK, ""), perk.contains(NEW_MARK));
  _detailScroll->SetVerticalNormalizedPosition(1);
}

Task<> VipWindow::AddVipReward(int vipLevel) {
  const auto idolsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  const APIResult reply =
      co_await Server::Change("GiftPack", "addVipReward", {{"vip_level", vipLevel}}).With(token());
  auto [added, sent, newIdols] = GrantedBy(reply, idolsBefore);
  ShowRewards({.added = added, .sent = sent, .newUnits = newIdols});
  _onReceiveReward();
  Common::Inst()->GlobalMenu()->UpdateView();
  Common::Inst()->GlobalMenu()->UserInfoView->SwitchActivateAttentionVip();
  SetBaseInfo();
  SetScreen(_nowDisplayLevel);
}

Task<> VipWindow::OnClickShop() {
  if (!ContentLock::IsOpen(CONTENT_ID_GIFT_PACK))
    Tell("確認", UserContentRelease::GetConditionContentRelease(CONTENT_ID_GIFT_PACK));
  else if (ScreenChanger::Current())
    co_await ScreenFlows::Reopen(ScreenName::GiftPack);
}
