// A banner of the home screen: a picture that leads to an event, a gacha or the shop for a time.
#pragma once
#include <optional>
#include <string>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

struct MstHomeBanner {
  struct Banner {
    ENUM_IN_CLASS(ContentID, EventTop = 1, Campaign, Gacha, Dungeon, Shop, Legion)
  };
  int banner_id = 0, contents_id = 0, event_id = 0;
  int priority = 0;         // higher first
  int time_type = 0;        // how its period is told
  std::string scene_param;  // of the screen: "key=value,key=value"
  Engine::DateTime open, close;
  std::string image_name;  // an address
  int version = 0;         // changes whenever the banner does
  FIELDS(banner_id, contents_id, event_id, priority, time_type, scene_param, open, close, image_name, version)

  Banner::ContentID ContentID() const { return Banner::ContentID(contents_id); }
  bool IsDisplayEndDate() const { return time_type == 1; }
  bool IsDisplayRemainingDays() const { return time_type == 2; }
  bool IsRemainingTimeFromWhenLogin() const { return time_type == 3; }
  bool IsIndefinite() const { return time_type == 4; }

  std::optional<ScreenName> SceneNameId() const {  // none for a kind that this client does not know
    switch (ContentID()) {
      case Banner::ContentID::EventTop:
      case Banner::ContentID::Campaign:
        return ScreenName::EventTop;
      case Banner::ContentID::Gacha:
        return ScreenName::Gacha;
      case Banner::ContentID::Dungeon:
        return ScreenName::Dungeon_EventTop;
      case Banner::ContentID::Shop:
        return ScreenName::GiftPack;
      case Banner::ContentID::Legion:
        return ScreenName::Legion;
    }
    return {};
  }
};
