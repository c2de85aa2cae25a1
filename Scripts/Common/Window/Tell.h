// Tells the player something. Without a title it is a short notice.
//   co_await Tell("確認", "…").With(token());
// None is lost: while another is open it waits for its turn.
#pragma once
#include "Scripts/Common/Window/AbstractWindow.h"
#include "Scripts/Common/Window/Showing.h"

Showing<> Tell(std::string message, LayerName layer = LayerName::MAIN);
Showing<> Tell(std::string title, std::string message, LayerName layer = LayerName::MAIN);
