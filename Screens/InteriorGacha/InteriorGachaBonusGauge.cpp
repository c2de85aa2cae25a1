/*
 * Moves a lap gauge from the amount last shown to the amount reached, passing through as many laps
 * as the steps fill. New numbers and their display are kept apart: AddSteps stores steps, and Run
 * later animates them from the last shown lap and amount. SetStatus replaces the stored status
 * without moving the gauge, while ShowStatus jumps straight to it. Init has to come first, since
 * the lap table gives each lap its length and reward.
 */
#include "Screens/InteriorGacha/InteriorGachaBonusGauge.h"

#include "Engine/Data/Find.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"

using namespace Engine;

COMPONENT(InteriorGachaBonusGauge)
FIELDS_IN(InteriorGachaBonusGauge, Component, _textDescription, _textDrawCount, _textNeedCount, _imageGauge,
          _bonusInteriorIcon)

static constexpr float PLAIN_RUN_SECONDS = 1, LAP_SECONDS = .5f;

void InteriorGachaBonusGauge::Init(std::vector<MstGachaBonus> laps, CurrentGachaBonusStatus status) {
  _mstGachaBonusList = std::move(laps);
  SetStatus(std::move(status));
  ShowStatus();
}
void InteriorGachaBonusGauge::SetStatus(CurrentGachaBonusStatus status) {
  _currentGachaBonus = std::move(status);
  _textDescription->text = _currentGachaBonus.description;
}
void InteriorGachaBonusGauge::AddSteps(int steps) {
  _currentGachaBonus.current_user_count += steps;
  _cachedGachaCount += steps;
}

Task<> InteriorGachaBonusGauge::Run() {
  // The total counts from the start of the shown lap. With 8 shown, 10 cached and laps of 10, the
  // gauge fills from 8 to 10, then the next lap from 0 to 8. Taking the cache out keeps a second
  // run from adding the same steps again.
  int total = _lastGachaGaugeAmount + std::exchange(_cachedGachaCount, 0);
  for (float seconds = PLAIN_RUN_SECONDS;; seconds = LAP_SECONDS) {
    auto* lap = FindLap(_lastGachaGaugeLap);
    // A lap of length zero would never reduce the total, so the loop gives up and shows the stored
    // status.
    if (!lap || lap->max < 1) co_return ShowStatus();
    const int max = lap->max, goal = std::min(total, max);
    co_await Animate(this, float(_lastGachaGaugeAmount), float(goal), total < max ? seconds : LAP_SECONDS,
                     [this, max](float steps) { ShowSteps(steps, max); })
        .SetEase(Ease::LINEAR)
        .With(token());
    _lastGachaGaugeAmount = goal;
    // An exactly full lap does not stop here: it moves on to the next lap, shown at 0.
    if (total < max) co_return;
    total -= max;
    // The last lap is the one with the highest number, wherever it stands in the table.
    const bool isLast = lap->lap == std::ranges::max(_mstGachaBonusList, {}, &MstGachaBonus::lap).lap;
    ShowLap(isLast ? 1 : lap->lap + 1, 0);
  }
}

const InteriorGachaBonusGauge::MstGachaBonus* InteriorGachaBonusGauge::FindLap(int lap) const {
  return FindBy(_mstGachaBonusList, &MstGachaBonus::lap, lap);
}
void InteriorGachaBonusGauge::ShowStatus() { ShowLap(CurrentLap(), _currentGachaBonus.current_user_count); }
void InteriorGachaBonusGauge::ShowLap(int lap, int steps) {
  _lastGachaGaugeLap = lap;
  _lastGachaGaugeAmount = steps;
  auto* row = FindLap(lap);
  ShowSteps(float(steps), row ? row->max : _currentGachaBonus.current_need_count);
  const bool hasReward = row && MasterData::Inst().MASTER_HOTEL_INTERIOR.Contains(row->reward_id);
  _bonusInteriorIcon->object()->SetActive(hasReward);
  if (!hasReward) return;
  _bonusInteriorIcon->SetMstInterior(row->reward_id);
  _bonusInteriorIcon->ShowFrame(true);
}
void InteriorGachaBonusGauge::ShowSteps(float steps, int max) {
  _textDrawCount->text = std::to_string(int(steps));
  _textNeedCount->text = Format("/{0}", max);
  _imageGauge->fillAmount = max > 0 ? steps / float(max) : 0;
}
