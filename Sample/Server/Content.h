// The sample world's content: tables read from the text files below Sample/Content.
#pragma once
#include "Engine/Data/Value.h"

namespace Sample {
struct ContentError : std::runtime_error {  // "file:line: table.field: what was expected"
  using runtime_error::runtime_error;
};

// A file holds any number of tables:
//
//   # a comment
//   table MstItem
//   item_id | name          | rarity = 1 | route:text
//   1001    | "100" ジュエル |            | 7
//   1002    | コイン         | 2
//
// The line after `table` names the fields; a field may have a default for empty cells and for rows that end
// early, and a type (int, real, text, json) where the cell's looks are not enough. An empty cell without a
// default leaves the field out. `record NAME` is a table of one row, `value NAME = 10` a single value. A
// table may go on in other files of its folder.
class Content {
 public:
  using List = Engine::Value::List;
  using Map = Engine::Value::Map;

  // Every table of a folder of Sample/Content: "Master" is what the game calls its master data, "Start" what
  // a new player owns, "World" what only the server needs to know.
  static const Map& Folder(const std::string& name);
  static const List& Table(std::string_view name);  // from any folder
  static const Map& Record(std::string_view name);
  // The first row whose field has this value; none without one.
  static const Map* Find(std::string_view table, std::string_view field, const Engine::Value& value);
  static Map ReadText(const std::string& text, const std::string& file);

  // Tables that are a formula rather than a list are made by a function: CONTENT_TABLE(MstUnitExp) { ...
  // return rows; }
  struct Made {
    Made(const char* folder, const char* name, Engine::Value (*make)());
  };
};
#define CONTENT_TABLE(Name)                                                   \
  static Engine::Value Make##Name();                                          \
  static const Sample::Content::Made made##Name("Master", #Name, Make##Name); \
  static Engine::Value Make##Name()
}  // namespace Sample
