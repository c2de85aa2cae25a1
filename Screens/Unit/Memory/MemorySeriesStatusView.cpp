#include "Screens/Unit/Memory/MemorySeriesStatusView.h"

#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(MemorySeriesStatusView)
FIELDS_IN(MemorySeriesStatusView, Component, _statusParamView, _imgLabel)

void MemorySeriesStatusView::SetStatusView(const Status& status, StatusParamViewItem::ValueColor valueColor) {
  _statusParamView->SetStatusParamItems(status);
  _statusParamView->SetValueColor(valueColor);
  _imgLabel->color = valueColor == StatusParamViewItem::ValueColor::Up ? ConstUIColor::STRING_COUNT_UP
                                                                       : ConstUIColor::STRING_BLACK;
}
