/*
 * Runs the guest idol's page and keeps the state from which its top and exchange halves draw. Init
 * selects the top tab, reads the parent's reply and sets up the rest of the page. ConvertAPIData
 * also receives the reply to an exchange; it stores the parts and then calls UpdateUI, which shows
 * the half of the current tab and redraws only that one.
 */
#include "Screens/EventTop/UnitExchange/EventUnitExchange.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/Featuring/EventIdolTalk.h"
#include "Screens/EventTop/UnitExchange/EventUnitExchangePage.h"
#include "Screens/EventTop/UnitExchange/EventUnitExchangeTopPage.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(EventUnitExchange)
FIELDS_IN(EventUnitExchange, EventContentsBase, _topPage, _exchangePage, _toggleTab, _talk, _unitLogo,
          _btnCollaboBanner)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::UnitExchange),
                         "EventUnitExchange");

static constexpr int TOP_PAGE = 0;

void EventUnitExchange::OnCreate() {
  // Both halves read their state through this pointer, so it has to be set before their first
  // UpdateUI.
  _topPage->SelfAwake(Ptr(this));
  _exchangePage->SelfAwake(Ptr(this));
  // Redraws from the stored state, without a new request.
  _toggleTab->OnChangeTab = [this](int) { UpdateUI(); };
}
void EventUnitExchange::Init() {
  // Comes before the reply is read, because the UpdateUI inside ConvertAPIData goes by the current
  // tab.
  _toggleTab->SetTabSelect(TOP_PAGE);
  ConvertAPIData(ParentData->APIResult);
  ShowTimeUntilClose("期限");
  ShowCounters({AppConstData::Item::ItemId::FREE_GEM});
  ShowHelp("EventUnitExchange");
  SetCollaboBanner();
  _talk->SetUnitView(_info.Serifs);
  ImageAttach::Load(_unitLogo, ImageAttach::Hide::OBJECT,
                    _info.Serifs.empty() ? "" : _info.MstEventInfoData.logo_image_path);
  if (_info.MstEventInfoData.is_first_time && _info.Tutorial) PlayTutorial(*_info.Tutorial).Forget();
  EndInitialize();
}
void EventUnitExchange::ConvertAPIData(const APIResult& apiResult) {
  const auto master = apiResult["MasterData"];
  _info.Read(apiResult, "ContentTutorialEventUnitExchange");
  ReadReply(master, {{"GiftPackEventCategory", _giftPackEventCategory},
                     {"MstEventUnitExchange", _rules},
                     {"MstEventUnitExchangeGiftSet", _giftSetList}});
  ReadReply(apiResult["UnitExchange"], {"UserEventUnitExchange", _status});
  // Follows the reads above, since the halves draw from _info, _rules, _status and the gift sets.
  UpdateUI();
  ReloadEventTopButton();
}
void EventUnitExchange::UpdateUI() {
  const bool isTop = _toggleTab->CurrentTabIndex() == TOP_PAGE;
  _topPage->object()->SetActive(isTop);
  _exchangePage->object()->SetActive(!isTop);
  isTop ? _topPage->UpdateUI() : _exchangePage->UpdateUI();
}
void EventUnitExchange::SetCollaboBanner() {
  const auto& info = _info.MstEventInfoData;
  _btnCollaboBanner->object()->SetActive(!info.collabo_banner_path.empty());
  ImageAttach::Load(_btnCollaboBanner->Get<Image>(), ImageAttach::Hide::NONE, info.collabo_banner_path);
  // The handler keeps its own copy of the address, as info refers to _info, which a later reply
  // overwrites.
  _btnCollaboBanner->OnlyOnClick(this, [url = info.collabo_url] {
    if (!url.empty()) SocialConnectUtil::OpenExternalSite(url);
  });
}

const MstItem* EventUnitExchange::Jewel() const {
  // The loop does not stop at a match, so of two jewels among the rewards the later one wins. With
  // none the result is null, which callers have to test.
  const MstItem* jewel = nullptr;
  for (auto& gift : _giftSetList.All(&MstEventUnitExchangeGiftSet::gift_type, int(GiftData::GiftType::ITEM)))
    if (auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(gift.gift_id); item && item->IsMemoryJewel())
      jewel = item;
  return jewel;
}
bool EventUnitExchange::IsOpenExchange() const {
  // Here "over" means open: the exchange begins once the server's time has passed the start date.
  return ServerTimeKeeper::Inst().IsCheckOver(_rules.exchange_start_date);
}
