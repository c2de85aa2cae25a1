// Pictures and markers of events and stories.
#pragma once
#include "Engine/Motion/Animator.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GalgeConst.h"

struct MstEventRewardUp;
template <class R>
class Table;

namespace EventCheeringConst {
Engine::Task<Engine::Picture> LoadSpriteLeader(int campId, Engine::Token token = {});
Engine::Task<Engine::Picture> LoadSpriteCampLogo(int campId, Engine::Token token = {});
void OpenSocial(const std::string& url);  // asks first
}  // namespace EventCheeringConst

namespace GalgeConst {
// The picture of a story's page. The image is invisible until it is there.
void AttachPanelImage(Engine::Ptr<Engine::Image> image, int galgeId);
Engine::Task<Engine::Picture> LoadGalgePageImage(int galgeId, Engine::Token token = {},
                                                 SpriteCallback callback = {});
}  // namespace GalgeConst

namespace EventRewardUpConst {
// The mark on a content that gives more for a while.
struct EventRewardObjData {
  ContentID _contentId{};
  Engine::Ptr<Engine::SceneObject> _objIcon;
  FIELDS(_contentId, _objIcon)

  ContentID ContentId() const { return _contentId; }
  Engine::Ptr<Engine::SceneObject> ObjIcon() const { return _objIcon; }
  bool IsContentRelease() const;
  void RePlayAnim();                                     // from its start
  void ShowFor(const Table<MstEventRewardUp>& running);  // if its content is among them, and released

 private:
  Engine::Ptr<Engine::Animator> _animator;
};
}  // namespace EventRewardUpConst
