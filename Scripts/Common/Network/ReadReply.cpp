#include "Scripts/Common/Network/ReadReply.h"

#include "Engine/Core/Errors.h"

using namespace Engine;

bool IsNothing(const Value& value) {
  if (auto* packed = value.StillPacked()) {
    Unpacker from(*packed);
    size_t count = 1;
    return (from.TakeList(count) || from.TakeMap(count)) && count == 0;
  }
  return value.IsNil() || ((value.kind() == Value::LIST || value.kind() == Value::MAP) &&
                           value.AsList().empty() && value.AsMap().empty());
}
bool ReplyField::Read(const Value& reply) const {
  auto* value = reply.Find(_key);
  if (value) try {
      _read(*value);
    } catch (const std::exception& error) {
      Errors::Report(std::string("a reply's ") + _key + ": " + error.what());
    }
  return value;
}
void ReadReply(const Value& reply, std::initializer_list<ReplyField> fields) {
  for (auto& field : fields) field.Read(reply);
}
