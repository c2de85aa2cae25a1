#include "Scripts/AssetCatalog/Loader/SkillIconLoader.h"

using namespace Engine;

static Task<Picture> NoIcon() { co_return {}; }
Task<Picture> SkillIconLoader::LoadIconAsync(int iconType, int unitId, int iconId, Token token) const {
  if (iconType == Common) return LoadCommonIconAsync(iconId, std::move(token));
  if (iconType == Unit) return LoadUnitIconAsync(unitId, iconId, std::move(token));
  return NoIcon();
}
void SkillIconLoader::AttachIcon(Ptr<Image> image, int unitId, int number) const {
  ImageAttach::Load(image, ImageAttach::Hide::COMPONENT, Format(UnitSkillAddressFormat, unitId, number));
}
void SkillIconLoader::AttachIcon(Ptr<Image> image, const MstSkill& skill) const {
  if (skill.icon_type == Common)
    ImageAttach::Load(image, ImageAttach::Hide::COMPONENT, Format(CommonSkillAddressFormat, skill.icon_id));
  else if (skill.icon_type == Unit)
    AttachIcon(image, skill.unit_id, skill.icon_id);
  else
    ImageAttach::Clear(image, ImageAttach::Hide::COMPONENT);
}
