#include "Scripts/Common/MasterData/MstEventTop.h"

#include "Engine/Data/Text.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterTable.h"

std::string MstEventTop::GetName() const { return Engine::WithLineBreaks(name); }
bool MstEventTop::IsNow() const { return ServerTimeKeeper::Inst().IsCheckBetween(open, close); }
bool MstEventTop::IsEnd() const { return ServerTimeKeeper::Inst().IsCheckOver(close); }

MASTER_TABLE("MstEventTop", MASTER_EVENT_TOP_LIST)
