// JSON: compact, with the members in the order in which they stand.
#pragma once
#include "Engine/Data/MessagePack.h"

namespace Engine::Json {
Value Read(std::string_view text);  // a DataError when it is broken
std::string Write(const Value& value);
void Append(std::string& out, const Value& value);
void AppendText(std::string& out, std::string_view text);  // quoted
}  // namespace Engine::Json
