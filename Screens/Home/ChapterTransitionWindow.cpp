/*
 * Plays the change of chapter as a fixed chain of coroutines, each awaited before the next. Init
 * looks up both areas and keeps copies of them, which the later steps read. SetupFlow raises a
 * touch guard that stays until PlayFooterAnimation has wired the buttons, so the player cannot act
 * midway. The motions all run through Play, which feeds a step function with a value from 0 to 1
 * and is tied to the window's token.
 */
#include "Screens/Home/ChapterTransitionWindow.h"

#include "Libraries/Orrel/Utils/ExtensionMethods.h"
#include "Screens/StoryDetail/ChapterDetailView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(ChapterTransitionWindow)
FIELDS_IN(ChapterTransitionWindow, VantorWindow, _objTouchGuard, _imgBg, _bookDetailViewBefore,
          _bookDetailViewAfter, _bookSlideOutPoint, _bookSlideInPoint, _canvasGroupClose,
          _toStoryDetailButton, _closeButton)

static constexpr float PASTE_SCALE = 1.1f, WRITING_SECONDS = 1, FOOTER_FADE_SECONDS = .1f;

// The reply is merged even when the player has closed the window by then.
static Task<> SendFinishedTransitionRequest() {
  co_await Server::Change("Home", "clearArea", {{"update_cleared_area", 1}});
}

Task<> ChapterTransitionWindow::Init(int clearedAreaId) {
  auto& areas = MasterData::Inst().MASTER_AREA_LIST;
  // The next chapter is the one whose id is higher by one: after area 4 comes area 5. If either is
  // missing the window closes at once, and no request is sent.
  auto *cleared = areas.Find(clearedAreaId), *next = areas.Find(clearedAreaId + 1);
  if (cleared && !next) Log::Write(LogType::WARNING, "次の章はまだ実装されていません。");
  if (!cleared || !next) co_return Close();
  _clearArea = *cleared;
  _nextArea = *next;

  co_await SetupFlow();
  co_await PlayBookAppearAnime();
  co_await PlayClearedAnimation();
  co_await PlayTurnOverBookAnime();
  co_await PlayNewChapterAnimation();
  co_await PlayFooterAnimation();
  // Reached only after every step has run. It is not awaited, so the buttons do not depend on the
  // reply.
  SendFinishedTransitionRequest().Forget();
}

// ---------------------------------------------------------------- the steps
Task<> ChapterTransitionWindow::SetupFlow() {
  _objTouchGuard->SetActive(true);
  _imgBg->color = Color().Alpha(0);
  _bookDetailViewBefore->TxtDescription->text = _clearArea.description;
  _bookDetailViewBefore->Get<Element>()->position = _bookSlideOutPoint->position;
  co_await _bookDetailViewBefore->ShowLeftSide(_clearArea);
}
Task<> ChapterTransitionWindow::PlayBookAppearAnime() {
  co_await Play({DEFAULT_EASE, _p.BgFadeTime}, [this](float v) { _imgBg->color = Color().Alpha(v); });
  co_await Seconds(_p.BookAppearInterval, token());
  _bookDetailViewBefore->object()->SetActive(true);
  co_await Play(_p.BookAppearAnime, [this](float v) {
    _bookDetailViewBefore->Get<Element>()->position.y =
        std::lerp(_bookSlideOutPoint->position.y, _bookSlideInPoint->position.y, v);
  });
}
Task<> ChapterTransitionWindow::PlayClearedAnimation() {
  auto page = _bookDetailViewBefore;
  co_await page->ThumbnailAfterClear->Init(_clearArea.bg_path_after_clear, _clearArea.tape_color_after_clear);
  co_await Seconds(_p.BeforeBookThumbInterval, token());
  // Held as a task and awaited last, so that the balloon and the comment need not wait for the
  // thumbnail to settle.
  auto thumbnail =
      PasteAnimationFlow(page->CanvasGroupThumbnailAfterClear, PASTE_SCALE, _p.BeforeBookThumbAnime);
  co_await Seconds(_p.BeforeBookStampInterval, token());
  co_await PasteAnimationFlow(page->ClearedCommentBalloon, PASTE_SCALE, _p.BeforeBookStampAnime);
  co_await WriteTextAnimationFlow(page->TxtClearedComment, _clearArea.clear_comment);
  co_await Seconds(_p.BeforeBookSuccessInterval, token());
  co_await PasteAnimationFlow(page->ImgSuccess, _p.BeforeBookSuccessScale, _p.BeforeBookSuccessAnime);
  co_await thumbnail;
}
// The old page is wiped away from the right, and the new one comes out from under it.
Task<> ChapterTransitionWindow::PlayTurnOverBookAnime() {
  auto before = _bookDetailViewBefore, after = _bookDetailViewAfter;
  const float width = before->Get<Element>()->width();
  co_await after->ShowLeftSide(_nextArea);
  // A left padding of the full width hides the new page, so it has to be set before the page is
  // activated.
  after->Mask->padding.left = width;
  after->object()->SetActive(true);
  co_await Seconds(_p.PageHideInterval, token());
  auto hiding = Play(_p.PageHideAnime, [before, width](float v) { before->Mask->padding.right = v * width; });
  co_await Seconds(_p.PageShowInterval, token());
  // With a width of 400, v = .25 leaves 300 of the new page covered from the left, while the same
  // v in the hiding motion covers 100 of the old one from the right.
  co_await Play(_p.PageShowAnime, [after, width](float v) { after->Mask->padding.left = (1 - v) * width; });
  co_await hiding;
}
Task<> ChapterTransitionWindow::PlayNewChapterAnimation() {
  co_await Seconds(_p.AfterBookTextInterval, token());
  co_await WriteTextAnimationFlow(_bookDetailViewAfter->TxtDescription, _nextArea.description);
}
Task<> ChapterTransitionWindow::PlayFooterAnimation() {
  co_await Seconds(_p.FooterInterval, token());
  _closeButton->OnlyOnClick(this, [this] { Close(); });
  _toStoryDetailButton->OnlyOnClick(this, [this] { return GoToStoryDetail(); });
  _canvasGroupClose->object()->SetActive(true);
  Play({Ease::IN_CUBIC, FOOTER_FADE_SECONDS}, [this](float v) { _canvasGroupClose->alpha = v; }).Forget();
  // Lifted without waiting for the fade, so the buttons can be pressed while they are still
  // appearing.
  _objTouchGuard->SetActive(false);
}
Task<> ChapterTransitionWindow::GoToStoryDetail() {
  // The window closes only after the story screen has been opened.
  co_await ScreenFlows::Open(ScreenName::StoryDetail, {}, ScreenFlows::How::Single);
  _bookDetailViewBefore->object()->SetActive(false);
  Close();
}

// ---------------------------------------------------------------- their motions
Task<> ChapterTransitionWindow::Play(AnimationParam animation, std::function<void(float)> step) {
  // Puts the target into its starting state at once. Otherwise something just activated could show
  // with its old alpha or scale until the first tick.
  step(0);
  co_await AnimatePart(this, animation.Time, step).SetEase(animation.Curve).With(token());
}
// It settles from a larger size to its own while it becomes opaque.
Task<> ChapterTransitionWindow::PasteAnimationFlow(Ptr<CanvasGroup> target, float beginScale,
                                                   AnimationParam animation) {
  target->object()->SetActive(true);
  auto place = target->Get<Element>();
  // The resting scale is captured once, before step(0) overwrites it. With a rest of 1 and a
  // beginScale of 1.1, v = 0 gives 1.1, v = .5 gives 1.05 and v = 1 gives 1.
  co_await Play(animation, [target, place, beginScale, rest = place->scale](float v) {
    target->alpha = v;
    place->scale = rest * std::lerp(beginScale, 1.f, v);
  });
}
Task<> ChapterTransitionWindow::WriteTextAnimationFlow(Ptr<Label> label, std::string text) {
  // The whole text is set first; only its fade moves from left to right.
  label->text = std::move(text);
  co_await Play({Ease::LINEAR, WRITING_SECONDS},
                [label](float v) { RichTextExtension::SetFadeFromLeft(*label, v); });
}
