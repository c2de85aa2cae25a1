// How the home screen is put together: the idols in the middle, everything else at the edges.
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptEmotionController.h"
#include "Screens/Battle/LiveBackgroundNotice.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Home/HomeMainQuestButton.h"
#include "Screens/Home/HomeMessageController.h"
#include "Screens/Home/HomeSceneManager.h"
#include "Screens/Unit/UnitListVisualView.h"
#include "Scripts/Common/Puppet/PuppetImage.h"

using namespace Engine;
using Node = Ptr<SceneObject>;

namespace {
constexpr float EDGE = 24, FOOTER = 140;  // the menu's bar lies below

Ptr<Element> Corner(Ptr<Element> e, float x, float y, Vector2 position) {
  e->SetAnchors(x, y, x, y);
  e->pivot = {x, y};
  e->position = position;
  return e;
}
Ptr<Image> Backdrop(const char* name, Node root) {
  auto image = Make::Box(name, root, BoxStyle::Flat({255, 255, 255}));
  image->raycastTarget = false;
  image->element()->Fill();
  return image;
}
Ptr<Label> Still(Ptr<Label> label) {
  label->raycastTarget = false;
  return label;
}
}  // namespace

// Anchors by place on the screen's middle, for each number of idols.
static void PlaceTalk(std::vector<Ptr<Element>>& balloons, std::vector<Ptr<Element>>& emotions, Node root,
                      std::initializer_list<std::pair<Vector2, Vector2>> places) {
  int i = 0;
  for (auto& [balloon, emotion] : places) {
    balloons.push_back(Make::Node(Format("Balloon{0}", ++i), root));
    balloons.back()->position = balloon;
    emotions.push_back(Make::Node(Format("Emotion{0}", i), root));
    emotions.back()->position = emotion;
  }
}

void HomeSceneManager::Build(Ptr<HomeSceneManager> screen) {
  auto root = screen->object();
  screen->canvasGroupHomeScreen = root->Add<CanvasGroup>();
  screen->homeBg = Backdrop("HomeBg", root);
  screen->unitIllustBg = Backdrop("UnitIllustBg", root);
  screen->unitIllustBg->SetEnabled(false);

  auto idols = Make::Node("UnitListVisualView", root);
  idols->Fill();
  screen->unitListVisualView = idols->object()->Add<UnitListVisualView>();
  auto puppets = Make::Node("PuppetImage", idols->object());
  puppets->Fill();
  puppets->object()->Add<RawImage>()->raycastTarget = false;
  screen->unitListVisualView->_puppet_unit = puppets->object()->Add<PuppetImage>();

  // ---- talk
  auto talkRoot = Make::Node("HomeMessage", root);
  talkRoot->Fill();
  auto talk = screen->homeMessageController = talkRoot->object()->Add<HomeMessageController>();
  talk->puppetImage = screen->unitListVisualView->_puppet_unit;
  auto at = talkRoot->object();
  PlaceTalk(talk->rootBalloon1, talk->rootEmotion1, at, {{{530, 20}, {230, 330}}});
  PlaceTalk(talk->rootBalloon2, talk->rootEmotion2, at,
            {{{-130, 282}, {-170, 220}}, {{20, 282}, {-90, 220}}});
  PlaceTalk(talk->rootBalloon3, talk->rootEmotion3, at,
            {{{0, 262}, {110, 210}}, {{-130, 262}, {-320, 210}}, {{260, 262}, {200, 210}}});
  PlaceTalk(talk->rootBalloon4, talk->rootEmotion4, at, {{}, {}, {}, {}});
  PlaceTalk(talk->rootBalloon5, talk->rootEmotion5, at,
            {{{60, 232}, {100, 190}},
             {{-120, 232}, {-170, 190}},
             {{200, 232}, {170, 190}},
             {{-140, 232}, {-430, 190}},
             {{340, 232}, {430, 190}}});
  talk->emotionController = talkRoot->object()->Add<ScriptEmotionController>();
  auto frame = Make::Line("SelfFrame", talkRoot->object(), Direction::COLUMN, 2, {34, 20, 34, 24});
  frame->Get<Element>()->fitWidth = frame->Get<Element>()->fitHeight = true;
  frame->Get<Element>()->pivot = {.5f, 0};
  frame->Get<Element>()->least.x = 320;
  auto balloon = Make::Box("Balloon", frame->object(), BoxStyle::Flat({0, 0, 0, 0}));
  balloon->raycastTarget = false;
  balloon->element()->loose = true;
  balloon->element()->Fill();
  auto tail = Make::Box("Tail", balloon->object(), BoxStyle::Flat({255, 255, 255, 245}, 4), {34, 34});
  tail->raycastTarget = false;
  tail->element()->SetAnchors(.2f, 0, .2f, 0);
  tail->element()->rotation = 45;
  auto paper = Make::Box("Paper", balloon->object(), Make::ChipLook(245));
  paper->raycastTarget = false;
  paper->element()->Fill();
  talk->imageBalloon = balloon;
  talk->textCharaName = Still(Make::Text("CharaName", frame->object(), "",
                                         {.size = 24, .weight = Weight::BOLD, .color = Palette::PINK}));
  talk->unitCommentText = Still(
      Make::Text("UnitComment", frame->object(), "", {.size = 32, .color = Palette::DEEP, .wrap = true}));
  talk->unitCommentText->Get<Element>()->most.x = 660;
  auto arrow = Still(Make::Icon("SerifArrow", frame->object(), "arrow_drop_down", 44));
  arrow->Get<Element>()->loose = true;
  Corner(arrow->Get<Element>(), 1, 0, {-14, 2})->size = {44, 44};
  talk->rootSerifArrow = arrow->object();
  talk->objSelfFrame = frame->object();
  frame->object()->SetActive(false);

  // ---- the lesson room
  auto controls = Make::Node("Controls", root);
  controls->Fill();
  screen->switchShowUiList.push_back(controls->object());
  auto lesson = Corner(Make::Node("LessonRoom", controls->object(), {430, 212}), 0, 0, {EDGE, FOOTER});
  screen->lessonRoomView = lesson->object()->Add<HomeLessonWindowView>();
  HomeLessonWindowView::Build(screen->lessonRoomView);

  // ---- the main quest
  auto place = Corner(Make::Node("MainQuest", controls->object(), {630, 168}), 1, 0, {-EDGE, FOOTER});
  auto quest = screen->homeMainQuestbutton = place->object()->Add<::HomeMainQuestButton>();
  auto start = Make::Node("ButtonQuest", place->object());
  start->Fill();
  start->object()->Add<Image>()->look = Make::FaceOf(Make::Face::PINK, 30);
  quest->buttonQuest = start->object()->Add<Button>();
  auto disc = Make::Box("Disc", start->object(), BoxStyle::Flat({255, 255, 255}, 40), {80, 80});
  disc->raycastTarget = false;
  Corner(disc->element(), 0, .5f, {34, 0});
  auto play = Still(Make::Icon("Play", disc->object(), "play_arrow", 58));
  play->Get<Element>()->Fill();
  play->align = Align::CENTRE;
  auto text = [&](const char* name, Node parent, float size, Weight weight) {
    return Still(Make::Text(name, parent, "", {.size = size, .weight = weight, .color = Palette::WHITE}));
  };
  auto progress = Make::Line("Progress", start->object(), Direction::COLUMN, 2);
  progress->along = Place::CENTRE;
  progress->Get<Element>()->Fill(138, 8, 130, 8);
  quest->objProgress = progress->object();
  quest->textQuest = text("TextQuest", progress->object(), 44, Weight::EXTRA);
  auto area = Make::Line("Area", progress->object(), Direction::ROW, 12);
  quest->objArea = area->object();
  auto chapter = text("AreaText", area->object(), 24, Weight::BOLD);
  chapter->text = "Chapter";
  quest->objAreaText = chapter->object();
  quest->txtUserAreaStage = text("UserAreaStage", area->object(), 34, Weight::EXTRA);
  auto remain = Make::Line("Remain", progress->object(), Direction::ROW);
  quest->objLine = remain->object();
  quest->textRemainStage = text("RemainStage", remain->object(), 24, Weight::BOLD);
  for (bool isReady : {true, false}) {
    auto gift = Make::Round(isReady ? "StageRewardOn" : "StageRewardOff", start->object(), "redeem", 84);
    Corner(gift->Get<Element>(), 1, .5f, {-32, 0});
    if (isReady) Make::Dot(gift->object());
    (isReady ? quest->btnStageRewardOn : quest->btnStageRewardOff) = gift;
  }
  auto closed = Make::Node("NotReleaseStage", place->object());
  closed->Fill();
  closed->object()->Add<Image>()->look = BoxStyle::Flat({60, 50, 80, 110}, 30);
  quest->buttonNotReleaseStage = closed->object()->Add<Button>();
  auto up = Make::Box("QuestRewardUp", place->object(), BoxStyle::Flat({255, 190, 40}, 20), {170, 40});
  up->raycastTarget = false;
  Corner(up->element(), 0, 1, {20, 20});
  auto twice = text("Text", up->object(), 24, Weight::EXTRA);
  twice->text = "報酬2倍";
  twice->align = Align::CENTRE;
  twice->Get<Element>()->Fill();
  quest->objQuestRewardUp = up->object();
  LiveBackgroundNotice::Make(start->object(), {BattleConst::StageMode::AREA});

  // ---- the quick collection
  auto quick =
      Corner(Make::Node("ButtonQuick", controls->object(), {168, 168}), 1, 0, {-EDGE - 630 - 20, FOOTER});
  quick->object()->Add<Image>()->look = {
      .top = {40, 172, 158}, .bottom = {14, 118, 116}, .radius = 30, .shadow = 10, .drop = 4};
  screen->buttonQuick = quick->object()->Add<Button>();
  auto bolt = Still(Make::Icon("Bolt", quick->object(), "bolt", 88, Palette::WHITE));
  bolt->align = Align::CENTRE;
  Corner(bolt->Get<Element>(), .5f, 1, {0, -16})->size = {100, 92};
  auto name = text("Text", quick->object(), 25, Weight::BOLD);
  name->text = "クイック";
  name->align = Align::CENTRE;
  Corner(name->Get<Element>(), .5f, 0, {0, 18})->size = {160, 36};
  screen->objQuickAttention = Make::Dot(quick->object());
  auto rewardUp = Make::Box("RewardUp", quick->object(), BoxStyle::Flat({255, 130, 40}, 18), {150, 36});
  rewardUp->raycastTarget = false;
  Corner(rewardUp->element(), .5f, 1, {0, 44});
  auto more = text("Text", rewardUp->object(), 21, Weight::BOLD);
  more->text = "報酬アップ中";
  more->align = Align::CENTRE;
  more->Get<Element>()->Fill();
  screen->animQuickRewardUpBalloon = rewardUp->object();
  rewardUp->object()->SetActive(false);

  auto cover = Backdrop("FirstVisitBg", root);
  cover->look = BoxStyle::Flat({255, 240, 248});
  cover->raycastTarget = true;
  screen->firstVisitBgObj = cover->object();
  cover->object()->SetActive(false);
}
