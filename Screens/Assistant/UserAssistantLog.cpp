#include "Screens/Assistant/UserAssistantLog.h"

using namespace Engine;

namespace {
struct UserAssistantLogSerializable {
  std::vector<std::string> title, detail;
  std::vector<int> gift_count, gift_type, gift_id;
  std::vector<int64_t> amount;
  FIELDS(title, detail, gift_count, gift_type, gift_id, amount)
};
}  // namespace

std::vector<GiftData> UserAssistantLog::Line::ShownGifts() const {
  std::vector<GiftData> shown;
  for (auto& gift : gifts) {
    auto isSameItem = [&](auto& other) {
      return gift.Type == GiftData::GiftType::ITEM && other.Type == gift.Type && other.ID == gift.ID;
    };
    if (auto same = std::ranges::find_if(shown, isSameItem); same != shown.end())
      same->Amount += gift.Amount;
    else
      shown.push_back(gift);
  }
  return shown;
}

std::string UserAssistantLog::GetSerialized() const {
  UserAssistantLogSerializable stored;
  for (auto& line : lines) {
    stored.title.push_back(line.title);
    stored.detail.push_back(line.detail);
    stored.gift_count.push_back(int(line.gifts.size()));
    for (auto& gift : line.gifts) {
      stored.gift_type.push_back(int(gift.Type));
      stored.gift_id.push_back(gift.ID);
      stored.amount.push_back(gift.Amount);
    }
  }
  return ToJson(stored);
}
UserAssistantLog UserAssistantLog::Read(const std::string& json) try {
  UserAssistantLogSerializable stored;
  if (!json.empty()) Fill(stored, Json::Read(json));
  UserAssistantLog log;
  for (size_t i = 0, next = 0; i < stored.title.size(); ++i) {
    auto& line = log.lines.emplace_back(Line{stored.title[i], stored.detail.at(i)});
    for (int n = 0; n < stored.gift_count.at(i); ++n, ++next)
      line.gifts.emplace_back(GiftData::GiftType(stored.gift_type.at(next)), stored.gift_id.at(next),
                              stored.amount.at(next));
  }
  return log;
} catch (const std::exception& error) {
  Log::Write(Engine::LogType::WARNING, std::string("the assistant's report cannot be read: ") + error.what());
  return {};
}
