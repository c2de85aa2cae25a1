#include "Engine/Ui/Make.h"

namespace Engine::Make {
Ptr<Element> Node(std::string name, Parent parent, Vector2 size) {
  auto e = SceneObject::Create(std::move(name), parent)->Add<Element>();
  e->size = size;
  return e;
}
Ptr<Flow> Line(std::string name, Parent parent, Direction direction, float gap, Sides padding) {
  auto flow = Node(std::move(name), parent)->object()->Add<Flow>();
  flow->direction = direction;
  flow->spacing = {gap, gap};
  flow->padding = padding;
  return flow;
}
void Apply(Label& l, const TextLook& look) {
  l.fontSize = look.size;
  l.weight = look.weight;
  l.color = look.color;
  l.align = look.align;
  l.wrap = look.wrap;
  l.lineSpacing = look.lineSpacing;
  l.outlineWidth = look.outline;
  l.outlineColor = look.outlineColor;
}
Ptr<Label> Text(std::string name, Parent parent, std::string text, const TextLook& look) {
  auto label = Node(std::move(name), parent)->object()->Add<Label>();
  label->text = std::move(text);
  Apply(*label, look);
  return label;
}
void DressIcon(Label& label, const std::string& symbol, float size, Color color) {
  label.text = Symbol(symbol);
  Apply(label,
        {.size = size, .weight = Weight::ICONS, .color = color, .align = Align::CENTRE, .lineSpacing = 1});
  label.Get<Element>()->size = {size, size};
  label.Get<Element>()->across = Place::CENTRE;
}
Ptr<Label> Icon(std::string name, Parent parent, const std::string& symbol, float size, Color color) {
  auto label = Text(std::move(name), parent, "");
  DressIcon(*label, symbol, size, color);
  return label;
}
Ptr<Image> Box(std::string name, Parent parent, const BoxStyle& look, Vector2 size) {
  auto image = Node(std::move(name), parent, size)->object()->Add<Image>();
  image->look = look;
  return image;
}

// ---------------------------------------------------------------- looks
BoxStyle FaceOf(Face face, float radius) {
  if (face == Face::WHITE)
    return {.top = {255, 255, 255},
            .bottom = {244, 240, 249},
            .radius = radius,
            .border = 3,
            .line = {205, 196, 216},
            .shadow = 8,
            .drop = 4,
            .shade = {90, 60, 120, 60}};
  if (face == Face::MINT)
    return {.top = {36, 172, 160},
            .bottom = {10, 118, 116},
            .radius = radius,
            .shadow = 10,
            .drop = 5,
            .shade = {0, 80, 80, 90}};
  return {.top = {255, 84, 148},
          .bottom = {220, 28, 98},
          .radius = radius,
          .shadow = 10,
          .drop = 5,
          .shade = {150, 20, 80, 90}};
}
Color InkOn(Face face) { return face == Face::WHITE ? Palette::DEEP : Palette::WHITE; }
BoxStyle CardLook() {
  return {.top = {254, 255, 255},
          .bottom = {254, 255, 255},
          .radius = 18,
          .border = 2,
          .line = Palette::LINE,
          .shadow = 8,
          .drop = 3,
          .shade = {90, 60, 120, 40}};
}
BoxStyle ChipLook(uint8_t a) {
  return {.top = {255, 255, 255, a},
          .bottom = {255, 255, 255, a},
          .radius = 26,
          .shadow = 8,
          .drop = 2,
          .shade = {60, 30, 90, 60}};
}
BoxStyle PanelLook() {
  return {.top = {255, 255, 255},
          .bottom = {250, 247, 253},
          .radius = 36,
          .shadow = 34,
          .drop = 10,
          .shade = {40, 10, 60, 130}};
}

// ---------------------------------------------------------------- buttons
static Ptr<Flow> Flowing(Parent o, Direction direction, float gap, Sides padding) {
  o->GetOrAdd<Element>();
  auto flow = o->GetOrAdd<Flow>();
  flow->direction = direction;
  flow->spacing = {gap, gap};
  flow->padding = padding;
  return flow;
}
static void Caption(Parent on, std::string caption, const TextLook& look, Ptr<Label> text) {
  if (!text) {
    Text("Text", on, std::move(caption), look);
    return;
  }
  text->object()->SetParent(on);
  text->object()->SetAsLastSibling();
  Apply(*text, look);
  if (text->text.empty()) text->text = std::move(caption);
}
void FaceButton(Parent o, std::string caption, Face face, const std::string& symbol, Ptr<Label> text) {
  Flowing(o, Direction::ROW, 10, Sides::Of(36, 0))->along = Place::CENTRE;
  auto e = o->Get<Element>();
  e->least = {320, 0}, e->wish.y = 92, e->across = Place::CENTRE;
  e->size = {320, 92};
  o->GetOrAdd<Image>()->look = FaceOf(face);
  if (!symbol.empty() && !Symbol(symbol).empty()) Icon("Symbol", o, symbol, 40, InkOn(face));
  Caption(o, std::move(caption),
          {.size = 32, .weight = Weight::BOLD, .color = InkOn(face), .align = Align::CENTRE}, text);
}
void FaceRound(Parent o, const std::string& symbol, float size, Color ink) {
  auto e = o->GetOrAdd<Element>();
  e->size = {size, size};
  e->across = Place::CENTRE;
  o->GetOrAdd<Image>()->color.a = 0;  // larger than what is seen
  auto face = Box("Face", o,
                  {.top = Palette::WHITE,
                   .bottom = {240, 235, 247},
                   .radius = (size - 16) / 2,
                   .border = 2,
                   .line = Palette::LINE,
                   .shadow = 6,
                   .drop = 2,
                   .shade = {90, 60, 120, 60}});
  face->Get<Element>()->Fill(8, 8, 8, 8);
  face->raycastTarget = false;
  Icon("Symbol", face->object(), symbol, std::round(size * .5f), ink);
}
void FaceTile(Parent o, std::string caption, const std::string& symbol, float size, Ptr<Label> text) {
  Flowing(o, Direction::COLUMN, -2, Sides::Of(4, 6))->along = Place::CENTRE;
  auto e = o->Get<Element>();
  e->wish = e->size = {size, size};
  e->across = Place::CENTRE;
  o->GetOrAdd<Image>()->look = ChipLook();
  Icon("Symbol", o, symbol, std::round(size * .5f));
  Caption(o, std::move(caption),
          {.size = 21, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE}, text);
}
Parent Dot(Parent parent) {
  auto dot = Box(
      "Badge", parent,
      {.top = {255, 110, 120}, .bottom = {240, 40, 80}, .radius = 14, .border = 3, .line = Palette::WHITE},
      {28, 28});
  auto e = dot->Get<Element>();
  e->loose = true;
  e->anchorMin = e->anchorMax = {1, 1};
  e->position = {-8, -8};
  dot->raycastTarget = false;
  return dot->object();
}
Ptr<Engine::Button> Button(std::string name, Parent parent, std::string caption, Face face,
                           const std::string& symbol) {
  auto button = SceneObject::Create(std::move(name), parent)->Add<Engine::Button>();
  FaceButton(button->object(), std::move(caption), face, symbol);
  return button;
}
Ptr<Engine::Button> Round(std::string name, Parent parent, const std::string& symbol, float size) {
  auto button = SceneObject::Create(std::move(name), parent)->Add<Engine::Button>();
  FaceRound(button->object(), symbol, size);
  return button;
}
Ptr<Engine::Button> Tile(std::string name, Parent parent, std::string caption, const std::string& symbol,
                         float size) {
  auto button = SceneObject::Create(std::move(name), parent)->Add<Engine::Button>();
  FaceTile(button->object(), std::move(caption), symbol, size);
  return button;
}

// ---------------------------------------------------------------- switches
void DressCheckBox(Toggle& toggle, std::string caption, Ptr<Label> text) {
  auto o = toggle.object();
  Flowing(o, Direction::ROW, 16, {});
  o->Get<Element>()->wish.y = 88;
  o->Get<Element>()->across = Place::CENTRE;
  o->GetOrAdd<Image>()->color.a = 0;
  auto box = Box(
      "Box", o,
      {.top = Palette::WHITE, .bottom = Palette::WHITE, .radius = 14, .border = 4, .line = Palette::FRAME},
      {52, 52});
  box->Get<Element>()->across = Place::CENTRE;
  auto mark = Box("Mark", box->object(), BoxStyle::Flat(Palette::PINK, 14));
  mark->Get<Element>()->Fill();
  Icon("Symbol", mark->object(), "check", 44, Palette::WHITE);
  Caption(o, std::move(caption), {.size = 28}, text);
  toggle.mark = mark->object();
  toggle.SetSilently(toggle.isOn());
}
Ptr<Toggle> CheckBox(std::string name, Parent parent, std::string caption) {
  auto toggle = SceneObject::Create(std::move(name), parent)->Add<Toggle>();
  DressCheckBox(*toggle, std::move(caption));
  return toggle;
}
void DressSwitch(Toggle& toggle) {
  auto track = toggle.object()->GetOrAdd<Image>();
  track->look = BoxStyle::Flat({215, 208, 224}, 26);
  track->object()->GetOrAdd<Element>()->size = {100, 52};
  track->Get<Element>()->across = Place::CENTRE;
  auto knob = [&](Parent on, float x) {
    auto k = Box("Knob", on,
                 {.top = Palette::WHITE,
                  .bottom = {244, 240, 249},
                  .radius = 22,
                  .shadow = 6,
                  .drop = 2,
                  .shade = {60, 30, 90, 90}},
                 {44, 44});
    k->Get<Element>()->anchorMin = k->Get<Element>()->anchorMax = {x, .5f};
    k->Get<Element>()->position.x = x > 0 ? -26 : 26;
    k->raycastTarget = false;
  };
  knob(track->object(), 0);
  auto mark = Box("Mark", track->object(), BoxStyle::Flat(Palette::PINK, 26));
  mark->Get<Element>()->Fill();
  knob(mark->object(), 1);
  toggle.mark = mark->object();
  toggle.SetSilently(false);
}
Ptr<Toggle> Switch(std::string name, Parent parent) {
  auto toggle = Node(std::move(name), parent)->object()->Add<Toggle>();
  DressSwitch(*toggle);
  return toggle;
}
void DressTab(Toggle& toggle, std::string caption) {
  auto o = toggle.object();
  o->GetOrAdd<Element>()->size = {260, 88};
  o->GetOrAdd<Image>()->look = {
      .top = Palette::WHITE, .bottom = Palette::WHITE, .radius = 22, .border = 2, .line = Palette::LINE};
  auto off = Text("Text", o, caption, {.size = 29, .weight = Weight::BOLD, .align = Align::CENTRE});
  off->Get<Element>()->Fill(16, 0, 16, 0);
  auto mark =
      Box("Mark", o,
          {.top = Palette::MINT, .bottom = Palette::MINT, .radius = 22, .border = 3, .line = {90, 200, 180}});
  mark->Get<Element>()->Fill();
  auto on = Text("Text", mark->object(), caption,
                 {.size = 29, .weight = Weight::BOLD, .color = Palette::TEAL, .align = Align::CENTRE});
  on->Get<Element>()->Fill(16, 0, 16, 0);
  toggle.mark = mark->object();
  toggle.SetSilently(false);
}
Ptr<Toggle> Tab(std::string name, Parent parent, std::string caption, Ptr<ToggleGroup> group) {
  auto toggle = SceneObject::Create(std::move(name), parent)->Add<Toggle>();
  toggle->group = group;
  DressTab(*toggle, std::move(caption));
  return toggle;
}

// ---------------------------------------------------------------- values
void Dress(Engine::Slider& slider) {
  auto o = slider.object();
  auto e = o->GetOrAdd<Element>();
  if (e->size.x <= 0) e->size = {420, 88};
  if (!o->Get<Graphic>()) o->Add<Image>()->color.a = 0;
  auto track = Box("Track", o, BoxStyle::Flat({225, 218, 234}, 10));
  track->Get<Element>()->SetAnchors(0, .5f, 1, .5f);
  track->Get<Element>()->size = {-52, 20};
  auto fill = Box("Fill", track->object(), {.top = {255, 120, 170}, .bottom = {240, 60, 125}, .radius = 10});
  fill->Get<Element>()->Fill();
  auto knob = Box("Knob", track->object(),
                  {.top = Palette::WHITE,
                   .bottom = {244, 240, 249},
                   .radius = 26,
                   .border = 3,
                   .line = {255, 130, 175},
                   .shadow = 8,
                   .drop = 3,
                   .shade = {90, 60, 120, 90}},
                  {52, 52});
  slider.fill = fill->Get<Element>();
  slider.handle = knob->Get<Element>();
  slider.pressedScale = 1;
}
Ptr<Engine::Slider> Slider(std::string name, Parent parent) {
  auto slider = Node(std::move(name), parent, {420, 88})->object()->Add<Engine::Slider>();
  Dress(*slider);
  return slider;
}
void DressGauge(Image& fill, Color color) {
  auto light = [](int v, int by) { return uint8_t(std::min(255, v + by)); };
  const auto track = fill.object()->parent()->GetOrAdd<Image>();
  const float height = track->Get<Element>()->size.y, radius = std::max(2.f, height / 2 - 2);
  track->look = BoxStyle::Flat({222, 213, 233}, height / 2);
  track->raycastTarget = false;
  fill.look = {
      .top = {light(color.r, 50), light(color.g, 40), light(color.b, 50)}, .bottom = color, .radius = radius};
  fill.object()->GetOrAdd<Element>()->Fill(2, 2, 2, 2);
  fill.type = ImageType::FILLED;
  fill.raycastTarget = false;
}
Ptr<Image> Gauge(std::string name, Parent parent, Color color, float height) {
  auto track = Node(std::move(name), parent, {260, height});
  auto fill = SceneObject::Create("Fill", track->object())->Add<Image>();
  DressGauge(*fill, color);
  return fill;
}
void Dress(InputField& field, std::string placeholder) {
  auto o = field.object();
  auto e = o->GetOrAdd<Element>();
  if (e->size.x <= 0) e->size = {640, 88};
  if (!o->Get<Graphic>())
    o->Add<Image>()->look = {
        .top = Palette::WHITE, .bottom = Palette::WHITE, .radius = 20, .border = 3, .line = {205, 196, 216}};
  o->GetOrAdd<RectMask>();
  auto text = Text("Text", o, "", {.size = 32, .color = Palette::DEEP});
  text->Get<Element>()->Fill(28, 4, 28, 4);
  auto hint = Text("Placeholder", o, std::move(placeholder), {.size = 30, .color = Palette::FRAME});
  hint->Get<Element>()->Fill(28, 4, 28, 4);
  field.textLabel = text;
  field.placeholder = hint;
  field.pressedScale = 1;
}
Ptr<InputField> Field(std::string name, Parent parent, std::string placeholder) {
  auto field = Node(std::move(name), parent, {640, 88})->object()->Add<InputField>();
  Dress(*field, std::move(placeholder));
  return field;
}
void Dress(Engine::Dropdown& d) {
  auto o = d.object();
  auto e = o->GetOrAdd<Element>();
  if (e->size.x <= 0) e->size = {320, 88};
  if (!o->Get<Graphic>()) {
    auto face = o->Add<Image>();
    face->look = FaceOf(Face::WHITE, 34);
  }
  d.caption = Text("Text", o, "",
                   {.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  d.caption->Get<Element>()->Fill(24, 0, 56, 0);
  auto arrow = Icon("Arrow", o, "arrow_drop_down", 44);
  arrow->Get<Element>()->anchorMin = arrow->Get<Element>()->anchorMax = {1, .5f};
  arrow->Get<Element>()->position.x = -36;
  auto row = Box("Row", o, BoxStyle::Flat({255, 255, 255}, 14), {300, 80});
  row->Get<Element>()->wish.y = 80;
  auto text = Text("Text", row->object(), "",
                   {.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  text->Get<Element>()->Fill(16, 0, 16, 0);
  row->object()->SetActive(false);
  d.row = row->object();
}
Ptr<Engine::Dropdown> Dropdown(std::string name, Parent parent) {
  auto d = Node(std::move(name), parent, {320, 88})->object()->Add<Engine::Dropdown>();
  Dress(*d);
  return d;
}
void Dress(ScrollView& view, Direction direction, float gap) {
  auto o = view.object();
  o->GetOrAdd<Element>();
  if (!o->Get<Graphic>()) o->Add<Image>()->color.a = 0;  // drags between the rows count, too
  auto window = Node("Viewport", o);
  window->Fill();
  window->object()->Add<RectMask>()->padding = {-12, 0, -12, 0};  // shadows at the sides show
  auto flow = Line("Content", window->object(), direction, gap, {0, 6, 0, 12});
  auto content = flow->Get<Element>();
  content->SetAnchors(0, 1, 1, 1);
  content->pivot = {.5f, 1};
  content->fitHeight = true;
  view.content = content;
  view.viewport = window;
  if (direction == Direction::ROW) {  // sideways, without a bar
    window->Get<RectMask>()->padding = {0, -12, 0, -12};
    flow->padding = Sides::Of(8, 0);
    content->SetAnchors(0, 0, 0, 1);
    content->pivot = {0, .5f};
    content->fitWidth = view.horizontal = true;
    content->fitHeight = view.vertical = false;
    return;
  }
  auto bar = Box("Bar", o, BoxStyle::Flat({225, 218, 234}, 4));
  bar->Get<Element>()->SetAnchors(1, 0, 1, 1);
  bar->Get<Element>()->pivot = {1, .5f};
  bar->Get<Element>()->size = {8, 0};
  bar->Get<Element>()->position.x = 22;  // in the margin of the panel that it lies in
  bar->raycastTarget = false;
  bar->object()->SetActive(false);  // until the view knows how long its content is
  auto thumb = Box("Thumb", bar->object(), BoxStyle::Flat({190, 180, 205}, 4));
  thumb->Get<Element>()->Fill();
  thumb->raycastTarget = false;
  view.verticalBar = thumb->Get<Element>();
}
Ptr<ScrollView> Scroll(std::string name, Parent parent, Direction direction, float gap) {
  auto view = Node(std::move(name), parent)->object()->Add<ScrollView>();
  Dress(*view, direction, gap);
  return view;
}
}  // namespace Engine::Make
