#include "Scripts/Common/Network/ReadReply.h"

#include "Engine/Core/Errors.h"

bool ReplyField::Read(const APIResult& reply) const {
  const bool isThere = reply.ContainsKey(_key);
  if (isThere) try {
      _read(reply[_key]);
    } catch (const std::exception& error) {
      Engine::Errors::Report(std::string("a reply's ") + _key + ": " + error.what());
    }
  return isThere;
}
void ReadReply(const APIResult& reply, std::initializer_list<ReplyField> fields) {
  for (auto& field : fields) field.Read(reply);
}
