#include "Engine/Ui/TemplateBuilder.h"

#include "Engine/Ui/LayoutWords.h"
#include "Engine/Ui/PaintEffects.h"
#include "Engine/Ui/TemplateOptions.h"

namespace Engine {
COMPONENT(Animator)
COMPONENT(Button)
COMPONENT(Canvas)
COMPONENT(CanvasGroup)
COMPONENT(EdgeFade)
COMPONENT(LongPress)
COMPONENT(RowList)
COMPONENT(ShadowEffect)
COMPONENT(Toggle)
COMPONENT(ToggleGroup)

namespace {
using Node = Ptr<SceneObject>;

struct Slot {  // one field of one component or record
  void* at = nullptr;
  const FieldType* type = nullptr;
  explicit operator bool() const { return at; }
  bool IsEmptyHandle() const {  // all handles are laid out alike
    return !type->component.empty() && type->count == 1 && !static_cast<Ptr<Object>*>(at)->life();
  }
};
Slot FindField(Fields fields, std::string_view name) {
  for (auto& field : fields.table->fields)
    if (field.name == name) return {static_cast<char*>(fields.of) + field.offset, field.type};
  return {};
}
std::vector<Ptr<Component>> ComponentsOf(const Node& object) {
  std::vector<Ptr<Component>> all;
  object->EachComponent([&](Component& c) { all.emplace_back(&c); });
  return all;
}
bool IsOfEngine(const Component& c) { return std::string_view(typeid(c).name()).starts_with("N6Engine"); }

class Builder {
 public:
  void BuildRoot(Ptr<Component> root, const TemplateLine& line) {
    _owners = {root};
    Build(line, root->object(), true);
    for (auto& [from, slot, name] : _links) {
      auto target = name == "." ? root->object() : root->object()->Find(name);
      if (!target) from->Fail("nothing is named " + name);
      slot.type->add(slot.at, *target);
    }
    _finished.emplace_back(root, &line);
    for (auto& [owner, at] : _finished) Finish(*owner, *at);
  }

 private:
  struct Parts {   // of the object that a line makes
    Node content;  // where its children go
    Ptr<Label> label;
    Ptr<Image> fill;
  };
  struct Reference {
    const TemplateLine* from;
    Slot slot;
    std::string name;
  };

  void Build(const TemplateLine& line, Node object, bool isRoot) {
    const TemplateOptions options(line);
    const size_t outer = _owners.size();
    object->GetOrAdd<Element>();
    Parts parts = Dress(line, options, object);
    const bool hasOwnLook = line.kind == "part" || std::isupper(uint8_t(line.kind[0]));
    if (hasOwnLook && line.kind != "part") GiveOwnLook(AddKind(line, line.kind, *object), line);
    for (auto& kind : Split(options.Text("with"), ",", false)) Adopt(AddKind(line, kind, *object));

    bool needsLook = line.kind == "part";
    for (auto& name : Split(line.names, ",", false))
      if (auto added = Bind(line, name, object, parts.fill))
        std::exchange(needsLook, false) ? GiveOwnLook(added, line) : Adopt(added);
    if (needsLook) line.Fail("a part needs a field whose type is a component");
    if (hasOwnLook && !parts.label) parts.label = object->GetInChildren<Label>(true);
    for (auto& name : Split(options.Text("label"), ",", false)) {
      if (!parts.label) line.Fail("it has no label");
      Bind(line, name, parts.label->object(), {});
    }

    options.Apply(*object, *parts.content, parts.label, isRoot);
    for (auto& [key, value] : line.options)
      if (key.starts_with('.')) SetField(line, object, key.substr(1), value);
    for (auto& child : line.children) {
      auto names = Split(child.names, ",", false);
      Build(child, SceneObject::Create(names.empty() ? child.kind : names[0], parts.content), false);
    }
    if (auto wrapper = object->Get<ButtonParts>(); wrapper && !hasOwnLook)
      wrapper->Connect(object->GetOrAdd<Button>(), parts.label);
    if (object->Get<Selectable>() && !line.Option("notouch")) {
      if (!object->Get<Graphic>()) object->Add<Image>()->look = BoxStyle::Flat(Color::Clear());
      object->Get<Graphic>()->raycastTarget = true;
    }
    for (; _owners.size() > outer; _owners.pop_back()) _finished.emplace_back(_owners.back(), &line);
  }

  // ---------------------------------------------------------------- kinds
  static Parts Dress(const TemplateLine& line, const TemplateOptions& options, const Node& o) {
    const std::string& kind = line.kind;
    Parts parts{.content = o};
    auto symbol = [&] { return options.SymbolName(options.Text("symbol")); };
    if (Layout::In(kind, "row column grid stack")) {
      o->GetOrAdd<Flow>()->direction = Direction(NamesOf(Direction{}).Parse(ToUpper(kind)));
    } else if (kind == "space") {
      o->Get<Element>()->grow = line.options.empty() ? 1 : 0;
    } else if (kind == "text" || kind == "icon") {
      parts.label = o->Add<Label>();
      parts.label->raycastTarget = false;
      parts.label->text = line.text;
      parts.label->color = Palette::DEEP;
      if (kind == "icon") Make::DressIcon(*parts.label, symbol(), options.Number("font", 40));
    } else if (kind == "image" || kind == "box") {
      auto image = o->Add<Image>();
      image->look = BoxStyle::Flat(Color::Clear());
      image->raycastTarget = kind == "box";
    } else if (kind == "raw") {
      o->Add<RawImage>()->raycastTarget = false;
    } else if (kind == "gauge") {
      o->Get<Element>()->size = {260, options.Number("h", 20)};
      parts.fill = SceneObject::Create("Fill", o)->Add<Image>();
      Make::DressGauge(*parts.fill, options.Colour("ink", Palette::PINK));
    } else if (kind == "scroll") {
      auto view = o->Add<ScrollView>();
      Make::Dress(*view, line.Option("horizontal") ? Direction::ROW : Direction::COLUMN, 14);
      parts.content = view->content->object();
    } else if (DressControl(line, options, o)) {
      if (auto text = o->FindPath("Text")) parts.label = text->Get<Label>();
    } else if (kind != "node" && kind != "part" && !std::isupper(uint8_t(kind[0])))
      line.Fail("unknown kind " + kind);
    return parts;
  }
  static bool DressControl(const TemplateLine& line, const TemplateOptions& options, const Node& o) {
    const std::string &kind = line.kind, symbol = options.SymbolName(options.Text("symbol"));
    if (Layout::In(kind, "button round tile area")) o->Add<Button>();
    if (kind == "button")
      Make::FaceButton(o, line.text, options.Face(), symbol);
    else if (kind == "round")
      Make::FaceRound(o, symbol, options.Number("size", 88), options.Colour("ink", Palette::DEEP));
    else if (kind == "tile")
      Make::FaceTile(o, line.text, symbol, options.Number("size", 112));
    else if (kind == "check")
      Make::DressCheckBox(*o->Add<Toggle>(), line.text);
    else if (kind == "switch")
      Make::DressSwitch(*o->Add<Toggle>());
    else if (kind == "tab") {
      auto toggle = o->Add<Toggle>();
      if (auto parent = o->parent()) toggle->group = parent->GetOrAdd<ToggleGroup>();
      Make::DressTab(*toggle, line.text);
    } else if (kind == "slider")
      Make::Dress(*o->Add<Slider>());
    else if (kind == "input")
      Make::Dress(*o->Add<InputField>(), line.text);
    else if (kind == "dropdown")
      Make::Dress(*o->Add<Dropdown>());
    else
      return kind == "area";
    return true;
  }

  // ---------------------------------------------------------------- components and their fields
  static Ptr<Component> AddKind(const TemplateLine& line, const std::string& name, SceneObject& on) {
    auto kind = Kinds::All().find(name);
    if (kind == Kinds::All().end()) line.Fail("there is no COMPONENT(" + name + ")");
    return kind->second(on);
  }
  static void GiveOwnLook(Ptr<Component> component, const TemplateLine& line) {
    if (!BuildOwnLook(component, line.text) && !component->GetFields().table->fields.empty())
      AutoLayout(component);
  }
  // The lines below may name its fields.
  void Adopt(Ptr<Component> component) {
    if (!IsOfEngine(*component)) _owners.push_back(component);
  }
  // "_view.Canvas" is a field of a record; "_views[+].Canvas" of a new one in a list, "_views[].Canvas" of
  // the last new one.
  Slot Resolve(Fields fields, std::string_view path) {
    const size_t end = path.find_first_of(".[");
    Slot slot = FindField(fields, path.substr(0, end));
    if (!slot || end == path.npos) return slot;
    if (path[end] == '[') {
      Slot& last = _lastItems[slot.at];
      if (path.substr(end).starts_with("[+]")) last.at = slot.type->append(slot.at, last.type);
      slot = last;
    }
    const size_t dot = path.find('.');
    if (!slot || dot == path.npos) return slot;
    const Fields record = slot.type->record(slot.at);
    return record.table ? Resolve(record, path.substr(dot + 1)) : Slot{};
  }
  // The innermost owner that still waits for this name gets the object. Gives the component added for it.
  Ptr<Component> Bind(const TemplateLine& line, const std::string& name, Node object, Ptr<Image> fill) {
    for (size_t i = _owners.size(); i--;) {
      const Slot slot = Resolve(_owners[i]->GetFields(), name);
      if (!slot || slot.type->component.empty() || (slot.type->count == 1 && !slot.IsEmptyHandle())) continue;
      if (fill && slot.type->component == "Image") object = fill->object();
      const size_t before = ComponentsOf(object).size();
      slot.type->add(slot.at, *object);
      if (slot.IsEmptyHandle()) line.Fail(name + " needs a " + std::string(slot.type->component));
      auto all = ComponentsOf(object);
      if (all.size() == before) return {};
      if (auto image = all.back().As<Image>(); image && IsOfEngine(*image))
        image->look = BoxStyle::Flat(Color::Clear()), image->raycastTarget = false;
      return all.back();
    }
    if (name.starts_with('_') || name.contains('.'))
      line.Fail("no field " + name + " is waiting for an object");
    return {};
  }
  void SetField(const TemplateLine& line, const Node& object, const std::string& name,
                const std::string& value) {
    // The records of a list may be filled by the lines below its owner, one to a line.
    auto all = name.contains('[') ? _owners : std::vector<Ptr<Component>>();
    std::ranges::copy(ComponentsOf(object), std::back_inserter(all));
    for (size_t i = all.size(); i--;) {
      const Slot slot = Resolve(all[i]->GetFields(), name);
      if (!slot) continue;
      if (slot.type->component.empty()) return TemplateOptions(line).Set(slot.at, *slot.type, value);
      // The records of a list move when it grows.
      if (name.contains('[')) line.Fail(name + " belongs among the names of its object");
      for (auto& target : Split(value, ",")) _links.push_back({&line, slot, target});
      return;
    }
    line.Fail("no component here has a field " + name);
  }
  static void Finish(Component& owner, const TemplateLine& line) {
    auto unset = Split(TemplateOptions(line).Text("unset"), ",");
    const Fields fields = owner.GetFields();
    const bool isWrapper = dynamic_cast<ButtonParts*>(&owner) || dynamic_cast<ListParts*>(&owner);
    std::vector<std::string> missing;
    for (auto& field : fields.table->fields) {
      const Slot slot = FindField(fields, field.name);
      if (isWrapper || !slot.IsEmptyHandle() || std::ranges::count(unset, field.name)) continue;
      if (Layout::In(field.type->component, "Canvas CanvasGroup Animator"))
        field.type->add(slot.at, *owner.object());
      else
        missing.emplace_back(field.name);
    }
    if (!missing.empty()) line.Fail(Kinds::NameOf(owner) + " has no object for " + Join(", ", missing));
    if (auto* handler = dynamic_cast<BuiltHandler*>(&owner)) handler->OnBuilt();
  }

  std::vector<Ptr<Component>> _owners;  // whose fields a line may name, the innermost last
  std::vector<std::pair<Ptr<Component>, const TemplateLine*>> _finished;
  std::vector<Reference> _links;     // to objects that may come later in the file
  std::map<void*, Slot> _lastItems;  // by list
};
}  // namespace

bool BuildOwnLook(Ptr<Component> component, const std::string& text) {
  static std::vector<const TemplateFile*> building;
  if (auto* file = TemplateFile::Find(Kinds::NameOf(*component))) {
    const TemplateLine root = file->Root(text);
    if (std::ranges::count(building, file)) root.Fail("the template holds itself");
    building.push_back(file);
    struct Pop {
      ~Pop() { building.pop_back(); }
    } pop;
    Builder().BuildRoot(component, root);
    return true;
  }
  return false;
}
}  // namespace Engine
