#include "Screens/Battle/AutoProgressBackgroundNotice.h"

#include "Screens/Battle/UI/ShowByName.h"

using namespace Engine;

COMPONENT(AutoProgressBackgroundNotice)
FIELDS_IN(AutoProgressBackgroundNotice, Component, _faces)

void AutoProgressBackgroundNotice::ShowAutoProgressAnim(Mode mode) {
  if (mode < Mode::UNKNOWN || mode > Mode::FINISH)
    throw std::out_of_range("no such mode of an automatic progress");
  ShowByName(_faces, mode);
}
