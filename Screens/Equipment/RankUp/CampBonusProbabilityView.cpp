/*
 * Shows one label of the lottery with its icon and its chance, which is given in percent.
 */
#include "Screens/Equipment/RankUp/CampBonusProbabilityView.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(CampBonusProbabilityView)
FIELDS_IN(CampBonusProbabilityView, Component, _textCampName, _textProbability, _campIcon)

void CampBonusProbabilityView::Show(int campId, std::string campName, float probability) {
  _textCampName->text = std::move(campName);
  _textProbability->text = Format("{0}<size=24><color=#6E647DBF>%</size>", probability);
  // A negative id, such as NO_CAMP, hides the icon and skips the sprite lookup.
  _campIcon->SetEnabled(campId >= 0);
  if (campId >= 0) _campIcon->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(campId);
}
