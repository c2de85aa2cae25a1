// The player's dorm, for all who change it. Its tables are named as the client's: UserHotel, UserHotelRoom,
// UserHotelRoomLayout, UserHotelInterior and UserHotelLike.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
struct Rival;

// The record UserHotel. The first use builds the dorm, with two furnished rooms.
Call::Map& Dorm(Call& call);
// Tells the client of the summary, the rooms, their layouts and the owned interiors. Larger shapes open here.
void SendDorm(Call& call);
Call::Map* DormRoom(Call& call, int64_t roomId);  // none while it is not built

int OwnedInteriors(Call& call);                  // pieces of all kinds
int OwnedInteriors(Call& call, int interiorId);  // placed ones included
int FreeInteriors(Call& call, int interiorId);   // those that stand in no room and dress none

// A bare room in the skins of a series, and the rows of UserHotelRoomLayout that furnish it after a plan.
Call::Map BareRoom(int roomId, int series);
Call::List Furnish(int roomId, int plan, int series);

constexpr int64_t WEEK = 7 * 24 * 3600;  // in this rhythm the other players come by
int LikesReceived(Call& call);           // by the dorm, since it opened
bool HasVisitGift(Call& call);           // a friend's idol waits with today's

// The other players' dorms never change.
Call::Map RivalRoom(const Rival& rival, int roomId);
Call::List RivalLayouts(const Rival& rival, int roomId);

// The shares of the dorm's first reply.
void SendDormNeighbours(Call& call);
void SendDormServices(Call& call);
}  // namespace Sample
