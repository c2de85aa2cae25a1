#include "Engine/Core/Fields.h"
namespace Engine {
FieldTable::FieldTable(const void* self, const char* names, std::initializer_list<FieldRef> refs) {
  for (auto& r : refs) {
    size_t n = std::strcspn(names, ", ");
    std::string_view name(names, n);
    if (name.back() == '_') name.remove_suffix(1);  // default_ stands for the key "default"
    fields.push_back({name, (const char*)r.at - (const char*)self, r.type});
    names += n + std::strspn(names + n, ", ");
  }
}
FieldTable::FieldTable(const Fields& base, const void* self, const char* names,
                       std::initializer_list<FieldRef> refs)
    : FieldTable(self, names, refs) {
  auto all = base.table->fields;
  for (auto& f : all) f.offset += (const char*)base.of - (const char*)self;
  all.insert(all.end(), fields.begin(), fields.end());
  fields = std::move(all);
}
void Fields::Read(const Value& map) const {
  for (auto& f : table->fields)
    if (auto* v = map.Find(f.name)) f.type->read((char*)of + f.offset, *v);
}
void Fields::Write(std::string& out) const {
  out += '{';
  for (auto& f : table->fields) {
    if (out.back() != '{') out += ',';
    out += '"';
    out += f.name;
    out += "\":";
    f.type->write((char*)of + f.offset, out);
  }
  out += '}';
}
void Fields::Copy(const Fields& from, const Copies& c) const {
  for (auto& f : table->fields) f.type->copy((char*)of + f.offset, (char*)from.of + f.offset, c);
}
void WriteText(const std::string& s, std::string& out) {
  out += '"';
  for (char c : s) {
    if (c == '"' || c == '\\') out += '\\';
    out += c;
  }
  out += '"';
}
}  // namespace Engine
