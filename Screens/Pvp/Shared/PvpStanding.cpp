#include "Screens/Pvp/Shared/PvpStanding.h"

#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

int PvpStanding::CompareRanks(int before, int after) {
  auto place = [](int rank) { return rank < 1 ? INT_MAX : rank; };
  return (place(after) < place(before)) - (place(after) > place(before));
}
void PvpStanding::ColorChange(const Ptr<Label>& label, int64_t gain) {
  if (gain) label->color = gain > 0 ? ConstUIColor::STRING_COUNT_UP : ConstUIColor::STRING_COUNT_DOWN;
}
void PvpStanding::ShowRank(const Ptr<Label>& value, const Ptr<SceneObject>& unit, int rank,
                           const char* none) {
  value->text = rank > 0 ? std::to_string(rank) : none;
  unit->SetActive(rank > 0);
}
