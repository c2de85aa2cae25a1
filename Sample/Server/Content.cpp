/*
 * Turns text files into tables of values and answers lookups in them. A folder is read as a whole
 * when it is first asked for: its files are parsed one after the other, tables that go on in
 * several files are joined, and then the functions registered for the folder add theirs. The
 * result is kept and shared by all threads under one lock. Lookups by table name go through the
 * folders in a fixed order. Errors in the text are thrown with file and line rather than passed
 * over.
 */
#include "Sample/Server/Content.h"

#include <algorithm>
#include <charconv>
#include <filesystem>
#include <mutex>

#include "Engine/Data/Json.h"
#include "Engine/Device/Files.h"

using namespace Engine;

namespace Sample {
namespace {
// Carriage returns count as blanks, so files with Windows line ends read the same. A line of
// blanks alone gives an empty view.
std::string_view Stripped(std::string_view s) {
  auto from = s.find_first_not_of(" \t\r");
  return from == s.npos ? std::string_view() : s.substr(from, s.find_last_not_of(" \t\r") - from + 1);
}
// Splits at every stroke, also inside quotes. "a | | b" gives a, an empty cell and b, and a stroke
// at the end gives one more empty cell. The cells are views into the line.
std::vector<std::string_view> Cells(std::string_view line) {
  std::vector<std::string_view> cells;
  for (;;) {
    auto end = line.find('|');
    cells.push_back(Stripped(line.substr(0, end)));
    if (end == line.npos) return cells;
    line.remove_prefix(end + 1);
  }
}

struct Field {
  std::string name, type;
  std::optional<Value> fallback;
};

// Reads line by line with one line of lookahead, which lets a table end where the next keyword
// begins. It holds only views of the text, so the text must outlive it.
class Reader {
 public:
  Reader(const std::string& text, std::string file) : _rest(text), _file(std::move(file)) {}
  Content::Map Read() {
    while (Next()) {
      auto space = std::min(_line.find(' '), _line.size());
      auto word = _line.substr(0, space), rest = Stripped(_line.substr(space));
      if (word == "table" || word == "record") {
        _table = rest;
        if (_table.empty()) Fail("", "a name");
        if (!Next()) Fail("", "the names of the fields");
        ReadFields();
        Content::List rows;
        while (Peek() && !Keyword()) {
          Next();
          rows.push_back(ReadRow());
        }
        if (word == "record" && rows.size() != 1) Fail("", "one row");
        Add(word == "record" ? rows[0] : Value(std::move(rows)));
      } else if (word == "value") {
        auto equals = rest.find('=');
        if (equals == rest.npos) Fail("", "value NAME = ...");
        _table = Stripped(rest.substr(0, equals));
        // A single value is read like a cell without a type; the made-up field only supplies a
        // name for error messages.
        Add(Cell({"value", "", {}}, Stripped(rest.substr(equals + 1))));
      } else
        Fail("", "table, record or value");
    }
    // Hands its tables over, so a reader is good for one Read.
    return std::move(_tables);
  }

 private:
  // Within one file a name may stand only once; joining is left to Folder and works between files.
  void Add(Value v) {
    if (!_tables.TryAdd(_table, std::move(v))) Fail("", "no second table of this name");
  }
  // The line number moves on only here, so an error names the line being read and not the one
  // already looked at.
  bool Next() {
    if (!Peek()) return false;
    _line = _ahead;
    _number = _aheadNumber;
    _ahead = {};
    return true;
  }
  // Skips blank lines and comments but counts them, to keep the numbers true. Calling it again
  // changes nothing until Next has taken the line.
  bool Peek() {
    while (_ahead.empty() && !_rest.empty()) {
      auto end = std::min(_rest.find('\n'), _rest.size());
      _ahead = Stripped(_rest.substr(0, end));
      ++_aheadNumber;
      // The last line may lack its line break; end + 1 would then lie past the end.
      _rest.remove_prefix(std::min(end + 1, _rest.size()));
      if (_ahead.starts_with('#')) _ahead = {};
    }
    return !_ahead.empty();
  }
  // The blank belongs to the keyword: a row that begins with "tables" is still a row, while one
  // that begins with "table " starts a new table.
  bool Keyword() const {
    return _ahead.starts_with("table ") || _ahead.starts_with("record ") || _ahead.starts_with("value ");
  }
  // "rarity:int = 1" gives the name rarity, the type int and the default 1. The default is read by
  // the same rules as a cell, so a wrong one fails here, at the header.
  void ReadFields() {
    _fields.clear();
    for (auto cell : Cells(_line)) {
      Field f;
      auto equals = cell.find('=');
      auto name = Stripped(cell.substr(0, equals));
      auto colon = std::min(name.find(':'), name.size());
      f.name = name.substr(0, colon);
      f.type = name.substr(std::min(colon + 1, name.size()));
      if (f.name.empty()) Fail("", "a field's name between all strokes");
      if (!f.type.empty() && f.type != "int" && f.type != "real" && f.type != "text" && f.type != "json")
        Fail(f.name, "the type int, real, text or json");
      if (std::ranges::find(_fields, f.name, &Field::name) != _fields.end()) Fail(f.name, "it only once");
      if (equals != cell.npos) f.fallback = Cell(f, Stripped(cell.substr(equals + 1)));
      _fields.push_back(std::move(f));
    }
  }
  // Too many cells are an error, too few are not: the missing ones are treated like empty cells.
  Value ReadRow() {
    auto cells = Cells(_line);
    if (cells.size() > _fields.size())
      Fail("", std::to_string(_fields.size()) + " cells, not " + std::to_string(cells.size()));
    Content::Map row;
    for (size_t i = 0; i < _fields.size(); ++i)
      if (i < cells.size() && !cells[i].empty())
        row.Add(_fields[i].name, Cell(_fields[i], cells[i]));
      else if (_fields[i].fallback)
        row.Add(_fields[i].name, *_fields[i].fallback);
    return row;
  }
  // Tries the readings from the strictest to the loosest: quoted text, the given type, JSON, whole
  // number, real number, and at last plain text.
  Value Cell(const Field& field, std::string_view text) {
    // Only one pair of quotes around the whole cell is taken off, which keeps "100" a text. A cell
    // with further quotes inside keeps them all.
    if (text.size() > 1 && text.front() == '"' && text.back() == '"' && field.type != "json" &&
        text.find('"', 1) == text.size() - 1)
      return text.substr(1, text.size() - 2);
    if (field.type == "text") return text;
    if (field.type == "json" || (field.type.empty() && (text.starts_with('[') || text.starts_with('{'))))
      try {
        return Json::Read(text);
      } catch (const std::exception& e) {
        Fail(field.name, "JSON (" + std::string(e.what()) + ")");
      }
    // A number must fill the cell to its end, so 12a is no 12.
    auto whole = [&](auto& number) {
      auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
      return error == std::errc() && end == text.data() + text.size();
    };
    int64_t integer = 0;
    double real = 0;
    if (field.type != "real" && whole(integer)) {
      // Small numbers become 32 bits wide and others 64: 3000000000 stays an int64_t.
      if (integer == int32_t(integer)) return int32_t(integer);
      return integer;
    }
    if (field.type == "int") Fail(field.name, "a whole number, not \"" + std::string(text) + "\"");
    // The look at the first character keeps words like inf and nan as text, which from_chars would
    // read as numbers.
    if ((std::isdigit(uint8_t(text[0])) || text[0] == '-' || text[0] == '.') && whole(real)) return real;
    if (field.type == "real") Fail(field.name, "a number, not \"" + std::string(text) + "\"");
    return text;
  }
  // Being noreturn, it may stand where Cell would otherwise have to return a value.
  [[noreturn]] void Fail(const std::string& field, const std::string& expected) const {
    throw ContentError(_file + ":" + std::to_string(_number) + ": " + _table +
                       (field.empty() ? "" : "." + field) + (_table.empty() ? "" : ": ") + "expected " +
                       expected);
  }

  std::string_view _rest, _line, _ahead;
  std::string _file, _table;
  int _number = 0, _aheadNumber = 0;
  std::vector<Field> _fields;
  Content::Map _tables;
};

struct Maker {
  std::string folder, name;
  Value (*make)();
};
// The list lives inside a function because Made objects in other source files register before
// main, in no fixed order; this way it exists as soon as the first one needs it.
std::vector<Maker>& Makers() {
  static std::vector<Maker> all;
  return all;
}
}  // namespace

Content::Made::Made(const char* folder, const char* name, Value (*make)()) {
  Makers().push_back({folder, name, make});
}
Content::Map Content::ReadText(const std::string& text, const std::string& file) {
  return Reader(text, file).Read();
}

const Content::Map& Content::Folder(const std::string& name) {
  // Recursive, as a function that makes a table may look up others and so come back here on the
  // same thread.
  static std::recursive_mutex mutex;  // the server has threads of its own
  std::lock_guard hold(mutex);
  static std::map<std::string, Map> folders;
  if (auto it = folders.find(name); it != folders.end()) return it->second;
  Map all;
  std::vector<std::string> files;
  for (auto& f : std::filesystem::directory_iterator(ProgramFolder() + "Sample/Content/" + name))
    if (f.path().extension() == ".txt") files.push_back(f.path().string());
  // The directory gives its files in no certain order; sorting fixes the order of rows in tables
  // that are joined.
  std::ranges::sort(files);
  for (auto& file : files)
    for (auto& [table, value] : ReadText(ReadFile(file), file)) {
      if (all.TryAdd(table, value)) continue;
      // Both parts must have rows as a list. Anything else under a name already used is an error.
      if (value.AsList().empty() || all[table].AsList().empty())
        throw ContentError(file + ": " + table + " stands in another file, too");
      for (auto& row : value.AsList()) all[table].EditList().push_back(row);
    }
  auto& kept = folders[name] = std::move(all);  // the functions below may look up what was read
  // A function finds all tables from the files, but another function's table only if that one was
  // registered earlier.
  for (auto& m : Makers())
    if (m.folder == name && !kept.TryAdd(m.name, m.make()))
      throw ContentError(m.name + " is made by a function and stands in a file, too");
  return kept;
}
// The first folder that has the name wins, so a table in World hides one of the same name in
// Master or Start.
static const Value& Any(std::string_view name) {
  for (const char* folder : {"World", "Master", "Start"})
    if (auto* v = Content::Folder(folder).Find(name)) return *v;
  throw ContentError("there is no table " + std::string(name) + " in Sample/Content");
}
const Content::List& Content::Table(std::string_view name) { return Any(name).AsList(); }
const Content::Map& Content::Record(std::string_view name) { return Any(name).AsMap(); }
// Goes through the rows one by one and gives a pointer into the kept table, not a copy.
const Content::Map* Content::Find(std::string_view table, std::string_view field, const Value& value) {
  for (auto& row : Table(table))
    if (row[field] == value) return &row.AsMap();
  return nullptr;
}
}  // namespace Sample
