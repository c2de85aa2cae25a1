#include "Engine/Data/Json.h"

#include <charconv>

#include "Engine/Data/Format.h"
#include "Engine/Data/Text.h"
#include "Engine/Data/Written.h"

namespace Engine::Json {
namespace {
class Reader {
 public:
  explicit Reader(std::string_view text) : _text(text), _at(text.data()), _end(text.data() + text.size()) {}
  Value Whole() {
    Value value = Next(0);
    Blanks();
    if (_at != _end) Broken();
    return value;
  }

 private:
  [[noreturn]] void Broken() { throw DataError("broken JSON at byte " + std::to_string(_at - _text.data())); }
  void Blanks() {
    while (_at != _end && (*_at == ' ' || *_at == '\n' || *_at == '\r' || *_at == '\t')) ++_at;
  }
  bool Take(char c) {
    Blanks();
    return _at != _end && *_at == c && (++_at, true);
  }
  void Must(char c) {
    if (!Take(c)) Broken();
  }
  bool Word(std::string_view word) {
    return std::string_view(_at, _end - _at).starts_with(word) && (_at += word.size(), true);
  }
  Value Next(int depth) {
    if (depth > 200) Broken();
    if (Take('{')) {
      Value::Map map;
      if (Take('}')) return map;
      do {
        Must('"');
        std::string key = Text();
        Must(':');
        map.Set(std::move(key), Next(depth + 1));
      } while (Take(','));
      Must('}');
      return map;
    }
    if (Take('[')) {
      Value::List list;
      if (Take(']')) return list;
      do list.push_back(Next(depth + 1));
      while (Take(','));
      Must(']');
      return list;
    }
    if (Take('"')) return Text();
    if (Word("true")) return true;
    if (Word("false")) return false;
    if (Word("null")) return {};
    return Number();
  }
  Value Number() {
    const char* end = _at;
    while (end != _end && (std::isalnum((unsigned char)*end) || *end == '-' || *end == '+' || *end == '.'))
      ++end;
    int64_t integer;
    double real;
    if (auto read = std::from_chars(_at, end, integer); read.ptr == end && read.ec == std::errc())
      return _at = end, int32_t(integer) == integer ? Value(int32_t(integer)) : Value(integer);
    auto read = std::from_chars(_at, end, real);
    if (read.ptr != end || read.ec != std::errc() || !std::isfinite(real)) Broken();
    _at = end;
    return real;
  }
  unsigned Unit() {  // four hexadecimal digits
    unsigned unit = 0;
    if (_end - _at < 4 || std::from_chars(_at, _at + 4, unit, 16).ptr != _at + 4) Broken();
    _at += 4;
    return unit;
  }
  std::string Text() {
    std::string text;
    for (;;) {
      const char* start = _at;
      while (_at != _end && *_at != '"' && *_at != '\\' && (unsigned char)*_at >= 0x20) ++_at;
      text.append(start, _at);
      if (_at == _end || (unsigned char)*_at < 0x20) Broken();
      if (*_at++ == '"') return text;
      if (_at == _end) Broken();
      char c = *_at++;
      static constexpr std::string_view NAMES = "\"\\/bfnrt", SIGNS = "\"\\/\b\f\n\r\t";
      if (size_t i = NAMES.find(c); i != NAMES.npos) {
        text += SIGNS[i];
      } else if (c == 'u') {
        std::u16string units{char16_t(Unit())};
        if (units[0] >= 0xd800 && units[0] < 0xdc00 && Word("\\u")) units += char16_t(Unit());
        text += FromUtf16(units);
      } else
        Broken();
    }
  }
  std::string_view _text;
  const char *_at, *_end;
};
}  // namespace

Value Read(std::string_view text) {
  if (text.starts_with("\xef\xbb\xbf")) text.remove_prefix(3);
  return Reader(text).Whole();
}
void AppendText(std::string& out, std::string_view text) {
  out += '"';
  for (char c : AsTyped(std::string(text))) {
    if (c == '"' || c == '\\')
      (out += '\\') += c;
    else if ((unsigned char)c >= 0x20)
      out += c;
    else if (const char* at = std::strchr("\bb\tt\nn\ff\rr", c); c && at)
      (out += '\\') += at[1];
    else
      (out += "\\u00") += Engine::ToText(int(c), "x2");
  }
  out += '"';
}
void Append(std::string& out, const Value& value) {
  bool first = true;
  switch (value.kind()) {
    case Value::NIL:
    case Value::OBJECT:
      out += "null";
      break;
    case Value::BOOL:
      out += value.As<bool>() ? "true" : "false";
      break;
    case Value::ENUM:
      out += std::to_string(value.To<int64_t>());
      break;
    case Value::TEXT:
    case Value::DATE:
      AppendText(out, value.ToText());
      break;
    case Value::LIST:
      out += '[';
      for (auto& item : value.AsList()) {
        if (!std::exchange(first, false)) out += ',';
        Append(out, item);
      }
      out += ']';
      break;
    case Value::MAP:
      out += '{';
      for (auto& [key, item] : value.AsMap()) {
        if (!std::exchange(first, false)) out += ',';
        AppendText(out, key);
        out += ':';
        Append(out, item);
      }
      out += '}';
      break;
    default:
      if (value.IsInteger() || std::isfinite(value.To<double>()))
        out += value.ToText();
      else
        out += "null";
  }
}
std::string Write(const Value& value) {
  std::string out;
  Append(out, value);
  return out;
}
}  // namespace Engine::Json
