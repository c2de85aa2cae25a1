#include "Scripts/Common/MasterData/LegionTables.h"

#include "Engine/Core/Errors.h"

REGISTER Engine::OnNewPlayer([] { LegionTables::Inst() = {}; });
