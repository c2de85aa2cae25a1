/*
 * Fills the preview with an accessory as it is and as it would be after taking in the chosen
 * experience. `SetCurrentEquipment` has to come first: it keeps the accessory that later calls
 * compare against and draws the unchanged state by asking for zero added experience.
 * `ApplyTempCumulateExp` then redraws level, gauge and statuses from that accessory plus the
 * choice, without changing the accessory itself.
 */
#include "Screens/Equipment/Reinforce/EquipmentReinforcePreviewView.h"

#include "Screens/Equipment/StatusComparisonView.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using namespace Engine;

COMPONENT(EquipmentReinforcePreviewView)
FIELDS_IN(EquipmentReinforcePreviewView, Component, _equipmentIcon, _textName, _textNextLevel, _textNextExp,
          _textCurrentExp, _beforeExpGauge, _currentExpGauge, _statusView)

static Color ColorOf(bool isRaised) {
  return isRaised ? ConstUIColor::STRING_COUNT_UP : ConstUIColor::STRING_BLACK;
}

// The accessory must be non-null and have its master record, since both are dereferenced at once.
void EquipmentReinforcePreviewView::SetCurrentEquipment(std::shared_ptr<UserUnitEquipment> accessory) {
  _accessory = std::move(accessory);
  const MstEquipment& master = *_accessory->MstEquipment();
  _textName->text = master.name;
  _equipmentIcon->Set(_accessory->user_equipment_id);
  ApplyTempCumulateExp(_accessory->level, 0);
}

void EquipmentReinforcePreviewView::ApplyTempCumulateExp(int reachLevel, int64_t selectedExp) {
  if (!_accessory) return;
  // A reached level below the present one is lifted to it, so the preview does not show a loss.
  reachLevel = std::max(reachLevel, _accessory->level);
  const bool isRaised = _accessory->level < reachLevel;
  _textNextLevel->text = std::to_string(reachLevel);
  _textNextLevel->color = ColorOf(isRaised);
  ShowGauge(reachLevel, selectedExp);
  _statusView->Show(_accessory->GetStatusByLevel(_accessory->level), _accessory->GetStatusByLevel(reachLevel),
                    isRaised);
}

// At the highest level the gauge shows the last step as done.
void EquipmentReinforcePreviewView::ShowGauge(int reachLevel, int64_t selectedExp) {
  const int rank = _accessory->Rank();
  const bool isMax = reachLevel >= _accessory->MaxLevel();
  // The record for a step is looked up by the level the step starts from, so the highest level has
  // to use the one before it.
  const MstEquipmentExp* step =
      MasterData::Inst().GetMstEquipmentExp(rank, isMax ? reachLevel - 1 : reachLevel);
  // Guards the divisions below; the gauge and its texts then keep what they showed before.
  if (!step || step->exp < 1) return;
  // With 250 owned, 200 needed for the reached level and a step of 100, this is 50; choosing 30
  // more gives 80, so the bars stand at 0.5 and 0.8.
  const int64_t owned =
      isMax ? step->exp
            : _accessory->exp - MstEquipmentExp::GetCumulateNeedExpToReachSpecificLevel(rank, reachLevel);
  const int64_t reached = isMax ? owned : owned + selectedExp;
  // When the choice lifts the level, the owned part turns negative, as with 250 owned and 300
  // needed; the bar then starts from empty.
  _beforeExpGauge->fillAmount = std::max(0.f, float(owned) / float(step->exp));
  _currentExpGauge->fillAmount = float(reached) / float(step->exp);
  _textCurrentExp->text = std::to_string(reached);
  _textCurrentExp->color = ColorOf(isMax || selectedExp > 0);
  _textNextExp->text = std::to_string(step->exp);
}

void EquipmentReinforcePreviewView::PlayReinforceEffect() {
  _equipmentIcon->ReinforceEffect.PlayEffect(token());
}
