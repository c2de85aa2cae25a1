#include "Screens/Labyrinth/Window/LabyrinthUnitFreeAcquisitionWindow.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/LabyrinthUnitFreeAcquisitionIcon.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthUnitFreeAcquisitionWindow)
FIELDS_IN(LabyrinthUnitFreeAcquisitionWindow, BaseLabyrinthWindow, _iconArray)

static constexpr float IDOL_CHOICE_TIME = .5f;

static const MstItem* ExchangeItemOf(int unitId) {
  using namespace AppConstData::Item;
  return MasterData::Inst().MASTER_ITEM_LIST.Find(&MstItem::category, int(ItemCategory::ITEM_GET_ANY),
                                                  &MstItem::type, int(ItemType::GET_SELECT_UNIT),
                                                  &MstItem::gift_id, unitId);
}

void LabyrinthUnitFreeAcquisitionWindow::Show(const UserLabyrinthStage& stage) {
  auto api = LabyrinthAPI::Inst();
  SetCell(stage, LabyrinthConst::Text::GO);
  auto offer = LabyrinthAPI::On(stage, api->USER_LABYRINTH_EVENT_UNIT_LIST);
  const auto members = offer ? api->GetMembers(offer->unit_group_id) : std::vector<LabyrinthAPI::Member>();
  std::vector<Candidate> candidates;
  for (size_t i = 0; i < _iconArray.size(); ++i) {
    _iconArray[i]->object()->SetActive(i < members.size());
    if (i < members.size()) candidates.push_back(ShowCandidate(int(i), *members[i]));
  }
  _recommendIndex = Recommend(candidates);
  _iconArray[size_t(_recommendIndex)]->ShowRecommendView(true);
  _proceedButton->OnlyOnClick(this, [this] {
    if (_selectUnitPositionId == NONE) return void(Tell("衣装を選択してください"));
    OnExecute(false).Forget();
  });
}
LabyrinthUnitFreeAcquisitionWindow::Candidate LabyrinthUnitFreeAcquisitionWindow::ShowCandidate(
    int index, const UserLabyrinthUnitGroup& member) {
  auto& icon = *_iconArray[size_t(index)];
  icon.Set(*member.UserUnit(), member.TotalStatus().TotalPower());
  if (LabyrinthAPI::Inst()->CanProceedTo(_stage))
    icon.SetButtonEvent([this, index] { SelectUnit(index == _selectUnitPositionId ? NONE : index); },
                        [unit = member.UserUnit()] { UnitDetailWindow::Create(unit); });
  auto* item = ExchangeItemOf(member.unit_id);
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(member.unit_id);
  if (!item || !unit) return {};
  const int64_t amount = UserItemManager::GetAmount(item->item_id, true);
  icon.ShowExchangeItem(true, unit->camp_id == LabyrinthConst::GUEST_CAMP_ID, amount, item->item_id);
  return {member.unit_id, amount, unit->open};
}
// Whose item the player has most of, then the newest. Of fully tied ones a later one wins, unless an earlier
// tie has gone to a higher id.
int LabyrinthUnitFreeAcquisitionWindow::Recommend(const std::vector<Candidate>& candidates) {
  Candidate best;
  int recommended = 0, topUnitId = -1;
  for (int index = -1; auto& candidate : candidates) {
    ++index;
    if (candidate.Amount < 0) continue;
    const auto order =
        std::pair(candidate.Amount, candidate.Open.ticks) <=> std::pair(best.Amount, best.Open.ticks);
    if (order < 0 || (order == 0 && candidate.UnitId <= topUnitId)) continue;
    if (order == 0) topUnitId = candidate.UnitId;
    best = candidate;
    recommended = index;
  }
  return recommended;
}
void LabyrinthUnitFreeAcquisitionWindow::SelectUnit(int index) {
  _selectUnitPositionId = index;
  for (int i = 0; auto& icon : _iconArray) icon->SetSelectedView(i++ == index);
}
Task<> LabyrinthUnitFreeAcquisitionWindow::ChooseRecommended() {
  SelectUnit(_recommendIndex);
  co_await Seconds(IDOL_CHOICE_TIME, token());
  if (_selectUnitPositionId == NONE) SelectUnit(_recommendIndex);
  co_await OnExecute(true);
}
Task<> LabyrinthUnitFreeAcquisitionWindow::Proceed() {
  co_await LabyrinthAPI::Inst()->ApplyUnitFreeAcquisitionAsync(_stage.event_cell_id,
                                                               _selectUnitPositionId + 1);
  _onMove();
}
