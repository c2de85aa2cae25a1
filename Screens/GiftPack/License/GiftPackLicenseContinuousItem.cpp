/*
 * Fills one row with the number and text it is handed, and puts the grey cover on when the effect
 * is inactive.
 */
#include "Screens/GiftPack/License/GiftPackLicenseContinuousItem.h"

using namespace Engine;

COMPONENT(GiftPackLicenseContinuousItem)
FIELDS_IN(GiftPackLicenseContinuousItem, Component, _textNumber, _textDetail, _grayOut)

void GiftPackLicenseContinuousItem::Init(std::string numStr, std::string detailStr, bool isActive) {
  _textNumber->text = std::move(numStr);
  _textDetail->text = std::move(detailStr);
  _grayOut->SetActive(!isActive);
}
