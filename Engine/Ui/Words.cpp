// Captions and symbols for names, and the files that looks are read from.
#include <filesystem>
#include <span>

#include "Engine/Data/Text.h"
#include "Engine/Data/TextLine.h"
#include "Engine/Device/Files.h"
#include "Engine/Motion/AnimatorFiles.h"
#include "Engine/Ui/LayoutWords.h"
#include "Engine/Ui/TemplateFile.h"

namespace Engine::Layout {
std::map<std::string, Caption, std::less<>> words;
std::set<std::string, std::less<>> verbs;

bool In(std::string_view word, std::string_view set) {
  for (size_t i = set.find(word); i != set.npos; i = set.find(word, i + 1))
    if ((i == 0 || set[i - 1] == ' ') && (i + word.size() == set.size() || set[i + word.size()] == ' '))
      return true;
  return false;
}
bool Any(const Words& words, std::string_view set) {
  return std::ranges::any_of(words, [&](auto& w) { return In(w, set); });
}
Words Split(std::string_view name) {
  Words all;
  std::string word;
  for (size_t i = 0; i < name.size(); ++i) {
    auto upper = [&](size_t k) { return k < name.size() && std::isupper(uint8_t(name[k])); };
    bool begins =
        upper(i) && (!i || !upper(i - 1) || (i + 1 < name.size() && std::islower(uint8_t(name[i + 1]))));
    if ((name[i] == '_' || begins) && !word.empty()) all.push_back(std::exchange(word, {}));
    if (name[i] != '_') word += char(std::tolower(uint8_t(name[i])));
  }
  if (!word.empty()) all.push_back(word);
  return all;
}
Words Stem(const Words& all) {
  Words stem;
  for (auto& w : all)
    if (!In(w,
            "button btn btns text txt label image images img imgs obj object objects root trf rtf transform "
            "ui view "
            "views rect icon icons parent component controller manager part common"))
      stem.push_back(w);
  return stem;
}
static std::string Key(const Words& w, size_t from, size_t count) {
  return Join(" ", std::span(w).subspan(from, count));
}
Caption Look(Words w, bool value) {
  while (w.size() > 1 && In(w[0], "user player unit item chara my get") &&
         !words.contains(Key(w, 0, w.size())))
    w.erase(w.begin());
  std::vector<std::pair<std::string, Caption>> parts;  // the longest match wins
  for (size_t i = 0; i < w.size() && parts.size() < 2;) {
    size_t n = std::min<size_t>(3, w.size() - i);
    for (; n > 0; --n)
      if (auto it = words.find(Key(w, i, n)); it != words.end()) {
        parts.push_back(*it);
        break;
      }
    i += std::max<size_t>(1, n);
  }
  if (parts.empty()) return {};
  if (parts.size() == 2 && verbs.contains(parts[0].first))
    std::swap(parts[0], parts[1]);  // 選択 goes behind its object
  Caption out{"", parts.back().second.symbol};
  if (parts.size() == 2 && !verbs.contains(parts[1].first)) out.symbol = parts[0].second.symbol;
  for (auto& [key, c] : parts) {
    auto cut = c.text.find('/');
    out.text += cut == c.text.npos ? c.text : value ? c.text.substr(cut + 1) : c.text.substr(0, cut);
  }
  return out;
}

// ---------------------------------------------------------------- files
static void ReadWords(const std::string& file) {
  for (auto& line : LinesOf(ReadFile(file), file)) {
    Words parts = Engine::Split(line.text, "|");
    parts.resize(3);
    std::string key = Trim(parts[0]);
    const std::string text = Trim(parts[1]), symbol = Trim(parts[2]);
    if (key.empty() || text.empty())
      throw LayoutError(line.place + ": expected: english words | caption | symbol");
    if (!symbol.empty() && Symbol(symbol).empty())
      throw LayoutError(line.place + ": the symbol font has no \"" + symbol + "\"");
    if (key[0] == '*') {
      key = Trim(key.substr(1));
      verbs.insert(key);
    }
    words[key] = {text, symbol};
  }
}
}  // namespace Engine::Layout

namespace Engine {
void LoadLayouts(const std::string& folder) {
  namespace fs = std::filesystem;
  if (!fs::exists(folder)) throw LayoutError("no such folder: " + folder);
  std::vector<fs::path> files;  // in the order of their names, so that the same one wins everywhere
  for (auto& entry : fs::recursive_directory_iterator(folder))
    if (entry.path().filename() == "words.txt" || entry.path().extension() == ".template" ||
        entry.path().extension() == ".animator")
      files.push_back(entry.path());
  std::ranges::sort(files);
  for (auto& f : files)
    if (f.extension() == ".template")
      TemplateFile::Add(f.string(), ReadFile(f.string()));
    else if (f.extension() == ".animator")
      AddAnimatorFile(f.string(), ReadFile(f.string()));
    else
      Layout::ReadWords(f.string());
}
Caption CaptionFor(std::string_view name, bool value) {
  return Layout::Look(Layout::Stem(Layout::Split(name)), value);
}
}  // namespace Engine
