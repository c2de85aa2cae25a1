// The kinds of posts, the addresses of the chat's pictures and the small rules for its texts.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "Engine/Core/Enum.h"

namespace ConstChat {
ENUM(ActionTypeEnum, TextMessage = 1, Stamp, JoinMessage, ResignMessage, DateLabel = 10,
     LegionChatShareCell = 31)
ENUM(PostResult, POST_RESULT_SUCCESS, POST_RESULT_ERROR_MESSAGE)
using enum ActionTypeEnum;
using enum PostResult;

inline constexpr int GET_POST_LIMIT = 20;            // of one page; the server decides
inline constexpr float LOADING_SCROLL_WIDTH = -100;  // a list that is pulled so far loads older posts
inline constexpr auto CHAT_DATA_PREFS_KEY = "5c1e9a7b03d84f62b7e0c4a19d3f8e26";
inline constexpr auto StampBigAddressFormat = "Stamp/big/img_stampbig_{0:D3}.png";
// In the order of `ChatAPI::UserStatus`.
inline constexpr const char* GroupMarkAddresses[] = {
    "Screen/CommonUI/UI/Texture/ui_cmn_icon_groupmark01.png[cmn_icon_groupmark03]",
    "Screen/CommonUI/UI/Texture/ui_cmn_icon_groupmark01.png[cmn_icon_groupmark02]",
    "Screen/CommonUI/UI/Texture/ui_cmn_icon_groupmark01.png[cmn_icon_groupmark01]"};

std::string GetChatDataPrefsKey(int64_t chatId);
std::string MentionFormat(std::string_view name);
std::string RemoveTags(std::string text);  // all from a "<" to the next ">"

// A face stamp is one private-use character in a text. The digits of its name count as hexadecimal:
// "stamp_015001" is U+E015.
char32_t CreateKaoStampUnicodeToInt(std::string_view spriteName);
std::string CreateKaoStampUnicodeToChar(std::string_view spriteName);
}  // namespace ConstChat
