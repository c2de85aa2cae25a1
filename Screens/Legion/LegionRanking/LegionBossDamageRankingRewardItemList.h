// What the bands of the boss damage ranking pay: items for each player, or an emblem for the player's group.
#pragma once
#include "Scripts/Common/MasterData/MstLegionMission.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/ViewPool.h"

struct LegionRankingRewards {
  explicit LegionRankingRewards(const APIResult& reply = {});
  std::vector<GiftData> GiftsOf(const MstLegionBossDamageRanking& band) const;

  std::vector<MstLegionBossDamageRanking> bands;
  std::vector<MstLegionBossDamageRankingReward> gifts;
  int memberCountBorder;  // so many of a group must take part for its emblem
};

// One band.
class LegionBossDamageRankingRewardItem : public Engine::Component {
 public:
  HAS_FIELDS
  void InitGiftIcon(int rankingNumber, const std::vector<GiftData>& gifts, bool isHighlighted);
  void InitGuildIcon(int rankingNumber, int emblemId, bool isHighlighted, bool isGrayout);

 private:
  void SetActiveHighlight(bool isOn);

  Engine::Ptr<Engine::Label> _textRankingNumber;
  Engine::Ptr<Engine::SceneObject> _rootReward, _objGrayout;
  Engine::Ptr<Engine::Image> _imageGuildEmblem, _imageHeader, _imageBody;
  Engine::Color _headerColor{110, 100, 125}, _bodyColor{110, 100, 125, 38};
  Engine::Color _headerHighlightColor{255, 130, 40}, _bodyHighlightColor{255, 130, 40, 64};
};

class LegionBossDamageRankingRewardItemList : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int NOT_RANKED = 0;
  void InitGiftIconReward(const LegionRankingRewards& rewards, int myRank = NOT_RANKED);
  void InitGuildIconReward(const LegionRankingRewards& rewards, int memberCount, int myRank, bool isGrayout);
  void InitGuildIconRewardForRegister(const LegionRankingRewards& rewards);

 private:
  void InitGuildBands(const LegionRankingRewards& rewards, int myRank, bool isGrayout);

  Engine::Ptr<LegionBossDamageRankingRewardItem> _itemTemplate;
  Engine::Ptr<Engine::SceneObject> _rootMemberCount;
  Engine::Ptr<Engine::Label> _textUnavailable, _textCurrentCount, _textNeedCount, _textRegisterCondition;
};
