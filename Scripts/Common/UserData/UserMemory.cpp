/*
 * Binds UserMemory to USER_MEMORY_LIST, passing UNIT_BADGE along as well.
 */
#include "Scripts/Common/UserData/UserMemory.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_TABLE("UserMemory", USER_MEMORY_LIST, UNIT_BADGE)
