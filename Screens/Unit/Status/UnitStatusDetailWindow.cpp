#include "Screens/Unit/Status/UnitStatusDetailWindow.h"

#include "Screens/Unit/Status/UnitStatusDetailPageView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/StatusView.h"

using namespace Engine;
using TextMode = UnitStatusDetailPageView::TextMode;

COMPONENT(UnitStatusDetailWindow)
FIELDS_IN(UnitStatusDetailWindow, VantorWindow, _toggleTab, _totalStatusDetailPageView, _pageTemplate,
          _detailScrollRect, _buttonClose)

enum Tab { TOTAL, BY_SOURCE };

void UnitStatusDetailWindow::Init(const Status& totalStatus, const Breakdown& breakdown) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _totalStatusDetailPageView->ShowView(StatusView::ConvertStatusView(totalStatus), TextMode::DEFAULT);
  ShowTab(TOTAL);
  _toggleTab->object()->SetActive(!breakdown.empty());
  if (breakdown.empty()) return;

  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = [this](int index) { ShowTab(index); };
  for (auto& [title, share] : breakdown) {
    auto page = CopyView(_pageTemplate);
    page->SetTitleText(title);
    page->ShowView(StatusView::ConvertStatusView(share), TextMode::ADD_GREATER_THAN);
  }
}
void UnitStatusDetailWindow::ShowTab(int index) {
  _totalStatusDetailPageView->object()->SetActive(index == TOTAL);
  _detailScrollRect->object()->SetActive(index == BY_SOURCE);
}
