// The server's time in Unix seconds: the device's clock, corrected by a known difference.
// Offered: nothing here uses it.
#pragma once
#include <cstdint>

#include "Engine/Data/DateTime.h"

class NowUtil {
 public:
  static void Adjust(double serverNow);
  static double NowF() { return DeviceNowF() - _deltaUnixTime; }
  static int64_t Now() { return int64_t(NowF()); }
  static double DeviceNowF() { return Engine::DateTime::Now().ToUnix(); }
  static int64_t DeviceNow() { return int64_t(DeviceNowF()); }

  // The seconds that are left; negative after the end.
  static double DeltaF(double endTime);
  static double DeltaF(Engine::DateTime endTime) { return DeltaF(ConvertToUnixTimeF(endTime)); }
  static int Delta(int64_t endTime);
  static int Delta(Engine::DateTime endTime) { return Delta(ConvertToUnixTime(endTime)); }

  static double ConvertToUnixTimeF(Engine::DateTime dateTime) { return dateTime.ToUnix(); }
  static int64_t ConvertToUnixTime(Engine::DateTime dateTime) { return int64_t(dateTime.ToUnix()); }
  static Engine::DateTime ConvertToDateTime(int64_t unixTime);

 private:
  static inline int _deltaUnixTime = 0;  // the device is that far ahead
};
