// What the server says about the field's contents: who leads them, and which are held just now.
#pragma once
#include "Engine/Data/Written.h"
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

struct FieldContentData {
  Engine::Written Name;  // of the top player
  int FavoriteUnitId = 0, FavoriteFrameId = 0;
  int64_t TotalPower = 0;
  std::string NotOpenText;

  explicit FieldContentData(const APIResult& entry);
  bool IsOpen() const { return NotOpenText.empty(); }
  bool CanDisplayRanking() const { return !Name.empty() && FavoriteUnitId > 0; }
};

class FieldAPIModel : public Engine::Object {
 public:
  Engine::Task<> LoadData(Engine::Token token);
  FieldContentData ContentData(int contentId) const;  // open and without a top player unless told otherwise

  int OpenEventDungeonId = 0;
  Table<MstEventRewardUp> MstEventRewardUpList;

 private:
  APIResult _fieldContentData;
};
