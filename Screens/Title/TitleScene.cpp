// Builds the scene "Title".
#include "Engine/Ui/Make.h"
#include "Screens/Title/TitleController.h"
#include "Screens/Title/TitleMovieController.h"
#include "Scripts/Utils/SetField.h"

using namespace Engine;

namespace {
Ptr<Element> Hang(Ptr<Element> place, Vector2 anchor, Vector2 at, Vector2 size) {
  place->SetAnchors(anchor, anchor);
  place->pivot = anchor;
  place->position = at;
  place->size = size;
  return place;
}
Ptr<Label> Text(const char* name, Ptr<SceneObject> parent, std::string words, float size, Vector2 anchor,
                Vector2 at, Align align) {
  auto label = Make::Text(
      name, parent, std::move(words),
      {.size = size, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = align, .outline = 5});
  label->raycastTarget = false;
  Hang(label->Get<Element>(), anchor, at, {700, size * 1.8f});
  return label;
}

Ptr<TitleMovieController> BuildMovie(Ptr<SceneObject> parent) {
  auto root = Make::Node("Movie", parent);
  root->Fill();
  auto view = Make::Node("View", root->object());
  view->Fill();
  auto image = view->object()->Add<RawImage>();
  image->raycastTarget = false;
  auto cover = Make::Node("Cover", root->object());
  cover->Fill();
  auto still = cover->object()->Add<Image>();
  still->address = "Movie/title/cover.png";
  still->raycastTarget = false;
  auto player = view->object()->Add<VideoPlayer>();
  player->loop = true;
  auto movie = root->object()->Add<TitleMovieController>();
  SetField(movie, "_videoPlayer", player);
  SetField(movie, "_rawImage", image);
  SetField(movie, "_imgCover", still);
  SetField(movie, "_rtf", view);
  return movie;
}

void BuildTitle() {
  auto root = SceneObject::Create("Title");
  root->SetActive(false);  // until all parts are there
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto movie = BuildMovie(root);
  auto background = Make::Node("Background", root);
  background->Fill();
  background->object()->Add<Image>()->color = {0, 0, 0, 0};
  auto start = background->object()->Add<Button>();
  start->pressedScale = 1;

  auto logo = Make::Node("Logo", root, {780, 400});
  logo->position = {0, -146};
  auto logoGroup = logo->object()->Add<CanvasGroup>();
  logoGroup->blocksTouches = false;
  auto picture = logo->object()->Add<Image>();
  picture->preserveAspect = true;
  picture->raycastTarget = false;

  auto band = Make::Box("TapToStartBg", root, BoxStyle::Flat({60, 20, 80, 110}));
  band->raycastTarget = false;
  band->element()->SetAnchors(0, 0, 1, 0);
  band->element()->SetOffsets({0, 92}, {0, 184});
  auto tap = Text("TapToStart", root, "TAP TO START", 54, {.5f, 0}, {0, 90}, Align::CENTRE);
  tap->object()->SetActive(false);

  auto group = [&](const char* name) {
    auto node = Make::Node(name, root);
    node->Fill();
    return node->object()->Add<CanvasGroup>();
  };
  auto menuGroup = group("Menu"), serverGroup = group("ServerSelect");
  auto menu = Make::Tile("ButtonMenu", menuGroup->object(), "メニュー", "menu", 112);
  Hang(menu->Get<Element>(), {1, 1}, {-36, -36}, {112, 112});
  auto server = Make::Button("ButtonServer", serverGroup->object(), "サーバー選択", Make::Face::WHITE, "dns");
  Hang(server->Get<Element>(), {1, 0}, {-36, 24}, {330, 80});

  auto puppetLogo = Make::Node("PuppetLogo", root)->object()->Add<Image>();
  puppetLogo->address = "EmbeddedScreen/Title/developer_logo";
  puppetLogo->preserveAspect = true;
  puppetLogo->raycastTarget = false;
  Hang(puppetLogo->element(), {0, 0}, {20, 64}, {150, 84});

  auto controller = root->Add<TitleController>();
  SetField(controller, "_titleLogo", picture);
  SetField(controller, "_titleLogoCanvasGroup", logoGroup);
  SetField(controller, "_btnStart", start);
  SetField(controller, "_txtStart", tap);
  SetField(controller, "_tapToStartBg", band);
  SetField(controller, "_titleMenu", menu);
  SetField(controller, "_titleMenuCanvas", menuGroup);
  SetField(controller, "_serverSelectButton", server);
  SetField(controller, "_serverSelectCanvas", serverGroup);
  SetField(controller, "_textVersion", Text("Version", root, "", 24, {0, 0}, {30, 20}, Align::LEFT));
  SetField(controller, "_puppetLogo", puppetLogo);
  SetField(controller, "_textServerName",
           Text("Server", menuGroup->object(), "", 30, {1, 0}, {-390, 36}, Align::RIGHT));
  SetField(controller, "_titleMovie", movie);
  root->SetActive(true);
}
const Scenes::Entry title("Title", BuildTitle);
}  // namespace
