#include "Scripts/Common/UI/PanelValueView.h"

#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(PanelValueView)
FIELDS_IN(PanelValueView, Component, _text, _icon, _imgBg)

void PanelValueView::SetStatus(int64_t value) { SetText(VantorTextFormat::ToRoundedStatusText(value)); }
