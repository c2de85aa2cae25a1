/*
 * Parses a text row of base stats and turns it into a Status.
 */
#include "Scripts/Common/MasterData/MstUnitStatusBase.h"

#include "Engine/Data/Value.h"

void MstUnitStatusBase::Set(const std::vector<std::string_view>& dataList) {
  if (dataList.size() < 7) throw Engine::FormatError("a row of base stats has 7 columns or more");
  // Columns a short row lacks stay 0: with 7 columns, agi, avoidance_rate, insight and tenacity
  // are 0. Columns past the eleventh are not read.
  int64_t numbers[11]{};
  for (size_t i = 0; i < std::min(dataList.size(), std::size(numbers)); ++i)
    if (Engine::ParseInteger(dataList[i], numbers[i]) != Engine::Conversion::OK)
      throw Engine::FormatError("no number among the base stats: " + std::string(dataList[i]));
  unit_id = int(numbers[0]);
  rank = int(numbers[1]);
  level = int(numbers[2]);
  hp = numbers[3];
  atk = numbers[4];
  def = numbers[5];
  critical_rate = int(numbers[6]);
  agi = int(numbers[7]);
  avoidance_rate = int(numbers[8]);
  insight = int(numbers[9]);
  tenacity = int(numbers[10]);
}
::Status MstUnitStatusBase::Status() const {
  ::Status status{.agi = agi, .avoidance_rate = avoidance_rate};
  // TotalPower has to be taken here, while only agi and avoidance_rate are set; any later and the
  // other stats would be in the status too.
  status.inborn_power = int(status.TotalPower());
  status.hp = hp;
  status.atk = atk;
  status.def = def;
  status.critical_rate = critical_rate;
  status.insight = insight;
  status.tenacity = tenacity;
  return status;
}
