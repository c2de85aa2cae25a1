/*
 * Fills a grid with icons of the raised idols and crystals and reveals it in two fades. Init
 * builds the icons and, through SetEventAction, hides both canvas groups and hooks up the
 * handlers; OnOpenCompleted then plays the staging that drives them. Init therefore has to run
 * before the window has finished opening.
 */
#include "Screens/Unit/LessonRoom/UnitBulkRankUpResultWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitBulkRankUpResultWindow)
FIELDS_IN(UnitBulkRankUpResultWindow, VantorWindow, _rootCanvasGroup, _textCanvasGroup, _congratulations,
          _layoutGroup, _buttonClose, _textFadeTime, _backgroundColor)

void UnitBulkRankUpResultWindow::Init(const std::vector<int64_t>& rankUpUserUnitIdList,
                                      const std::vector<int>& rankUpItemIdList) {
  SetEventAction();
  constexpr size_t FEW = 3;
  // Both lists count together: two idols and one crystal make 3 and get icons at 1.25, a fourth
  // entry brings the scale back to 1. The grid cells grow by the same factor, so the larger icons
  // still fit.
  const float scale = rankUpUserUnitIdList.size() + rankUpItemIdList.size() <= FEW ? 1.25f : 1;
  auto grid = _layoutGroup->Get<Flow>();
  grid->cellSize = grid->cellSize * scale;
  // An id with no matching idol in the user data gets no icon, though it has counted towards the
  // scale.
  for (auto id : rankUpUserUnitIdList)
    if (auto unit = UserData::Inst().GetUserUnitById(id))
      UnitListIcon::Create(_layoutGroup, scale)->Set(unit);
  for (int id : rankUpItemIdList) {
    auto icon = ItemIcon::Create(_layoutGroup, scale);
    icon->Init(id, 0);
    icon->SetDescriptionEvent();
  }
}
void UnitBulkRankUpResultWindow::SetEventAction() {
  _rootCanvasGroup->alpha = _textCanvasGroup->alpha = 0;
  // Stays locked until the fade ends, so that a tap can't close the window in mid-staging.
  _buttonClose->interactable = false;
  _congratulations->SetStagingType(CongratulationsController::StagingTypeEnum::RankUp);
  _congratulations->FadeUpdateEvent.Add(this, [this](float alpha) { _rootCanvasGroup->alpha = alpha; });
  _congratulations->FadeEndEvent.Add(this, [this] {
    // Sets full opacity outright instead of relying on the last update to have delivered exactly
    // 1. The text starts its own fade only now.
    _rootCanvasGroup->alpha = 1;
    _buttonClose->interactable = true;
    Animate(this, 0.f, 1.f, _textFadeTime, [this](float alpha) {
      _textCanvasGroup->alpha = alpha;
    }).SetEase(Ease::IN_CUBIC);
  });
}
void UnitBulkRankUpResultWindow::OnOpenCompleted() {
  if (auto background = _buttonBackground->Get<Image>()) background->color = _backgroundColor;
  _congratulations->Play();
}
