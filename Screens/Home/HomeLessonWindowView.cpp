#include "Screens/Home/HomeLessonWindowView.h"

#include "Engine/Data/Random.h"
#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Const/SDMotionConst.h"

using namespace Engine;

FIELDS_IN(HomeLessonWindowView, Component, _buttonTreasure, _imageRoom, _imagePresent, _gauge,
          _autoBattleParticleRoot, _lessonTimerText, _figures)

void HomeLessonWindowView::SetButtonEvent(std::function<void()> onClick) {
  _buttonTreasure->OnlyOnClick(this, [onClick] {
    if (onClick) onClick();
  });
}
void HomeLessonWindowView::SetLessonTimerText(TimeSpan time) {
  _lessonTimerText->text =
      Format("{0:D2}:{1:D2}:{2:D2}", int(time.TotalHours()), time.Minutes(), time.Seconds());
}
Task<> HomeLessonWindowView::ShowLessonWindow(bool isPlayState, float limitTimeRatio, int showLessonWindowId,
                                              std::vector<int> showUnitIds, bool isReceive) {
  // The box for what has gathered: none just after a collection.
  constexpr int FILL_LEVELS[] = {0, 30, 60, 100};
  SetActiveButton(true);
  int level = 0;
  while (level < 4 && float(FILL_LEVELS[level]) <= limitTimeRatio) ++level;
  _imagePresent->object()->SetActive(level > 0 && !isReceive);
  _imagePresent->address = Format("Screen/CommonUI/present_{0:D2}.png", std::max(level, 1));
  const float size = .8f + .07f * float(level);
  _imagePresent->element()->scale = {size, size};
  Animate(this, _gauge->fillAmount, limitTimeRatio / 100, .4f, [this](float f) { _gauge->fillAmount = f; });
  _autoBattleParticleRoot->SetActive(limitTimeRatio < 100);

  auto token = _showCancellation.Renew(this->token());
  _imageRoom->address = Format("HomeLessonWindow/bg_lesson_{0:D5}.png", showLessonWindowId);
  Random::Shared().Shuffle(showUnitIds);
  using namespace SDUnitMotionFileNameConst;
  for (size_t i = 0; i < _figures.size(); ++i) {
    if (i >= showUnitIds.size()) {
      _figures[i]->DestroyCacheSkeletonObj();
      continue;
    }
    const int dance = SimpleUiSkeletonView::GetDanceType(showUnitIds[i]);
    _figures[i]->Construct({}, 1.05f);
    _figures[i]
        ->Show(showUnitIds[i], isPlayState ? GetMotionName(LiveMotionMode::STEP_STANDARD, dance)
                                           : GetMotionName(CommonMotionMode::WAIT, 1))
        .Forget();
    co_await Seconds(.12f, token);  // so that they do not move in step
  }
  _isShowLessonWindow = true;
}

void HomeLessonWindowView::Build(Ptr<HomeLessonWindowView> view) {
  auto root = view->object();
  auto frame = root->Add<Image>();
  frame->look = Make::CardLook();
  view->_buttonTreasure = Make::Node("ButtonTreasure", root)->object()->Add<Button>();
  auto button = view->_buttonTreasure->object();
  button->Get<Element>()->Fill();
  button->Add<Image>()->color = {255, 255, 255, 0};
  auto room = Make::Node("Room", button);
  room->Fill(8, 8, 8, 8);
  room->object()->Add<RectMask>();
  auto picture = Make::Box("Picture", room->object(), {});
  picture->radius = 16;
  picture->raycastTarget = false;
  picture->element()->Fill();
  view->_imageRoom = picture;
  for (int i = 0; i < 3; ++i) {
    auto place = Make::Node(Format("Figure{0}", i + 1), room->object(), {120, 150});
    place->SetAnchors(0, 0, 0, 0);
    place->position = {66 + 96 * float(i), 118};
    view->_figures.push_back(place->object()->Add<SimpleUiSkeletonView>());
  }
  auto present = Make::Box("Present", button, {}, {118, 118});
  present->raycastTarget = false;
  present->element()->SetAnchors(1, 0, 1, 0);
  present->element()->position = {-70, 92};
  view->_imagePresent = present;
  auto light = Make::Icon("Sparkle", button, "auto_awesome", 40, {255, 205, 70});
  light->raycastTarget = false;
  light->Get<Element>()->size = {44, 44};
  light->Get<Element>()->SetAnchors(1, 0, 1, 0);
  light->Get<Element>()->position = {-122, 148};
  view->_autoBattleParticleRoot = light->object();

  auto chip = Make::Box("Timer", button, BoxStyle::Flat({70, 58, 95, 225}, 20), {0, 40});
  chip->raycastTarget = false;
  chip->element()->SetAnchors(0, 0, 1, 0);
  chip->element()->SetOffsets({16, 16}, {-16, 56});
  auto clock = Make::Icon("Clock", chip->object(), "schedule", 28, Palette::WHITE);
  clock->raycastTarget = false;
  clock->Get<Element>()->SetAnchors(0, 0, 0, 1);
  clock->Get<Element>()->SetOffsets({10, 0}, {44, 0});
  view->_lessonTimerText = Make::Text("TimerText", chip->object(), "00:00:00",
                                      {.size = 26, .weight = Weight::BOLD, .color = Palette::WHITE});
  view->_lessonTimerText->raycastTarget = false;
  view->_lessonTimerText->Get<Element>()->Fill(50, 0, 0, 0);
  auto track = Make::Node("Track", chip->object());
  track->SetAnchors(0, .5f, 1, .5f);
  track->SetOffsets({186, -8}, {-14, 8});
  view->_gauge = Make::Gauge("Gauge", track->object(), {255, 190, 60}, 14);
  view->_gauge->object()->parent()->Get<Element>()->Fill();
}
