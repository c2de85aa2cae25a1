// Asks in the main layer and waits for the answer. Every way out but the yes button is a no.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Window/YesNoWindow.h"

Engine::Task<bool> AskYesNo(YesNoWindow::WindowParam question, Engine::Token cancel);
