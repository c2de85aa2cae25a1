#include "Engine/Core/Fields.h"

#include <algorithm>
#include <numeric>
namespace Engine {
FieldTable::FieldTable(const void* self, const char* names, std::initializer_list<FieldRef> refs) {
  for (auto& r : refs) {
    size_t n = std::strcspn(names, ", ");
    std::string_view name(names, n);
    if (name.back() == '_') name.remove_suffix(1);  // default_ stands for the key "default"
    fields.push_back({name, (const char*)r.at - (const char*)self, r.type});
    names += n + std::strspn(names + n, ", ");
  }
  Sort();
}
FieldTable::FieldTable(const Fields& base, const void* self, const char* names,
                       std::initializer_list<FieldRef> refs)
    : FieldTable(self, names, refs) {
  auto all = base.table->fields;
  for (auto& f : all) f.offset += (const char*)base.of - (const char*)self;
  all.insert(all.end(), fields.begin(), fields.end());
  fields = std::move(all);
  Sort();
}
void FieldTable::Sort() {
  _byName.resize(fields.size());
  std::iota(_byName.begin(), _byName.end(), uint16_t(0));
  std::ranges::stable_sort(_byName, {}, [&](uint16_t i) { return fields[i].name; });
}
const FieldTable::Field* FieldTable::Find(std::string_view name, size_t& hint) const {
  for (int i = 0; i < 2; ++i, ++hint)
    if (hint < fields.size() && fields[hint].name == name) return &fields[hint++];
  auto it = std::ranges::lower_bound(_byName, name, {}, [&](uint16_t i) { return fields[i].name; });
  if (it == _byName.end() || fields[*it].name != name) {
    hint -= 2;
    return nullptr;
  }
  hint = *it + 1;
  return &fields[*it];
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
void Fields::Copy(const Fields& from) const {
  for (auto& f : table->fields) f.type->copy((char*)of + f.offset, (char*)from.of + f.offset);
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
