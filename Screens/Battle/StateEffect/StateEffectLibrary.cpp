/*
 * Turns indented text into state-effect masters and finds them again by name or key. The Reader's
 * constructor cuts a text into a tree of lines; its Read walks that tree and fills the records
 * through their own field tables, so that a plain new field needs no code here. Faults in the text
 * are thrown with file and line number. A text's masters join the library only after all of it has
 * been read, so a text with a fault adds none. Includes look backwards only, which makes the order
 * of texts matter.
 */
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"

#include <filesystem>
#include <fstream>
#include <sstream>

#include "Engine/Data/Value.h"

using namespace StateEffectConst;
using Engine::ConvertError;
using Engine::Fields;
using Engine::FieldType;
using Engine::FormatError;

namespace {

struct ShortName {
  std::string_view name, full, address;  // the value may stand for a file in this place
};
// Only a whole key is replaced: to=X means Target.Layer=X, while a longer path is left as written.
constexpr ShortName SHORT[] = {
    {"to", "Target.Layer"},         {"order", "Target.Order"},
    {"then", "Target.SecondOrder"}, {"only", "Target.AddnlLayerList"},
    {"count", "TargetCount"},       {"chance", "ConditionOptions.Percent"},
    {"repeat", "ChildRepeatCount"}, {"bullet", "BulletTemplatePath", "battle/bullet/eff_bullet_"}};

// The indent is the count of characters before the first word; deeper lines below become inner.
struct Line {
  int number, indent;
  std::vector<std::string> words;
  std::vector<Line> inner;
};

// Splits at blanks and commas that stand in no brackets or quotes.
std::vector<std::string> Split(std::string_view text) {
  std::vector<std::string> words;
  int depth = 0;
  bool isQuoted = false, isWord = false;
  for (char c : text) {
    // Quotes and brackets stay in the word, because SetValue tells the kind of a value by its
    // first character. Thus only=[A, B] is one word in spite of the blank.
    if (c == '"') isQuoted = !isQuoted;
    if (!isQuoted) depth += (c == '[' || c == '(') - (c == ']' || c == ')');
    if (!isQuoted && depth <= 0 && (c == ' ' || c == ',')) {
      isWord = false;
      continue;
    }
    if (!isWord) words.emplace_back();
    isWord = true;
    words.back() += c;
  }
  if (isQuoted || depth) throw FormatError("a quote or bracket is not closed");
  return words;
}

std::string_view Inside(std::string_view text) { return text.substr(1, text.size() - 2); }

class Reader {
 public:
  Reader(std::string_view text, const std::string& file) : _file(file) {
    // The chain of lines that enclose the current position, outermost first.
    std::vector<Line*> open;
    int number = 0;
    for (size_t at = 0; at < text.size(); ++number) {
      size_t end = std::min(text.find('\n', at), text.size());
      std::string_view line = text.substr(at, end - at);
      at = end + 1;
      size_t indent = line.find_first_not_of(" \r");
      if (indent == std::string_view::npos || line[indent] == '#') continue;
      // Two blanks must stand before the # of a trailing comment, so a # inside a word is kept.
      if (size_t comment = line.find("  #"); comment != std::string_view::npos)
        line = line.substr(0, comment);
      Line parsed{number + 1, int(indent)};
      In(parsed, [&] { parsed.words = Split(line.substr(indent)); });
      while (!open.empty() && open.back()->indent >= int(indent)) open.pop_back();
      if (parsed.words[0] == ".." && !open.empty()) {  // a long line goes on
        // The words go to the enclosing line, which has the smaller indent, and faults in them are
        // reported with that line's number.
        auto& words = open.back()->words;
        words.insert(words.end(), parsed.words.begin() + 1, parsed.words.end());
        continue;
      }
      auto& siblings = open.empty() ? _lines : open.back()->inner;
      // This may move the siblings in memory. No pointer in open suffers, as lines of the same or
      // a deeper indent have just been popped.
      siblings.push_back(std::move(parsed));
      open.push_back(&siblings.back());
    }
  }

  std::map<std::string, std::shared_ptr<StateEffectMaster>> Read(
      const std::map<std::string, std::shared_ptr<StateEffectMaster>>& known) {
    std::map<std::string, std::shared_ptr<StateEffectMaster>> masters;
    StateEffectMaster* master = nullptr;
    // Only the outermost lines are looked at, so effect, on and include lines stand at the margin
    // like their master.
    for (auto& line : _lines)
      In(line, [&] {
        auto& word = line.words[0];
        if (word == "master") {
          auto made = std::make_shared<StateEffectMaster>();
          size_t attributes = Need(line, 2);
          // A third word without an equals sign is the label, so a switch cannot stand in that
          // place.
          if (line.words.size() > 2 && line.words[2].find('=') == std::string::npos)
            made->Label = line.words[2], ++attributes;
          // Doubles must be refused here: the later merge would silently keep the old entry.
          if (!masters.emplace(line.words[1], made).second || known.contains(line.words[1]))
            throw FormatError("there is already a master " + line.words[1]);
          master = made.get();
          Attributes(line, attributes, {made->GetFields()});
          return;
        }
        if (!master) throw FormatError("a master must come first");
        if (word == "include") {
          Need(line, 2);
          auto& in = masters.contains(line.words[1]) ? masters : known;
          auto found = in.find(line.words[1]);
          if (found == in.end()) throw FormatError("unknown master " + line.words[1]);
          // The included master is shared, not copied.
          master->SubMasterList.push_back(found->second);
        } else if (word == "on") {
          Need(line, 2);
          int event = StateEffectMaster::EventIndex(Parse<TriggerEvent>(line.words[1]));
          if (event < 0) throw FormatError("no triggers for " + line.words[1]);
          for (auto& inner : line.inner)
            In(inner, [&] { ReadTrigger(inner, 0, master->TriggerLists[event].emplace_back()); });
        } else if (word == "effect") {
          ReadEffect(line, master->StateSettingsList.emplace_back());
        } else {
          throw FormatError("unknown word " + word);
        }
      });
    return masters;
  }

 private:
  // Runs f; a fault in it gets the line's place, once.
  template <class F>
  void In(const Line& line, F&& f) {
    try {
      f();
    } catch (const ConvertError& e) {
      // In calls are nested, and the innermost one knows the exact line. The outer ones pass its
      // message on unchanged. The flag is never reset, since a fault ends the reading.
      if (_isPlaced) throw;
      _isPlaced = true;
      throw FormatError(_file + ":" + std::to_string(line.number) + ": " + e.what());
    }
  }
  // Returns the number of words required, which is also the index of the first attribute.
  static size_t Need(const Line& line, size_t words) {
    if (line.words.size() < words) throw FormatError("something is missing after " + line.words.back());
    return words;
  }
  template <class E>
  static E Parse(const std::string& text) {
    try {
      // E{} only selects the name table that belongs to the enum.
      return E(NamesOf(E{}).Parse(text));
    } catch (const ConvertError&) {
      throw FormatError("unknown name " + text);
    }
  }

  void ReadEffect(const Line& line, StateSettings& state) {
    size_t attributes = Need(line, 2);
    state.StateEffectID = Parse<StateEffectID>(line.words[1]);
    Attributes(line, attributes, {state.GetFields()});
    LevelStatus* plain = nullptr;  // kinds without a level line belong to level 0
    for (auto& inner : line.inner)
      In(inner, [&] {
        auto& word = inner.words[0];
        if (word == "level") {
          ReadLevels(inner, state.LevelStatusList);
        } else if (word == "extra1" || word == "extra2") {
          auto& extra = word == "extra1" ? state.Extra1LevelStatus : state.Extra2LevelStatus;
          Need(inner, 2);
          extra.LevelType = Parse<LevelType>(inner.words[1]);
          for (auto& level : inner.inner) In(level, [&] { ReadLevels(level, extra.LevelStatusList); });
        } else if (word.find('=') != std::string::npos) {  // fields of level 0
          // Made only when needed, so that an effect with nothing but level lines gets no
          // additional level 0.
          if (!plain) plain = &state.LevelStatusList.emplace_back();
          Attributes(inner, 0, {plain->GetFields()});
        } else {
          if (!plain) plain = &state.LevelStatusList.emplace_back();
          plain->BasicSettingsList.push_back(ReadKind(inner));
        }
      });
    // The extra levels have lists of their own and do not count here.
    if (state.LevelStatusList.empty()) throw FormatError("an effect without levels");
  }

  template <class Level>
  void ReadLevels(const Line& line, std::vector<Level>& levels) {
    size_t attributes = Need(line, 2);
    int from = 0, to = 0;
    // "level 2..4" fills both numbers; with "level 4" only the first is found, and the range is
    // that single level.
    if (sscanf(line.words[1].c_str(), "%d..%d", &from, &to) < 2) to = from;
    for (int level = from; level <= to; ++level) {
      // The position within the range, not the level itself, picks among a/b/c values: for 2..4,
      // level 3 has choice 1. Choose reads it while the attributes and inner lines are handled.
      _choice = level - from;
      auto& status = levels.emplace_back();
      status.Level = level;
      Attributes(line, attributes, {status.GetFields()});
      // The inner lines are read again for each level, so each gets its own settings objects with
      // its own values.
      for (auto& inner : line.inner) In(inner, [&] { status.BasicSettingsList.push_back(ReadKind(inner)); });
    }
    // Outside level lines a value with slashes yields its first part.
    _choice = 0;
  }

  std::shared_ptr<BaseBasicSettings> ReadKind(const Line& line) {
    // The text names a kind without its prefix: Damage creates BasicEffectDamage.
    auto settings = BasicEffectKinds::Create("BasicEffect" + line.words[0]);
    if (!settings) throw FormatError("unknown effect kind " + line.words[0]);
    Attributes(line, 1, {settings->GetFields()});
    for (auto& inner : line.inner)
      In(inner, [&] {
        auto& word = inner.words[0];
        if (word == "child") {
          auto& child = settings->ChildSettingsList.emplace_back();
          ReadChild(inner, child);
        } else if (word == "trigger") {
          auto* trigger = settings->AttachedTrigger();
          if (!trigger) throw FormatError("this kind attaches no trigger");
          // The cast is allowed because the settings were created just above and nobody else holds
          // them yet. The 1 skips the word "trigger"; lines under "on" start directly with the
          // effect's name.
          ReadTrigger(inner, 1, const_cast<TriggerSettings&>(*trigger));
        } else {
          auto part = settings->AddPart(word);
          if (!part) part = settings->AddPart("BasicEffect" + word);
          if (!part) throw FormatError("unknown part " + word);
          Attributes(inner, 1, {*part});
          settings->Validate();
        }
      });
    return settings;
  }

  void ReadChild(const Line& line, ChildStateEffectSettings& child) {
    size_t attributes = Need(line, 2);
    child.StateEffectID = Parse<StateEffectID>(line.words[1]);
    Attributes(line, attributes, {child.GetFields()});
    Settle(child);
  }
  void ReadTrigger(const Line& line, size_t at, TriggerSettings& trigger) {
    size_t attributes = Need(line, at + 1);
    trigger.ChildSettings.StateEffectID = Parse<StateEffectID>(line.words[at]);
    // The trigger's own fields are searched first, so a name that both records have goes to the
    // trigger.
    Attributes(line, attributes, {trigger.GetFields(), trigger.ChildSettings.GetFields()});
    Settle(trigger.ChildSettings);
  }
  static void Settle(ChildStateEffectSettings& child) {  // a chance below 100 is meant to be drawn
    // Has to run after the attributes. With chance=30, Set has switched Enabled on and Percent is
    // 30, so IsPercent becomes true; at 100 it stays as it is.
    if (child.ConditionOptions.Enabled && child.ConditionOptions.Percent != 100)
      child.ConditionOptions.IsPercent = true;
  }

  // Key=Value for the first of the records that has such a field; a key alone is a switch.
  void Attributes(const Line& line, size_t from, std::initializer_list<Fields> records) {
    for (size_t i = from; i < line.words.size(); ++i) Attribute(line.words[i], records);
  }
  void Attribute(const std::string& word, std::initializer_list<Fields> records) {
    size_t equals = word.find('=');
    std::string path = word.substr(0, equals), text = equals == word.npos ? "true" : word.substr(equals + 1);
    for (auto& [name, full, address] : SHORT) {
      if (path != name) continue;
      path = full;
      // The quotes make the result a plain text: bullet=x/y keeps its slash and is not divided
      // among levels.
      if (!address.empty()) text = '"' + std::string(address) + text + '"';
    }
    for (auto& record : records) {
      std::string_view first = std::string_view(path).substr(0, path.find('.'));
      for (auto& field : record.table->fields)
        if (field.name == first) return Set(record, path, path, text);
    }
    throw FormatError(path + ": there is no such field");
  }

  void Set(const Fields& record, std::string_view path, const std::string& fullPath,
           const std::string& text) {
    std::string_view name = path.substr(0, path.find('.'));
    const Engine::FieldTable::Field *found = nullptr, *enabled = nullptr;
    for (auto& field : record.table->fields) {
      if (field.name == name) found = &field;
      if (field.name == "Enabled") enabled = &field;
    }
    if (!found) throw FormatError(fullPath + ": there is no such field");
    // Writing any field of a record switches the record on, so chance=30 needs no separate
    // Enabled. An explicit Enabled=false therefore has to come after the other fields of that
    // record.
    if (enabled && found != enabled) *(bool*)((char*)record.of + enabled->offset) = true;
    void* at = (char*)record.of + found->offset;
    if (name.size() < path.size()) {
      Fields inner = found->type->record(at);
      if (!inner.table) throw FormatError(fullPath + ": this is no record");
      // Goes one step down the path; fullPath is carried along for messages only.
      return Set(inner, path.substr(name.size() + 1), fullPath, text);
    }
    try {
      SetValue(at, *found->type, Choose(text));
    } catch (const ConvertError& e) {
      throw FormatError(fullPath + ": " + text + " does not fit (" + e.what() + ")");
    }
  }

  void SetValue(void* at, const FieldType& type, const std::string& text) {
    const FieldType* itemType = nullptr;
    // The field's type is asked first: a record accepts nothing but the bracketed form, whatever
    // the text looks like.
    if (Fields record = type.record(at); record.table) {  // (Key=Value Key=Value)
      if (text.size() < 2 || text[0] != '(') throw FormatError("a record is written (Key=Value)");
      for (auto& word : Split(Inside(text))) Attribute(word, {record});
    } else if (text[0] == '[') {
      for (auto& item : Split(Inside(text))) {
        void* to = type.append(at, itemType);
        if (!to) throw FormatError("this is no list");
        // Items go through the same function, so a list may hold records or further lists.
        SetValue(to, *itemType, item);
      }
    } else if (text[0] == '"') {
      type.read(at, Engine::Value(std::string(Inside(text))));
    } else {
      type.read(at, Engine::Value(text));
    }
  }

  // a/b/c: one for each level; the last one serves for the rest.
  std::string Choose(const std::string& text) const {
    // Texts and lists are taken whole, which lets a quoted path contain slashes.
    if (text[0] == '"' || text[0] == '[' || text.find('/') == std::string::npos) return text;
    std::stringstream parts(text);
    std::string part, chosen;
    // With 10/20 on levels 1..3, the choices 0, 1 and 2 give 10, 20 and 20: when the parts run
    // out, chosen keeps the last one.
    for (int i = 0; i <= _choice && std::getline(parts, part, '/'); ++i) chosen = part;
    return chosen;
  }

  // Only a reference, so the name passed in has to outlive the Reader.
  const std::string& _file;
  std::vector<Line> _lines;
  int _choice = 0;
  bool _isPlaced = false;
};

}  // namespace

void StateEffectLibrary::Read(std::string_view text, const std::string& file) {
  // While reading, _masters serves only for lookups; it changes once Read has returned.
  _masters.merge(Reader(text, file).Read(_masters));
}

void StateEffectLibrary::ReadFolder(const std::string& folder) {
  std::vector<std::filesystem::path> files;
  for (auto& entry : std::filesystem::directory_iterator(folder))
    if (entry.path().extension() == ".txt") files.push_back(entry.path());
  // A directory is listed in no particular order. Sorting fixes it, and a file can include masters
  // only from files that sort before it.
  std::ranges::sort(files);
  for (auto& path : files) {
    std::stringstream text;
    text << std::ifstream(path).rdbuf();
    Read(text.str(), path.filename().string());
  }
}

// The pointer stays valid while the library lives, as later reads move no master.
const StateEffectMaster* StateEffectLibrary::Find(const std::string& name) const {
  auto it = _masters.find(name);
  return it == _masters.end() ? nullptr : it->second.get();
}
const StateEffectMaster* StateEffectLibrary::Find(const MasterKey& key) const {
  // The order must match the values of key.Of, which is used as the index. With Id 3 and Job 5,
  // the fourth pattern gives job/5/3.
  static constexpr const char* NAMES[] = {"unit/{0}",     "common",       "job/{0}",    "job/{1}/{0}",
                                          "artifact/{0}", "catalyst/{0}", "gimmick/{0}"};
  return Find(Engine::Format(NAMES[int(key.Of)], key.Id, key.Job));
}
