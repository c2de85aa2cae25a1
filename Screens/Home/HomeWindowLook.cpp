/*
 * Builds the pieces of a window in code instead of loading a layout. Panel comes first: it fills
 * the window, gives it a canvas and returns the panel object, which then serves as parent for the
 * other pieces. Write, Card and Item each make one object and hand its element to Put, so they
 * share one way of counting places. FootButton sets its own anchors, since it hangs from the
 * bottom edge.
 */
#include "Screens/Home/HomeWindowLook.h"

#include "Scripts/AssetCatalog/Loader/ItemIconLoader.h"

using namespace Engine;

namespace HomeWindowLook {
// Anchors and pivot both sit at the top left, and y is negated because the engine counts it
// upwards: from {60, 30} becomes position {60, -30}.
Ptr<Element> Put(Ptr<Element> e, Vector2 from, Vector2 size) {
  e->SetAnchors(0, 1, 0, 1);
  e->pivot = {0, 1};
  e->position = {from.x, -from.y};
  e->size = size;
  return e;
}
Node Panel(Node window, Vector2 size, const std::string& title) {
  window->Add<Element>()->Fill();
  window->Add<Canvas>();
  auto panel = Make::Box("Panel", window, Make::PanelLook(), size)->object();
  Write("Title", panel, {60, 30}, {size.x - 120, 58},
        {.size = 38, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE}, title);
  constexpr Color STRIPE[] = {{255, 130, 180}, {190, 140, 235}, {120, 180, 255}, {100, 215, 175}};
  // A margin of 44 stays free on both sides. With a panel 888 wide each stripe is 200, they start
  // at 44, 244, 444 and 644, and the last ends at 844.
  const float width = (size.x - 88) / 4;
  for (int i = 0; i < 4; ++i)
    Put(Make::Box("Stripe", panel, BoxStyle::Flat(STRIPE[i]))->element(), {44 + width * float(i), 102},
        {width, 4});
  return panel;
}
Text Write(const char* name, Node parent, Vector2 from, Vector2 size, const Make::TextLook& look,
           const std::string& text) {
  auto label = Make::Text(name, parent, text, look);
  // Text takes no touches, so a label laid over a button does not block it.
  label->raycastTarget = false;
  Put(label->Get<Element>(), from, size);
  return label;
}
Ptr<Image> Card(const char* name, Node parent, Vector2 from, Vector2 size) {
  auto card = Make::Box(name, parent, BoxStyle::Flat({244, 240, 250}, 20));
  Put(card->element(), from, size);
  return card;
}
Ptr<Image> Item(Node parent, Vector2 from, float size, int itemId) {
  // The box is fully transparent, so nothing but the picture shows.
  auto icon = Make::Box("Icon", parent, BoxStyle::Flat({0, 0, 0, 0}));
  icon->address = Format(ItemIconLoader::ITEM_PATH, itemId);
  icon->preserveAspect = true;
  icon->raycastTarget = false;
  Put(icon->element(), from, {size, size});
  return icon;
}
Ptr<Engine::Button> FootButton(const char* name, Node parent, float x, const char* caption, Make::Face face,
                               float width) {
  auto button = Make::Button(name, parent, caption, face);
  auto e = button->Get<Element>();
  e->SetAnchors(.5f, 0, .5f, 0);
  e->pivot = {.5f, 0};
  // Here y is counted up from the bottom edge, so it is not negated as in Put.
  e->position = {x, 34};
  e->size = {width, 92};
  return button;
}
}  // namespace HomeWindowLook
