/*
 * Fills the panel that closes a jack with the coin before and after, an icon for each gift and the
 * button that leaves the battle. The win and the lose prefab are registered for the same
 * component, so one Setup serves both.
 */
#include "Screens/PvpSurvival/PvpSurvivalResultContentBase.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(PvpSurvivalResultContentBase)
FIELDS_IN(PvpSurvivalResultContentBase, Component, _btnNext, _txtBeforeCoinValue, _txtAfterCoinValue,
          _rootResult, _rootReward, _rewardNotShowObj, _iconScale)

REGISTER TemplateAddress("ScreenPrefab/PvpSurvival/Prefab/BattleResult/PvpSurvivalBattleWinContent.prefab",
                         "PvpSurvivalResultContentBase");
REGISTER TemplateAddress("ScreenPrefab/PvpSurvival/Prefab/BattleResult/PvpSurvivalBattleLoseContent.prefab",
                         "PvpSurvivalResultContentBase");

void PvpSurvivalResultContentBase::Setup(const APIResult& finishReply) {
  _btnNext->OnlyOnClick(
      this, [] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::PvpSurvival); });
  // A nil reply hides the whole result part, while the button above stays bound so that the player
  // can still leave.
  _rootResult->SetActive(!finishReply.IsNil());
  // An amount that the reply lacks is shown as 0.
  _txtBeforeCoinValue->text =
      VantorTextFormat::ToRoundedItemAmountText(finishReply["before_coin"].Or(int64_t(0)));
  _txtAfterCoinValue->text =
      VantorTextFormat::ToRoundedItemAmountText(finishReply["after_coin"].Or(int64_t(0)));
  const auto gifts = finishReply["gift_list"].Rows<GiftData>();
  // Stands in for the icons when there are no gifts. The loop below only adds icons, so Setup is
  // meant to run once for a panel.
  _rewardNotShowObj->SetActive(gifts.empty());
  for (auto& gift : gifts) GiftIcon::Create(_rootReward)->Init(gift, _iconScale);
}
