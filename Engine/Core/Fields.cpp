/*
 * Moves records between memory and data by means of field tables. A table holds the offset of each
 * field from the start of its object, so one table, built from the first object that asks, serves
 * all others of the type. Read takes a parsed map and Unpack the packed bytes; both put the
 * field's name into a conversion error.
 */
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
}
FieldTable::FieldTable(const Fields& base, const void* self, const char* names,
                       std::initializer_list<FieldRef> refs)
    : FieldTable(self, names, refs) {
  auto all = base.table->fields;
  // Base offsets count from the base part. If that lies 16 bytes into the whole object, offset 8
  // becomes 24.
  for (auto& f : all) f.offset += (const char*)base.of - (const char*)self;
  all.insert(all.end(), fields.begin(), fields.end());
  fields = std::move(all);
}
// Call it only inside a catch block, as the bare throw needs a present exception. Each nested
// record adds its field in front, giving "outer: inner: ...".
void FailField(std::string_view name) {
  std::string where = std::string(name) + ": ";
  try {
    throw;
  } catch (const CastError& e) {
    throw CastError(where + e.what());
  } catch (const FormatError& e) {
    throw FormatError(where + e.what());
  } catch (const OverflowError& e) {
    throw OverflowError(where + e.what());
  }
}
void Fields::Read(const Value& map) const {
  const bool isEmpty = map.kind() == Value::LIST && map.AsList().empty();  // so servers write an empty map
  if (map.kind() != Value::MAP && !isEmpty) throw CastError("a record is no map");
  for (auto& f : table->fields)
    if (auto* v = map.Find(f.name); v && !v->IsNil()) try {
        f.type->read((char*)of + f.offset, *v);
      } catch (const ConvertError&) {
        FailField(f.name);
      }
}
void Fields::Unpack(Unpacker& from) const {
  KeyOrder order;
  Unpack(from, order);
}
void Fields::Unpack(Unpacker& from, KeyOrder& order) const {
  size_t count;
  const bool isEmpty = from.TakeList(count) && count == 0;
  if (!isEmpty && !from.TakeMap(count)) throw CastError("a record is no map");
  for (size_t i = 0; i < count; ++i) {
    auto key = from.Key();
    if (i == order.size()) order.emplace_back();
    // Slot i remembers the key and field last seen at that position, so a record with the same key
    // there skips the search. An unknown key is remembered as a null field.
    if (order[i].first != key || key.empty()) {  // records of one table have their keys in one order
      const FieldTable::Field* field = nullptr;
      for (auto& f : table->fields)
        if (f.name == key) field = &f;
      order[i] = {key, field};
    }
    auto* field = order[i].second;
    // An unwanted value must still be consumed, or the next key would be read from the middle of
    // it.
    if (!field)
      from.Skip();
    else if (!from.TakeNil())
      try {
        field->type->unpack((char*)of + field->offset, from);
      } catch (const ConvertError&) {
        FailField(field->name);
      }
  }
}
void ReadEach(const Value& list, const std::function<void(size_t)>& start,
              const std::function<Fields()>& next) {
  if (auto* packed = list.StillPacked()) {
    Unpacker from(*packed);
    size_t count;
    bool map = !from.TakeList(count) && from.TakeMap(count);
    start(count);
    for (Fields::KeyOrder order; count--;) {
      if (map) from.Key();
      next().Unpack(from, order);
    }
  } else {
    start(list.AsList().size() + list.AsMap().size());
    for (auto& item : list.AsList()) next().Read(item);
    for (auto& [key, item] : list.AsMap()) next().Read(item);
  }
}
void Fields::Write(std::string& out) const {
  out += '{';
  for (auto& f : table->fields) {
    // A '{' at the end means that this record has no field yet, so no comma is due.
    if (out.back() != '{') out += ',';
    out += '"';
    out += f.name;
    out += "\":";
    f.type->write((char*)of + f.offset, out);
  }
  out += '}';
}
// One set of offsets serves both sides, so both must be of the same type.
void Fields::Copy(const Fields& from) const {
  for (auto& f : table->fields) f.type->copy((char*)of + f.offset, (char*)from.of + f.offset);
}
}  // namespace Engine
