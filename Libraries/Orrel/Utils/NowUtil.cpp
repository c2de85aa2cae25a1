/*
 * Keeps the device's lead over the server in whole seconds and measures the time left, limiting
 * values so that a far date cannot overflow an int.
 */
#include "Libraries/Orrel/Utils/NowUtil.h"

#include <algorithm>

static int WholeSeconds(double seconds) { return int(std::clamp<double>(seconds, INT32_MIN, INT32_MAX)); }

// The fraction is dropped: a device at 1010.7 and a server at 1000 store 10, so NowF() gives
// 1000.7.
void NowUtil::Adjust(double serverNow) { _deltaUnixTime = WholeSeconds(DeviceNowF() - serverNow); }
double NowUtil::DeltaF(double endTime) { return std::min<double>(endTime - NowF(), INT32_MAX); }
int NowUtil::Delta(int64_t endTime) { return WholeSeconds(DeltaF(double(endTime))); }
Engine::DateTime NowUtil::ConvertToDateTime(int64_t unixTime) {
  return Engine::DateTime::FromUnix(double(unixTime)).ToLocal();
}
