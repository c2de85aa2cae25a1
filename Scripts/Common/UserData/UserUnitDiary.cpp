#include "Scripts/Common/UserData/UserUnitDiary.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_TABLE("UserUnitDiary", USER_UNIT_DIARY, DIARY_BADGE)
USER_TABLE("UserUnitDiaryEntryUnitList", USER_UNIT_DIARY_ENTRY_UNIT_LIST, DIARY_BADGE)
USER_RECORD("UserUnitDiarySupport", USER_UNIT_DIARY_SUPPORT, DIARY_BADGE)
