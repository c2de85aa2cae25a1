// Limits of buffable values.
#pragma once
#include <cstdint>

namespace BattleUnitBuffStatus {
// The range of a signed 32-bit integer, held as int64_t so that 64-bit values can be compared with
// it directly.
inline constexpr int64_t MIN_BUFF_VALUE = -2147483648LL, MAX_BUFF_VALUE = 2147483647LL;
inline constexpr double MIN_BUFF_RATIO = -1e12, MAX_BUFF_RATIO = 1e12;
inline constexpr int MAX_BUFF_COUNT = 10000;
inline constexpr double MIN_BUFF_DELTA_PERCENT = -100000.0, MAX_BUFF_DELTA_PERCENT = 100000.0;
}  // namespace BattleUnitBuffStatus
