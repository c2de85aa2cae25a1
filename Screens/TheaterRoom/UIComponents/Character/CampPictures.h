// The pictures that stand for a label on the pages of characters. Guests have a company in its place.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"

struct CampPictures {
  static constexpr const char *CAMP_BG_PATH = "Screen/TheaterRoom/theater_idol_ground_{0:D2}.png",
                              *CAMP_LOGO_PATH = "Screen/CommonUI/UI/Texture/cmn_logo_camp_{0:D3}.png";

  static bool IsGuest(int campId) { return campId == int(AppConstData::Unit::Camp::PASCUE); }
  static void ShowBackground(const Engine::Ptr<Engine::Image>& image, int campId) {
    ImageAttach::Load(image, ImageAttach::Hide::COLOR, Engine::Format(CAMP_BG_PATH, campId));
  }
  static void ShowLogo(const Engine::Ptr<Engine::Image>& logo,
                       const Engine::Ptr<Engine::SceneObject>& company, int campId) {
    company->SetActive(IsGuest(campId));
    ImageAttach::Load(logo, ImageAttach::Hide::OBJECT,
                      IsGuest(campId) ? "" : Engine::Format(CAMP_LOGO_PATH, campId));
  }
};
