// Builds the scene "Common": the hub with everything that lies over all scenes.
#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/Loading/SceneLoadingGauge.h"
#include "Scripts/Common/Loading/SongListView.h"
#include "Scripts/Common/Loading/TipsController.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/TouchEffectController.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Utils/SetField.h"

using namespace Engine;
using Node = Ptr<SceneObject>;

namespace {
Node Surface(std::string name, Node parent, int order) {
  auto object = SceneObject::Create(std::move(name), parent);
  object->Add<Element>()->Fill();
  auto canvas = object->Add<Canvas>();
  canvas->sortingLayer = SortingLayerID::MAIN;
  canvas->sortingOrder = order;
  return object;
}
Ptr<Image> Cover(std::string name, Node parent, Color color) {
  auto node = Make::Node(std::move(name), parent);
  node->Fill();
  auto image = node->object()->Add<Image>();
  image->color = color;
  return image;
}

void BuildFade(Node hub) {
  auto surface = Surface("FadeCanvas", hub, WindowConstData::CanvasLayer::FADE);
  auto group = Make::Node("FadeGroup", surface);
  group->Fill();
  auto fade = hub->Add<FadeController>();
  SetField(fade, "_fadeGroup", group->object()->Add<CanvasGroup>());
  auto normal = Cover("Normal", group->object(), {255, 238, 246});
  normal->address = "Bg/common/bg_900001.png";
  SetField(fade, "_imageFade", normal);
  SetField(fade, "_colorFade", Cover("Color", group->object(), {0, 0, 0}));
  auto shot = Make::Node("ScreenShot", group->object());
  shot->Fill();
  SetField(fade, "_rawImageFade", shot->object()->Add<RawImage>());
  SetField(fade, "_imageSongBg", Cover("SongBg", group->object(), {40, 24, 70}));
  SetField(fade, "_imageTouchGuard", Cover("TouchGuard", surface, {0, 0, 0, 0}));
}

void BuildTips(Node panel, Ptr<LoadingPanelController> controller) {
  auto root = Make::Node("Tips", panel);
  root->Fill();
  auto tips = panel->Add<TipsController>();
  auto picture = Make::Node("Unit", root->object(), {820, 1000});
  picture->SetAnchors(0, 0, 0, 0);
  picture->pivot = {0, 0};
  picture->position = {80, 0};
  auto unit = picture->object()->Add<Image>();
  unit->preserveAspect = true;
  unit->raycastTarget = false;
  auto card = Make::Box("Card", root->object(), Make::CardLook(), {860, 420})->Get<Element>();
  card->SetAnchors(1, 0, 1, 0);
  card->pivot = {1, 0};
  card->position = {-90, 170};
  auto title =
      Make::Text("Title", card->object(), "", {.size = 40, .weight = Weight::EXTRA, .color = Palette::PINK});
  title->Get<Element>()->SetAnchors(0, 1, 1, 1);
  title->Get<Element>()->SetOffsets({48, -110}, {-48, -34});
  auto message = Make::Text("Message", card->object(), "",
                            {.size = 31, .color = Palette::DEEP, .wrap = true, .lineSpacing = 1.5f});
  message->vertical = VerticalAlign::TOP;
  message->Get<Element>()->Fill(48, 40, 48, 130);
  SetField(tips, "_unitImage", unit);
  SetField(tips, "_tipsTitleText", title);
  SetField(tips, "_tipsMessageText", message);
  SetField(tips, "_rootTips", root->object());
  SetField(controller, "_tipsController", tips);
}

void BuildSongCard(Node panel, Ptr<LoadingPanelController> controller) {
  auto root = Make::Node("SongCard", panel);
  root->Fill();
  auto card = root->object()->Add<SongListView>();
  auto group = root->object()->Add<CanvasGroup>();
  group->alpha = 0;
  group->blocksTouches = false;
  auto background = Cover("Background", root->object(), {});
  background->preserveAspect = false;
  auto strip = Make::Box("Camp", root->object(), BoxStyle::Flat({}), {1920, 260});
  strip->Get<Element>()->SetAnchors(0, 0, 1, 0);
  strip->Get<Element>()->SetOffsets({0, 120}, {0, 380});
  auto line = [&](const char* name, float size, float up, Weight weight) {
    auto text =
        Make::Text(name, strip->object(), "", {.size = size, .weight = weight, .color = Palette::WHITE});
    text->Get<Element>()->SetAnchors(0, 1, 1, 1);
    text->Get<Element>()->SetOffsets({120, -up - size * 1.6f}, {-120, -up});
    return text;
  };
  SetField(card, "_canvasGroup", group);
  SetField(card, "_bgImage", background);
  SetField(card, "_songGradImage", strip);
  SetField(card, "_campText", line("CampName", 30, 24, Weight::BOLD));
  SetField(card, "_songTitleText", line("Title", 60, 76, Weight::EXTRA));
  SetField(card, "_songDetailText", line("Detail", 28, 184, Weight::MEDIUM));
  SetField(controller, "_songListView", card);
}

void BuildLoading(Node hub) {
  auto panel = Surface("LoadingPanel", hub, WindowConstData::CanvasLayer::LOADING);
  auto controller = panel->Add<LoadingPanelController>();
  BuildSongCard(panel, controller);
  BuildTips(panel, controller);

  auto bar = Make::Node("Gauge", panel, {1200, 90});
  bar->SetAnchors(.5f, 0, .5f, 0);
  bar->pivot = {.5f, 0};
  bar->position = {0, 56};
  auto gauge = bar->object()->Add<SceneLoadingGauge>();
  auto track = Make::Gauge("Bar", bar->object(), Palette::PINK, 26);
  auto trackElement = track->object()->parent()->Get<Element>();
  if (trackElement && trackElement != bar) {
    trackElement->SetAnchors(0, 0, 1, 0);
    trackElement->SetOffsets({0, 0}, {0, 26});
  }
  auto marker = Make::Icon("Marker", bar->object(), "music_note", 40);
  marker->Get<Element>()->size = {48, 48};
  auto percent = Make::Text(
      "Percent", bar->object(), "0%",
      {.size = 30, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::RIGHT, .outline = 4});
  percent->Get<Element>()->SetAnchors(0, 1, 1, 1);
  percent->Get<Element>()->SetOffsets({0, -44}, {0, 0});
  auto size = Make::Text("Size", bar->object(), "",
                         {.size = 26, .weight = Weight::BOLD, .color = Palette::WHITE, .outline = 4});
  size->Get<Element>()->SetAnchors(0, 1, 1, 1);
  size->Get<Element>()->SetOffsets({0, -44}, {0, 0});
  SetField(gauge, "_canvasGroup", bar->object()->Add<CanvasGroup>());
  SetField(gauge, "_imgGauge", track);
  SetField(gauge, "_txtGauge", percent);
  SetField(gauge, "_rootLine", marker->Get<Element>());
  SetField(gauge, "_startRootLine", Vector2{-600, 42});
  SetField(gauge, "_endRootLine", Vector2{600, 42});
  SetField(controller, "_gauge", gauge);
  SetField(controller, "_sizeText", size);

  auto text = Make::Text(
      "NowLoading", panel, "NOW LOADING…",
      {.size = 34, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::RIGHT, .outline = 5});
  text->raycastTarget = false;
  auto place = text->Get<Element>();
  place->SetAnchors(1, 0, 1, 0);
  place->SetOffsets({-560, 20}, {-40, 76});
  auto loading = panel->Add<NowLoadingText>();
  SetField(loading, "_nowLoadingObj", text->object());
  SetField(controller, "_objNowLoadingText", loading);
}

void BuildCommon() {
  auto hub = SceneObject::Create("Common");
  hub->SetActive(false);  // until all parts are there
  hub->Add<AssetCatalogManager>();
  hub->Add<SoundManager>();
  auto common = hub->Add<Common>();
  BuildFade(hub);
  BuildLoading(hub);
  hub->Add<BackKeyAcceptor>();
  SceneObject::Create("AdvManager", hub)->Add<AdvManager>();
  SceneObject::Create("BattleLauncher", hub)->Add<BattleLauncher>();

  auto guards = Surface("TouchGuards", hub, WindowConstData::CanvasLayer::CONNECTING);
  auto guard = Cover("TouchGuard", guards, {0, 0, 0, 0})->object();
  guard->SetActive(false);
  SetField(common, "_touchGuard", guard);
  auto camera = SceneObject::Create("DefaultCamera", hub)->Add<Camera>();
  SetField(common, "_defaultCamera", camera);
  SetField(common, "GlobalCanvasRoot", SceneObject::Create("GlobalCanvasRoot", hub));

  auto touch = hub->Add<TouchEffectController>();
  auto effect = Make::Node("TouchEffect", World::current->Templates(), {90, 90});
  auto ring = effect->object()->Add<Image>();
  ring->raycastTarget = false;
  ring->look = {.top = {255, 160, 200, 90}, .bottom = {255, 120, 180, 60}, .radius = 45};
  SetField(touch, "_templateUITouch", effect->object());
  hub->SetActive(true);
}
const Scenes::Entry common("Common", BuildCommon);
const Scenes::Entry empty("EmptyForUnload", [] {});
const Scenes::Entry mainScene("Main",
                              [] { Kinds::All()["MainSceneHost"](*SceneObject::Create("MainScene")); });
}  // namespace
