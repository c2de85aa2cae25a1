#include "Screens/News/NewsDetailWindow.h"

#include "Scripts/Common/UI/TextTagObjectGenerator.h"

using namespace Engine;

COMPONENT(NewsDetailWindow)
FIELDS_IN(NewsDetailWindow, VantorWindow, scrollContents, txtDateTime, btnClose, textTagObjectGenerator)

void NewsDetailWindow::Init(const MstNews& news) {
  btnClose->OnlyOnClick(this, [this] { Close(); });
  txtDateTime->text = Format("【最終更新】{0:yyyy/MM/dd HH:mm:ss}", news.open);
  textTagObjectGenerator->Init(NewsConst::EXTERNAL_DIR_PATH, news.body, scrollContents->content->object());
}
