#include "Scripts/Common/Window/DayChangeNotice.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

Showing<> DayChangeNotice::Show() { return Tell("確認", "更新時刻になりました\n画面を更新します"); }
Task<> DayChangeNotice::Await(Token cancel) {
  const DateTime tomorrow = ServerTimeKeeper::Inst().NextDate();
  co_await Until([tomorrow] { return ServerTimeKeeper::Inst().IsCheckOver(tomorrow); }, cancel);
  co_await Show().With(cancel);
}
