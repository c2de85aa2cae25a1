#include "Scripts/Common/MasterData/LegionTables.h"

#include "Engine/Core/Errors.h"

static const Engine::OnNewPlayer forget([] { LegionTables::Inst() = {}; });
