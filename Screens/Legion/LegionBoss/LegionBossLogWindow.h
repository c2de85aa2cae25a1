// The community's battles against the boss of a venue. Each leads to its statistics and its replay.
#pragma once
#include "Scripts/Common/UserData/LegionEnemy.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class FavoriteIcon;

class LegionBossLogScrollContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionBossLog& log, Engine::Action<> onClickDetail);

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Button> _buttonDetail;
  Engine::Ptr<Engine::Label> _textName, _textDamage;
};

class LegionBossLogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::string venueName, std::vector<LegionBossLog> logList);

 private:
  void ShowItem(LegionBossLogScrollContent& row, const LegionBossLog& log, int index);
  Engine::Task<> OpenStats(LegionBossLog log);

  Engine::Ptr<Engine::SceneObject> _rowTemplate, _objNoLog;
  Engine::Ptr<CachedVerticalList> _list;

  std::string _venueName;
};
