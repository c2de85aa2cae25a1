#include "Screens/Pvp/Normal/PvpResultContentBase.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Pvp/Shared/PvpStanding.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

FIELDS_IN(PvpResultContentBase, Component, _txtBeforeRankingValue, _txtAfterRankingValue,
          _txtBeforePointValue, _txtAfterPointValue, _txtStaticBeforeRanking, _txtStaticAfterRanking,
          _emptyRewardTextObj, _textEmptyOnReplay, BtnNext)

static constexpr int TEXT_DIFF_POINT_SIZE = 24;

PvpMatch::ResultProcs PvpResultContentBase::Procs(bool isSkip, Action<> onSkipped) {
  auto show = [isSkip, onSkipped](const char* address, ScreenName screen) {
    return [address, screen, isSkip, onSkipped](APIResult reply, Ptr<SceneObject> parent) -> Task<> {
      PvpMatch::SetGuard(false);
      if (parent)
        PvpMatch::AddResultPanel(address, parent)
            ->Get<PvpResultContentBase>()
            ->Setup(int(screen), reply, isSkip);
      if (isSkip) onSkipped();
      co_return;
    };
  };
  return {show("ScreenPrefab/Pvp/Prefab/PvpResultWinContent.prefab", ScreenName::BattleResultWin),
          show("ScreenPrefab/Pvp/Prefab/PvpResultLoseContent.prefab", ScreenName::BattleResultLose)};
}
void PvpResultContentBase::Setup(int sceneID, const APIResult& apiResult, bool isSkip) {
  SetRankView(apiResult["BeforeRanking"].Or(0), apiResult["AfterRanking"].Or(0));
  SetPointView(apiResult["BeforePoint"].Or(0), apiResult["AfterPoint"].Or(0));
  _textEmptyOnReplay->SetActive(BattleSeries::IsReplay());
  BtnNext->OnlyOnClick(this, [sceneID, isSkip] { PvpMatch::LeaveResult(sceneID, isSkip, ScreenName::Pvp); });
}
void PvpResultContentBase::ShowNoReward() { _emptyRewardTextObj->SetActive(!BattleSeries::IsReplay()); }
void PvpResultContentBase::SetRankView(int before, int after) {
  PvpStanding::ShowRank(_txtBeforeRankingValue, _txtStaticBeforeRanking, before);
  PvpStanding::ShowRank(_txtAfterRankingValue, _txtStaticAfterRanking, after);
  PvpStanding::ColorChange(_txtAfterRankingValue, PvpStanding::CompareRanks(before, after));
}
void PvpResultContentBase::SetPointView(int before, int after) {
  const int gain = after - before;
  _txtBeforePointValue->text = std::to_string(before);
  _txtAfterPointValue->text =
      gain < 1 ? std::to_string(after) : Format("{0}<size={1}>(+{2})", after, TEXT_DIFF_POINT_SIZE, gain);
  PvpStanding::ColorChange(_txtAfterPointValue, gain);
}
