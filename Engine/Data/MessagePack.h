// MessagePack: what the game server and the client send each other. Long lists and maps stay packed until
// somebody looks into them, so that tables of records go from the bytes straight into their fields.
#pragma once
#include <cstring>

#include "Engine/Data/Value.h"

namespace Engine {

struct DataError : std::runtime_error {  // bytes or a text that are not what they should be
  using runtime_error::runtime_error;
};

// Reads one value after the other. Every read checks the bytes that are left.
class Unpacker {
 public:
  Unpacker(const char* at, const char* end)
      : _at((const unsigned char*)at), _end((const unsigned char*)end) {}
  Unpacker(const PackedBytes& packed) : Unpacker(packed.at, packed.reply->data() + packed.reply->size()) {
    _reply = &packed.reply;
  }

  // Each takes the next value if it is of that kind, and else leaves it.
  bool TakeNil() { return _at < _end && *_at == 0xc0 && (++_at, true); }
  bool TakeInteger(int64_t& out) {
    if (_at < _end && (*_at < 0x80 || *_at >= 0xe0)) return out = int8_t(*_at++), true;
    return TakeLongInteger(out);
  }
  bool TakeText(std::string_view& out) {
    if (_at < _end && *_at >= 0xa0 && *_at < 0xc0) {
      size_t size = *_at & 31;
      if (size >= size_t(_end - _at)) Broken();
      out = {(const char*)_at + 1, size};
      _at += 1 + size;
      return true;
    }
    return TakeLongText(out);
  }
  bool TakeList(size_t& count);
  bool TakeMap(size_t& count);
  std::string_view Key();  // of a map; they are texts
  void Skip();
  Value Next();
  const char* at() const { return (const char*)_at; }

 private:
  [[noreturn]] static void Broken();
  bool TakeLongInteger(int64_t& out);
  bool TakeLongText(std::string_view& out);
  Value Next(int depth);
  const unsigned char* Take(size_t size) {
    if (size > size_t(_end - _at)) Broken();
    return std::exchange(_at, _at + size);
  }
  template <class T>
  T Number();  // most significant byte first
  const unsigned char *_at, *_end;
  const std::shared_ptr<const std::string>* _reply = nullptr;
};

namespace MessagePack {
Value Read(std::string bytes);  // the first value; what follows it is ignored. A DataError when it is broken
std::string Write(const Value& value);
Value::List UnpackList(const PackedBytes& packed);
Value::Map UnpackMap(const PackedBytes& packed);
}  // namespace MessagePack

}  // namespace Engine
