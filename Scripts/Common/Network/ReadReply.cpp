#include "Scripts/Common/Network/ReadReply.h"

#include "Engine/Core/Errors.h"

using namespace Engine;

bool IsNothing(const Value& value) {
  size_t count = 1;
  if (auto* packed = value.StillPacked()) return Unpacker(*packed).TakeList(count) && count == 0;
  return value.IsNil() || (value.kind() == Value::LIST && value.AsList().empty());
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
