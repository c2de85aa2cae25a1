#include "Screens/Help/HelpWindow.h"

#include "Screens/Help/HelpItem.h"
#include "Scripts/Common/UI/TextTagObjectGenerator.h"

using namespace Engine;

COMPONENT(HelpWindow)
FIELDS_IN(HelpWindow, VantorWindow, _mainItem, _defaultBg, _closeButton, _tabView, _mainView, _mainViewTitle,
          _textTagObjectGenerator)

static constexpr const char* IMAGE_FOLDER = "help";

Task<> HelpWindow::Prepare(Token token) {
  _closeButton->OnlyOnClick(this, [this] { Close(); });
  for (auto& category : co_await HelpAPI::LoadIndex(token)) {
    auto row = _mainItem->object()->Clone(_tabView->content->object());
    row->SetActive(true);
    _mainItemList.push_back(row->Get<HelpItem>());
    _mainItemList.back()->Init(category, {this, [this](MstHelp page) { OpenSubItem(page); }});
  }
}
void HelpWindow::ResetSelectTab() {
  for (auto& item : _mainItemList) item->ResetSubItemSelect();
}
void HelpWindow::OpenSubItem(const MstHelp& page) {
  ResetSelectTab();
  _defaultBg->SetActive(false);
  _mainViewTitle->text = page.title;
  _mainView->content->object()->DestroyChildren();
  _textTagObjectGenerator->Init(IMAGE_FOLDER, page.body, _mainView->content->object());
  _mainView->SetVerticalNormalizedPosition(1);
}
