/*
 * Binds the record name UserMusic to USER_MUSIC_LIST through the USER_TABLE macro.
 */
#include "Scripts/Common/UserData/UserMusic.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_TABLE("UserMusic", USER_MUSIC_LIST)
