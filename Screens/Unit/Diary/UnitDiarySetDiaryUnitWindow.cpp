/*
 * Lets the player choose a candidate for one place of a poster and sends the choice to the server.
 * Create opens the window only when there are candidates; Init then builds an icon for each and
 * picks whoever is posted already. Pick moves the mark, and OnClickDecision sends the result
 * before it closes the window.
 */
#include "Screens/Unit/Diary/UnitDiarySetDiaryUnitWindow.h"

#include "Screens/Unit/Diary/UnitDiaryUnitListIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(UnitDiarySetDiaryUnitWindow)
FIELDS_IN(UnitDiarySetDiaryUnitWindow, VantorWindow, _unitDiaryUnitListIcon, _btnDecisionWindow)

void UnitDiarySetDiaryUnitWindow::Create(int diaryUnitId, int unitId, Action<> onClose) {
  if (UnitDiaryRules::Candidates(unitId).empty()) return void(Tell("ポスターに掲載できるアイドルがいません"));
  ShowWindow<UnitDiarySetDiaryUnitWindow>(diaryUnitId, unitId).Then(onClose);
}
void UnitDiarySetDiaryUnitWindow::Init(int diaryUnitId, int unitId) {
  _diaryUnitId = diaryUnitId;
  _btnDecisionWindow->OnlyOnClick(this, &UnitDiarySetDiaryUnitWindow::OnClickDecision);
  for (auto& entry : UnitDiaryRules::Candidates(unitId)) {
    auto icon = CopyView(_unitDiaryUnitListIcon);
    icon->Set(*entry, [this, entry] { Pick(entry); });
    _unitIconList.emplace_back(entry, icon);
  }
  _posted = UnitDiaryRules::Posted(diaryUnitId);
  Pick(_posted);
}
void UnitDiarySetDiaryUnitWindow::Pick(UnitDiaryRules::Entry entry) {
  _selectUnit = std::move(entry);
  // Sets the mark on the whole list, so the previous choice loses it without being remembered.
  for (auto& [shown, icon] : _unitIconList) icon->SetSelectIndicatorActive(shown == _selectUnit);
}
Task<> UnitDiarySetDiaryUnitWindow::OnClickDecision() {
  // An unchanged choice costs no request. With nobody posted and nobody picked both entries are
  // empty, so this test also keeps _selectUnit from being dereferenced.
  if (_selectUnit != _posted)
    co_await Server::Change("UnitDiary", "setDiaryUnit",
                            {{"diary_unit_id", _diaryUnitId},
                             {"user_unit_id", _selectUnit->user_unit_id},
                             {"target_id", _selectUnit->user_id}})
        .With(token());
  Close();
}
