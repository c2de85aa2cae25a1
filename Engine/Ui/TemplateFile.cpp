#include "Engine/Ui/TemplateFile.h"

#include <cstring>

#include "Engine/Data/Text.h"
#include "Engine/Data/TextLine.h"
#include "Engine/Ui/LayoutWords.h"

namespace Engine {
namespace {
constexpr std::string_view FLAGS =
    "hidden wrap bold extra fill fit grow loose clip aspect touch notouch vanishes reversed keepSizes "
    "horizontal left centre right top bottom";
constexpr int DEEPEST = 32;

// The start would wait for a thousand looks of which an evening shows a part: each is read when it is needed.
struct Look {
  std::string path, text;
  std::optional<TemplateFile> file;
};
std::map<std::string, Look, std::less<>> looks;                // by class
std::map<std::string, TemplateFile, std::less<>> sharedFiles;  // by path

// Takes a word off the front. Blanks between quotes belong to it.
std::string TakeWord(std::string_view& rest, const TemplateLine& line) {
  std::string word;
  bool quoted = false;
  for (; !rest.empty() && (quoted || rest[0] != ' '); rest.remove_prefix(1))
    if (rest[0] == '"')
      quoted = !quoted;
    else
      word += rest[0];
  if (quoted) line.Fail("a quote is not closed");
  while (rest.starts_with(' ')) rest.remove_prefix(1);
  return WithLineBreaks(word);
}
TemplateLine Parse(std::string_view rest, std::string place) {
  TemplateLine line{.place = std::move(place)};
  line.kind = TakeWord(rest, line);
  auto set = [&line](const std::string& key, const std::string& value) {
    if (line.options.Find(key)) line.Fail(key + " stands twice");
    line.options.Set(key, value);
  };
  for (bool first = true; !rest.empty() && rest[0] != '#'; first = false) {
    const bool isText = rest[0] == '"';
    std::string word = TakeWord(rest, line);
    if (isText)
      line.text = word;
    else if (auto equals = word.find('='); equals != word.npos)
      set(word.substr(0, equals), word.substr(equals + 1));
    else if (Layout::In(word, FLAGS))
      set(word, "");
    else if (first)
      line.names = word;
    else
      line.Fail("unknown flag " + word);
  }
  return line;
}
std::string Substitute(const std::string& text, const Map<std::string, std::string>& arguments,
                       const TemplateLine& line) {
  std::string out;
  for (size_t at = 0; at < text.size();) {
    size_t end = at + 1;
    while (text[at] == '$' && end < text.size() && std::isalpha(uint8_t(text[end]))) ++end;
    if (end == at + 1)
      out += text[at];
    else if (auto* value = arguments.Find(text.substr(at + 1, end - at - 1)))
      out += *value;
    else
      line.Fail("nothing is called " + text.substr(at, end - at));
    at = end;
  }
  return out;
}
template <class F>
bool AnyLine(const std::vector<TemplateLine>& lines, F is) {
  return std::ranges::any_of(lines, [&](auto& line) { return is(line) || AnyLine(line.children, is); });
}
}  // namespace

void TemplateLine::Fail(const std::string& why) const { throw LayoutError(place + ": " + why); }

static bool HasRoot(std::string_view text) {
  return std::ranges::any_of(Split(text, "\n"), [](const std::string& row) {
    return !row.empty() && !std::strchr(" #", row[0]) && !row.starts_with("define ");
  });
}
void TemplateFile::Add(const std::string& path, const std::string& text) {
  const size_t from = path.rfind('/') + 1;
  if (HasRoot(text))
    looks[path.substr(from, path.rfind('.') - from)] = {path, text, {}};
  else
    sharedFiles[path] = Read(path, text);
}
TemplateFile TemplateFile::Read(const std::string& path, const std::string& text) {
  TemplateLine top;
  std::vector<TemplateLine*> open{&top};  // the last line of each depth
  for (auto& [place, row, indent] : LinesOf(text, path)) {
    auto line = Parse(row, place);
    if (indent % 2 || indent / 2 >= open.size()) line.Fail("children are indented by two blanks");
    open.resize(indent / 2 + 1);
    open.push_back(&open.back()->children.emplace_back(std::move(line)));
  }
  TemplateFile file;
  for (auto& line : top.children)
    if (line.kind == "define")
      file._definitions.Set(line.names, line);
    else if (file._root.empty())
      file._root.push_back(line);
    else
      line.Fail("a template has one root");
  return file;
}
const TemplateFile* TemplateFile::Find(std::string_view className) {
  auto it = looks.find(className);
  if (it == looks.end()) return nullptr;
  auto& [path, text, file] = it->second;
  if (!file) {
    file = Read(path, text);
    text = {};
  }
  return &*file;
}
std::vector<std::string> TemplateFile::Classes() {
  std::vector<std::string> names;
  for (auto& [name, look] : looks) names.push_back(name);
  return names;
}

TemplateLine TemplateFile::Root(const std::string& text) const {
  Lines root;
  Expand(_root[0], {{{"text", text}}, {}, 0}, root);
  if (root.size() != 1) _root[0].Fail("the root must be one object");
  return std::move(root[0]);
}
void TemplateFile::Expand(const TemplateLine& line, const Call& call, Lines& out) const {
  auto *times = line.Option("times"), *each = line.Option("for");
  if (!times && !each) return ExpandOnce(line, call, out);
  auto items = each ? Split(Substitute(*each, call.arguments, line), ",")
                    : std::vector<std::string>(std::atoi(Substitute(*times, call.arguments, line).c_str()));
  Call round = call;
  for (size_t i = 0; i < items.size(); ++i) {
    round.arguments.Set("i", std::to_string(i));
    round.arguments.Set("n", std::to_string(i + 1));
    if (each) round.arguments.Set("each", items[i]);
    ExpandOnce(line, round, out);
  }
}
void TemplateFile::ExpandOnce(const TemplateLine& written, const Call& call, Lines& out) const {
  auto fill = [&](const std::string& text) { return Substitute(text, call.arguments, written); };
  TemplateLine line{call.use.empty() ? written.place : call.use + ": " + written.place, fill(written.kind),
                    fill(written.names), fill(written.text)};
  for (auto& [key, value] : written.options)
    if (key == "if" || key == "unless") {
      if (fill(value).empty() == (key == "if")) return;
    } else if (key != "times" && key != "for")
      line.options.Set(key, fill(value));
  if (line.kind == "slot") return void(out.insert(out.end(), call.slot.begin(), call.slot.end()));
  for (auto& child : written.children) Expand(child, call, line.children);

  if (line.kind == "use") {
    auto* other = Find(line.names);
    if (!other) line.Fail("there is no template " + line.names);
    line.names.clear();
    return other->Insert(other->_root, {}, line, call.depth, out);
  }
  if (auto* own = _definitions.Find(line.kind))
    return Insert(own->children, own->options, line, call.depth, out);
  for (auto& [path, file] : sharedFiles)
    if (auto* shared = file._definitions.Find(line.kind))
      return file.Insert(shared->children, shared->options, line, call.depth, out);
  out.push_back(std::move(line));
}
// What `use` says beyond the parameters goes to the first line of the body; so do its name and its children,
// unless the body has a place for them.
void TemplateFile::Insert(const Lines& body, Arguments arguments, const TemplateLine& use, int depth,
                          Lines& out) const {
  if (depth > DEEPEST)
    throw LayoutError(use.place.substr(0, use.place.find(": ")) + ": " + use.kind + " holds itself");
  Arguments further;
  for (auto& [key, value] : use.options) (arguments.Find(key) ? arguments : further).Set(key, value);
  arguments.Set("name", use.names);
  arguments.Set("text", use.text);
  const size_t first = out.size();
  for (auto& line : body) Expand(line, {arguments, use.children, depth + 1, use.place}, out);
  if (out.size() == first) return;
  auto& root = out[first];
  for (auto& [key, value] : further) root.options.Set(key, value);
  if (!use.names.empty() && !AnyLine(body, [](auto& line) { return line.names.contains("$name"); }))
    root.names = use.names + (root.names.empty() ? "" : "," + root.names);
  if (!AnyLine(body, [](auto& line) { return line.kind == "slot"; }))
    root.children.insert(root.children.end(), use.children.begin(), use.children.end());
}
}  // namespace Engine
