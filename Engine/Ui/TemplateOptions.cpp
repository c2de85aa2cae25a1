#include "Engine/Ui/TemplateOptions.h"

#include "Engine/Ui/LayoutWords.h"

namespace Engine {
using Layout::In;
namespace {
// Read by the placing, by the kind of the line, or while its fields are bound.
constexpr std::string_view READ_ELSEWHERE =
    "at size w h fill fit face symbol label unset with horizontal ink";

Image& ImageOn(SceneObject& object) {
  if (!object.Get<Image>()) object.Add<Image>()->look = BoxStyle::Flat(Color::Clear());
  return *object.Get<Image>();
}
}  // namespace

// ---------------------------------------------------------------- values
float TemplateOptions::ToNumber(const std::string& text) const {
  char* end;
  const float number = std::strtof(text.c_str(), &end);
  if (*end || text.empty()) _line.Fail("expected a number instead of \"" + text + "\"");
  return number;
}
Vector2 TemplateOptions::ToPair(const std::string& text) const {
  auto parts = Split(text, ",");
  if (parts.size() > 2) _line.Fail("expected x,y instead of " + text);
  return {ToNumber(parts.front()), ToNumber(parts.back())};
}
Sides TemplateOptions::ToSides(const std::string& text) const {
  if (text.empty()) return {};
  auto parts = Split(text, ",");
  if (parts.size() == 4)
    return {ToNumber(parts[0]), ToNumber(parts[1]), ToNumber(parts[2]), ToNumber(parts[3])};
  return Sides::Of(ToPair(text).x, ToPair(text).y);
}
Color TemplateOptions::ToColour(const std::string& text) const {
  using namespace Palette;
  static const std::map<std::string_view, Color> named = {
      {"ink", INK},           {"deep", DEEP},           {"white", WHITE},    {"line", LINE},
      {"paper", PAPER},       {"pink", PINK},           {"soft", PINK_SOFT}, {"teal", TEAL},
      {"mint", MINT},         {"frame", FRAME},         {"shade", SHADE},    {"gold", {255, 190, 40}},
      {"red", {240, 40, 80}}, {"clear", Color::Clear()}};
  if (auto it = named.find(text); it != named.end()) return it->second;
  if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9) ||
      text.find_first_not_of("0123456789abcdefABCDEF", 1) != text.npos)
    _line.Fail("expected #rrggbb, #rrggbbaa or the name of a colour instead of " + text);
  auto part = [&](size_t i) { return uint8_t(std::stoi(text.substr(1 + 2 * i, 2), nullptr, 16)); };
  return {part(0), part(1), part(2), text.size() == 9 ? part(3) : uint8_t(255)};
}
template <class E>
E TemplateOptions::ToEnum(const std::string& word) const {
  std::vector<std::string> names;
  for (auto& [name, value] : NamesOf(E{}).items) {
    names.push_back(ToLower(name));
    if (names.back() == word) return E(value);
  }
  _line.Fail("expected one of " + Join(", ", names) + " instead of " + word);
}
BoxStyle TemplateOptions::ToLook(const std::string& name) const {
  if (name == "pink") return Make::FaceOf(Make::Face::PINK, 30);
  if (name == "white") return Make::FaceOf(Make::Face::WHITE, 30);
  if (name == "mint") return Make::FaceOf(Make::Face::MINT, 30);
  if (name == "card") return Make::CardLook();
  if (name == "chip") return Make::ChipLook(250);
  if (name == "panel") return Make::PanelLook();
  if (name == "well") return BoxStyle::Flat({244, 240, 250}, 20);
  if (name == "none") return BoxStyle::Flat(Color::Clear());
  _line.Fail("expected look=pink, white, mint, card, chip, panel, well or none");
}
std::string TemplateOptions::Text(const char* key, std::string otherwise) const {
  auto* value = _line.Option(key);
  return value ? *value : otherwise;
}
float TemplateOptions::Number(const char* key, float otherwise) const {
  auto* value = _line.Option(key);
  return value ? ToNumber(Split(*value, ",").front()) : otherwise;
}
Color TemplateOptions::Colour(const char* key, Color otherwise) const {
  auto* value = _line.Option(key);
  return value ? ToColour(*value) : otherwise;
}
Make::Face TemplateOptions::Face() const {
  const std::string face = Text("face", "pink");
  if (!In(face, "pink white mint")) _line.Fail("expected face=pink, white or mint");
  return face == "white" ? Make::Face::WHITE : face == "mint" ? Make::Face::MINT : Make::Face::PINK;
}
std::string TemplateOptions::SymbolName(std::string name) const {
  if (!name.empty() && Symbol(name).empty()) _line.Fail("the symbol font has no \"" + name + "\"");
  return name;
}
void TemplateOptions::Set(void* field, const FieldType& type, const std::string& text) const {
  auto as = [&]<class T>(T*) { return &type == &FIELD_TYPE<T> ? static_cast<T*>(field) : nullptr; };
  const FieldType* itemType = nullptr;
  if (auto* colour = as((Color*)nullptr))
    *colour = ToColour(text);
  else if (auto* pair = as((Vector2*)nullptr))
    *pair = ToPair(text);
  else if (auto* sides = as((Sides*)nullptr))
    *sides = ToSides(text);
  else if (auto* picture = as((Picture*)nullptr))
    *picture = LoadPicture(text);
  else if (void* item = type.append(field, itemType)) {
    auto items = Split(text, text.contains(';') ? ";" : ",", false);
    for (size_t i = 0; i < items.size(); ++i)
      Set(i ? type.append(field, itemType) : item, *itemType, items[i]);
  } else {
    try {
      type.read(field, text);
    } catch (const ConvertError& error) {
      _line.Fail(text + ": " + error.what());
    }
  }
}

// ---------------------------------------------------------------- the place
void TemplateOptions::ApplyPlace(Element& e, bool isRoot) const {
  auto parent = e.object()->parent();
  auto flow = parent && !isRoot ? parent->Get<Flow>() : nullptr;
  if (auto* margins = _line.Option("fill")) {
    const Sides m = ToSides(*margins);
    e.loose = true;
    e.fitWidth = e.fitHeight = false;
    return e.Fill(m.left, m.bottom, m.right, m.top);
  }
  if (auto* at = _line.Option("at")) {
    auto parts = Split(*at, ",");
    if (!In(parts[0], "tl t tr l c r bl b br") || (parts.size() != 1 && parts.size() != 3))
      _line.Fail("expected at=tl, t, tr, l, c, r, bl, b or br, alone or with x,y");
    auto side = [&](char low, char high) {
      return parts[0].contains(low) ? 0 : parts[0].contains(high) ? 1 : .5f;
    };
    e.loose = true;
    e.anchorMin = e.anchorMax = e.pivot = {side('l', 'r'), side('b', 't')};
    e.position = parts.size() == 3 ? Vector2{ToNumber(parts[1]), -ToNumber(parts[2])} : Vector2{};
  }
  auto both = Split(Text("size"), ",");
  const std::string lengths[] = {Text("w", both.empty() ? "" : both.front()),
                                 Text("h", both.empty() ? "" : both.back())};
  const bool fits = _line.Option("fit") || _line.Option("at");
  const bool isPlain = !fits && lengths[0].empty() && lengths[1].empty() && !_line.Option("anchors");
  if (isPlain && !isRoot && !flow && !e.loose && e.size == Vector2{} && !e.fitWidth && !e.fitHeight)
    return e.Fill();

  for (int i : {0, 1}) {
    float Vector2::* axis = i ? &Vector2::y : &Vector2::x;
    bool& fit = i ? e.fitHeight : e.fitWidth;
    const std::string& length = lengths[i];
    if (length.empty()) {
      fit |= fits && e.size.*axis == 0;
    } else if (length == "fit") {
      fit = true;
      e.wish.*axis = -1, e.least.*axis = 0;
    } else if (length.starts_with("fill")) {  // fill-48: but for so much
      fit = false;
      e.anchorMin.*axis = 0, e.anchorMax.*axis = 1, e.pivot.*axis = .5f;
      e.size.*axis = length == "fill" ? 0 : ToNumber(length.substr(4));
    } else {
      fit = false;
      e.size.*axis = e.wish.*axis = ToNumber(length);
      e.least.*axis = 0;
    }
    const bool isAcross = flow && flow->direction == (i ? Direction::ROW : Direction::COLUMN);
    if (isAcross && !length.empty()) e.across = length.starts_with("fill") ? Place::FILL : Place::CENTRE;
  }
}

// ---------------------------------------------------------------- the other options
bool TemplateOptions::ApplyToElement(Element& e, const std::string& key, const std::string& value) const {
  if (key == "grow")
    e.grow = value.empty() ? 1 : ToNumber(value);
  else if (key == "across")
    e.across = ToEnum<Place>(value);
  else if (key == "least")
    e.least = ToPair(value);
  else if (key == "most")
    e.most = ToPair(value);
  else if (key == "loose")
    e.loose = true;
  else if (key == "pivot")
    e.pivot = ToPair(value);
  else if (key == "scale")
    e.scale = ToPair(value);
  else if (key == "rotation")
    e.rotation = ToNumber(value);
  else if (key == "anchors") {
    const Sides a = ToSides(value);
    e.SetAnchors(a.left, a.top, a.right, a.bottom);
    e.loose = true;
  } else
    return false;
  return true;
}
bool TemplateOptions::ApplyToFlow(SceneObject& o, const std::string& key, const std::string& value) const {
  if (!In(key, "flow gap padding along columns cell reversed vanishes keepSizes")) return false;
  auto& flow = *o.GetOrAdd<Flow>();
  if (key == "flow") flow.direction = ToEnum<Direction>(value);
  if (key == "gap") flow.spacing = ToPair(value);
  if (key == "padding") flow.padding = ToSides(value);
  if (key == "along") flow.along = ToEnum<Place>(value);
  if (key == "columns") flow.direction = Direction::GRID, flow.columns = int(ToNumber(value));
  if (key == "cell") flow.direction = Direction::GRID, flow.cellSize = ToPair(value);
  flow.reversed |= key == "reversed";
  flow.vanishes |= key == "vanishes";
  flow.keepSizes |= key == "keepSizes";
  return true;
}
bool TemplateOptions::ApplyToImage(SceneObject& o, const std::string& key, const std::string& value) const {
  if (!In(key, "look bg radius border shadow art aspect filled")) return false;
  Image& image = ImageOn(o);
  BoxStyle& look = image.look;
  auto parts = Split(value, ",");
  if (key == "look" || key == "bg") image.color.a = 255;
  if (key == "look") look = ToLook(value);
  if (key == "bg") look.top = ToColour(parts.front()), look.bottom = ToColour(parts.back());
  if (key == "radius") image.radius = look.radius = ToNumber(value);
  if (key == "border") look.border = ToNumber(parts.front()), look.line = ToColour(parts.back());
  if (key == "shadow") {
    look.shadow = ToNumber(parts.front());
    look.drop = parts.size() > 1 ? ToNumber(parts[1]) : look.shadow / 3;
    if (parts.size() > 2) look.shade = ToColour(parts[2]);
  }
  if (key == "art") image.address = value;
  if (key == "aspect") image.preserveAspect = true;
  if (key == "filled") image.type = ImageType::FILLED, image.fillFrom = ToEnum<FillFrom>(value);
  return true;
}
bool TemplateOptions::ApplyToLabel(Ptr<Label> label, const std::string& key, const std::string& value) const {
  if (!In(key, "font bold extra color left centre right top bottom wrap lines spacing outline overflow"))
    return false;
  if (!label) _line.Fail(key + " needs a text");
  if (key == "font") label->fontSize = ToNumber(value);
  if (In(key, "bold extra")) label->weight = ToEnum<Weight>(key);
  if (key == "color") label->color = ToColour(value);
  if (In(key, "left centre right")) label->align = ToEnum<Align>(key);
  if (In(key, "top bottom")) label->vertical = ToEnum<VerticalAlign>(key);
  if (key == "wrap") label->wrap = true;
  if (key == "lines") label->maxLines = int(ToNumber(value));
  if (key == "spacing") label->lineSpacing = ToNumber(value);
  if (key == "overflow") label->overflow = ToEnum<Overflow>(value);
  if (key == "outline") {
    auto parts = Split(value, ",");
    label->outlineWidth = ToNumber(parts.front());
    if (parts.size() > 1) label->outlineColor = ToColour(parts[1]);
  }
  return true;
}
bool TemplateOptions::ApplyToObject(SceneObject& o, const std::string& key, const std::string& value) const {
  auto graphic = [&]() -> Graphic& { return o.Get<Graphic>() ? *o.Get<Graphic>() : ImageOn(o); };
  if (key == "hidden")
    o.SetActive(false);
  else if (key == "touch" || key == "notouch")
    graphic().raycastTarget = key == "touch";
  else if (key == "tint")
    graphic().color = ToColour(value);
  else if (key == "alpha")
    o.GetOrAdd<CanvasGroup>()->alpha = ToNumber(value);
  else if (key == "clip")
    o.GetOrAdd<RectMask>();
  else if (key == "animator")
    o.GetOrAdd<Animator>()->states = value;
  else if (key == "order") {
    auto canvas = o.GetOrAdd<Canvas>();
    canvas->overrideSorting = true;
    canvas->sortingOrder = int(ToNumber(value));
  } else
    return false;
  return true;
}

void TemplateOptions::Apply(SceneObject& object, SceneObject& content, Ptr<Label> label, bool isRoot) const {
  Element& element = *object.Get<Element>();
  ApplyPlace(element, isRoot);
  for (auto& [key, value] : _line.options)
    if (!key.starts_with('.') && !In(key, READ_ELSEWHERE) && !ApplyToElement(element, key, value) &&
        !ApplyToFlow(content, key, value) && !ApplyToImage(object, key, value) &&
        !ApplyToLabel(label, key, value) && !ApplyToObject(object, key, value))
      _line.Fail("unknown option " + key);
}
}  // namespace Engine
