// Asks and waits for the answer. Every way out but the yes button is a no.
//   if (co_await AskYesNo({.Title = "確認", .Message = "…"}).With(token())) ...
#pragma once
#include "Scripts/Common/Window/Showing.h"
#include "Scripts/Common/Window/YesNoWindow.h"

Showing<bool> AskYesNo(YesNoWindow::WindowParam question, LayerName layer = LayerName::MAIN);
