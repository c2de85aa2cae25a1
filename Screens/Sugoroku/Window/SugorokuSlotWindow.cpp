#include "Screens/Sugoroku/Window/SugorokuSlotWindow.h"

#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuSlotWindow)
FIELDS_IN(SugorokuSlotWindow, VantorWindow, _buttonStart, _buttonAll, _rectTransformLeftReel,
          _rectTransformCenterReel, _rectTransformRightReel, _templateReelParts)

Task<> SugorokuSlotWindow::Create(SugorokuSlotResult slot, Action<> onFinishMovingReel, Token flow) {
  co_await ShowWindow<SugorokuSlotWindow>(slot, onFinishMovingReel).With(flow);
}
Task<> SugorokuSlotWindow::Init(SugorokuSlotResult slot, Action<> onFinishMovingReel) {
  if (slot.cells.empty())
    co_return ErrorWindow::OpenErrorWindow("エラー", "通信エラーが発生しました\nタイトルに戻ります",
                                           ErrorWindow::TITLE, [](auto) { Common::Inst()->ReturnTitle(); });
  FillReels(slot.cells);
  auto some = [] { return Random::Shared().Range(1, 6); };
  const int length = int(slot.cells.size());
  const bool isHighMultiplier = slot.targetRightIndex < 3;  // it keeps the player waiting
  const Reel reels[] = {
      {_rectTransformLeftReel, length - 2, slot.targetLeftIndex, 2 * length + some(), 5, .5f},
      {_rectTransformCenterReel, length - 2, slot.targetCenterIndex, 2 * length + some(), 5.25f, .6f},
      {_rectTransformRightReel, rightIndexMax, slot.targetRightIndex, 8 * rightIndexMax + some(),
       isHighMultiplier ? 8 : 5.5f, .7f}};
  for (auto& reel : reels) reel.SetReelPos(reel.Start());

  co_await _buttonStart->clicked.Once(token());
  _buttonStart->object()->SetActive(false);
  co_await WhenAll(RollReel(reels[0]), RollReel(reels[1]), RollReel(reels[2]));
  SoundManager::Inst()->PlaySE(slot.targetRightIndex != 0
                                   ? SoundData::SE::SE_COMMON_EXCLUSIVE_EQUIPMENT_EVOLUTION
                                   : SoundData::SE::SE_COMMON_MISSION_COMPLETE);
  onFinishMovingReel();
  _buttonAll->object()->SetActive(true);
  _buttonAll->OnlyOnClick(this, [this] { Close(); });
}
void SugorokuSlotWindow::FillReels(const std::vector<MstSugorokuSlot>& cells) {
  constexpr float ICON_SCALE = .9f;
  for (auto& strip : {_rectTransformLeftReel, _rectTransformCenterReel})
    for (float y = IconSpan; auto& prize : cells) {
      auto cell = CopyView(_templateReelParts, strip->object());
      cell->position = {0, std::exchange(y, y - IconSpan)};
      auto icon = ItemIcon::Create(cell->object(), ICON_SCALE);
      icon->Init(prize.item_id, prize.amount);
      icon->SetButtonEnabled(false);
    }
}
// It runs a little too far, and settles.
Task<> SugorokuSlotWindow::RollReel(Reel reel) {
  constexpr float OVERSHOOT = 10, SETTLE_TIME = .1f;
  auto place = [reel](float position) { reel.SetReelPos(position); };
  co_await Seconds(reel.wait, token());
  co_await Animate(this, reel.Start(), reel.Target() - OVERSHOOT, reel.duration, place).With(token());
  co_await Animate(this, reel.Target() - OVERSHOOT, reel.Target(), SETTLE_TIME, place).With(token());
}
void SugorokuSlotWindow::Reel::SetReelPos(float reelPos) const {
  const float turn = float(cellCount) * IconSpan;
  strip->position = {0, reelPos < ReelPosMin ? reelPos : std::fmod(reelPos - ReelPosMin, turn) + ReelPosMin};
}
