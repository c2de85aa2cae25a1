/*
 * Converts a dynamically typed value to numbers, truth values, dates and text, and holds lists and
 * maps either unpacked or as MessagePack bytes. The bytes are unpacked at the first AsList or
 * AsMap, in a holder that copies of the value share; EditList and EditMap part from the other
 * copies before a change. Conversions return their outcome, and Fail turns a bad one into the
 * matching exception.
 */
#include "Engine/Data/Value.h"

#include <cxxabi.h>

#include "Engine/Data/Format.h"
#include "Engine/Data/MessagePack.h"

namespace Engine {

Value Value::Packed(Kind kind, PackedBytes bytes) {
  Value value;
  // Any kind but LIST is taken for a map, so the caller has to pass LIST or MAP.
  if (kind == LIST)
    value._data = std::make_shared<Items>(List(), std::move(bytes));
  else
    value._data = std::make_shared<Entries>(Map(), std::move(bytes));
  return value;
}
// Null for other kinds too, and for a list or map once it has been unpacked.
const PackedBytes* Value::StillPacked() const {
  const PackedBytes* packed = nullptr;
  if (auto* items = std::get_if<LIST>(&_data)) packed = &(*items)->packed;
  if (auto* entries = std::get_if<MAP>(&_data)) packed = &(*entries)->packed;
  return packed && *packed ? packed : nullptr;
}
const Value::List& Value::AsList() const {
  static const List none;
  auto* items = std::get_if<LIST>(&_data);
  if (!items) return none;
  // This fills the shared holder even though the value is const, so the work is done once for all
  // copies. The exchange leaves `packed` empty, which marks the list as unpacked.
  if ((*items)->packed) (*items)->list = MessagePack::UnpackList(std::exchange((*items)->packed, {}));
  return (*items)->list;
}
const Value::Map& Value::AsMap() const {
  static const Map none;
  auto* entries = std::get_if<MAP>(&_data);
  if (!entries) return none;
  if ((*entries)->packed) (*entries)->map = MessagePack::UnpackMap(std::exchange((*entries)->packed, {}));
  return (*entries)->map;
}
Value::List& Value::EditList() {
  // Another kind becomes an empty list. A count above one means that another Value holds the same
  // items, so they are copied before the caller can change them.
  if (kind() != LIST || std::get<LIST>(_data).use_count() > 1) _data = std::make_shared<Items>(AsList());
  // A sole owner may still be packed. Were the bytes left there, a later AsList would unpack them
  // over the caller's changes.
  AsList();
  return std::get<LIST>(_data)->list;
}
Value::Map& Value::EditMap() {
  if (kind() != MAP || std::get<MAP>(_data).use_count() > 1) _data = std::make_shared<Entries>(AsMap());
  AsMap();
  return std::get<MAP>(_data)->map;
}
const Value& Value::operator[](std::string_view key) const {
  // Static, so that the reference returned for a missing key stays valid.
  static const Value nil;
  auto* found = Find(key);
  return found ? *found : nil;
}
bool Value::operator==(const Value& other) const {
  if (IsNumber() && other.IsNumber()) {
    int64_t a, b;
    // Integers are not compared as doubles, which would make 9007199254740993 and 9007199254740992
    // equal.
    if (IsInteger() && other.IsInteger())
      return ToInteger(INT64_MIN, INT64_MAX, a) == other.ToInteger(INT64_MIN, INT64_MAX, b) && a == b;
    double x = 0, y = 0;
    ToReal(x);
    other.ToReal(y);
    return x == y;
  }
  if (kind() != other.kind()) return false;
  if (kind() == LIST) return AsList() == other.AsList();
  if (kind() == MAP) return AsMap() == other.AsMap();
  return _data == other._data;
}

Conversion Value::ToInteger(int64_t low, int64_t high, int64_t& out) const {
  int64_t number = 0;
  switch (kind()) {
    case BOOL:
      number = std::get<BOOL>(_data);
      break;
    case INT:
      number = std::get<INT>(_data);
      break;
    case LONG:
      number = std::get<LONG>(_data);
      break;
    case ENUM:
      number = std::get<ENUM>(_data).number;
      break;
    case FLOAT:
    case DOUBLE: {
      double real = 0;
      ToReal(real);
      // Halves go to the even neighbour in the default rounding mode: 2.5 gives 2, 3.5 gives 4.
      real = std::nearbyint(real);
      // Negated so that NaN, which fails both comparisons, is refused too. The upper bound is
      // exclusive because 2^63 itself doesn't fit.
      if (!(real >= -0x1p63 && real < 0x1p63)) return Conversion::OVERFLOW;
      number = int64_t(real);
      break;
    }
    case TEXT:
      if (auto result = ParseInteger(std::get<TEXT>(_data), number); result != Conversion::OK) return result;
      break;
    default:
      return Conversion::CAST;
  }
  // `out` keeps its old content on every failure.
  if (number < low || number > high) return Conversion::OVERFLOW;
  out = number;
  return Conversion::OK;
}
Conversion Value::ToReal(double& out) const {
  if (auto* f = std::get_if<FLOAT>(&_data)) return out = *f, Conversion::OK;
  if (auto* d = std::get_if<DOUBLE>(&_data)) return out = *d, Conversion::OK;
  if (auto* text = std::get_if<TEXT>(&_data)) return ParseReal(*text, out);
  int64_t number = 0;
  // Truth values, integers and enums arrive here. For the remaining kinds the result is CAST and
  // `out` becomes 0.
  auto result = ToInteger(INT64_MIN, INT64_MAX, number);
  out = double(number);
  return result;
}
Conversion Value::ToBool(bool& out) const {
  if (auto* text = std::get_if<TEXT>(&_data)) {
    auto is = [&](std::string_view word) {
      // In a blank text `start` is npos and `end` wraps round to 0; the test of `start` comes
      // first, so no character is read.
      size_t start = text->find_first_not_of(" \t\r\n"), end = text->find_last_not_of(" \t\r\n") + 1;
      return start != std::string::npos && end - start == word.size() &&
             !strncasecmp(text->data() + start, word.data(), word.size());
    };
    // Numbers in a text don't count as truth values: "1" is a FORMAT failure.
    if (!is("True") && !is("False")) return Conversion::FORMAT;
    return out = is("True"), Conversion::OK;
  }
  double number = 0;  // a fraction counts as well
  auto result = ToReal(number);
  out = number != 0;
  return result;
}
Conversion Value::ToDate(DateTime& out) const {
  if (auto* date = std::get_if<DATE>(&_data)) return out = *date, Conversion::OK;
  if (kind() != TEXT) return Conversion::CAST;
  auto date = DateTime::Parse(std::get<TEXT>(_data));
  return date ? (out = *date, Conversion::OK) : Conversion::FORMAT;
}
std::string Value::ToText() const {
  switch (kind()) {
    case BOOL:
      return std::get<BOOL>(_data) ? "True" : "False";
    case INT:
      return std::to_string(std::get<INT>(_data));
    case LONG:
      return std::to_string(std::get<LONG>(_data));
    case FLOAT:
      return Engine::ToText(std::get<FLOAT>(_data));
    case DOUBLE:
      return Engine::ToText(std::get<DOUBLE>(_data));
    case TEXT:
      return std::get<TEXT>(_data);
    case DATE:
      return Engine::ToText(std::get<DATE>(_data));
    case ENUM:
      return std::get<ENUM>(_data).type->text(std::get<ENUM>(_data).number);
    // Nil, lists, maps and objects have no text form and give an empty one.
    default:
      return {};
  }
}
void Value::Fail(Conversion why, const char* type) const {
  // Indexed by kind(), so the order has to follow that of Kind.
  static const char* const KINDS[] = {
      "nil",  "a truth value", "an integer",     "an integer", "a fraction", "a fraction",
      "text", "a date",        "an enum member", "a list",     "a map",      "an object"};
  int status;
  // The demangled name comes from malloc, hence std::free. It is null when `type` can't be
  // demangled, and then the raw name is shown.
  std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type, nullptr, nullptr, &status),
                                              std::free);
  std::string wanted = name ? name.get() : type;
  if (wanted.find("basic_string") != std::string::npos) wanted = "text";
  std::string what = std::string(KINDS[kind()]) + " is no " + wanted;
  // The text "x" wanted as an int reads "text is no int: x". Long content is cut after 40 bytes.
  if (kind() == TEXT || IsNumber()) what += ": " + ToText().substr(0, 40);
  if (why == Conversion::FORMAT) throw FormatError(what);
  if (why == Conversion::OVERFLOW) throw OverflowError(what + " is out of range");
  throw CastError(what);
}
}  // namespace Engine
