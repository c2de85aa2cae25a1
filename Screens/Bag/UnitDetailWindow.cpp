#include "Screens/Bag/UnitDetailWindow.h"

#include "Screens/Unit/UnitListIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(UnitDetailWindow)
FIELDS_IN(UnitDetailWindow, VantorWindow, _textTitle, _content, _textDescription)

void UnitDetailWindow::Create(int unitID, int rank, int level, std::function<void()> onCloseWindow) {
  Common::Inst()->WindowManager->Open<UnitDetailWindow>(
      LayerName::MAIN, WindowName::UNIT_DETAIL, [=](Ptr<UnitDetailWindow> w) { w->Init(unitID, rank, level); },
      [onCloseWindow](Ptr<UnitDetailWindow>) -> Task<> {
        if (onCloseWindow) onCloseWindow();
        co_return;
      });
}
void UnitDetailWindow::Init(int unitID, int rank, int level) {
  _textTitle->text = GiftData::GetGiftName(GiftData::GiftType::UNIT, unitID);
  _textDescription->text = GiftData::GetGiftDescription(GiftData::GiftType::UNIT, unitID);
  auto icon = UnitListIcon::Create(_content, 1);
  icon->Set(unitID, rank, level);
  icon->SetButtonEnabled(false);
}
