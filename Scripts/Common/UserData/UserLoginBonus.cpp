/*
 * Binds the record name UserLoginBonus to USER_LOGIN_BONUS_LIST through the USER_TABLE macro.
 */
#include "Scripts/Common/UserData/UserLoginBonus.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_TABLE("UserLoginBonus", USER_LOGIN_BONUS_LIST)
