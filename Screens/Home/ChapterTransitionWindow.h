// The turn from one chapter of the main quest to the next, staged as a book: the finished chapter gets its
// picture and its stamp, and the page turns.
#pragma once
#include "Screens/StoryDetail/StoryDetailAnimationParam.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ChapterDetailView;

class ChapterTransitionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  Engine::Task<> Init(int clearedAreaId);

 private:
  using AnimationParam = StoryDetailAnimationParam::AnimationParam;
  Engine::Task<> SetupFlow();
  Engine::Task<> PlayBookAppearAnime();
  Engine::Task<> PlayClearedAnimation();
  Engine::Task<> PlayTurnOverBookAnime();
  Engine::Task<> PlayNewChapterAnimation();
  Engine::Task<> PlayFooterAnimation();
  Engine::Task<> GoToStoryDetail();

  Engine::Task<> Play(AnimationParam animation, std::function<void(float)> step);
  Engine::Task<> PasteAnimationFlow(Engine::Ptr<Engine::CanvasGroup> target, float beginScale,
                                    AnimationParam animation);
  Engine::Task<> WriteTextAnimationFlow(Engine::Ptr<Engine::Label> label, std::string text);

  Engine::Ptr<Engine::SceneObject> _objTouchGuard;
  Engine::Ptr<Engine::Image> _imgBg;
  Engine::Ptr<ChapterDetailView> _bookDetailViewBefore, _bookDetailViewAfter;
  Engine::Ptr<Engine::Element> _bookSlideOutPoint, _bookSlideInPoint;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupClose;
  Engine::Ptr<Engine::Button> _toStoryDetailButton, _closeButton;
  const StoryDetailAnimationParam _p;
  MstArea _clearArea, _nextArea;
};
