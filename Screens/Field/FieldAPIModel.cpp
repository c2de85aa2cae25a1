#include "Screens/Field/FieldAPIModel.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

FieldContentData::FieldContentData(const APIResult& entry)
    : Name(entry["name"].Or("")),
      FavoriteUnitId(entry["favorite_unit_id"].Or(0)),
      FavoriteFrameId(entry["favorite_frame_id"].Or(0)),
      TotalPower(entry["total_power"].Or(int64_t(0))),
      NotOpenText(entry["NotOpenText"].Or("")) {}

Task<> FieldAPIModel::LoadData(Token token) {
  const auto reply = co_await Server::Ask("Field", "index", {}, token);
  OpenEventDungeonId = reply["EventDungeonId"].Or(0);
  MstEventRewardUpList = reply["MstEventRewardUp"].As<Table<MstEventRewardUp>>();
  _fieldContentData = reply["FieldContentData"];
  LabyrinthAPI::SetHubResult(reply);
}
FieldContentData FieldAPIModel::ContentData(int contentId) const {
  return FieldContentData(_fieldContentData[std::to_string(contentId)]);
}
