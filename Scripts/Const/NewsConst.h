// News, and the tags of the pages of news and help.
#pragma once
#include "Engine/Core/Enum.h"

namespace NewsConst {
ENUM(NewsType, NONE, NEWS, MAINTENANCE, BUG, TOPIC)
inline constexpr const char* EXTERNAL_DIR_PATH = "news";
// Entry 0 is blank, so the named categories run from 1 to 8. These are not the values of NewsType:
// 3 is the gacha here but BUG there.
inline constexpr const char* CATEGORY_NAMES[] = {"",         "イベント", "キャンペーン", "ガチャ",
                                                 "ショップ", "お知らせ", "アップデート", "メンテナンス",
                                                 "不具合"};
}  // namespace NewsConst

namespace TextTagObjectConst {
inline constexpr const char *ANCHOR_TYPE_CENTER = "center", *ANCHOR_TYPE_LEFT = "left",
                            *ANCHOR_TYPE_RIGHT = "right";
// The tags leave out the closing bracket, so a search for one also finds it with attributes: "<h1"
// matches both "<h1>" and "<h1 " with more behind it.
inline constexpr const char *HEADLINE_TAG = "<h1", *SUBTITLE_TAG = "<h2", *LINE_TAG = "<hr",
                            *IMAGE_TAG = "<image", *FONT_SIZE_TAG = "<font size",
                            *FONT_COLOR_TAG = "<font color", *TABLE_TAG = "<table", *TABLE_ROW_TAG = "<tr",
                            *TABLE_DATA_TAG = "<td";
inline constexpr int REPEAT_LOAD_TEX_TIME = 200, REPEAT_LOAD_TEX_WAIT_MAX_COUNT = 25;
inline constexpr const char* EXTERNAL_RES_DIR_HELP = "help";
}  // namespace TextTagObjectConst
