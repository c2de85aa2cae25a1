/*
 * Shows a song on a collection icon and keeps its id for the description window.
 */
#include "Scripts/Common/Icon/MusicIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/MusicDescriptionWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(MusicIcon)

Ptr<MusicIcon> MusicIcon::Create(Ptr<SceneObject> parent, float scale) {
  return CreateIcon<MusicIcon>(parent, scale);
}
void MusicIcon::Init(int musicID, Action onClick) {
  _musicID = musicID;
  _commonPart->ResetUI();
  SetIcon(musicID);
  // Replaces any earlier tap action, so SetDescriptionEvent has to be called after Init.
  _onClick = std::move(onClick);
  SetFrameImageFromRank(MusicConst::FrameRank);
}
void MusicIcon::SetIcon(int musicId) {
  Common::Inst()->AssetLoader->Music.AttachNoframeIcon(_imageIcon, musicId);
}
void MusicIcon::SetDescriptionEvent() {
  // Reads the id at the time of the tap. SetIcon alone does not change it, so the window follows
  // Init.
  _onClick = [this] { ShowWindow<MusicDescriptionWindow>(_musicID); };
}
