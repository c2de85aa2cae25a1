/*
 * Draws one poster button. Set gives it its id, picture and click action, and must come before
 * Refresh, which looks up that id in the player's records and redraws marks, badge and selection.
 */
#include "Screens/Unit/Diary/UnitDiaryDiaryButton.h"

#include "Screens/Unit/Diary/UnitDiaryRules.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(UnitDiaryDiaryButton)
FIELDS_IN(UnitDiaryDiaryButton, Component, _diaryButton, _stepMarks, _addUnitBadge, _buttonImage,
          _buttonTableImage, _selectedTableColor)

void UnitDiaryDiaryButton::Set(int diaryId, std::function<void()> onClick) {
  _diaryId = diaryId;
  object()->name = Format("Poster{0}", diaryId);
  // D2 pads the id to two digits, so poster 3 loads the picture ending in 03.
  ImageAttach::Load(_buttonImage, ImageAttach::Hide::COLOR,
                    Format("UnitDiary/ButtonImage/lesson_poster_btimg_{0:D2}.png", diaryId));
  _diaryButton->OnlyOnClick(this, std::move(onClick));
}
void UnitDiaryDiaryButton::Refresh(int selectedDiaryId) {
  const int reached = UnitDiaryRules::ReachedStepCount(_diaryId);
  // With 2 steps reached, marks 0 and 1 are lit and the rest are switched off, so the row is also
  // right after a change downwards.
  for (size_t i = 0; i < _stepMarks.size(); ++i) _stepMarks[i]->SetActive(int(i) < reached);
  _addUnitBadge->SetActive(UnitDiaryRules::HasDiaryBadge(_diaryId));
  _buttonTableImage->color = _diaryId == selectedDiaryId ? _selectedTableColor : Palette::WHITE;
}
