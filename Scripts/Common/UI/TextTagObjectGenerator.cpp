#include "Scripts/Common/UI/TextTagObjectGenerator.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/DownloadTextureManager.h"
#include "Scripts/Common/UI/TextTagLooks.h"

using namespace Engine;

COMPONENT(TextTagObjectGenerator)

namespace {
constexpr float PIXELS_PER_UNIT = 2;  // of the heights and widths in tags

void Replace(std::string& text, std::string_view from, std::string_view to) {
  for (size_t i = 0; (i = text.find(from, i)) != text.npos; i += to.size()) text.replace(i, from.size(), to);
}
std::string Without(std::string text, std::initializer_list<std::string_view> parts) {
  for (auto part : parts) Replace(text, part, "");
  return text;
}
// What follows each opening of the tag, up to the next one.
std::vector<std::string> PiecesAfter(const std::string& text, std::string_view tag) {
  auto pieces = Split(text, tag);
  if (!pieces.empty()) pieces.erase(pieces.begin());
  return pieces;
}
// The value of an attribute of the tag that the piece begins in; empty when it has none.
std::string Attribute(const std::string& piece, const std::string& name) {
  for (auto& word : Split(Without(piece.substr(0, piece.find('>')), {"\""}), " "))
    if (word.starts_with(name + "="))
      return word.substr(name.size() + 1, word.find_last_not_of('/') - name.size());
  return {};
}
float Number(const std::string& piece, const std::string& name) {
  const float number = std::strtof(Attribute(piece, name).c_str(), nullptr);
  constexpr float MOST = 10000;  // "nan" and "inf" are numbers, too
  return std::abs(number) < MOST ? number : 0;
}
// Such mark-up counts sizes from 1 to 7; greater ones are meant as they stand.
float FontSize(float value) {
  constexpr float SIZES[] = {18, 22, 28, 32, 38, 48, 64};
  return value >= 1 && value <= std::size(SIZES) ? SIZES[size_t(value) - 1] : value;
}
// Each </font> ends the innermost font only.
std::string ReplaceFonts(std::string_view text) {
  std::string out;
  std::vector<std::string> ends;
  for (size_t at; (at = std::min(text.find("<font "), text.find("</font>"))) != text.npos;) {
    out += text.substr(0, at);
    const std::string tag(text.substr(at, text.find('>', at) - at));
    text.remove_prefix(std::min(at + tag.size() + 1, text.size()));
    if (tag == "</font") {
      if (ends.empty()) continue;
      out += ends.back();
      ends.pop_back();
      continue;
    }
    ends.emplace_back();
    if (const float size = Number(tag, "size"); size > 0) {
      out += Format("<size={0}>", FontSize(size));
      ends.back() = "</size>";
    }
    if (const std::string color = Attribute(tag, "color"); !color.empty()) {
      out += "<color=" + color + ">";
      ends.back() += "</color>";
    }
  }
  return out += text;
}
// Of a word that an attribute gives, perhaps with quotes and the rest of its tag.
Align AlignOf(const std::string& value) {
  const std::string word = Without(value.substr(0, value.find('>')), {"\""});
  return word == "center" ? Align::CENTRE : word == "right" ? Align::RIGHT : Align::LEFT;
}
Place PlaceOf(const std::string& piece) {
  std::string anchor = Attribute(piece, "align");
  return anchor == "left" ? Place::START : anchor == "right" ? Place::END : Place::CENTRE;
}

Ptr<Label> AddText(Ptr<SceneObject> pattern, Ptr<SceneObject> parent, std::string text) {
  auto label = pattern->Clone(parent)->GetInChildren<Label>(true);
  label->text = std::move(text);
  return label;
}
void ShowPicture(Ptr<Image> image, Picture picture, float height) {
  if (!picture) return;
  if (height <= 0) height = float(picture.height());
  image->sprite = picture;
  image->Get<Element>()->wish = {height * picture.aspect(), height};
  image->object()->SetActive(true);
}
Task<> DownloadPicture(Ptr<Image> image, std::string folder, std::string name, float height) {
  auto pictures = Common::Inst()->ExternalTextureLoader;
  DownloadTextureManager::DownloadTextureData record{std::move(name)};
  co_await pictures->LoadTexture(folder, record, image->token());
  if (image) ShowPicture(image, pictures->GetSprite(record), height);
}

// The widths stand on the cells of the first row, in per cent; unless all have one, the columns are alike.
std::vector<float> ColumnShares(const std::vector<std::string>& firstRow) {
  std::vector<float> shares;
  for (auto& cell : firstRow) shares.push_back(Number(cell, "width") / 100);
  if (std::ranges::any_of(shares, [](float share) { return share <= 0; }))
    std::ranges::fill(shares, 1 / float(shares.size()));
  return shares;
}
void AddCell(Ptr<SceneObject> pattern, Ptr<SceneObject> row, const std::string& cell, float width) {
  size_t from = cell.find('>') + 1;
  auto label = AddText(pattern, row, cell.substr(from, cell.find("</td>", from) - from));
  label->align = AlignOf(Attribute(cell, "align"));
  label->object()->parent()->Get<Element>()->wish.x = width;
}
}  // namespace

std::string TextTagObjectGenerator::ConversionHtmlToRichTextTag(std::string text) {
  Replace(text, "</p>", "<align=\"left\">");
  Replace(text, "p align", "align");
  Replace(text, "strike>", "s>");
  Replace(text, "\r\n", "\n");
  Replace(text, "\r", "\n");
  return ReplaceFonts(text);
}
void TextTagObjectGenerator::Init(const std::string& folder, const std::string& text, Ptr<SceneObject> root,
                                  const Images& loaded) {
  _root = root;
  auto& looks = TextTagLooks::Patterns();
  Ptr<Label> open;  // the sentence that takes further lines until something else comes
  Align align = Align::LEFT;
  for (auto& line : Split(ConversionHtmlToRichTextTag(text), "\n")) {
    auto has = [&](const char* tag) { return line.find(tag) != line.npos; };
    auto sentence = std::exchange(open, {});
    if (has("<h1"))
      AddText(looks.headLine, root, Without(line, {"<h1>", "</h1>"}));
    else if (has("<h2"))
      AddText(looks.subTitle, root, Without(line, {"<h2>", "</h2>"}));
    else if (has("<hr"))
      looks.rule->Clone(root);
    else if (has("<image"))
      ParseImageTag(folder, line, loaded);
    else if (has("<table"))
      ParseTableTag(line);
    else {
      const auto changes = PiecesAfter(line, "<align=");
      if (!changes.empty() && WithoutTags(line.substr(0, line.find("<align="))).empty())
        align = AlignOf(changes.front());
      if (sentence && sentence->align == align)
        (open = sentence)->text += "\n" + line;
      else
        (open = AddText(looks.sentence, root, line))->align = align;
      if (!changes.empty()) align = AlignOf(changes.back());  // from the next line on
    }
  }
}

// <image src=NAME h=HEIGHT align=ANCHOR>
void TextTagObjectGenerator::ParseImageTag(const std::string& folder, const std::string& line,
                                           const Images& loaded) {
  const std::string tag = PiecesAfter(line, "<image").front(), name = Attribute(tag, "src");
  const float height = PIXELS_PER_UNIT * Number(tag, "h");
  auto row = TextTagLooks::Patterns().image->Clone(_root);
  row->Get<Flow>()->along = PlaceOf(tag);
  auto image = row->Find("Picture")->Get<Image>();
  image->object()->SetActive(false);
  if (auto* known = loaded.Find(name))
    ShowPicture(image, *known, height);
  else
    DownloadPicture(image, folder, name, height).Forget();
}

// <table align=ANCHOR width=WIDTH><tr><td width=30% align=ANCHOR>TEXT</td>...</tr>...</table>
void TextTagObjectGenerator::ParseTableTag(const std::string& line) {
  const std::string tag = PiecesAfter(line, "<table").front();
  auto rows = PiecesAfter(tag, "<tr");
  auto shares = rows.empty() ? std::vector<float>() : ColumnShares(PiecesAfter(rows.front(), "<td"));
  if (shares.empty()) return;
  const float width = PIXELS_PER_UNIT * Number(tag, "width");
  auto& looks = TextTagLooks::Patterns();
  auto table = looks.table->Clone(_root);
  for (auto& cells : rows) {
    auto row = looks.row->Clone(table);
    row->Get<Flow>()->along = PlaceOf(tag);
    size_t column = 0;
    for (auto& cell : PiecesAfter(cells, "<td"))
      AddCell(&cells == &rows.front() ? looks.headCell : looks.cell, row, cell,
              width * shares[column++ % shares.size()]);
  }
}
