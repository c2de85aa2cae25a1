#include "Screens/Field/FieldAPIModel.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

FieldContentData::FieldContentData(const APIResult& entry)
    : Name(entry.GetValue("name", "")),
      FavoriteUnitId(entry.GetValue<int>("favorite_unit_id")),
      FavoriteFrameId(entry.GetValue<int>("favorite_frame_id")),
      TotalPower(entry.GetValue<int64_t>("total_power")),
      NotOpenText(entry.GetValue("NotOpenText", "")) {}

Task<> FieldAPIModel::LoadData(Token token) {
  const auto reply = co_await Server::Ask("Field", "index", {}, token);
  OpenEventDungeonId = reply.GetValue<int>("EventDungeonId");
  MstEventRewardUpList = Table<MstEventRewardUp>(reply["MstEventRewardUp"]);
  _fieldContentData = reply.GetNestResult("FieldContentData");
  LabyrinthAPI::SetHubResult(reply);
}
FieldContentData FieldAPIModel::ContentData(int contentId) const {
  return FieldContentData(_fieldContentData.GetNestResult(std::to_string(contentId)));
}
