// The lesson room's tab of the star stage's blessing, which raises the HP and the attack of all idols.
#pragma once
#include "Screens/Unit/LessonRoom/BaseLessonRoomTemplate.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

class BuffStatusView;
class CurrencyCostView;

struct MstPvpGloryBuff {
  int level = 0;
  int64_t hp = 0, atk = 0;
  int64_t hp_rate = 0, atk_rate = 0;  // in ten-thousandths
  int item_id_1 = 0, item_id_2 = 0;   // what reaching the level costs
  int64_t amount_1 = 0, amount_2 = 0;
  FIELDS(level, hp, atk, hp_rate, atk_rate, item_id_1, amount_1, item_id_2, amount_2)
};

class PvpGloryBuffManager : public BaseLessonRoomTemplate {
 public:
  HAS_FIELDS
  Engine::Task<> Construct() override;
  Engine::Task<> Show() override;
  void Hide() override;

 private:
  Engine::Task<> LevelUp();
  void UpdateView(const APIResult& reply);

  Engine::Ptr<Engine::Label> _textHeaderLevel, _textLevel, _textNextLevel;
  Engine::Ptr<Engine::SceneObject> _rootNextLevel, _rootLevelMax, _rootCosts;
  std::vector<Engine::Ptr<BuffStatusView>> _statusViews;
  Engine::Ptr<CurrencyCostView> _pointView, _coinView;
  Engine::Ptr<Engine::Button> _buttonLevelUp;
  Table<MstPvpGloryBuff> _mstPvpGloryBuffList;  // element i is level i + 1
};
