// One announcement of the operator.
#pragma once
#include "Scripts/Common/DownloadTextureManager.h"

namespace NewsConst {
enum class NewsType { NONE, NEWS, MAINTENANCE, BUG, TOPIC };  // the tabs show them in this order
inline constexpr const char* EXTERNAL_DIR_PATH = "news";
inline constexpr std::array CATEGORY_NAMES{"",         "イベント",     "キャンペーン", "ガチャ", "ショップ",
                                           "お知らせ", "アップデート", "メンテナンス", "不具合"};
}  // namespace NewsConst

struct MstNews : DownloadTextureManager::DownloadTextureData {
  static constexpr int TYPE_VALUE = 1002;
  int news_id = 0, priority = 0;  // highest first
  NewsConst::NewsType NewsType() const { return NewsConst::NewsType(news_type); }
  int news_type = 0, category = 0, is_visible = 0;
  std::string summary, body;
  Engine::DateTime open, close;
  FIELDS(image_name, version, news_id, priority, news_type, category, summary, body, is_visible, open, close)

  std::string CategoryName() const {
    return size_t(category) < NewsConst::CATEGORY_NAMES.size() ? NewsConst::CATEGORY_NAMES[category] : "";
  }
  bool IsExistImage() const { return !image_name.empty() && image_name != "0"; }
};
