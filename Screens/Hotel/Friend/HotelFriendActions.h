// What the lists of other players' dorms do alike.
#pragma once
#include "Engine/Engine.h"

class APIResult;
class VantorWindow;

namespace HotelFriendActions {
Engine::Task<> AskToVisit(int64_t userId, Engine::Ptr<VantorWindow> list);  // a visit closes the list
Engine::Task<> Like(int64_t userId, std::string name);
Engine::Task<> LikeMany(Engine::Task<APIResult> request);
void TellThereIsNobodyToLike();
}  // namespace HotelFriendActions
