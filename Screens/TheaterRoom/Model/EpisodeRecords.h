// Categories, episodes, their rewards and the pages of novels, as the server sends them.
#pragma once
#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/GiftData.h"

struct ResponseEpisode {
  int episode_id = 0, sub_category = 0;
  std::string title, sub_title;
  int order = 0, adv_id = 0;
  std::string thumbnail_src;
  int episode_type = 0;
  bool is_unlocked = false, was_read = false, is_released = false;
  FIELDS(episode_id, sub_category, title, sub_title, order, adv_id, thumbnail_src, episode_type, is_unlocked,
         was_read, is_released)
};

struct ResponseEpisodeInStory {
  int episode_id = 0;
  std::string title, sub_title, thumbnail_src;
  bool is_unlocked = false, was_read = false;
  int unlock_area = 0, unlock_stage = 0;
  FIELDS(episode_id, title, sub_title, thumbnail_src, is_unlocked, was_read, unlock_area, unlock_stage)
};

struct ResponseEpisodeCategory {
  int category = 0;
  std::string title, sub_title, top_detail, description, thumbnail_src;
  int detail_id_1 = 0, detail_id_2 = 0, unlocked_count = 0, all_count = 0;
  bool was_read = false, is_released = false;
  FIELDS(category, title, sub_title, top_detail, description, thumbnail_src, detail_id_1, detail_id_2,
         unlocked_count, all_count, was_read, is_released)
};

struct ResponseEpisodeCategoryInEvent {
  int category_id = 0;
  std::string title, sub_title, top_detail, description, thumbnail_src;
  int unlocked_count = 0, all_count = 0;
  bool was_read = false;
  Engine::DateTime begin_date;
  FIELDS(category_id, title, sub_title, top_detail, description, thumbnail_src, unlocked_count, all_count,
         was_read, begin_date)
};

// One reward for the first reading.
struct MstEpisodeGiftSet {
  int id = 0, gift_set_id = 0, gift_type = 0, gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, amount, detail_id_1, detail_id_2)

  GiftData ToGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};

// One page of a novel.
struct MstEpisodeNovel {
  int novel_id = 0, page_id = 0;
  std::string bg_path;
  std::string title;  // empty: that of the page before
  std::string script;
  FIELDS(novel_id, page_id, bg_path, title, script)
};
