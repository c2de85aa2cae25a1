/*
 * Shows the result of a chronicle boss battle. The static coroutine loads the prefab, clones it
 * under the given parent and passes the damage, the best damage and the record flag from the reply
 * to the clone, whose button leads back to the event screen.
 */
#include "Screens/EventTop/EventChronicle/EventChronicleResultWinContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(EventChronicleResultWinContent)
FIELDS_IN(EventChronicleResultWinContent, Component, _textDamage, _textDamageMax, _objNewRecord, _buttonNext)
REGISTER TemplateAddress(EventChronicleResultWinContent::Address, "EventChronicleResultWinContent");

Task<> EventChronicleResultWinContent::Show(int eventID, APIResult reply, Ptr<SceneObject> parent) {
  if (!parent) co_return;
  // Bound to the parent's token, so nothing is cloned into a parent that has gone while the asset
  // was loading.
  const auto origin =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(Address, parent->token());
  const auto content = origin->Clone(parent);
  content->SetActive(true);
  // A field that the reply lacks counts as 0, which shows "0" for the damage and hides the
  // new-record mark.
  content->Get<EventChronicleResultWinContent>()->Setup(eventID, reply["Damage"].Or(int64_t(0)),
                                                        reply["DamageMax"].Or(int64_t(0)),
                                                        reply["IsNewRecord"].Or(0) != 0);
}
void EventChronicleResultWinContent::Setup(int eventID, int64_t damage, int64_t damageMax, bool isNewRecord) {
  _textDamage->text = Format("{0:#,0}", damage);
  _textDamageMax->text = Format("{0:#,0}", damageMax);
  _objNewRecord->SetActive(isNewRecord);
  _buttonNext->OnlyOnClick(this, [eventID] {
    return ScreenFlows::Open(ScreenName::EventTop, {{EventTopConst::SceneParamKey, eventID}},
                             ScreenFlows::How::Single);
  });
}
