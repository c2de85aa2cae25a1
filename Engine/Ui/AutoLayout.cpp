#include "Engine/Ui/AutoLayout.h"

#include "Engine/Ui/Button.h"
#include "Engine/Ui/Flow.h"

#include <cctype>
#include <fstream>
#include <map>
#include <sstream>
namespace Engine {
namespace {
using Words = std::vector<std::string>;
struct Word {
  std::string caption, symbol;
};
std::map<std::string, Word> words;

bool Any(const Words& ws, std::string_view set) {
  for (auto& w : ws)
    if ((" " + std::string(set) + " ").find(" " + w + " ") != std::string::npos) return true;
  return false;
}
Words Split(std::string_view name) {
  Words ws(1);
  for (size_t i = 0; i < name.size(); ++i) {
    if (name[i] == '_' || (std::isupper(name[i]) && i && !std::isupper(name[i - 1]))) ws.emplace_back();
    if (name[i] != '_') ws.back() += char(std::tolower(name[i]));
  }
  std::erase(ws, "");
  return ws;
}
Words Stem(Words ws) {
  std::erase_if(ws, [](auto& w) {
    return Any({w}, "button btn text txt label image img obj object root view window");
  });
  return ws;
}
Word Look(const Words& stem) {
  std::string key;
  for (auto& w : stem) key += (key.empty() ? "" : " ") + w;
  auto it = words.find(key);
  return it == words.end() ? Word{} : it->second;
}

Ptr<Element> Node(std::string name, Ptr<SceneObject> parent) {
  return SceneObject::Create(std::move(name), parent)->Add<Element>();
}
Ptr<Flow> Line(std::string name, Ptr<SceneObject> parent, Direction direction, float gap) {
  auto flow = Node(std::move(name), parent)->object()->Add<Flow>();
  flow->direction = direction;
  flow->spacing = {gap, gap};
  return flow;
}
BoxStyle Face(bool refusing) {
  if (refusing)
    return {.top = {255, 255, 255},
            .bottom = {244, 240, 249},
            .radius = 46,
            .border = 3,
            .line = {205, 196, 216},
            .shadow = 8,
            .drop = 4,
            .shade = {90, 60, 120, 60}};
  return {.top = {255, 84, 148},
          .bottom = {220, 28, 98},
          .radius = 46,
          .shadow = 10,
          .drop = 5,
          .shade = {150, 20, 80, 90}};
}
}  // namespace

void LoadWords(const std::string& file) {
  std::ifstream in(file);
  if (!in) throw std::runtime_error("word table not found: " + file);
  auto trim = [](std::string s) {
    s.erase(0, s.find_first_not_of(" *"));
    s.erase(s.find_last_not_of(' ') + 1);
    return s;
  };
  for (std::string line; std::getline(in, line);) {
    if (line.empty() || line[0] == '#') continue;
    std::istringstream s(line);
    std::string key, caption, symbol;
    std::getline(s, key, '|'), std::getline(s, caption, '|'), std::getline(s, symbol);
    caption = trim(caption);
    words[trim(key)] = {caption.substr(0, caption.find('/')), trim(symbol)};
  }
}

void BuildWindow(Ptr<Component> root) {
  auto fields = root->GetFields();
  struct Entry {
    const FieldTable::Field* field;
    void* at;
    Words all, stem;
    bool text, button, refusing;
  };
  std::vector<Entry> entries;
  for (auto& f : fields.table->fields) {
    if (f.type->component.empty()) continue;
    Words all = Split(f.name);
    entries.push_back({&f, (char*)fields.of + f.offset, all, Stem(all), f.type->component == "Label",
                       f.type->component == "Button", Any(all, "no cancel close back return refuse")});
  }
  auto column = Line("Panel", root->object(), Direction::COLUMN, 30);
  auto panel = column->Get<Element>();
  panel->size.x = 960, panel->fitHeight = true;
  column->padding = Sides::Of(44, 34);
  panel->object()->Add<Image>()->look = {.top = {255, 255, 255},
                                         .bottom = {250, 247, 253},
                                         .radius = 36,
                                         .shadow = 34,
                                         .drop = 10,
                                         .shade = {40, 10, 60, 130}};

  auto labelOf = [&](const Entry& button) -> Entry* {  // "_textButtonYes" is the caption of "_buttonYes"
    for (auto& e : entries)
      if (e.text && Any(e.all, "button btn") && e.stem == button.stem) return &e;
    return nullptr;
  };
  auto add = [](Entry& e, Ptr<SceneObject> on) { e.field->type->add(e.at, *on); };
  for (auto& e : entries) {
    if (!e.text || Any(e.all, "button btn")) continue;
    bool title = Any(e.all, "title header");
    auto node = Node(std::string(e.field->name), panel->object());
    add(e, node->object());
    auto label = node->Get<Label>();
    label->align = Align::CENTRE;
    label->color = Palette::DEEP;
    label->fontSize = title ? 40 : 31;
    label->weight = title ? Weight::EXTRA : Weight::MEDIUM;
    label->wrap = !title;
    if (!title) label->lineSpacing = 1.5f;
    if (title) {
      auto rule = Node("Rule", panel->object());
      rule->size = {0, 4};
      rule->object()->Add<Image>()->color = {255, 140, 185};
    }
  }
  auto footer = Line("Footer", panel->object(), Direction::ROW, 32);
  footer->along = Place::CENTRE;
  for (bool refusing : {true, false})  // the way back stands left
    for (auto& e : entries) {
      if (!e.button || e.refusing != refusing) continue;
      auto face = Line(std::string(e.field->name), footer->object(), Direction::ROW, 10);
      face->padding = Sides::Of(36, 0);
      face->along = Place::CENTRE;
      auto node = face->Get<Element>();
      node->least.x = 320, node->wish.y = 92;
      node->object()->Add<Image>()->look = Face(refusing);
      add(e, node->object());
      auto caption = Node("Text", node->object())->object()->Add<Label>();
      caption->fontSize = 32;
      caption->weight = Weight::BOLD;
      caption->color = refusing ? Palette::DEEP : Palette::WHITE;
      caption->text = Look(e.stem).caption;
      if (auto* own = labelOf(e)) *static_cast<Ptr<Label>*>(own->at) = caption;
    }
}
}  // namespace Engine
