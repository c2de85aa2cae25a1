#include "Scripts/Common/Network/APIResult.h"

#include "Engine/Core/Errors.h"

const APIResult APIResult::Empty{Value::Map()};

APIResult APIResult::GetNestResult(std::string_view key) const {
  const Value& value = _map[key];
  return value.kind() == Value::MAP ? APIResult(value) : Empty;
}
std::vector<APIResult> APIResult::GetNestResultList(std::string_view key) const {
  std::vector<APIResult> all;
  EachItem(key, [&](const Value& item) { all.emplace_back(item.kind() == Value::MAP ? item : Value()); });
  return all;
}
void APIResult::Warn(const Value& value) {  // its kind only: a reply may hold secrets
  static const char* const KINDS[] = {"nil",  "truth value", "integer",     "integer", "fraction", "fraction",
                                      "text", "date",        "enum member", "list",    "map",      "object"};
  Engine::Log::Write(Engine::LogType::WARNING,
                     std::string("a value of a reply has an unexpected form: ") + KINDS[value.kind()]);
}
