/*
 * Presents the result of a finished run. Prepare fills everything while the contents are
 * transparent and the close button is locked: the gained items, the counts of cells and the video
 * that belongs to the run's result. OnOpenCompleted then starts the reveal, and the end of its
 * animation releases the button. All of this needs the LabyrinthAPI instance, without which
 * Prepare leaves the window as it is.
 */
#include "Screens/Labyrinth/Window/LabyrinthClearWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/LabyrinthConst.h"
#include "Scripts/Const/SDMotionConst.h"

using namespace Engine;
using namespace LabyrinthConst;

COMPONENT(LabyrinthClearWindow)
FIELDS_IN(LabyrinthClearWindow, VantorWindow, _congratulations, _canvasGroup, _buttonClose, _unitImage,
          _bgImage, _leftUnitSkeletonView, _skeletonScaleValue, _resultTitleText, _hashTagText, _detailText,
          _getBonusField, _flavorTexts, _flavorClearCounts)

static constexpr auto BG_PATH = "Bg/common/{0}.png";

Task<> LabyrinthClearWindow::Prepare(Token) {
  if (!LabyrinthAPI::HasInstance()) co_return;
  auto api = LabyrinthAPI::Inst();
  _canvasGroup->alpha = 0;
  _buttonClose->interactable = false;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  ShowGainedItems();
  ShowCellCounts();
  // If no row fits the result, the title, texts and pictures stay as they are, while items and
  // counts are still shown.
  if (auto* video = api->MASTER_LABYRINTH_REWARD_DETAIL_LIST.Find(
          &MstLabyrinthRewardDetail::event_cell_type,
          api->USER_LABYRINTH_PROGRESS.reward_result_event_cell_type))
    ShowVideo(*video);
  co_return;
}
void LabyrinthClearWindow::OnOpenCompleted() {
  // Added before Reveal starts, so that the end of the animation cannot be missed; nothing else
  // here unlocks the button.
  _congratulations->AnimationEndEvent.Add(this, [this] {
    _buttonClose->interactable = true;
    UtilSystemVoice::PlayVoiceCongratulationsByUnitId(UserData::Inst().USER_STATUS->favorite_unit_id,
                                                      token());
  });
  _congratulations->Reveal(_canvasGroup).Forget();
  SoundManager::Inst()->PlaySE("se_sys_unit_evolution_1", SoundData::SE::Type::COMMON);
}
void LabyrinthClearWindow::ShowGainedItems() {
  // Amounts are summed by item id, apart for cells and for floors: 3 and 5 of one item from two
  // cells become one icon with 8. An item found in both sums gets two icons.
  Map<int, int64_t> ofCells, ofFloors;
  for (auto& cell : LabyrinthAPI::Inst()->USER_LABYRINTH_STAGE_LIST) {
    for (auto& item : cell->RewardData().ClearItem()) ofCells[item.item_id()] += item.amount();
    for (auto& item : cell->RewardData().FloorClearItem()) ofFloors[item.item_id()] += item.amount();
  }
  // The order of this list puts the icons of the cells before those of the floors.
  for (auto* sums : {&ofCells, &ofFloors})
    for (auto& [itemId, amount] : *sums)
      GiftIcon::Create(_getBonusField)->Init({GiftData::GiftType::ITEM, itemId, amount}, IconSize::RESULT);
}
void LabyrinthClearWindow::ShowCellCounts() {
  auto api = LabyrinthAPI::Inst();
  // Event type to number of finished cells.
  Map<int, int> counts;
  // Relies on the order of CellStatus: CATALYST_ACQUIRED and each higher value count as done.
  for (auto& cell : api->USER_LABYRINTH_STAGE_LIST)
    if (cell->open >= CellStatus::CATALYST_ACQUIRED) ++counts[cell->event_type];
  size_t line = 0;
  // `line` advances only for types that have cell data, so a type without it leaves no gap. After
  // SHOW_CLEAR_TEXT_COUNT lines the remaining types are dropped.
  for (auto& [type, count] : counts)
    if (auto* about = api->GetCellData(EventType(type)); about && line < SHOW_CLEAR_TEXT_COUNT) {
      _flavorTexts[line]->text = about->result_message;
      // The parent is switched on, not just the label. Lines that stay unused are not switched off
      // here.
      _flavorTexts[line]->object()->parent()->SetActive(true);
      _flavorClearCounts[line++]->text = Format("×<size=36>{0}", count);
    }
}

// The name of one of the player's idols who is not this character; empty when there is none.
static std::string AnotherIdol(int characterId) {
  auto& master = MasterData::Inst();
  std::vector<std::string> names;
  // One name is added for each owned unit, so a character with three units is three times as
  // likely to be drawn as one with a single unit.
  for (auto& owned : UserData::Inst().USER_UNIT_LIST)
    if (auto* unit = master.MASTER_UNIT_LIST.Find(owned->unit_id); unit && unit->character_id != characterId)
      if (auto* character = master.MstCharacterDict.Find(unit->character_id))
        names.push_back(character->short_name);
  // The empty list is caught first, since there would be no index to draw.
  return names.empty() ? "" : names[size_t(Random::Shared().Range(0, int(names.size())))];
}
void LabyrinthClearWindow::ShowVideo(const MstLabyrinthRewardDetail& video) {
  // The string for the unit's dance type is appended to the motion name, so the motion depends on
  // who is shown.
  const int danceType = SimpleUiSkeletonView::GetDanceType(video.show_unit_id);
  _leftUnitSkeletonView->Construct({}, _skeletonScaleValue);
  // Loading is not awaited; the texts and pictures below are set at once.
  _leftUnitSkeletonView
      ->Show(video.show_unit_id, video.motion_name + SDUnitMotionFileNameConst::GetDanceTypeStr(danceType))
      .Forget();
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(video.show_unit_id);
  _resultTitleText->text = video.main_title;
  _hashTagText->text = video.sub_title;
  // The detail is itself a format text that takes the drawn name. Without master data for the
  // unit, id 0 stands in as the character to leave out.
  _detailText->text = Format(video.detail, AnotherIdol(unit ? unit->character_id : 0));
  _bgImage->address = Format(BG_PATH, video.image_name);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_unitImage, video.show_unit_id);
}
