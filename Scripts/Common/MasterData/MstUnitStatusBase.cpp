#include "Scripts/Common/MasterData/MstUnitStatusBase.h"

#include "Engine/Data/Value.h"

void MstUnitStatusBase::Set(const std::vector<std::string_view>& dataList) {
  if (dataList.size() < 7) throw Engine::FormatError("a row of base stats has 7 columns");
  int64_t numbers[7];
  for (int i = 0; i < 7; ++i)
    if (Engine::ParseInteger(dataList[i], numbers[i]) != Engine::Conversion::OK)
      throw Engine::FormatError("no number among the base stats: " + std::string(dataList[i]));
  unit_id = int(numbers[0]);
  rank = int(numbers[1]);
  level = int(numbers[2]);
  hp = numbers[3];
  atk = numbers[4];
  def = numbers[5];
  critical_rate = int(numbers[6]);
}
::Status MstUnitStatusBase::Status() const {
  ::Status status;
  status.hp = hp;
  status.atk = atk;
  status.def = def;
  status.critical_rate = critical_rate;
  return status;
}
