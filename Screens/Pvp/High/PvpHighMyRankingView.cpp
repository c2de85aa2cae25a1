#include "Screens/Pvp/High/PvpHighMyRankingView.h"

#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

FIELDS_IN(PvpHighMyRankingView, Component, _rootMyRank, _trfNoneRanking, _trfRankingIn, _textRanking,
          _skeleton, _stands, _skeletonScaleValue)

void PvpHighMyRankingView::Init() {
  _rootMyRank->SetActive(false);
  _skeleton->Construct({}, _skeletonScaleValue);
  _skeleton->Show(UserData::Inst().USER_STATUS->favorite_unit_id, SimpleUiSkeletonView::SD_MOTION_STEP_S)
      .Forget();
}
void PvpHighMyRankingView::UpdateView(int ranking, int leagueRank, bool isShowMyRank) {
  _rootMyRank->SetActive(isShowMyRank);
  _rootMyRank->SetParent(_stands[std::clamp(leagueRank, 1, int(_stands.size())) - 1]);
  _trfNoneRanking->SetActive(ranking < 1);
  _trfRankingIn->SetActive(ranking > 0);
  _textRanking->text = std::to_string(ranking);
}
