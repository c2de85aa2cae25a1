// The game server's clock. It goes on from the time of the last reply by this device's running time, so
// changing the device's own clock does not move it.
#pragma once
#include <string_view>

#include "Engine/Data/DateTime.h"

class ServerTimeKeeper {
 public:
  static ServerTimeKeeper& Inst();

  void Set(std::string_view dateTimeStr);  // a text that is no time is an error and changes nothing
  void Set(Engine::DateTime time);
  bool IsInit() const { return _isInit; }

  // An error before the first time is known.
  Engine::DateTime Now() const;
  Engine::DateTime Today() const { return Now().Date(); }  // midnight
  Engine::DateTime NextDate() const { return Today().AddDays(1); }
  bool IsCheckOver(Engine::DateTime time) const { return Now() >= time; }
  bool IsCheckOpen(Engine::DateTime start, Engine::DateTime end) const {
    auto now = Now();
    return start <= now && now < end;
  }
  bool IsCheckBetween(Engine::DateTime start, Engine::DateTime end) const {
    auto now = Now();
    return start <= now && now <= end;
  }

 private:
  bool _isInit = false;
  Engine::DateTime _serverTime;
  double _setTime = 0;
};
