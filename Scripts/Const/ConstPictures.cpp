#include "Scripts/Const/ConstPictures.h"

#include "Engine/Data/Format.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

Task<Picture> EventCheeringConst::LoadSpriteLeader(int campId, Token token) {
  return LoadSprite(Format(PATH_IMAGE_LEADER, campId), std::move(token));
}
Task<Picture> EventCheeringConst::LoadSpriteCampLogo(int campId, Token token) {
  return LoadSprite(Format(PATH_CAMP_LOGO, campId), std::move(token));
}
void EventCheeringConst::OpenSocial(const std::string& url) {
  url.empty() ? void(Tell("URLが指定されていません")) : SocialConnectUtil::OpenExternalSite(url);
}

static std::string PanelAddress(int galgeId) { return Format("GalgePanel/panel_galge_{0:D2}.png", galgeId); }
void GalgeConst::AttachPanelImage(Ptr<Image> image, int galgeId) {
  ImageAttach::Load(std::move(image), ImageAttach::Hide::COLOR, PanelAddress(galgeId));
}
Task<Picture> GalgeConst::LoadGalgePageImage(int galgeId, Token token, SpriteCallback callback) {
  return LoadSprite(PanelAddress(galgeId), std::move(token), std::move(callback));
}

namespace EventRewardUpConst {
bool EventRewardObjData::IsContentRelease() const {
  auto* release = ContentReleaseDict.Find(_contentId);
  return !release || UserContentRelease::IsContentRelease(*release);
}
void EventRewardObjData::ShowFor(const Table<MstEventRewardUp>& running) {
  const bool isUp = IsContentRelease() && running.Find(&MstEventRewardUp::content_id, int(_contentId));
  _objIcon->SetActive(isUp);
  if (isUp) RePlayAnim();
}
void EventRewardObjData::RePlayAnim() {
  if (!_animator && _objIcon) _animator = _objIcon->GetInChildren<Animator>(true);
  if (_animator) _animator->Rebind();
}
}  // namespace EventRewardUpConst
