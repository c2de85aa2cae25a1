// The rules: fields of one stem are one thing; a type and its words choose the widget; a component's own
// fields choose its shape; windows are composed from top to bottom, screens in regions.
#include "Engine/Ui/AutoLayout.h"

#include <cstring>
#include <sstream>

#include "Engine/Core/Kinds.h"
#include "Engine/Ui/LayoutWords.h"
#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Engine/Ui/TemplateFile.h"

namespace Engine {
using namespace Layout;
namespace {
enum class Kind { NONE, BUTTON, TEXT, IMAGE, HOLDER, LIST, GROUP, CHECK, SLIDER, INPUT, DROPDOWN, PART };
using Object = Ptr<SceneObject>;
using Make::Face;

struct Field {
  std::string name, type;
  Words words, stem;
  Kind kind = Kind::NONE;
  std::vector<Object> objects;        // more than one for lists
  std::vector<Ptr<Component>> parts;  // none for plain objects
  void* at = nullptr;                 // the field itself
  bool taken = false;                 // belongs to another one, or stands already
  std::vector<Field*> with;           // what belongs to it
  const Object& object() const { return objects[0]; }
  template <class T>
  Ptr<T> As(size_t i = 0) const {
    return i < parts.size() ? parts[i].template As<T>() : Ptr<T>();
  }
  bool Is(std::string_view set) const { return Any(words, set); }
  bool Back() const { return Is("bg background base plate band shade"); }
};

std::string TextFor(const std::string& type, const std::string& field) {
  auto it = texts.find(type + "." + field);
  return it == texts.end() ? "" : it->second;
}
Color GaugeColor(const Words& w) {
  return Any(w, "hp life")       ? Color{62, 204, 150}
         : Any(w, "sp energy")   ? Color{255, 176, 40}
         : Any(w, "shield")      ? Color{110, 190, 255}
         : Any(w, "fever score") ? Color{255, 96, 150}
                                 : Palette::PINK;
}
constexpr int LIST_LENGTH = 5;  // of a list field
const BoxStyle kUnseen = BoxStyle::Flat({255, 255, 255, 0});

// One component and its fields. `up` are the classes around it, so that none holds itself.
struct Builder {
  Ptr<Component> root;
  std::string type;
  std::vector<std::string> up;
  std::vector<Field> fields;
  Object self;

  Builder(Ptr<Component> c, std::vector<std::string> above)
      : root(c), type(Kinds::NameOf(*c)), up(std::move(above)), self(c->object()) {
    up.push_back(type);
    Read();
    Join();
  }

  // ---------------------------------------------------------------- reading
  template <class T>
  bool Share(const FieldTable::Field& f, void* at) {  // one for the whole component is enough
    if (f.type->component != NameShort<T>() || f.type->count != 1) return false;
    *static_cast<Ptr<T>*>(at) = self->GetOrAdd<T>();
    return true;
  }
  template <class T>
  static std::string_view NameShort() {
    return kFieldType<Ptr<T>>.component;
  }
  void Read() {
    Fields own = root->GetFields();
    const void* animator = nullptr;
    for (auto& f : own.table->fields) {
      std::string part(f.type->component);
      if (part.empty() || std::count(up.begin(), up.end(), part)) continue;
      void* at = static_cast<char*>(own.of) + f.offset;
      if (f.type->count == 1 && static_cast<Ptr<SceneObject>*>(at)->life()) continue;  // set before
      if (Share<Canvas>(f, at) || Share<CanvasGroup>(f, at)) continue;
      if (part == "Animator" && f.type->count == 1) {  // one moves it all
        animator ? f.type->copy(at, animator) : f.type->add(at, *self);
        animator = at;
        continue;
      }
      Field x{.name = std::string(f.name), .type = part};
      x.at = at;
      x.words = Split(f.name);
      x.stem = Stem(x.words);
      const int count = f.type->count > 0 ? f.type->count : LIST_LENGTH;
      for (int i = 0; i < count; ++i) {
        auto o =
            SceneObject::Create(count > 1 || f.type->count != 1 ? x.name + std::to_string(i) : x.name, self);
        f.type->add(at, *o);
        Ptr<Component> c;
        o->EachComponent([&](Component& k) { c = &k; });
        if (!c && part != "SceneObject") {  // an interface, or nothing that can stand alone
          o->Destroy();
          break;
        }
        o->GetOrAdd<Element>();
        x.objects.push_back(o);
        if (c) x.parts.push_back(c);
      }
      if (x.objects.empty()) continue;
      x.kind = KindOf(x);
      fields.push_back(std::move(x));
    }
  }
  static Kind KindOf(const Field& f) {
    if (f.parts.empty() || f.type == "Element") return Kind::HOLDER;
    auto& c = *f.parts[0];
    auto is = [&]<class T>(T*) { return dynamic_cast<T*>(&c) != nullptr; };
    if (is((ButtonParts*)nullptr)) return Kind::BUTTON;
    if (is((ListParts*)nullptr)) return Kind::LIST;
    if (is((SelfBuilt*)nullptr) || TemplateFile::Find(f.type))
      return f.Is("check") ? Kind::CHECK : f.words.back() == "list" ? Kind::LIST : Kind::PART;
    if (is((Label*)nullptr)) return Kind::TEXT;
    if (is((Graphic*)nullptr)) return Kind::IMAGE;
    if (is((Toggle*)nullptr)) return Kind::CHECK;
    if (is((Slider*)nullptr)) return Kind::SLIDER;
    if (is((InputField*)nullptr)) return Kind::INPUT;
    if (is((Dropdown*)nullptr)) return Kind::DROPDOWN;
    if (is((Selectable*)nullptr)) return Kind::BUTTON;
    if (is((ScrollView*)nullptr) || is((RowList*)nullptr) ||
        (f.words.size() && f.words.back() == "list" && f.parts[0]->GetFields().table->fields.size()))
      return Kind::LIST;
    if (is((Flow*)nullptr)) return Kind::GROUP;
    return c.GetFields().table->fields.empty() && !f.Is("visual model skeleton puppet illust figure chara")
               ? Kind::NONE
               : Kind::PART;
  }

  // ---------------------------------------------------------------- fields that are one thing
  static Words Bare(const Words& w) {
    Words all = Stem(w), rest;
    for (auto& x : all)
      if (!In(x,
              "lock locked gray grayout out mask disable disabled badge attention notice highlight select "
              "selected new "
              "check indicator limited max filter"))
        rest.push_back(x);
    return rest.empty() ? all : rest;
  }
  static bool Whole(const Field& f) {  // the component itself is the target
    return std::all_of(f.words.begin(), f.words.end(), [](auto& w) {
      return In(w, "button btn self view click touch select selected icon banner on");
    });
  }
  static bool Unseen(const Field& f) {
    return f.Is("screen background tap bg") || (f.Is("area") && f.Is("sale tap"));
  }
  void Join() {
    for (auto& b : fields) {
      if (b.kind != Kind::BUTTON || b.objects.size() > 1) continue;
      Words stem = Bare(b.words);
      if (stem.empty()) continue;
      for (auto& f : fields) {
        if (&f == &b || f.taken || f.objects.size() > 1 ||
            (f.kind != Kind::TEXT && f.kind != Kind::IMAGE && f.kind != Kind::HOLDER))
          continue;
        if (Bare(f.words) != stem) continue;
        if (f.kind == Kind::TEXT && !f.Is("button btn selected") && fields.size() <= 10) continue;
        f.taken = true;
        b.with.push_back(&f);
      }
    }
    for (auto& h : fields) {  // an object named after another one holds it: hiding it hides both
      if (h.kind != Kind::HOLDER || h.taken || h.objects.size() > 1 || h.Is("no none not empty")) continue;
      for (auto& f : fields)
        if (&f != &h && !f.taken && f.objects.size() == 1 && f.kind != Kind::HOLDER && f.stem == h.stem &&
            !f.stem.empty()) {
          h.with.push_back(&f);
          break;
        }
    }
  }

  // ---------------------------------------------------------------- pieces
  Object Put(Field& f, const Object& on, size_t i = 0) {
    f.taken = true;
    f.objects[i]->SetParent(on);
    return f.objects[i];
  }
  Ptr<Element> Cover(const Object& o, const Object& on) {  // over everything of `on`
    o->SetParent(on);
    auto e = o->GetOrAdd<Element>();
    e->loose = true;
    e->Fill();
    return e;
  }
  std::string CaptionOf(const Field& f, std::string* symbol = nullptr) const {
    if (auto t = TextFor(type, f.name); !t.empty()) return t;
    Words stem;
    for (auto& w : f.words)
      if (!In(w, "button btn btns common ui obj root toggle to on off go scene")) stem.push_back(w);
    Caption c = Look(stem);
    if (symbol) *symbol = c.symbol;
    if (!c.text.empty()) return c.text;
    if (stem.empty()) {
      if (symbol) *symbol = "check";
      return "決定";
    }
    std::string text;
    for (auto& w : stem) text += (text.empty() ? "" : " ") + w;
    return text;
  }
  static bool Refuses(const Field& f) { return f.Is("no cancel cancell close back return refuse deny"); }
  Ptr<Label> LabelOf(Field& b) {
    for (auto* f : b.with)
      if (f->kind == Kind::TEXT) return f->As<Label>();
    return {};
  }
  void States(Field& b, const Object& on) {  // what belongs to a button and shows only at times
    float radius = 20;
    if (auto image = on->Get<Image>()) radius = image->look.radius;
    for (auto* f : b.with) {
      if (f->kind == Kind::TEXT) continue;
      auto& o = f->object();
      auto image = f->As<Image>();
      if (f->Is("badge attention notice new")) {
        o->SetParent(on);
        auto dot = image ? image : o->GetOrAdd<Image>();
        dot->look = {.top = {255, 110, 120},
                     .bottom = {240, 40, 80},
                     .radius = 14,
                     .border = 3,
                     .line = Palette::WHITE};
        dot->raycastTarget = false;
        auto e = o->Get<Element>();
        e->loose = true;
        e->size = {28, 28};
        e->anchorMin = e->anchorMax = {1, 1};
        e->position = {-8, -8};
      } else {
        Cover(o, on);
        bool lock = f->Is("lock locked"), grey = f->Is("gray grayout mask disable disabled");
        if (!image && (lock || grey)) image = o->GetOrAdd<Image>();
        if (image) {
          image->look = lock || grey ? BoxStyle::Flat({45, 40, 50, 128}, radius)
                        : f->Is("select selected highlight indicator")
                            ? BoxStyle{.top = {255, 67, 140, 40},
                                       .bottom = {255, 67, 140, 40},
                                       .radius = radius,
                                       .border = 6,
                                       .line = Palette::PINK}
                            : kUnseen;
          image->raycastTarget = lock || grey;
        }
        if (lock) Make::Icon("Symbol", o, "lock", 40, Palette::WHITE);
      }
      o->SetActive(false);
    }
  }
  void Connect(Field& b, const Object& o, size_t i) {  // a component around a button
    auto* parts = i < b.parts.size() ? dynamic_cast<ButtonParts*>(b.parts[i].get()) : nullptr;
    if (!parts) return;
    auto text = LabelOf(b);
    if (auto own = o->Find("Text"); own && !text) text = own->Get<Label>();
    parts->Connect(o->GetOrAdd<Button>(), text);
  }
  bool Own(Field& f, size_t i = 0) {  // it builds its own look
    std::string text = TextFor(type, f.name);
    return i < f.parts.size() && BuildOwnLook(f.parts[i], text.empty() ? Look(f.stem).text : text);
  }
  Object Wide(Field& b, const Object& on, Face face, size_t i = 0) {
    std::string symbol, text = CaptionOf(b, &symbol);
    auto o = Put(b, on, i);
    Make::FaceButton(o, text, face, face == Face::WHITE ? "" : symbol, LabelOf(b));
    Connect(b, o, i);
    States(b, o);
    return o;
  }
  Object Tile(Field& b, const Object& on, float size = 112, size_t i = 0) {
    std::string symbol, text = CaptionOf(b, &symbol);
    auto o = Put(b, on, i);
    Make::FaceTile(o, text, symbol.empty() ? "star" : symbol, size, LabelOf(b));
    Connect(b, o, i);
    States(b, o);
    return o;
  }
  Object Round(Field& b, const Object& on, float size = 88, Color ink = Palette::DEEP) {
    std::string symbol;
    CaptionOf(b, &symbol);
    auto o = Put(b, on);
    Make::FaceRound(o, symbol.empty() ? "star" : symbol, size, ink);
    if (auto text = LabelOf(b)) {
      Cover(text->object(), o);
      Make::Apply(*text,
                  {.size = 20, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
      text->vertical = VerticalAlign::BOTTOM;
    }
    Connect(b, o, 0);
    States(b, o);
    return o;
  }
  // A caption on a grey plate and the value. Both are gone while there is no value or it names itself.
  Object Fact(Field& f, const Object& on, float size, bool strong = false, bool spread = false) {
    auto row = Make::Line("Fact", on, Direction::ROW, 8);
    row->vanishes = true;
    row->Get<Element>()->across = Place::CENTRE;
    auto value = f.As<Label>();
    std::string caption = Look(f.stem, true).text;
    if (!caption.empty() && !f.Is("title name message description detail explain serif")) {
      auto plate = Make::Line("Plate", row->object(), Direction::ROW, 0, Sides::Of(spread ? 0 : 10, 0));
      plate->vanishes = true;
      plate->Get<Element>()->across = Place::CENTRE;
      plate->Get<Element>()->grow = spread ? 1 : 0;
      if (!spread) plate->object()->Add<Image>()->look = BoxStyle::Flat({240, 235, 247}, 8);
      auto label = Make::Text("Caption", plate->object(), caption, {.size = std::max(20.f, size - 4)});
      label->captionOf = value;
    }
    Put(f, row->object());
    Make::Apply(*value, {.size = size,
                         .weight = strong ? Weight::BOLD : Weight::MEDIUM,
                         .color = strong ? Palette::DEEP : Palette::INK});
    return row->object();
  }
  void Words_(Field& f, const Object& on, Make::TextLook look) {
    Put(f, on);
    Make::Apply(*f.As<Label>(), look);
    if (auto t = TextFor(type, f.name); !t.empty()) f.As<Label>()->text = t;
  }
  Ptr<Image> Picture(Field& f, const Object& on, Vector2 size, float radius = 14) {
    auto o = Put(f, on);
    auto e = o->Get<Element>();
    e->size = size;
    e->across = Place::CENTRE;
    auto image = f.As<Image>();
    if (!image) return {};
    image->radius = radius;
    image->raycastTarget = false;
    std::string key;
    for (auto& w : f.stem) key += (key.empty() ? "" : "_") + w;
    image->address = key.empty() ? type : key;  // a soft tile with a symbol, until code shows the real one
    return image;
  }
  void Figure(const Object& o, Vector2 size) {
    auto e = o->GetOrAdd<Element>();
    e->size = size;
    e->across = Place::END;
  }

  // ---------------------------------------------------------------- components within
  void Part(Field& f, const Object& on, bool compact = false, size_t i = 0) {
    auto o = Put(f, on, i);
    o->Get<Element>()->across = Place::CENTRE;
    if (Own(f, i)) return;
    if (f.parts[i]->GetFields().table->fields.empty())
      return Figure(o, {compact ? 96.f : 300.f, compact ? 96.f : 480.f});
    Builder inner(f.parts[i], up);
    inner.Compose(f, compact);
  }
  void PartsOf(Field& f, const Object& on, bool compact = false) {
    if (f.objects.size() == 1) return Part(f, on, compact);
    auto row = Make::Line("Row", on, Direction::ROW, 12);
    row->Get<Element>()->across = Place::CENTRE;
    for (size_t i = 0; i < f.objects.size(); ++i) Part(f, row->object(), compact, i);
  }
  enum class Shape { PANEL, ICON, PILL, BAR, CARD, GAUGE, BIG, BUBBLE, TITLE, BANNER, LIST };
  Shape ShapeOf() const {
    int buttons = 0, texts = 0, images = 0, gauges = 0, inner = 0;
    bool frame = false, illust = false, list = false;
    for (auto& f : fields) {
      buttons += f.kind == Kind::BUTTON && !Whole(f) && !Unseen(f) && !f.Is("plus");
      texts += f.kind == Kind::TEXT;
      images += f.kind == Kind::IMAGE && !f.Back();
      inner += f.kind == Kind::PART;
      list |= f.kind == Kind::LIST;
      frame |= f.kind == Kind::IMAGE && f.Is("frame");
      illust |= f.kind == Kind::IMAGE && f.Is("illust icon");
      gauges += f.Is("gauge") && f.kind == Kind::PART;
    }
    Words n = Split(type);
    if (list) return Shape::LIST;
    if (Any(n, "gauge") || (!buttons && !texts && !inner && images && fields[0].Is("gauge")))
      return Shape::GAUGE;
    if (gauges && illust) return Shape::CARD;
    if (Any(n, "banner") && !inner && !fields.empty() && fields[0].kind == Kind::BUTTON) return Shape::BANNER;
    if (frame && illust) return Shape::ICON;
    if (n.back() == "icon" && images && !inner) return Shape::ICON;
    for (auto& f : fields)
      if (f.Is("serif fukidashi balloon")) return Shape::BUBBLE;
    if (n.back() == "button") return Shape::BIG;
    if (Any(n, "title") && texts && buttons) return Shape::TITLE;
    if (texts >= 1 && texts <= 3 && images + inner <= 2 && buttons <= 1 && inner == 0) return Shape::PILL;
    if (buttons >= 2 && inner == 0) return Shape::BAR;
    return Shape::PANEL;
  }
  // The button that is the whole component holds everything, so that all of it gives under the finger.
  Object Body() {
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && f.objects.size() == 1 && Whole(f) && !f.taken) {
        auto stack = self->GetOrAdd<Flow>();
        stack->direction = Direction::STACK;
        auto o = Put(f, self);
        o->GetOrAdd<Image>()->color.a = 0;
        States(f, o);
        return o;
      }
    return self;
  }
  Ptr<Flow> Row(const Object& o, float gap, Sides padding, BoxStyle look) {
    auto flow = o->GetOrAdd<Flow>();
    flow->direction = Direction::ROW;
    flow->spacing = {gap, gap};
    flow->padding = padding;
    auto plate = o->GetOrAdd<Image>();
    plate->look = look;
    plate->color.a = 255;
    return flow;
  }
  void Compose(const Field& as, bool compact) {
    auto e = self->GetOrAdd<Element>();
    switch (ShapeOf()) {
      case Shape::GAUGE:
        Gauge(as);
        break;
      case Shape::ICON:
        Icon(compact ? 96 : 128);
        break;
      case Shape::CARD:
        Card();
        break;
      case Shape::PILL:
        Pill();
        break;
      case Shape::BAR:
        Bar(as);
        break;
      case Shape::BIG:
        Big();
        break;
      case Shape::BUBBLE:
        Bubble();
        break;
      case Shape::TITLE:
        Title();
        break;
      case Shape::BANNER:
        Banner();
        break;
      case Shape::LIST:
        List(self, true);
        e->grow = 1;
        e->across = Place::FILL;
        break;
      default:
        Panel();
    }
    Finish();
  }
  // What no rule has placed: there for code, without a look until it gets one.
  void Finish() {
    for (auto& f : fields) {
      for (size_t i = 0; i < f.objects.size(); ++i) {
        auto& o = f.objects[i];
        if (f.kind == Kind::HOLDER)
          for (auto* inner : f.with) {  // takes the place of what it holds
            auto& thing = inner->object();
            if (thing->parent() == self || o->IsBelow(*thing)) continue;
            int at = thing->siblingIndex();
            o->SetParent(thing->parent());
            o->SetSiblingIndex(at);
            thing->SetParent(o);
            auto stack = o->GetOrAdd<Flow>();
            stack->direction = Direction::STACK;
            stack->vanishes = true;
            f.taken = true;
          }
        if (f.taken) continue;
        o->Get<Element>()->loose = true;
        if (f.kind == Kind::IMAGE)
          if (auto image = f.As<Image>(i)) {
            image->look = kUnseen;
            image->raycastTarget = false;
          }
        if (f.kind == Kind::BUTTON) {  // an unseen catcher behind the rest
          Cover(o, self);
          o->SetAsFirstSibling();
          o->GetOrAdd<Image>()->color.a = 0;
          f.As<Selectable>(i)->pressedScale = 1;
        }
        if (f.kind == Kind::PART && !Own(f, i)) Builder(f.parts[i], up).Compose(f, true);
      }
      f.taken = true;
    }
    root->object()->EachComponent([](Component& c) {
      if (auto* b = dynamic_cast<BuiltHandler*>(&c)) b->OnBuilt();
    });
  }

  // ---------------------------------------------------------------- shapes
  void Gauge(const Field& as) {
    auto e = self->Get<Element>();
    e->size = {260, 20};
    e->least.x = 80;
    self->GetOrAdd<Image>()->look = BoxStyle::Flat({60, 46, 84, 200}, 10);
    for (auto& f : fields) {
      if (f.kind == Kind::IMAGE && f.As<Image>()) {
        Put(f, self);
        Words both = as.words;
        both.insert(both.end(), f.words.begin(), f.words.end());
        f.As<Image>()->type = ImageType::FILLED;
        f.object()->Get<Element>()->Fill(2, 2, 2, 2);
        Make::DressGauge(*f.As<Image>(),
                         f.Is("trace cover trial") ? Color{255, 255, 255, 120} : GaugeColor(both));
        if (f.Back()) f.As<Image>()->look = kUnseen;
      } else if (f.kind == Kind::TEXT) {
        Put(f, self);
        f.object()->Get<Element>()->Fill(8, -6, 8, -6);
        Make::Apply(*f.As<Label>(), {.size = 20,
                                     .weight = Weight::BOLD,
                                     .color = Palette::WHITE,
                                     .align = Align::CENTRE,
                                     .outline = 2});
      }
    }
  }
  void Icon(float size) {
    auto e = self->Get<Element>();
    e->size = e->wish = {size, size};
    e->across = Place::CENTRE;
    Object on = self;
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && !f.taken && (Whole(f) || f.Is("button btn"))) {
        on = Put(f, self);
        on->Get<Element>()->Fill();
        States(f, on);
        break;
      }
    auto plate = on->GetOrAdd<Image>();
    plate->look = {.top = Palette::WHITE,
                   .bottom = {240, 234, 246},
                   .radius = 18,
                   .border = 6,
                   .line = {200, 192, 212},
                   .shadow = 5,
                   .drop = 2,
                   .shade = {80, 50, 110, 70}};
    plate->color.a = 255;
    bool pictured = false;
    for (bool main : {true, false})
      for (auto& f : fields) {
        if (f.taken || f.kind != Kind::IMAGE) continue;
        bool picture = !pictured && f.objects.size() == 1 && f.Is("illust icon image img") &&
                       !f.Is("camp check plus lock frame plate rank limited max mark state");
        if (picture != main) continue;
        if (picture) {
          pictured = true;
          auto image = Picture(f, on, {size, size}, 13);
          f.object()->Get<Element>()->Fill(6, 6, 6, 6);
          f.object()->Get<Element>()->loose = true;
          if (image) image->preserveAspect = true;
          continue;
        }
        for (size_t i = 0; i < f.objects.size(); ++i) {
          auto o = Put(f, on, i);
          auto k = o->Get<Element>();
          k->loose = true;
          auto image = f.As<Image>(i);
          if (image) {
            image->look = kUnseen;
            image->raycastTarget = false;
            image->preserveAspect = true;
          }
          float small = std::max(34.f, size * .28f);
          if (f.Is("star")) {
            k->size = {24, 24};
            k->anchorMin = k->anchorMax = {0, 0};
            k->position = {size * .2f + 18 * float(i), 44};
          } else if (f.Is("camp job type")) {
            k->size = {small, small};
            k->anchorMin = k->anchorMax = {0, 1};
            k->position = {small / 2 - 4, -small / 2 + 4};
          } else if (f.Is("check lock state mark limited plus new")) {
            k->size = {small, small};
            k->anchorMin = k->anchorMax = {1, 1};
            k->position = {-small / 2 + 2, -small / 2 + 2};
          } else
            k->Fill();
        }
      }
    int texts = 0;
    for (auto& f : fields) {
      if (f.taken || f.kind != Kind::TEXT) continue;
      Words_(f, on,
             {.size = 25,
              .weight = Weight::EXTRA,
              .color = Palette::WHITE,
              .align = Align::RIGHT,
              .lineSpacing = 1.1f,
              .outline = 2.5f});
      auto k = f.object()->Get<Element>();
      k->loose = true;
      k->SetAnchors(0, texts ? 1 : 0, 1, texts ? 1 : 0);
      k->pivot = {.5f, texts ? 1.f : 0.f};
      k->size = {-20, 34};
      k->position = {0, texts++ ? -6.f : 6.f};
    }
    for (auto& f : fields)  // shared covers: selected, locked, grey
      if (f.kind == Kind::PART && !f.taken) {
        auto o = Put(f, on);
        Cover(o, on);
        Builder(f.parts[0], up).Overlay();
      }
  }
  void Overlay() {
    for (auto& f : fields) {
      if (f.kind != Kind::HOLDER && f.kind != Kind::IMAGE) continue;
      auto& o = f.object();
      f.taken = true;
      Cover(o, self);
      auto image = f.As<Image>();
      if (!image) image = o->GetOrAdd<Image>();
      image->raycastTarget = false;
      image->look = kUnseen;
      if (f.Is("badge new")) {
        image->look = {.top = {255, 110, 120},
                       .bottom = {240, 40, 80},
                       .radius = 14,
                       .border = 3,
                       .line = Palette::WHITE};
        auto e = o->Get<Element>();
        e->SetAnchors(1, 1, 1, 1);
        e->size = {28, 28}, e->position = {-4, -4};
      } else if (f.Is("select check indicator")) {
        image->look = {.top = {255, 67, 140, 40},
                       .bottom = {255, 67, 140, 40},
                       .radius = 18,
                       .border = 7,
                       .line = Palette::PINK};
        auto mark = Make::Icon("Symbol", o, "check_circle", 44);
        mark->Get<Element>()->anchorMin = mark->Get<Element>()->anchorMax = {1, 1};
        mark->Get<Element>()->position = {-22, -22};
      } else if (f.Is("gray grey out mask"))
        image->look = BoxStyle::Flat({45, 40, 50, 140}, 18);
      else if (f.Is("lock")) {
        auto mark = Make::Icon("Symbol", o, "lock", 36, Palette::WHITE);
        mark->Get<Element>()->anchorMin = mark->Get<Element>()->anchorMax = {1, 1};
        mark->Get<Element>()->position = {-26, -26};
      }
      o->SetActive(false);
    }
    Finish();
  }
  void Card() {  // a picture with gauges under it
    auto on = Body();
    auto column = Row(on, 4, Sides::All(6), Make::ChipLook(225));
    column->direction = Direction::COLUMN;
    on->Get<Image>()->look.radius = 20;
    on->Get<Element>()->wish.x = 172;
    Object picture;
    for (auto& f : fields)
      if (!picture && f.kind == Kind::IMAGE && f.Is("illust icon") && !f.Is("camp job")) {
        Picture(f, on, {160, 160}, 15);
        picture = f.object();
      }
    for (auto& f : fields) {
      if (f.taken || !picture) continue;
      if (f.kind == Kind::IMAGE && f.Is("camp job")) {
        Picture(f, picture, {44, 44}, 0)->look = kUnseen;
        auto e = f.object()->Get<Element>();
        e->anchorMin = e->anchorMax = {0, 1};
        e->position = {14, -14};
      } else if (f.kind == Kind::HOLDER && f.Is("down")) {
        Cover(Put(f, picture), picture);
        f.object()->GetOrAdd<Image>()->look = BoxStyle::Flat({45, 40, 50, 170}, 15);
        Make::Text("Text", f.object(), "DOWN",
                   {.size = 30, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE})
            ->Get<Element>()
            ->Fill();
        f.object()->SetActive(false);
      }
    }
    for (auto& f : fields)
      if (f.kind == Kind::PART && !f.taken && f.Is("gauge")) {
        Part(f, on);
        f.object()->Get<Element>()->across = Place::FILL;
        f.object()->Get<Element>()->wish = {160, f.Is("hp") ? 18.f : 12.f};
      }
    for (auto& f : fields)
      if (f.kind == Kind::PART && !f.taken) PartsOf(f, on, true);
  }
  void Pill() {  // picture and value, and perhaps a plus
    auto on = Body();
    auto row = Row(on, 10, {8, 6, 24, 6}, Make::ChipLook());
    on->Get<Image>()->look.radius = 34;
    on->Get<Element>()->wish.y = 68;
    row->along = Place::CENTRE;
    int texts = 0;
    bool picture = false;
    for (auto& f : fields) texts += f.kind == Kind::TEXT;
    for (auto& f : fields)
      if (f.kind == Kind::IMAGE && !f.taken && !f.Back() && !f.Is("gauge") && !picture) {
        picture = true;
        Picture(f, on, {56, 56}, 28);
      }
    if (!picture) {
      std::string symbol;
      for (auto& f : fields)
        if (symbol.empty() && f.kind == Kind::TEXT) symbol = Look(f.stem).symbol;
      if (!symbol.empty()) Make::Icon("Symbol", on, symbol, 44);
      row->padding.left = 18;
    }
    for (auto& f : fields) {
      if (f.kind != Kind::TEXT || f.taken) continue;
      if (texts > 1 && !f.Is("name title")) {
        Fact(f, on, 28, true);
        continue;
      }
      Words_(f, on,
             {.size = 29,
              .weight = Weight::BOLD,
              .color = Palette::DEEP,
              .align = Align::RIGHT,
              .lineSpacing = 1.2f});
      f.object()->Get<Element>()->least.x = 76;
    }
    for (auto& f : fields)
      if (f.kind == Kind::IMAGE && !f.taken && f.Is("gauge") && f.As<Image>()) {
        auto track = Make::Box("Track", on, BoxStyle::Flat({60, 46, 84, 200}, 10), {260, 20});
        track->Get<Element>()->across = Place::CENTRE;
        Put(f, track->object());
        Make::DressGauge(*f.As<Image>(), GaugeColor(f.words));
      }
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && !f.taken && f.Is("plus")) {
        auto o = Put(f, on);
        o->GetOrAdd<Image>()->look = Make::FaceOf(Face::PINK, 26);
        o->Get<Image>()->look.shadow = 0;
        o->Get<Element>()->size = {52, 52};
        o->Get<Element>()->across = Place::CENTRE;
        Make::Icon("Symbol", o, "add", 38, Palette::WHITE);
        row->padding.right = 8;
        States(f, o);
        if (f.Is("gray grey")) o->SetActive(false);
      }
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && !f.taken && !Unseen(f)) Round(f, on, 72);
  }
  void Title() {  // the way back and the name of the screen
    auto row = self->GetOrAdd<Flow>();
    row->direction = Direction::ROW;
    row->spacing = {12, 12};
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && !f.taken) Round(f, self, 96, Palette::PINK);
    for (auto& f : fields)
      if (f.kind == Kind::TEXT && !f.taken) {
        auto plate = Make::Line("Plate", self, Direction::ROW, 0, Sides::Of(36, 0));
        plate->along = Place::CENTRE;
        plate->vanishes = true;
        plate->Get<Element>()->wish.y = 76, plate->Get<Element>()->least.x = 260;
        plate->Get<Element>()->across = Place::CENTRE;
        plate->object()->Add<Image>()->look = {.top = {255, 170, 190},
                                               .bottom = {255, 120, 155},
                                               .radius = 38,
                                               .shadow = 8,
                                               .drop = 3,
                                               .shade = {150, 30, 80, 70}};
        Words_(f, plate->object(),
               {.size = 38,
                .weight = Weight::EXTRA,
                .color = Palette::WHITE,
                .align = Align::CENTRE,
                .outline = 2.5f,
                .outlineColor = {190, 40, 100}});
      }
  }
  void Banner() {
    auto e = self->Get<Element>();
    e->size = e->wish = {400, 136};
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && !f.taken) {
        auto o = Put(f, self);
        o->Get<Element>()->Fill();
        o->GetOrAdd<Image>()->look = {.top = Palette::WHITE,
                                      .bottom = Palette::WHITE,
                                      .radius = 22,
                                      .shadow = 10,
                                      .drop = 4,
                                      .shade = {60, 30, 90, 80}};
        for (auto& p : fields)
          if (p.kind == Kind::IMAGE && !p.taken && p.As<Image>()) {
            Picture(p, o, {390, 126}, 18);
            p.object()->Get<Element>()->Fill(5, 5, 5, 5);
            break;
          }
        for (auto& t : fields)
          if (t.kind == Kind::TEXT && !t.taken) {
            auto plate = Make::Line("Plate", o, Direction::ROW, 0, Sides::Of(14, 2));
            plate->vanishes = true;
            plate->object()->Add<Image>()->look = BoxStyle::Flat({60, 30, 80, 190}, 18);
            auto k = plate->Get<Element>();
            k->fitWidth = k->fitHeight = true;
            k->SetAnchors(0, 0, 0, 0);
            k->pivot = {0, 0};
            k->position = {8, 8};
            Words_(t, plate->object(), {.size = 24, .weight = Weight::BOLD, .color = Palette::WHITE});
          }
        break;
      }
  }
  void Bar(const Field& as) {
    auto row = self->GetOrAdd<Flow>();
    row->direction = Direction::ROW;
    row->spacing = {14, 14};
    if (as.Is("footer tab")) {
      row->spacing = {};
      self->GetOrAdd<Image>()->look = {.top = {255, 255, 255, 245},
                                       .bottom = {250, 244, 252, 250},
                                       .shadow = 14,
                                       .drop = -4,
                                       .shade = {80, 40, 110, 70}};
      self->Get<Element>()->wish.y = 124;
      self->Get<Element>()->across = Place::FILL;
      std::stable_sort(fields.begin(), fields.end(),
                       [](auto& a, auto& b) { return a.Is("home") > b.Is("home"); });
      for (auto& f : fields) {
        if (f.kind != Kind::BUTTON || f.taken || Unseen(f)) continue;
        auto o = Tile(f, self, 112);
        o->Get<Image>()->look = kUnseen;
        o->Get<Element>()->wish = {0, 124};
        o->Get<Element>()->grow = 1;
        o->Get<Element>()->across = Place::FILL;
      }
      return;
    }
    for (auto& f : fields) {
      if (f.kind != Kind::BUTTON || f.taken || Unseen(f)) continue;
      for (size_t i = 0; i < f.objects.size(); ++i) Tile(f, self, 104, i);
    }
    for (auto& f : fields)
      if (f.kind == Kind::TEXT && !f.taken) Fact(f, self, 26, true);
  }
  void Big() {  // one large button with texts on it
    auto on = Body();
    if (on == self)
      for (auto& f : fields)
        if (f.kind == Kind::BUTTON && !f.taken) {
          self->GetOrAdd<Flow>()->direction = Direction::STACK;
          on = Put(f, self);
          States(f, on);
          break;
        }
    std::string symbol = CaptionFor(type).symbol, text = CaptionFor(type).text;
    Row(on, 16, Sides::Of(30, 14), Make::FaceOf(Face::PINK, 40));
    on->Get<Element>()->wish.y = 168, on->Get<Element>()->least.x = 420;
    Make::Icon("Symbol", on, symbol.empty() ? "play_circle" : symbol, 92, Palette::WHITE);
    auto column = Make::Line("Texts", on, Direction::COLUMN, 2);
    column->Get<Element>()->grow = 1;
    column->Get<Element>()->across = Place::CENTRE;
    Make::Text("Caption", column->object(), text.empty() ? type : text,
               {.size = 42, .weight = Weight::EXTRA, .color = Palette::WHITE});
    for (auto& f : fields)
      if (f.kind == Kind::TEXT && !f.taken)
        Words_(f, column->object(), {.size = 26, .weight = Weight::BOLD, .color = Palette::WHITE});
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && !f.taken && !f.Is("not no off") && !Unseen(f))
        Round(f, on, 96, Palette::PINK);
  }
  void Bubble() {
    auto column = Row(self, 6, Sides::Of(36, 22), Make::ChipLook(245));
    column->direction = Direction::COLUMN;
    column->vanishes = true;
    self->Get<Image>()->look.radius = 36;
    self->Get<Element>()->most.x = 620;
    for (auto& f : fields)
      if (f.kind == Kind::TEXT && !f.taken)
        Words_(f, self, {.size = 30, .color = Palette::DEEP, .wrap = true});
  }
  void Panel() {
    std::vector<Field*> parts;
    for (auto& f : fields)
      if (f.kind == Kind::PART) parts.push_back(&f);
    if (parts.size() == 2 && parts[0]->type == parts[1]->type &&
        parts[0]->Is("before")) {  // a pair with an arrow
      auto row = Row(self, 24, Sides::Of(36, 16), BoxStyle::Flat(Palette::PAPER, 24));
      row->along = Place::CENTRE;
      self->Get<Element>()->across = Place::CENTRE;
      std::string text = TextFor(type, "caption");
      if (!text.empty()) Make::Text("Caption", self, text, {.size = 26, .weight = Weight::BOLD});
      Part(*parts[0], self);
      Make::Icon("Arrow", self, "double_arrow", 40);
      Part(*parts[1], self);
      return;
    }
    auto on = Body();
    auto row = on->GetOrAdd<Flow>();
    row->direction = Direction::ROW;
    row->spacing = {14, 14};
    for (auto* f : parts)
      if (f->Is("icon")) PartsOf(*f, on, true);
    for (auto& f : fields)
      if (f.kind == Kind::IMAGE && !f.taken && !f.Back() && !f.Is("gauge mask frame") &&
          f.objects.size() == 1)
        Picture(f, on, {72, 72}, 16);
    auto column = Make::Line("Facts", on, Direction::COLUMN, 4);
    column->vanishes = true;
    column->Get<Element>()->across = Place::CENTRE;
    column->Get<Element>()->grow = 1;
    auto line = Make::Line("Line", column->object(), Direction::ROW, 10);
    line->vanishes = true;
    int shown = 0;
    for (bool names : {true, false})
      for (auto& f : fields) {
        if (f.kind != Kind::TEXT || f.taken || f.Is("name title") != names) continue;
        ++shown;
        if (names)
          Words_(f, line->object(), {.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP});
        else if (f.Is("message description detail explain"))
          Words_(f, column->object(), {.size = 26, .wrap = true});
        else
          Fact(f, shown > 3 ? column->object() : line->object(), 24, true);
      }
    for (auto& f : fields)
      if (f.kind == Kind::IMAGE && !f.taken && f.Is("gauge") && f.As<Image>()) {
        auto track = Make::Box("Track", column->object(), BoxStyle::Flat({60, 46, 84, 200}, 7), {200, 14});
        Put(f, track->object());
        Make::DressGauge(*f.As<Image>(), GaugeColor(f.words));
        ++shown;
      }
    if (shown) {
      auto plate = on->GetOrAdd<Image>();
      plate->look = Make::ChipLook();
      plate->color.a = 255;
      row->padding = {12, 8, 24, 8};
    }
    for (auto* f : parts)
      if (!f->taken) PartsOf(*f, on, true);
    Controls(on, shown || !parts.empty());
  }
  void Controls(const Object& on, bool small) {
    for (auto& f : fields) {
      if (f.taken) continue;
      if (f.kind == Kind::BUTTON && !Unseen(f)) {
        for (size_t i = 0; i < f.objects.size(); ++i)
          small&& f.objects.size() == 1 ? Round(f, on) : Tile(f, on, 112, i);
      } else if (f.kind == Kind::CHECK || f.kind == Kind::SLIDER || f.kind == Kind::INPUT ||
                 f.kind == Kind::DROPDOWN)
        Value(f, on);
    }
  }
  void Value(Field& f, const Object& on) {  // check box, slider, text input, drop-down
    std::string caption = CaptionOf(f);
    if (f.kind == Kind::CHECK && f.objects.size() > 1) {  // one of several: tabs
      auto row = Make::Line("Tabs", on, Direction::ROW, 8);
      row->Get<Element>()->across = Place::CENTRE;
      std::istringstream labels(TextFor(type, f.name));
      for (size_t i = 0; i < f.objects.size(); ++i) {
        std::string label;
        if (!std::getline(labels, label, ',')) label = caption + std::to_string(i + 1);
        auto o = Put(f, row->object(), i);
        Make::DressTab(*f.As<Toggle>(i), label);
      }
      return;
    }
    auto o = Put(f, on);
    o->Get<Element>()->across = Place::CENTRE;
    if (Own(f)) return;
    if (f.kind == Kind::CHECK) Make::DressCheckBox(*f.As<Toggle>(), caption);
    if (f.kind == Kind::SLIDER) Make::Dress(*f.As<Slider>());
    if (f.kind == Kind::INPUT) Make::Dress(*f.As<InputField>(), caption + "を入力");
    if (f.kind == Kind::DROPDOWN) Make::Dress(*f.As<Dropdown>());
  }

  // ---------------------------------------------------------------- lists
  // Scroll view, recycling list, layout group and row template are one list.
  void List(const Object& on, bool own = false) {
    Field* view = nullptr;
    for (auto& f : fields)
      if (f.kind == Kind::LIST && (!view || f.As<ScrollView>())) view = &f;
    for (auto& f : fields)
      if (f.kind == Kind::LIST && dynamic_cast<ListParts*>(f.parts[0].get())) view = &f;
    if (!view) return;
    Object o = own && !view->As<ScrollView>() && !dynamic_cast<ListParts*>(view->parts[0].get())
                   ? self
                   : Put(*view, on);
    view->taken = true;
    auto scroll = o->GetOrAdd<ScrollView>();
    for (auto& f : fields)
      if (&f != view && f.As<ScrollView>() && f.objects.size() == 1) {  // the same one
        f.object()->Destroy();
        *static_cast<Ptr<ScrollView>*>(f.at) = scroll;
        f.taken = true;
      }
    bool grid = false;
    for (auto& f : fields) grid |= f.kind == Kind::GROUP && f.Is("grid");
    if (!scroll->content) Make::Dress(*scroll, grid ? Direction::GRID : Direction::COLUMN, grid ? 18 : 14);
    auto e = o->Get<Element>();
    if (own && o != self) e->Fill();
    e->grow = 1;
    e->least.y = 240;
    for (auto& f : fields) {
      if (f.taken) continue;
      if (f.kind == Kind::GROUP) {  // what code reads sizes and columns from
        f.object()->SetParent(scroll->content->object()->parent());
        f.object()->SetActive(false);
        f.taken = true;
        auto flow = f.As<Flow>();
        flow->direction = grid ? Direction::GRID : Direction::COLUMN;
        flow->spacing = grid ? Vector2{18, 18} : Vector2{0, 14};
        flow->padding = {0, 6, 0, 12};
        flow->cellSize = grid ? Vector2{180, 180} : Vector2{0, 112};
      } else if (f.kind == Kind::LIST) {
        Cover(Put(f, o), o)->object()->SetAsFirstSibling();
        if (auto rows = f.As<RowList>())
          rows->scrollView = scroll;
        else if (f.parts[0]->GetFields().table->fields.size())
          Builder(f.parts[0], up).Finish();
      } else if (f.kind == Kind::PART &&
                 f.Is("item row cell template prefab original element parts content")) {
        Put(f, scroll->content->object());
        Builder(f.parts[0], up).AsRow();
        f.object()->SetActive(false);
      }
    }
    if (auto rows = o->Get<RowList>()) rows->scrollView = scroll;
  }
  void AsRow() {  // one entry of a list
    if (ShapeOf() == Shape::ICON) {
      Icon(180);
      return Finish();
    }
    auto e = self->Get<Element>();
    e->size = {1400, 112};
    e->wish.y = 112;
    std::vector<Field*> buttons, heads;
    for (auto& f : fields)
      if (f.kind == Kind::BUTTON && !f.taken && !Unseen(f)) buttons.push_back(&f);
    Object on = self;
    if (buttons.size() == 1) {  // the whole row is the target
      self->GetOrAdd<Flow>()->direction = Direction::STACK;
      on = Put(*buttons[0], self);
      on->Get<Element>()->across = Place::FILL;
    }
    Row(on, 20, Sides::Of(20, 6), Make::CardLook());
    if (buttons.size() == 1) States(*buttons[0], on);
    for (auto& f : fields)
      if (f.kind == Kind::IMAGE && !f.taken && !f.Back() && !f.Is("mask frame gauge") &&
          f.objects.size() == 1)
        Picture(f, on, {72, 72}, 36);
    for (auto& f : fields)
      if (f.kind == Kind::PART && !f.taken && f.Is("icon face") && !f.Is("reward gift")) PartsOf(f, on, true);
    auto column = Make::Line("Texts", on, Direction::COLUMN, 2);
    column->Get<Element>()->grow = 1;
    column->Get<Element>()->across = Place::CENTRE;
    auto sub = Make::Line("Facts", column->object(), Direction::ROW, 26);
    sub->vanishes = true;
    for (auto& f : fields)
      if (f.kind == Kind::TEXT && !f.taken) heads.push_back(&f);
    std::stable_sort(heads.begin(), heads.end(),
                     [](auto* a, auto* b) { return a->Is("title name") > b->Is("title name"); });
    for (auto* f : heads)
      if (f == heads[0])
        Words_(*f, column->object(), {.size = 30, .weight = Weight::BOLD, .color = Palette::DEEP});
      else
        Fact(*f, sub->object(), 24);
    sub->object()->SetAsLastSibling();
    for (auto& f : fields)
      if (f.kind == Kind::PART && !f.taken) PartsOf(f, on, true);
    if (buttons.size() == 1)
      Make::Icon("Arrow", on, "chevron_right", 48);
    else
      for (auto* b : buttons)
        if (buttons.size() > 2)
          Round(*b, on, 88, Palette::PINK);
        else {
          auto o = Wide(*b, on, Refuses(*b) ? Face::WHITE : Face::PINK);
          o->Get<Element>()->least.x = 180, o->Get<Element>()->wish.y = 80;
          o->Get<Flow>()->padding = Sides::Of(24, 0);
        }
    Finish();
  }
  void Notice(Field& f, const Object& on) {  // "there are none", in the middle of the list
    auto o = Put(f, on);
    Cover(o, on);
    std::string text = TextFor(type, f.name);
    if (text.empty()) text = Look(f.stem).text;
    if (f.kind == Kind::TEXT) {
      Make::Apply(*f.As<Label>(), {.size = 30, .align = Align::CENTRE});
      f.As<Label>()->text = text;
    } else
      Make::Text("Text", o, text, {.size = 30, .align = Align::CENTRE})->Get<Element>()->Fill();
    o->SetActive(false);
  }

  // ---------------------------------------------------------------- windows
  // `page`: a screen with much to tell is composed like one, without dimmer and heading.
  void Window(bool page = false) {
    bool list = false, body = false;
    int parts = 0, messages = 0;
    for (auto& f : fields) {
      list |= f.kind == Kind::LIST;
      parts += f.kind == Kind::PART;
      messages += f.kind == Kind::TEXT && !f.taken;
      body |= f.kind == Kind::HOLDER && f.Is("contents content");
    }
    float width = list ? 1560 : body || parts > 2 ? 1280 : 960;
    for (auto& f : fields)
      if (f.kind == Kind::HOLDER && f.with.empty() && f.Is("icons gift gifts parent"))
        width = std::max(width, 1080.f);
    if (page)
      width = 1560;
    else
      self->GetOrAdd<Canvas>();
    auto outer = Make::Line("Layout", self, Direction::COLUMN, 14);
    auto frame = outer->Get<Element>();
    frame->fitWidth = frame->fitHeight = true;
    auto column = Make::Line("Panel", outer->object(), Direction::COLUMN, 22, {44, 22, 44, 36});
    auto panel = column->object();
    panel->Add<Image>()->look = Make::PanelLook();
    auto e = panel->Get<Element>();
    e->wish.x = width;
    e->most.y = page ? 800 : 1000;
    if (list) e->wish.y = page ? 800 : 1020, e->most.y = 1020;

    Field *title = nullptr, *close = nullptr;
    std::vector<Field*> foot;
    for (auto& f : fields) {
      if (f.taken) continue;
      if (f.kind == Kind::TEXT && !title && f.Is("title header") && !f.Is("sub")) title = &f;
      if (f.kind == Kind::BUTTON && f.objects.size() == 1 && !Unseen(f)) {
        if (!close && f.Is("close"))
          close = &f;
        else
          foot.push_back(&f);
      }
    }
    if (!page) Head(panel, title, close && (list || !foot.empty()) ? close : nullptr);
    if (close && !close->taken) foot.push_back(close);

    for (auto& f : fields)
      if (f.kind == Kind::CHECK && !f.taken && f.objects.size() > 1) Value(f, panel);
    for (auto& f : fields)
      if (f.kind == Kind::PART && !f.taken && f.Is("tab") && !f.Is("table")) Part(f, panel);

    Object on = panel;
    if (!list) {  // scrolls when it is higher than the screen
      auto scroll = Make::Scroll("Body", panel, Direction::COLUMN, 24);
      scroll->fitContent = true;
      scroll->Get<Element>()->least.y = 0;
      scroll->content->Get<Flow>()->padding = Sides::Of(0, 14);
      on = scroll->content->object();
    }
    Object facts, run, sum;
    std::string runType;
    for (auto& f : fields) {
      if (f.taken) continue;
      if (f.kind == Kind::TEXT && !f.Is("no none not empty")) {
        if (list && !f.Is("message description detail explain caution")) {
          if (!sum) {
            auto line = Make::Line("Facts", on, Direction::ROW, 28);
            line->vanishes = true;
            line->along = Place::CENTRE;
            sum = line->object();
          }
          Fact(f, sum, 28, true);
        } else if (f.Is("message description detail explain caution attention text") || messages <= 3)
          Words_(
              f, on,
              {.size = 31, .color = Palette::DEEP, .align = Align::AUTO, .wrap = true, .lineSpacing = 1.5f});
        else {  // numbers: a table of name and value, two to a line
          if (!facts) {
            auto grid = Make::Line("Facts", on, Direction::GRID, 12);
            grid->cellSize = {0, 60};
            facts = grid->object();
          }
          facts->Get<Flow>()->columns = facts->childCount() ? 2 : 1;
          auto row = Fact(f, facts, 28, true, true);
          row->Add<Image>()->look = BoxStyle::Flat(Palette::PAPER, 14);
          row->Get<Flow>()->padding = Sides::Of(22, 0);
        }
      }
      if (f.kind == Kind::LIST) {
        auto holder = Make::Node("ListArea", on);
        holder->grow = 1;
        holder->least.y = 240;
        List(holder->object());
        for (int i = 0; i < holder->object()->childCount(); ++i)
          holder->object()->child(i)->Get<Element>()->Fill();
        for (auto& n : fields)
          if (!n.taken && (n.kind == Kind::HOLDER || n.kind == Kind::TEXT) &&
              n.Is("no none not empty nothing"))
            Notice(n, holder->object());
      }
      if (f.kind == Kind::HOLDER && f.Is("contents content") && f.with.empty()) {  // filled by code
        auto o = Put(f, on);
        auto flow = o->GetOrAdd<Flow>();
        flow->spacing = {14, 14};
      }
      if (f.kind == Kind::HOLDER && f.with.empty() && f.Is("icon icons gift gifts")) {  // code puts them in
        auto grid = Put(f, on)->GetOrAdd<Flow>();
        grid->direction = Direction::GRID;
        grid->cellSize = {150, 150};
        grid->spacing = {14, 14};
        grid->along = Place::CENTRE;
        grid->vanishes = true;
      }
      if (f.kind == Kind::BUTTON && f.objects.size() > 1 && !Unseen(f)) {  // a choice
        auto choices = Make::Line("Choices", on, Direction::COLUMN, 16);
        for (size_t i = 0; i < f.objects.size(); ++i) {
          auto e = Wide(f, choices->object(), Face::WHITE, i)->Get<Element>();
          e->least.x = 560;
        }
      }
      if (f.kind == Kind::IMAGE && !f.Back() && f.objects.size() == 1 && !f.Is("gauge frame mask"))
        Picture(f, on, f.Is("banner image") ? Vector2{width - 88, 360} : Vector2{160, 160}, 18);
      if (f.kind == Kind::SLIDER || f.kind == Kind::INPUT || f.kind == Kind::DROPDOWN) Value(f, on);
      if (f.kind == Kind::PART) {
        facts = {};
        if (f.type == runType && run) {  // equals stand side by side
          PartsOf(f, run);
          continue;
        }
        auto row = Make::Line("Row", on, Direction::ROW, 16);
        row->along = Place::CENTRE;
        row->vanishes = true;
        PartsOf(f, row->object());
        if (f.object()->Get<Element>()->grow > 0) row->Get<Element>()->grow = 1;
        run = row->object();
        runType = f.type;
      }
    }
    for (auto& f : fields)
      if (f.kind == Kind::CHECK && !f.taken) Value(f, panel);
    Foot(panel, foot, width);
    bool wayOut = close || std::any_of(foot.begin(), foot.end(), [](auto* f) { return Refuses(*f); });
    if (!page && !wayOut) {
      auto hint =
          Make::Text("Hint", outer->object(), "画面をタップで閉じる",
                     {.size = 26, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
      hint->Get<Element>()->across = Place::CENTRE;
    }
    Finish();
  }
  void Head(const Object& panel, Field* title, Field* close) {
    auto head = Make::Node("Head", panel);
    head->wish.y = 92;
    std::string text = TextFor(type, "title");
    if (text.empty()) {
      Words w = Split(type);
      while (!w.empty() && In(w.back(), "window dialog popup s l")) w.pop_back();
      text = Look(w).text;
    }
    if (text.empty()) text = "確認";
    Make::TextLook look{.size = 40, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE};
    Ptr<Label> label;
    if (title) {
      Words_(*title, head->object(), look);
      label = title->As<Label>();
      if (label->text.empty()) label->text = text;
    } else
      label = Make::Text("Title", head->object(), text, look);
    label->Get<Element>()->Fill(90, 0, 90, 0);
    auto rule = Make::Line("Rule", head->object(), Direction::ROW, 0);
    rule->Get<Element>()->SetAnchors(0, 0, 1, 0);
    rule->Get<Element>()->size = {0, 4};
    for (Color c : {Color{255, 140, 185}, Color{190, 150, 250}, Color{120, 190, 255}, Color{110, 225, 190}})
      Make::Box("Part", rule->object(), BoxStyle::Flat(c))->Get<Element>()->grow = 1;
    if (!close) return;
    auto e = Round(*close, head->object())->Get<Element>();
    e->anchorMin = e->anchorMax = {1, .5f};
    e->position = {-26, 0};
  }
  void Foot(const Object& panel, std::vector<Field*>& foot, float width) {
    auto last = [](Field* f) { return f->stem.empty() ? std::string() : f->stem.back(); };
    std::vector<Field*> steps, arrows;  // counting buttons become a stepper, paging ones stand at the sides
    for (auto* f : foot)
      if (In(last(f), "plus minus add rise fall up down min max") && !Any(f->stem, "level rank power"))
        steps.push_back(f);
      else if (f->Is("left right prev next before arrow"))
        arrows.push_back(f);
    if (steps.size() < 2) steps.clear();
    if (arrows.size() != 2) arrows.clear();
    std::erase_if(foot, [&](Field* f) {
      return std::count(steps.begin(), steps.end(), f) || std::count(arrows.begin(), arrows.end(), f);
    });
    if (!steps.empty()) {
      auto rank = [&](Field* f) {
        return In(last(f), "min") ? 0 : In(last(f), "minus fall down") ? 1 : In(last(f), "max") ? 3 : 2;
      };
      std::stable_sort(steps.begin(), steps.end(), [&](auto* a, auto* b) { return rank(a) < rank(b); });
      auto row = Make::Line("Stepper", panel, Direction::ROW, 20);
      row->along = Place::CENTRE;
      Object gap;
      for (auto* f : steps) {
        if (!gap && rank(f) >= 2) gap = Make::Node("Value", row->object(), {60, 20})->object();
        Round(*f, row->object(), 96, Palette::PINK);
      }
      for (auto& f : fields)  // the slider that they move stands between them
        if (f.kind == Kind::SLIDER && gap)
          f.object()->SetParent(gap), f.object()->Get<Element>()->Fill(),
              gap->Get<Element>()->size = {420, 88};
    }
    std::stable_sort(foot.begin(), foot.end(),
                     [](auto* a, auto* b) { return Refuses(*a) > Refuses(*b); });  // the way back stands left
    size_t most = width > 1000 ? 4 : 3, lines = (foot.size() + most - 1) / most,
           each = lines ? (foot.size() + lines - 1) / lines : 1;
    int agreeing = 0;
    Ptr<Flow> row;
    for (size_t i = 0; i < foot.size(); ++i) {
      if (i % each == 0) {
        row = Make::Line("Footer", panel, Direction::ROW, each > 2 ? 22 : 36);
        row->along = Place::CENTRE;
        row->vanishes = true;
      }
      Face face = Refuses(*foot[i]) ? Face::WHITE : agreeing++ ? Face::MINT : Face::PINK;
      auto o = Wide(*foot[i], row->object(), face);
      if (each > 2) o->Get<Element>()->least.x = 250, o->Get<Flow>()->padding = Sides::Of(24, 0);
    }
    for (auto* f : arrows) {
      bool right = f->Is("right next");
      auto e = Round(*f, panel, 104, Palette::PINK)->Get<Element>();
      e->loose = true;
      e->anchorMin = e->anchorMax = {right ? 1.f : 0.f, .5f};
    }
  }

  // ---------------------------------------------------------------- screens
  static int Region(const Field& f) {  // 1 to 9 from the upper left
    if (f.Is("footer")) return 8;
    if (f.Is("resources resource currency menu help sort dropdown")) return 3;
    if (f.Is("user title header boss score fever")) return 1;
    if (f.Is("time") && !f.Is("sale")) return 2;
    if (f.Is("player")) return 7;
    if (f.Is("enemy")) return 9;
    if (f.Is("visual model skeleton puppet message serif")) return 5;
    if (f.Is("filter")) return 4;
    if (f.Is("banner sale keep event lesson")) return 7;
    return 9;
  }
  void Screen() {
    int shown = 0;
    bool list = false, scene = false;
    for (auto& f : fields) {
      shown += !f.taken && (f.kind == Kind::BUTTON || f.kind == Kind::TEXT || f.kind == Kind::PART ||
                            f.kind == Kind::CHECK);
      list |= f.kind == Kind::LIST;
      scene |= f.kind == Kind::IMAGE && f.Back() && f.Is("home");
    }
    if (shown > 8 && !scene && !list && !Any(Split(type), "battle home hud frame menu global"))
      return Window(true);
    for (auto& f : fields)
      if (f.kind == Kind::IMAGE && !f.taken && (f.Back() || f.Is("render3d 3d render")) &&
          f.objects.size() == 1) {
        Put(f, self)->Get<Element>()->Fill();
        f.object()->SetAsFirstSibling();
        if (auto image = f.As<Image>()) {
          image->address = "bg/" + type;
          image->raycastTarget = false;
        }
        break;
      }
    Object regions[10];
    auto region = [&](int i) {
      if (regions[i]) return regions[i];
      auto flow = Make::Line("Region" + std::to_string(i), self,
                             i == 4 || i == 6 ? Direction::COLUMN : Direction::ROW, 16);
      auto e = flow->Get<Element>();
      float x = float((i - 1) % 3) / 2, y = 1 - float((i - 1) / 3) / 2;
      e->anchorMin = e->anchorMax = e->pivot = {x, y};
      e->position = {(.5f - x) * 56, (.5f - y) * (y > .5f ? 240.f : 300.f)};
      e->fitWidth = e->fitHeight = true;
      return regions[i] = flow->object();
    };
    if (list) {  // tools above, the list takes the rest
      auto column = Make::Line("Page", self, Direction::COLUMN, 14);
      column->Get<Element>()->Fill(28, 148, 28, 130);
      auto tools = Make::Line("Tools", column->object(), Direction::ROW, 16);
      tools->vanishes = true;
      tools->along = Place::FILL;
      auto left = Make::Line("Left", tools->object(), Direction::ROW, 16),
           right = Make::Line("Right", tools->object(), Direction::ROW, 16);
      for (auto& f : fields) {
        if (f.taken || f.kind == Kind::LIST || f.kind == Kind::GROUP ||
            f.Is("no none not empty item row cell template prefab"))
          continue;
        auto on = Region(f) == 9 ? right->object() : left->object();
        if (f.kind == Kind::BUTTON && f.objects.size() == 1 && !Unseen(f)) {
          auto e = Wide(f, on, Face::WHITE)->Get<Element>();
          e->least.x = 0, e->wish.y = 84;
        } else if (f.kind == Kind::PART)
          PartsOf(f, on, true);
        else if (f.kind == Kind::TEXT)
          Fact(f, on, 28, true);
        else if (f.kind != Kind::HOLDER && f.kind != Kind::IMAGE)
          Value(f, on);
      }
      auto area = Make::Box("ListArea", column->object(), BoxStyle::Flat({255, 255, 255, 222}, 28));
      area->Get<Element>()->grow = 1;
      List(area->object());
      for (int i = 0; i < area->object()->childCount(); ++i)
        area->object()->child(i)->Get<Element>()->Fill(18, 14, 40, 14);
      for (auto& n : fields)
        if (!n.taken && (n.kind == Kind::HOLDER || n.kind == Kind::TEXT) && n.Is("no none not empty"))
          Notice(n, area->object());
      return Finish();
    }
    for (auto& f : fields) {
      if (f.taken || Unseen(f)) continue;
      int r = Region(f);
      if (f.kind == Kind::PART && r == 8) {
        Part(f, self);
        auto e = f.object()->Get<Element>();
        e->SetAnchors(0, 0, 1, 0);
        e->pivot = {.5f, 0};
        e->size = {0, 124};
        e->position = {};
      } else if (f.kind == Kind::PART)
        PartsOf(f, region(r));
      else if (f.kind == Kind::BUTTON)
        for (size_t i = 0; i < f.objects.size(); ++i) Tile(f, region(r), 132, i);
      else if (f.kind == Kind::TEXT)
        Fact(f, region(r), 28, true);
      else if (f.kind == Kind::CHECK || f.kind == Kind::SLIDER || f.kind == Kind::INPUT ||
               f.kind == Kind::DROPDOWN)
        Value(f, region(r));
    }
    for (int i : {1, 3, 7, 9})  // what is too wide for its corner stands in several lines
      if (regions[i] && regions[i]->childCount() > 5) {
        auto flow = regions[i]->Get<Flow>();
        flow->direction = Direction::GRID;
        flow->columns = 5;
        flow->cellSize = {170, 0};
      }
    Finish();
  }
};
}  // namespace

void AutoLayout(Ptr<Component> root) {
  if (BuildOwnLook(root, "")) return;
  Builder b(root, {});
  Words name = Split(b.type);
  if (name.size() > 1 && In(name.back(), "s l")) name.pop_back();  // sizes of the same thing
  if (name.back() == "window" || name.back() == "dialog" || name.back() == "popup")
    b.Window();
  else if (In(name.back(), "item row cell parts content element"))
    b.AsRow();
  else if (In(name.back(), "screen scene controller manager hud frame"))
    b.Screen();
  else
    b.Compose({}, false);
}
}  // namespace Engine
