// Logos of the idol groups.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Const/UnitConst.h"

class LogoLoader {
 public:
  Engine::Task<Engine::Picture> LoadCampLogo(int campId, Engine::Token ct = {}) const {
    return LoadSprite(Address(campId), std::move(ct));
  }
  // Guests have none.
  Engine::Task<> AttachCampLogo(Engine::Ptr<Engine::Image> img, int campId) const {
    return ImageAttach::LoadAsync(img, ImageAttach::Hide::OBJECT,
                                  campId == int(UnitConst::Camp::GUEST) ? "" : Address(campId));
  }

 private:
  static std::string Address(int campId) {
    return Engine::Format("Screen/CommonUI/UI/Texture/cmn_logo_camp_{0:D3}.png", campId);
  }
};
