// The communities of the season by the damage that they have dealt to bosses.
#pragma once
#include "Scripts/Common/UserData/LegionMission.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionRankingItem;

class LegionRankingWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetMyLegionData(const LegionDamageRanking& mine);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionRankingItem> _itemTemplate;
  Engine::Ptr<Engine::Label> _textMyRank, _textMyMemberCount, _textMyCycle, _textMyTotalDamage;
  Engine::Ptr<Engine::SceneObject> _objNoMyRanking, _objNoRanking;
  Engine::Ptr<Engine::Button> _buttonReward, _buttonHelp;
};
