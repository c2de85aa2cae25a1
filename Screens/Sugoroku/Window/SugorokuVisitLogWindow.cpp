#include "Screens/Sugoroku/Window/SugorokuVisitLogWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/Sugoroku/SugorokuAPI.h"
#include "Screens/Sugoroku/Window/SugorokuElapsed.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuVisitLogWindow)
FIELDS_IN(SugorokuVisitLogWindow, VantorWindow, _textVisitorCount, _verticalList, _templateLog, _notExistUI,
          _spacing)
FIELDS_IN(SugorokuVisitLogParts, Component, _favoriteIcon, _textName, _textDetail, _textVisitTime,
          _textVisitTimeAgo, _calmColor, _prankColor)

static const char* TextOf(Sugoroku::LogType type) {
  constexpr const char* TEXTS[] = {"訪問しました", "いたずらしに来ました", "占領されました", "破壊されました",
                                   "警備員に捕まりました"};
  return size_t(type) < std::size(TEXTS) ? TEXTS[size_t(type)] : "";
}
void SugorokuVisitLogParts::Init(const UserSugorokuVisitLog& log) {
  _favoriteIcon->Init(log.favorite_unit_id, log.favorite_frame_id);
  _favoriteIcon->SetClickEvent([userId = log.visitor_user_id] { ShowWindow<PlayerInfoWindow>(userId); });
  _textName->text = log.name;
  _textDetail->text = TextOf(log.log_type);
  const bool isCalm =
      log.log_type == Sugoroku::LogType::Normal || log.log_type == Sugoroku::LogType::Captured;
  _textDetail->color = isCalm ? _calmColor : _prankColor;
  const auto ago = SugorokuElapsed::Of(ServerTimeKeeper::Inst().Now() - log.create_time);
  _textVisitTime->text = std::to_string(ago.count);
  _textVisitTimeAgo->text = ago.unit;
}

Task<> SugorokuVisitLogWindow::Prepare(Token token) {
  const APIResult reply = co_await SugorokuAPI::GetVisitLog().With(token);
  const APIResult userData = reply["UserData"];
  _textVisitorCount->text = std::to_string(userData["UserSugorokuVisitorCount"].Or(0));
  _verticalList->Init(_templateLog->object(), _templateLog->Get<Element>()->size, _spacing, 1);
  _verticalList->NotExist = _notExistUI;
  _verticalList->Show<SugorokuVisitLogParts>(userData["UserSugorokuVisitLog"].Rows<UserSugorokuVisitLog>());
}
