// Icons of skills: shared ones, and those of one idol.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MstSkill.h"

class SkillIconLoader {
 public:
  static constexpr const char *CommonSkillAddressFormat = "Icon/skill/icon_skill_cmn_{0:D4}.png",
                              *UnitSkillAddressFormat = "Icon/skill/icon_skill_unit_{0:D6}_{1:D2}.png";
  enum IconType { None, Unit, Common };
  Engine::Task<Engine::Picture> LoadCommonIconAsync(int iconId, Engine::Token token = {}) const {
    return LoadIcon(Engine::Format(CommonSkillAddressFormat, iconId), std::move(token));
  }
  Engine::Task<Engine::Picture> LoadUnitIconAsync(int unitId, int number, Engine::Token token = {}) const {
    return LoadIcon(Engine::Format(UnitSkillAddressFormat, unitId, number), std::move(token));
  }
  // None for a skill without an icon.
  Engine::Task<Engine::Picture> LoadIconAsync(const MstSkill& mstSkill, Engine::Token token = {}) const {
    return LoadIconAsync(mstSkill.icon_type, mstSkill.unit_id, mstSkill.icon_id, std::move(token));
  }
  template <class UnitSkill>
  Engine::Task<Engine::Picture> LoadIconAsync(int unitId, const UnitSkill* unitSkill,
                                              Engine::Token token = {}) const {
    return LoadIconAsync(unitSkill ? unitSkill->IconType : None, unitId, unitSkill ? unitSkill->IconId : 0,
                         std::move(token));
  }
  Engine::Task<Engine::Picture> LoadIconAsync(int iconType, int unitId, int iconId,
                                              Engine::Token token = {}) const;
  Engine::Task<Engine::Picture> LoadIcon(std::string address, Engine::Token token = {}) const {
    return LoadSprite(std::move(address), std::move(token));
  }
  void AttachIcon(Engine::Ptr<Engine::Image> image, int unitId, int number) const;
  void AttachIcon(Engine::Ptr<Engine::Image> image, const MstSkill& mstSkill) const;
};
