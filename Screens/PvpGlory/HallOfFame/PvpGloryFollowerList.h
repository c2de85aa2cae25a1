// The running follows of a ranker, of one type at a time. Free places show as empty rows.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

class CachedVerticalList;
class PvpGloryPlateCountView;

class PvpGloryFollowerList : public Engine::Component {
 public:
  HAS_FIELDS
  using Follows = std::vector<UserPublicPvpGloryFollow>;
  // Friends first; among equals those outside the player's group.
  static Follows GetSortedFollowerList(const Table<UserPublicPvpGloryFollow>& all, int followType);
  void Read(const APIResult& reply);
  void ShowCounts(const Engine::Ptr<PvpGloryPlateCountView>& mutual,
                  const Engine::Ptr<PvpGloryPlateCountView>& common) const;
  bool HasRoomForMutual() const { return std::ssize(_mutual.follows) < _mutual.max; }
  void Show(int followType);

 private:
  struct Places {
    Follows follows;
    int max = 0;
  };

  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _rowTemplate;
  Places _mutual, _common;
};
