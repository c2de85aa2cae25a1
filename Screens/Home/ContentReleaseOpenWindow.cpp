#include "Screens/Home/ContentReleaseOpenWindow.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ContentReleaseOpenWindow)
FIELDS_IN(ContentReleaseOpenWindow, VantorWindow, _textTitle, imageContent, textContentName, buttonOK)

void ContentReleaseOpenWindow::Create(const MstContentRelease& content, std::function<void()> onClick) {
  Common::Inst()->WindowManager->Open<ContentReleaseOpenWindow>(
      LayerName::MAIN, WindowName::CONTENT_RELEASE_OPEN_WINDOW,
      [content, onClick](Ptr<ContentReleaseOpenWindow> w) { w->Init(content, onClick); });
}
void ContentReleaseOpenWindow::Init(const MstContentRelease& content, std::function<void()> onClick) {
  _onClose = std::move(onClick);
  _textTitle->text = "新しいコンテンツが開放されました！";
  textContentName->text = StringUtil::MultipleLine(content.name);
  imageContent->object()->SetActive(content.image_id > 0);
  imageContent->address = Format("ContentRelease/img_content_release_{0:D2}.png", content.image_id);
  buttonOK->OnlyOnClick(this, [this] { Close(); });
}
void ContentReleaseOpenWindow::Close() {
  if (auto next = std::exchange(_onClose, {})) next();
  VantorWindow::Close();
  SoundManager::Inst()->StopVoice(.1f);
}
