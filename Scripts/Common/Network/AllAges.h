// The game has one edition, for all ages. Whatever a server marks as adult is left out of its replies before
// anybody reads them, so that nothing can list, count or play it; a notice shows its picture for all ages.
#pragma once
#include "Engine/Data/Value.h"

// `bytes` are those that the reply was read from: few hold the mark at all.
void LeaveOutAdult(Engine::Value::Map& reply, std::string_view bytes);
