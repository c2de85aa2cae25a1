// The requests of the party screen beside those of a battle.
#pragma once
#include <array>

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"

struct PartyEditAPI {
  // Keeps a party of these five.
  static Engine::Task<> CreatePartyStockRoutine(std::array<int64_t, 5> userUnitIds,
                                                std::array<int, 5> followIndexes) {
    NetManager::Parameters post;
    for (size_t i = 0; i < 5; ++i) post.Set("user_unit_id_" + std::to_string(i + 1), userUnitIds[i]);
    for (size_t i = 0; i < 5; ++i) post.Set("follow_index_" + std::to_string(i + 1), followIndexes[i]);
    auto reply =
        co_await Common::Inst()->NetManager->LoadAsync("Party", "createUserPartyStock", std::move(post));
    UserData::Inst().UpdateData(reply.Map());
  }
};
