// What the dorm's missions, storage, gacha and shop share with each other and with the rest of the server.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void CountForDorm(Call& call, const char* what, int times = 1);  // for the missions that name it
int DormLessonBonus(Call& call, int itemId);                     // per cent
bool HasRoomFor(Call& call, int interiorId);                     // in the storage
// They arrive as far as the storage has room, the rest by mail: the lists "addGift" and "sendGift".
Call::Map StoreInteriors(Call& call, const std::vector<int>& interiorIds);
// The PNG file of a dorm's or a saved layout's picture; empty when there is none.
std::string DormPicture(const std::string& name);
}  // namespace Sample
