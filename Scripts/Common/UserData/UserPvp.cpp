/*
 * Binds UserPvpGloryBuff to USER_PVP_GLORY_BUFF, using USER_RECORD rather than USER_TABLE.
 */
#include "Scripts/Common/UserData/UserPvp.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_RECORD("UserPvpGloryBuff", USER_PVP_GLORY_BUFF)
