// The name of a skill, and below it a row for each of its levels.
#pragma once
#include "Screens/Unit/Skill/SkillDescriptionPart.h"
#include "Scripts/Common/UI/ViewPool.h"

// Lists the levels of a skill under its name. Show() can be called again for another skill, as it
// hides the old rows and takes new ones from the pool. The accessors hand out the parts it is
// built from.
class SkillDescriptionTable : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(std::string skillName, const std::vector<SkillDescriptionSet>& levels,
            bool enableNextUnlockEffect = false, const std::string& levelFormat = "Lv{0}");

  Engine::Ptr<Engine::Label> SkillNameView() const { return _skillNameView; }
  Engine::Ptr<Engine::SceneObject> ContentHost() const { return _contentHost; }
  Engine::Ptr<SkillDescriptionPart> DescriptionPartOrigin() const {
    return _descriptionPartOrigin;
  }  // hidden
  Engine::Ptr<Engine::ScrollView> ScrollRect() const { return _scrollRect; }

 private:
  Engine::Ptr<Engine::Label> _skillNameView;
  Engine::Ptr<Engine::SceneObject> _contentHost;
  Engine::Ptr<SkillDescriptionPart> _descriptionPartOrigin;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  // Rows are made after _descriptionPartOrigin and placed under _contentHost.
  ViewPool<SkillDescriptionPart> _rows;
};
