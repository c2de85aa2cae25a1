#include "Scripts/Common/UI/TextTagObjectGenerator.h"

#include <sstream>

#include "Engine/Ui/Make.h"

using namespace Engine;

COMPONENT(TextTagObjectGenerator)

static void Replace(std::string& text, std::string_view from, std::string_view to) {
  for (size_t i = 0; (i = text.find(from, i)) != text.npos; i += to.size()) text.replace(i, from.size(), to);
}
static std::string Without(std::string text, std::initializer_list<std::string_view> parts) {
  for (auto part : parts) Replace(text, part, "");
  return text;
}
std::string TextTagObjectGenerator::ConversionHtmlToRichTextTag(std::string text) {
  Replace(text, "</p>", "<align=\"left\">");
  Replace(text, "p align", "align");
  Replace(text, "strike>", "s>");
  Replace(text, "<font size", "<size");
  Replace(text, "<font color", "<color");
  Replace(text, "</font>", "</color></size>");
  return text;
}
void TextTagObjectGenerator::Init(std::string folder, const std::string& text, Ptr<SceneObject> root,
                                  const Images& loaded) {
  _root = root;
  std::istringstream lines(ConversionHtmlToRichTextTag(text));
  Ptr<Label> sentence;  // takes further lines until something else comes
  for (std::string line; std::getline(lines, line);) {
    if (!line.empty() && line.back() == '\r') line.pop_back();
    auto has = [&](const char* tag) { return line.find(tag) != line.npos; };
    if (!has("<h1") && !has("<h2") && !has("<hr") && !has("<image") && !has("<table")) {
      if (!sentence) {
        sentence = Make::Text("Sentence", root, "", {.size = 28, .wrap = true, .lineSpacing = 1.5f});
        sentence->text = line;
      } else
        sentence->text += "\n" + line;
      continue;
    }
    sentence = {};
    if (has("<h1")) {
      auto row = Make::Line("HeadLine", root, Direction::ROW, 14, {0, 10, 0, 0});
      auto bar = Make::Box("Bar", row->object(), BoxStyle::Flat(Palette::PINK, 5), {10, 36});
      bar->Get<Element>()->across = Place::CENTRE;
      Make::Text("Text", row->object(), Without(line, {"<h1>", "</h1>"}),
                 {.size = 33, .weight = Weight::BOLD, .color = Palette::DEEP});
    } else if (has("<h2"))
      Make::Text("SubTitle", root, Without(line, {"<h2>", "</h2>"}),
                 {.size = 30, .weight = Weight::BOLD, .color = Palette::PINK});
    else if (has("<hr"))
      Make::Box("Line", root, BoxStyle::Flat(Palette::LINE, 2), {0, 4});
    else if (has("<image"))
      Image(folder, line, loaded);
    else
      Table(line);
  }
}

// <image src=NAME h=HEIGHT align=ANCHOR>
void TextTagObjectGenerator::Image(const std::string& folder, std::string line, const Images& loaded) {
  line = Without(line, {" ", "\"", "<imagesrc=", ">", "/"});
  Replace(line, "h=", ",");
  Replace(line, "align=", ",");
  std::istringstream parts(line);
  std::string name, height, anchor;
  std::getline(parts, name, ','), std::getline(parts, height, ','), std::getline(parts, anchor);
  auto row = Make::Line("Image", _root, Direction::ROW, 0);
  row->along = anchor == "left" ? Place::START : anchor == "right" ? Place::END : Place::CENTRE;
  auto image = Make::Box("Picture", row->object(), {});
  auto* known = loaded.Find(name);
  image->sprite = known ? *known : LoadPicture(folder + "/" + name);
  float wanted = 2 * std::strtof(height.c_str(), nullptr),
        high = wanted > 0 ? wanted : float(image->sprite.height());
  image->Get<Element>()->size = {high * image->sprite.aspect(), high};
  image->radius = 16;
}

// One line with rows of cells.
void TextTagObjectGenerator::Table(std::string line) {
  auto table = Make::Line("Table", _root, Direction::COLUMN, 4);
  for (size_t row = line.find("<tr"); row != line.npos;) {
    size_t next = line.find("<tr", row + 3);
    std::string cells = line.substr(row, next == line.npos ? next : next - row);
    auto flow = Make::Line("Row", table->object(), Direction::ROW, 4);
    for (size_t cell = cells.find("<td"); cell != cells.npos; cell = cells.find("<td", cell + 3)) {
      size_t open = cells.find('>', cell), end = cells.find("</td>", cell);
      if (open == cells.npos) break;
      std::string look = cells.substr(cell, open - cell),
                  text = cells.substr(open + 1, end == cells.npos ? end : end - open - 1);
      auto box = Make::Line("Cell", flow->object(), Direction::ROW, 0, Sides::Of(16, 8));
      box->object()->Add<Engine::Image>()->look =
          BoxStyle::Flat(row == line.find("<tr") ? Palette::PINK_SOFT : Palette::PAPER, 10);
      auto e = box->Get<Element>();
      size_t width = look.find("width=");
      e->grow =
          width == look.npos
              ? 25
              : std::max(1.f, std::strtof(look.c_str() + look.find_first_of("0123456789", width), nullptr));
      e->wish.x = 0;
      auto label = Make::Text("Text", box->object(), text, {.size = 26, .align = Align::LEFT, .wrap = true});
      if (look.find("center") != look.npos) label->align = Align::CENTRE;
      if (look.find("right") != look.npos) label->align = Align::RIGHT;
      label->Get<Element>()->grow = 1;
    }
    row = next;
  }
}
