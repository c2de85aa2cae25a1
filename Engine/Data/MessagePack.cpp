/*
 * Turns a Value into MessagePack bytes and back. Write walks a Value recursively and picks the
 * shortest form for integers and lengths. Reading tries one kind after the other: a Take method
 * that finds another kind leaves the position alone, so the next can be tried. Next builds values,
 * but a nested list or map of 16 or more entries becomes a mere place in the shared reply, after
 * Skip has walked to its end. UnpackList and UnpackMap open such a place later with a fresh
 * Unpacker.
 */
#include "Engine/Data/MessagePack.h"

#include <bit>

#include "Engine/Data/Written.h"

namespace Engine {
namespace {
constexpr int DEPTH = 64;     // nobody nests deeper but to overflow the stack
constexpr size_t LARGE = 16;  // lists and maps from here on stay packed

// Writes the tag and then the low `bytes` bytes of n, most significant first. A negative n arrives
// as its two's complement, so -33 in one byte becomes 0xd0 0xdf.
void Append(std::string& out, unsigned char tag, uint64_t n, int bytes) {
  out += char(tag);
  while (bytes--) out += char(n >> 8 * bytes);
}
// A size below `limit` goes into the tag byte itself, a larger one into the next wider form; the
// 32-bit tag is the 16-bit one plus 1. Lists and maps pass 0 as tag8 because they have no 8-bit
// form: 15 items give 0x9f, 16 give 0xdc 0x00 0x10.
void AppendSize(std::string& out, size_t n, unsigned char small, size_t limit, unsigned char tag8,
                unsigned char tag16) {
  if (n < limit)
    out += char(small | n);
  else if (tag8 && n < 0x100)
    Append(out, tag8, n, 1);
  else if (n < 0x10000)
    Append(out, tag16, n, 2);
  else
    Append(out, tag16 + 1, n, 4);
}
void Append(std::string& out, std::string_view text) {
  AppendSize(out, text.size(), 0xa0, 32, 0xd9, 0xda);
  out += text;
}
void Append(std::string& out, const Value& value) {
  switch (value.kind()) {
    case Value::NIL:
    case Value::OBJECT:
      out += char(0xc0);
      break;
    case Value::BOOL:
      out += char(value.As<bool>() ? 0xc3 : 0xc2);
      break;
    case Value::INT:
    case Value::LONG:
    case Value::ENUM: {
      auto n = value.To<int64_t>();
      // One byte holds these: the negative ones land in 0xe0 to 0xff, where TakeInteger looks for
      // them.
      if (n >= -32 && n < 128)
        out += char(n);
      else if (n >= 0)
        n < 0x100         ? Append(out, 0xcc, n, 1)
        : n < 0x10000     ? Append(out, 0xcd, n, 2)
        : n < 0x100000000 ? Append(out, 0xce, n, 4)
                          : Append(out, 0xcf, n, 8);
      else
        n >= INT8_MIN    ? Append(out, 0xd0, n, 1)
        : n >= INT16_MIN ? Append(out, 0xd1, n, 2)
        : n >= INT32_MIN ? Append(out, 0xd2, n, 4)
                         : Append(out, 0xd3, n, 8);
      break;
    }
    case Value::FLOAT:
      Append(out, 0xca, std::bit_cast<uint32_t>(value.As<float>()), 4);
      break;
    case Value::DOUBLE:
      Append(out, 0xcb, std::bit_cast<uint64_t>(value.As<double>()), 8);
      break;
    case Value::TEXT:
    case Value::DATE:
      Append(out, std::string_view(AsTyped(value.ToText())));
      break;
    case Value::LIST:
      AppendSize(out, value.AsList().size(), 0x90, 16, 0, 0xdc);
      for (auto& item : value.AsList()) Append(out, item);
      break;
    case Value::MAP:
      AppendSize(out, value.AsMap().size(), 0x80, 16, 0, 0xde);
      for (auto& [key, item] : value.AsMap()) {
        Append(out, std::string_view(key));
        Append(out, item);
      }
  }
}
}  // namespace

void Unpacker::Broken() { throw DataError("broken MessagePack"); }

template <class T>
T Unpacker::Number() {
  T n;
  // Copied because the number may start at any address; the swaps below assume a little-endian
  // processor.
  std::memcpy(&n, Take(sizeof n), sizeof n);
  if constexpr (sizeof n == 2) n = T(__builtin_bswap16(n));
  if constexpr (sizeof n == 4) n = T(__builtin_bswap32(n));
  if constexpr (sizeof n == 8) n = T(__builtin_bswap64(n));
  return n;
}
bool Unpacker::TakeLongInteger(int64_t& out) {
  if (_at == _end) Broken();
  unsigned char tag = *_at;
  // An unsigned 64-bit number with its top bit set does not fit int64_t and is left in place, for
  // Next to read as a double. When 0xcf is the last byte, Number refuses it.
  if (tag < 0xcc || tag > 0xd3 || (tag == 0xcf && _end - _at > 1 && _at[1] >= 0x80)) return false;
  ++_at;
  switch (tag) {
    case 0xcc:
      out = Number<uint8_t>();
      break;
    case 0xcd:
      out = Number<uint16_t>();
      break;
    case 0xce:
      out = Number<uint32_t>();
      break;
    case 0xd0:
      out = Number<int8_t>();
      break;
    case 0xd1:
      out = Number<int16_t>();
      break;
    case 0xd2:
      out = Number<int32_t>();
      break;
    // 0xd3, and 0xcf below 2^63, whose bits mean the same number in int64_t.
    default:
      out = Number<int64_t>();
  }
  return true;
}
bool Unpacker::TakeLongText(std::string_view& out) {
  if (_at == _end) Broken();
  size_t size;
  switch (*_at) {
    // Binary data, 0xc4 to 0xc6, is taken as text too.
    case 0xc4:
    case 0xd9:
      ++_at, size = Number<uint8_t>();
      break;
    case 0xc5:
    case 0xda:
      ++_at, size = Number<uint16_t>();
      break;
    case 0xc6:
    case 0xdb:
      ++_at, size = Number<uint32_t>();
      break;
    default:
      return false;
  }
  // A view into the bytes being read, so it lasts no longer than they do.
  out = {(const char*)Take(size), size};
  return true;
}
bool Unpacker::TakeList(size_t& count) {
  if (_at == _end) Broken();
  if (*_at >= 0x90 && *_at < 0xa0)
    count = *_at++ & 15;
  else if (*_at == 0xdc)
    ++_at, count = Number<uint16_t>();
  else if (*_at == 0xdd)
    ++_at, count = Number<uint32_t>();
  else
    return false;
  // An item takes at least one byte, so a larger count must be false. Refusing it here keeps Next
  // from reserving memory for it.
  if (count > size_t(_end - _at)) Broken();
  return true;
}
bool Unpacker::TakeMap(size_t& count) {
  if (_at == _end) Broken();
  if (*_at >= 0x80 && *_at < 0x90)
    count = *_at++ & 15;
  else if (*_at == 0xde)
    ++_at, count = Number<uint16_t>();
  else if (*_at == 0xdf)
    ++_at, count = Number<uint32_t>();
  else
    return false;
  // An entry needs at least two bytes, one for the key and one for the value.
  if (count > size_t(_end - _at) / 2) Broken();
  return true;
}
std::string_view Unpacker::Key() {
  std::string_view key;
  if (!TakeText(key)) throw DataError("a key of a MessagePack map is no text");
  return key;
}
// Walks over one value without building it, with a stack of its own instead of recursion. Level 0
// stands for the one value asked for; a level with nothing left is popped, and the walk ends when
// level 0 is.
void Unpacker::Skip() {
  struct Level {
    size_t left;
    bool keys;
  } levels[DEPTH] = {{1, false}};
  for (int depth = 0; depth >= 0;) {
    Level& level = levels[depth];
    if (!level.left) {
      --depth;
      continue;
    }
    --level.left;
    std::string_view text;
    // In a map `left` counts entries, so one round takes the key and then the value.
    if (level.keys) Key();
    if (_at == _end) Broken();
    unsigned char tag = *_at;
    size_t count;
    bool map = false;
    if (tag < 0x80 || tag >= 0xe0)
      ++_at;
    else if (TakeText(text)) {
    } else if (TakeList(count) || (map = TakeMap(count))) {
      // Thrown before anything is written to levels[DEPTH], which lies outside the array.
      if (++depth == DEPTH) throw DataError("MessagePack nested too deep");
      levels[depth] = {count, map};
    } else {
      static constexpr unsigned char SIZES[] = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4, 8, 1, 2, 4, 8, 1, 2, 4, 8};
      ++_at;
      if (tag == 0xc1) Broken();
      // The length plus one byte for the type of the extension, widened to size_t first so that
      // 0xffffffff + 1 does not wrap.
      if (tag >= 0xc7 && tag <= 0xc9)
        Take(size_t(tag == 0xc7   ? Number<uint8_t>()
                    : tag == 0xc8 ? Number<uint16_t>()
                                  : Number<uint32_t>()) +
             1);
      else if (tag >= 0xd4)
        Take(1 + (size_t(1) << (tag - 0xd4)));
      else
        Take(SIZES[tag - 0xc0]);
    }
  }
}
Value Unpacker::Next() { return Next(0); }
Value Unpacker::Next(int depth) {
  int64_t integer;
  std::string_view text;
  size_t count;
  if (TakeInteger(integer)) return int32_t(integer) == integer ? Value(int32_t(integer)) : Value(integer);
  if (TakeText(text)) return text;
  // Kept before TakeList or TakeMap moves on, since a packed value begins at its own tag.
  const char* start = at();
  bool map = false;
  if (TakeList(count) || (map = TakeMap(count))) {
    if (++depth == DEPTH) throw DataError("MessagePack nested too deep");
    // The outermost list or map has depth 1 and is opened whatever its size; otherwise UnpackList
    // would get the same packed value back. Without a reply to share, nothing stays packed.
    if (depth > 1 && count >= LARGE && _reply) {
      _at = (const unsigned char*)start;
      Skip();  // finds its end, and whatever is broken in it
      return Value::Packed(map ? Value::MAP : Value::LIST, {*_reply, start});
    }
    if (map) {
      Value::Map entries;
      while (count--) {
        // Read in a statement of its own, because the order in which arguments are evaluated is
        // not fixed.
        std::string key(Key());
        entries.Set(std::move(key), Next(depth));
      }
      return entries;
    }
    Value::List items;
    items.reserve(count);
    while (count--) items.push_back(Next(depth));
    return items;
  }
  unsigned char tag = *_at;
  if (tag == 0xc2 || tag == 0xc3) return ++_at, Value(tag == 0xc3);
  if (tag == 0xca) return ++_at, Value(std::bit_cast<float>(Number<uint32_t>()));
  if (tag == 0xcb) return ++_at, Value(std::bit_cast<double>(Number<uint64_t>()));
  if (tag == 0xcf) return ++_at, Value(double(Number<uint64_t>()));  // beyond every integer here
  Skip();  // nil, and extensions, which nobody here sends
  return {};
}

namespace MessagePack {
Value Read(std::string bytes) {
  PackedBytes all{std::make_shared<const std::string>(std::move(bytes))};
  // Taken after the move, since the characters of a short string change their address with it.
  all.at = all.reply->data();
  return Unpacker(all).Next();
}
std::string Write(const Value& value) {
  std::string out;
  Append(out, value);
  return out;
}
Value::List UnpackList(const PackedBytes& packed) {
  Unpacker from(packed);
  return from.Next().AsList();
}
Value::Map UnpackMap(const PackedBytes& packed) {
  Unpacker from(packed);
  return from.Next().AsMap();
}
}  // namespace MessagePack
}  // namespace Engine
