#include "Scripts/Common/UserData/UserFriend.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_TABLE("UserFriend", USER_FRIEND_LIST)
USER_TABLE("UserFriendBlackList", USER_FRIEND_BLACK_LIST)
USER_TABLE("UserFriendGetRequest", USER_FRIEND_GETREQUEST_LIST)
USER_RECORD("UserFriendStatus", USER_FRIEND_STATUS)
USER_TABLE("UserFriendTopList", USER_FRIEND_TOP_LIST)
USER_TABLE("UserSendRequest", USER_FRIEND_SENDREQUEST_LIST)
