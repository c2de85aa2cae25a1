/*
 * Lists the bands with their rewards and shows the player's own band apart, or _noMyDataUI when
 * the rank is below 1.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalRankingRewardWindow.h"

#include "Screens/PvpSurvival/Window/PvpSurvivalRankingRewardItem.h"

using namespace Engine;

COMPONENT(PvpSurvivalRankingRewardWindow)
FIELDS_IN(PvpSurvivalRankingRewardWindow, PvpListWindow, _noMyDataUI, _myBand)

void PvpSurvivalRankingRewardWindow::Init(int myRank, const Table<MstPvpSurvivalReward>& rewards,
                                          const Table<MstPvpSurvivalRankingReward>& bands) {
  ShowRows<PvpSurvivalRankingRewardItem>(bands, rewards);
  _noMyDataUI->SetActive(myRank < 1);
  _myBand->object()->SetActive(myRank >= 1);
  // Both ends belong to the band, so rank 10 is within 4 to 10.
  auto own = std::ranges::find_if(
      bands, [=](auto& band) { return band.ranking_upper <= myRank && myRank <= band.ranking_lower; });
  // A rank outside the bands gets a band of just itself, so its plate still shows.
  _myBand->Init(own != bands.end()
                    ? *own
                    : MstPvpSurvivalRankingReward{.ranking_upper = myRank, .ranking_lower = myRank},
                rewards);
}
