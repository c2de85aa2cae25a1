#include "Scripts/Common/UserData/UserCharacter.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_TABLE("UserCharacter", USER_CHARACTER_LIST, UNIT_BADGE)
