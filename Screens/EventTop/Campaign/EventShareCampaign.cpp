#include "Screens/EventTop/Campaign/EventShareCampaign.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(EventShareCampaign)
FIELDS_IN(EventShareCampaign, EventContentsBase, _imageBG, _buttonTwitter)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::UnitShare),
                         "EventShareCampaign");

void EventShareCampaign::Init() {
  ShowPicture(_imageBG, "EventScreen/ShareCampaign/event_top_img_{0}.png");
  _buttonTwitter->OnlyOnClick(this, [] { SocialConnectUtil::OpenOfficialSNS(); });
  ShowCounters({AppConstData::Item::ItemId::FREE_GEM});
  ShowHelp("EventShareCampaign");
  EndInitialize();
}
