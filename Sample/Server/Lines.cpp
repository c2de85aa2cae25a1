#include "Sample/Server/Lines.h"

using namespace Engine;
using Row = Value::Map;
using Rows = Value::List;

namespace Sample {
static Value CharacterOf(const Value& unitId) {
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  return unit ? unit->Get("character_id") : Value();
}
static std::string Voice(const Value& character, const std::string& line) {
  return "idol/" + character.ToText() + "_" + line;
}

Rows IdolLines(const std::vector<int64_t>& unitIds, UnitSerifConst::SerifType occasion) {
  using enum UnitSerifConst::SerifType;
  const char* line = occasion == NEW_UNIT_SEQUENSE    ? "join"
                     : occasion == BATTLE_FINISH_WIN  ? "win"
                     : occasion == BATTLE_FINISH_LOSE ? "lose"
                                                      : "alone";
  Rows rows;
  for (auto id : unitIds) {
    Value character = CharacterOf(id);
    if (auto* lines = Content::Find("IdolLine", "character_id", character))
      rows.push_back(Row{{"unit_id", id},
                         {"serif_type", int(occasion)},
                         {"serif_index", 1},
                         {"serif", lines->Get(line)},
                         {"expression", occasion == BATTLE_FINISH_LOSE ? "sad" : "joy"},
                         {"voice_path", Voice(character, line)}});
  }
  return rows;
}
Rows FirstWords(Call& call, const std::vector<int64_t>& unitIds) {
  Rows rows = IdolLines(unitIds, UnitSerifConst::SerifType::NEW_UNIT_SEQUENSE);
  for (auto& row : rows) {
    const Value character = CharacterOf(row["unit_id"]);
    if (std::ranges::none_of(call.Player("UserUnitStatus").AsList(), [&](auto& met) {
          return met["unit_id"] != row["unit_id"] && CharacterOf(met["unit_id"]) == character;
        }))
      continue;
    row.EditMap()["serif"] = Content::Find("MstCharacter", "character_id", character)->Get("word");
    row.EditMap()["voice_path"] = Voice(character, "word");
  }
  return rows;
}

// The sign that pops up with a face.
static std::string SignFor(const std::string& expression) {
  constexpr std::pair<const char*, const char*> SIGNS[] = {
      {"joy", "heart"},     {"happy", "note"}, {"surprise", "surprise"}, {"wink", "sparkle"},
      {"shine", "sparkle"}, {"sad", "sweat"},  {"angry", "angry"}};
  for (auto& [face, sign] : SIGNS)
    if (expression == face) return std::string("[method=emotion type=") + sign + "]";
  return "";
}

Rows HomeScenes(const std::vector<int64_t>& unitIds) {
  struct Occasion {
    int type;  // as the home screen numbers them
    const char *line, *expression;
  };
  constexpr Occasion OCCASIONS[] = {{0, "alone", "normal"}, {1, "head", "joy"},   {3, "body", "happy"},
                                    {5, "morning", "joy"},  {6, "noon", "happy"}, {7, "night", "normal"},
                                    {8, "back", "joy"}};
  Rows scenes;
  int lineId = 0;
  auto line = [&](const Value& unitId, const Value& serif, const Value& expression, std::string voice) {
    return Row{{"id", ++lineId},
               {"serif_progress_id", int(scenes.size()) + 1},
               {"unit_id", unitId},
               {"serif", serif},
               {"expression", expression},
               {"voice_path", std::move(voice)},
               {"script", SignFor(expression.ToText())}};
  };
  auto scene = [&](const Value& unitId, int type, Rows lines) {
    scenes.push_back(Row{{"unit_id", unitId},
                         {"serif_progress_id", int(scenes.size()) + 1},
                         {"serif_type", type},
                         {"serif_progress_data", std::move(lines)}});
  };
  std::map<int64_t, int64_t> present;  // who stands there as whom
  for (auto id : unitIds) {
    Value character = CharacterOf(id);
    auto* lines = Content::Find("IdolLine", "character_id", character);
    if (!lines) continue;
    present[character.Or(int64_t(0))] = id;
    for (auto& o : OCCASIONS)
      scene(id, o.type, {line(id, lines->Get(o.line), o.expression, Voice(character, o.line))});
  }
  std::map<int, Rows> talks;
  for (auto& row : Content::Table("IdolTalk")) talks[row["talk_id"].Or(0)].push_back(row);
  for (auto& [id, talk] : talks) {
    auto speaker = [&](const Value& row) { return present.find(row["character_id"].Or(int64_t(0))); };
    if (std::ranges::any_of(talk, [&](auto& row) { return speaker(row) == present.end(); })) continue;
    Rows lines;
    for (auto& row : talk)
      lines.push_back(
          line(speaker(row)->second, row["serif"], row["expression"],
               Voice(row["character_id"], "talk" + std::to_string(id) + std::to_string(lines.size()))));
    scene(speaker(talk[0])->second, 4, std::move(lines));
  }
  return scenes;
}
}  // namespace Sample

OPERATION(UnitSerif, getSerif) {
  const auto occasion = UnitSerifConst::SerifType(call.Number("serif_type"));
  call.reply["MstUnitSerif"] = occasion == UnitSerifConst::SerifType::NEW_UNIT_SEQUENSE
                                   ? Sample::FirstWords(call, call.Numbers("unit_id"))
                                   : Sample::IdolLines(call.Numbers("unit_id"), occasion);
}
