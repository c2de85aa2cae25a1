/*
 * Does the part of reading a reply that is the same for all types: splitting a value into views,
 * testing its kind and filling a record field by field. The templates in the header build on it.
 * Views carry a name along, so that Warn and Fail can say which part of the reply was wrong.
 */
#include "Scripts/Common/Network/APIResult.h"

#include "Engine/Core/Errors.h"
#include "Engine/Data/Json.h"

using namespace Engine;

const APIResult APIResult::Empty{Value::Map()};

// Empty text gives nil silently; text that cannot be parsed gives nil too, but is reported.
APIResult APIResult::OfJson(const std::string& text) {
  if (!text.empty()) try {
      return Json::Read(text);
    } catch (const std::exception& error) {
      APIResult({}, "text").Fail(error.what());
    }
  return {};
}
std::vector<APIResult> APIResult::Views() const {
  std::vector<APIResult> rows;
  rows.reserve(_value.AsList().size() + _value.AsMap().size());
  // Rows take the name of the whole list; the keys of a map are dropped, unlike in Entries.
  for (auto& row : _value.AsList()) rows.emplace_back(row, _name);
  for (auto& [key, row] : _value.AsMap()) rows.emplace_back(row, _name);
  return rows;
}
std::vector<std::pair<std::string, APIResult>> APIResult::Entries() const {
  std::vector<std::pair<std::string, APIResult>> entries;
  for (auto& [key, value] : _value.AsMap()) entries.emplace_back(key, APIResult(value, key));
  return entries;
}
bool APIResult::IsMap() const {
  return _value.kind() == Value::MAP || (_value.kind() == Value::LIST && IsNothing());
}
bool APIResult::IsNothing() const {
  if (auto* packed = _value.StillPacked()) {
    Unpacker from(*packed);
    // Only the head of a packed value is read, so the table need not be unpacked. Starting at 1
    // keeps the answer false unless a head says 0.
    size_t count = 1;
    return (from.TakeList(count) || from.TakeMap(count)) && count == 0;
  }
  return IsNil() || ((_value.kind() == Value::LIST || _value.kind() == Value::MAP) && IsEmpty());
}
void APIResult::ReadFields(const Fields& record, const Fields& fresh) const {
  if (!IsMap() && !IsNil()) Fail("a record is no map");
  for (auto& field : record.table->fields)
    if (auto* value = _value.Find(field.name); value && !value->IsNil()) try {
        field.type->read((char*)record.of + field.offset, *value);
      } catch (const std::exception& error) {
        // A failed read may have changed the field already, so it gets the fresh value, and the
        // loop goes on with the next field.
        field.type->copy((char*)record.of + field.offset, (char*)fresh.of + field.offset);
        Fail(std::string(field.name) + ": " + error.what());
      }
}
void APIResult::Warn() const {  // its kind only: a reply may hold secrets
  // Indexed by kind(), so the order must follow the kinds of Value.
  static const char* const KINDS[] = {"nil",  "truth value", "integer",     "integer", "fraction", "fraction",
                                      "text", "date",        "enum member", "list",    "map",      "object"};
  Log::Write(LogType::WARNING, "a reply's " + _name + " has an unexpected form: " + KINDS[_value.kind()]);
}
void APIResult::Fail(const std::string& why) const { Errors::Report("a reply's " + _name + ": " + why); }
