/*
 * Keeps a copy of a gift list and shows it in the balloon or, on a tap, in a window, and shakes
 * the box. The list must be set before either is asked for, as an empty one only brings a warning
 * in the log. The window action copies the gifts when it is set, so a list given later does not
 * reach it.
 */
#include "Scripts/Common/Reward/RewardBox.h"

#include "Scripts/Common/Window/AcquirableRewardWindow.h"

using namespace Engine;

COMPONENT(RewardBox)
FIELDS_IN(RewardBox, Component, _btnBox, _objGray, _objReceivable, _textPoint, _ballon)

void RewardBox::SetRewardList(std::vector<GiftData> giftDataList, float iconScale) {
  _giftDataList = std::move(giftDataList);
  _iconScale = iconScale;
}

static void TellEmpty() { Log::Write(LogType::WARNING, "GiftDataを指定していません"); }

void RewardBox::SetGiftIconBalloon() {
  if (_giftDataList.empty()) return TellEmpty();
  _ballon->InitView(_giftDataList, _iconScale);
  _ballon->object()->SetActive(true);
}

void RewardBox::SetGiftIconBalloonWithFadeOut() {
  SetGiftIconBalloon();
  _ballon->FadeBallon();
}

void RewardBox::SetOnClickAction(std::function<void()> onClickAction) {
  _btnBox->OnlyOnClick(this, [action = std::move(onClickAction)] {
    if (action) action();
  });
}

void RewardBox::SetAcquirableRewardWindowOpenAction() {
  if (_giftDataList.empty()) return TellEmpty();
  SetOnClickAction(
      [gifts = _giftDataList] { AcquirableRewardWindowSwitcher::Create(gifts, "獲得できる報酬", false); });
}

void RewardBox::PlayAnime(BoxAnimation anime) {
  // The old tween goes first, or two shakes would turn the same element. It may stop in mid-swing,
  // so the rotation is set back to 0 as well.
  _shake.Kill();
  auto rect = _btnBox->Get<Element>();
  rect->rotation = 0;
  _objReceivable->SetActive(anime == BoxAnimation::Move);
  if (anime == BoxAnimation::Idle) return;
  _shake = Animate(this, 0.f, 1.f, 1.4f, [rect](float t) {  // shakes, then rests
    // The swing starts at 9 and dies down until t = .45, about .63 s of the 1.4 s round.
    if (rect) rect->rotation = t < .45f ? 9 * std::sin(t * 42) * (1 - t / .45f) : 0;
  });
  _shake.SetEase(Ease::LINEAR).SetRepeat(-1);
}

void RewardBox::ResetUI() {
  _btnBox->clicked.Clear();
  PlayAnime(BoxAnimation::Idle);
  _objGray->SetActive(false);
  _giftDataList.clear();
  _ballon->ResetBalloon();
  _ballon->object()->SetActive(false);
}
