#include "Screens/Unit/Status/UnitStatusDetailContent.h"

#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(UnitStatusDetailContent)
FIELDS_IN(UnitStatusDetailContent, Component, _button, _txtStatusName, _txtValueStatus)

void UnitStatusDetailContent::Set(const MstUnitStatusDescription& description, double value,
                                  UnitStatusDetailTextMode mode) {
  const char* format = mode == UnitStatusDetailTextMode::DEFAULT ? "{0}"
                       : value > 0                               ? "+{0}"
                                                                 : "<color=#6E647D80>{0}</color>";
  _txtStatusName->text = description.status;
  _txtValueStatus->text = Format(format, description.ToTextValue(value));
  _button->OnlyOnClick(this,
                       [name = description.status, text = description.description] { Tell(name, text); });
}
