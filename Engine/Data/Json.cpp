#include "Engine/Data/Json.h"

#include <rapidjson/reader.h>

#include "Engine/Data/Format.h"

namespace Engine::Json {
namespace {
struct Builder {
  Value root;
  std::vector<std::pair<Value, std::string>> open;  // lists and maps, and the key that waits for its value
  bool Put(Value value) {
    if (open.empty())
      root = std::move(value);
    else if (auto& [holder, key] = open.back(); holder.kind() == Value::LIST)
      holder.EditList().push_back(std::move(value));
    else
      holder.EditMap().Set(key, std::move(value));
    return true;
  }
  bool Close() {
    Value value = std::move(open.back().first);
    open.pop_back();
    return Put(std::move(value));
  }
  bool Open(Value value) { return open.emplace_back(std::move(value), ""), open.size() < 200; }
  bool Null() { return Put({}); }
  bool Bool(bool b) { return Put(b); }
  bool Int(int n) { return Put(n); }
  bool Uint(unsigned n) { return n > INT32_MAX ? Put(int64_t(n)) : Put(int(n)); }
  bool Int64(int64_t n) { return Put(n); }
  bool Uint64(uint64_t n) { return n > INT64_MAX ? Put(double(n)) : Put(int64_t(n)); }
  bool Double(double d) { return Put(d); }
  bool RawNumber(const char*, unsigned, bool) { return false; }
  bool String(const char* s, unsigned n, bool) { return Put(std::string_view(s, n)); }
  bool StartObject() { return Open(Value::Map()); }
  bool Key(const char* s, unsigned n, bool) { return open.back().second.assign(s, n), true; }
  bool EndObject(unsigned) { return Close(); }
  bool StartArray() { return Open(Value::List()); }
  bool EndArray(unsigned) { return Close(); }
};
}  // namespace

Value Read(std::string_view text) {
  if (text.starts_with("\xef\xbb\xbf")) text.remove_prefix(3);
  std::string terminated(text);
  rapidjson::StringStream stream(terminated.c_str());
  rapidjson::Reader reader;
  Builder builder;
  constexpr unsigned FLAGS = rapidjson::kParseIterativeFlag | rapidjson::kParseFullPrecisionFlag;
  if (!reader.Parse<FLAGS>(stream, builder))
    throw DataError("broken JSON at byte " + std::to_string(reader.GetErrorOffset()));
  return std::move(builder.root);
}
void AppendText(std::string& out, std::string_view text) {
  out += '"';
  for (char c : text) {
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
