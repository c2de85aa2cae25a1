/*
 * Redraws the season's remaining time twice a second while the countdown is switched on. Each pass
 * clamps the time left, turns it into a number of elapsed thirds, and lets that number choose both
 * the colours and the cells that stay lit.
 */
#include "Screens/Labyrinth/LabyrinthTimeLeftView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/LabyrinthRecords.h"
#include "Scripts/Const/LabyrinthConst.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

using namespace LabyrinthConst;

FIELDS_IN(LabyrinthTimeLeftView, Component, _txtLeftTime, _imgBattery)

static constexpr float INTERVAL = .5f, THIRD = 0.33333334f;

// The first pass comes before the first wait, so the view is filled at once. The instance is
// fetched once, and the flag is read anew on each pass.
Task<> LabyrinthTimeLeftView::InitTimeLeftView() {
  for (auto api = LabyrinthAPI::Inst(); api; co_await Seconds(INTERVAL, token()))
    if (api->IsPlaySeasonCountDown) UpdateTimeLeftView(*api);
}
int LabyrinthTimeLeftView::ElapsedThirds(int seasonMinutes, float minutesLeft) {
  // A season without a whole minute would divide by zero below.
  if (seasonMinutes < 1) return 0;
  // With 90 minutes in all and 50 left, 40 / 90 is 0.44, which holds one whole third. More time
  // left than the season has would go negative, hence the floor of 0.
  return std::max(0, Down((float(seasonMinutes) - minutesLeft) / float(seasonMinutes) / THIRD));
}
void LabyrinthTimeLeftView::UpdateTimeLeftView(const LabyrinthRecords& run) {
  const TimeSpan left = std::max(run.LeftTime - ServerTimeKeeper::Inst().Now(), TimeSpan());
  const int thirds = ElapsedThirds(run.CloseMinuteTime, float(left.TotalMinutes()));
  // At the very end three thirds have passed, so the colour index is held to the last entry.
  const int color = std::min(thirds, BATTERY_VIEW_COUNT - 1);
  _txtLeftTime->text = TimeSpanExtensions::ToClockString(left);
  _txtLeftTime->color = LIMIT_TIME_COLOR_LIST[color];
  for (int index = 0; auto& cell : _imgBattery) {
    // Cells go out from the front: with one third gone, index 0 is off and the later ones stay on.
    cell->SetEnabled(index++ >= thirds);
    cell->color = BATTERY_COLOR_LIST[color];
  }
}
