// What the server tells of an event that features one idol, and of the player's part in it.
#pragma once
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

struct MstEventInfo {
  int unit_id = 0;
  bool is_open_sample_dungeon = false, is_clear_sample_dungeon = false, is_sample_dungeon_active = false;
  bool is_sample_unit_active = false;  // the event has a trial at all
  bool is_open_sample_unit = false, is_rental_sample_unit = false;
  bool is_unit_exchange_active = false, is_open_unit_exchange = false, is_shop_active = false;
  bool is_exist_gift = false;  // the player owns her already
  bool is_first_time = false;
  Engine::DateTime user_rental_end_time;
  std::string sample_adv_text;
  int sample_adv_id = 0;
  std::string collabo_url, sample_thumb_path, logo_image_path, collabo_banner_path;
  FIELDS(unit_id, is_open_sample_dungeon, is_clear_sample_dungeon, is_open_sample_unit, is_rental_sample_unit,
         is_sample_dungeon_active, is_sample_unit_active, is_unit_exchange_active, is_open_unit_exchange,
         is_shop_active, is_exist_gift, is_first_time, user_rental_end_time, sample_adv_text, sample_adv_id,
         collabo_url, sample_thumb_path, logo_image_path, collabo_banner_path)
};

struct EventFeaturingInfo {
  MstEventInfo MstEventInfoData;
  MstEventSampleUnit SampleUnit;
  Table<MstUnitSerif> Serifs;
  std::optional<MstContentTutorial> Tutorial;

  void Read(const APIResult& reply, const char* tutorialKey);  // what it leaves out stays as it was
  bool CanStartTrial() const {
    return MstEventInfoData.is_open_sample_unit && !MstEventInfoData.is_rental_sample_unit;
  }
};
