/*
 * Fills the window with a content's name and picture and speaks a system voice line as it opens.
 * Close is overridden so that the voice ends with the window, whichever way it is closed through
 * that method.
 */
#include "Screens/Home/Notice/ContentReleaseOpenWindow.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"

using namespace Engine;

COMPONENT(ContentReleaseOpenWindow)
FIELDS_IN(ContentReleaseOpenWindow, VantorWindow, _imageContent, _textContentName, _buttonOK)

static constexpr const char* IMAGE_PATH = "ContentRelease/img_content_release_{0:D2}.png";

void ContentReleaseOpenWindow::Init(const MstContentRelease& content) {
  _textContentName->text = WithLineBreaks(content.name);
  _imageContent->object()->SetActive(content.image_id > 0);
  // An image_id of 7 loads img_content_release_07.png; without a positive id the picture is
  // hidden.
  if (content.image_id > 0)
    ImageAttach::Load(_imageContent, ImageAttach::Hide::COLOR, Format(IMAGE_PATH, content.image_id));
  _buttonOK->OnlyOnClick(this, [this] { Close(); });
  UtilSystemVoice::PlayVoice(UtilSystemVoice::CONTENT_RELEASE, token());
}
void ContentReleaseOpenWindow::Close() {
  VantorWindow::Close();
  // Otherwise a long line would go on over the next screen.
  SoundManager::Inst()->StopVoice();
}
