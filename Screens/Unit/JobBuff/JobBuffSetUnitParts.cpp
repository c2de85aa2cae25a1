/*
 * Fills one row of the list of earned powder, with the idol's icon beside her amount of the
 * overall lesson's item.
 */
#include "Screens/Unit/JobBuff/JobBuffSetUnitParts.h"

#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"

using namespace Engine;

COMPONENT(JobBuffSetUnitParts)
FIELDS_IN(JobBuffSetUnitParts, Component, _unitIcon, _currencyView)

void JobBuffSetUnitParts::SetView(int64_t userUnitId, int64_t getItemAmount) {
  // Takes the id of the player's own record, not the unit_id of the master table.
  _unitIcon->Set(userUnitId);
  CurrencyViewExtensions::SetupByItem(_currencyView, int(JobBuffRules::OVERALL_ITEM), getItemAmount)
      ->SetViewEvent({});
}
