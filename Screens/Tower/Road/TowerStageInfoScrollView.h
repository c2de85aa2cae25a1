// The stages of one area as a list, the highest at the top.
#pragma once
#include "Screens/Tower/TowerAPI.h"

class CachedVerticalList;
class TowerStageItemView;
struct MstTowerStage;

class TowerStageInfoScrollView : public Engine::Component {
 public:
  HAS_FIELDS
  enum class ScrollTargetType { TargetStage, Top, Bottom };
  Engine::Event<int, int> OnStartBattle;  // camp and stage
  Engine::Event<> OnNextArea, OnPrevArea;

  void Init(TowerAPI::Shared towerAPI);
  // The area that the store holds. Stage 0 is the player's next one.
  void SetView(const UserTower& userTower, ScrollTargetType targetType, int targetStageId);
  void ScrollToTarget(ScrollTargetType targetType, int targetStageId);
  float GetStageScrollPosition(int targetStageId) const;  // 0 for one of another area
  float GetRoadTop() const;  // where the tower ends, down from the upper edge; far above it if it leads on
  void SetSkeletonAsChild(int targetStageId, Engine::Ptr<Engine::Element> skeletonTransform);
  Engine::Tween GetStageClearTween(int prevStageId, int nextStageId, float duration);

 private:
  void OnShowItem(TowerStageItemView& row, const MstTowerStage& stage);
  float RowHeight() const;

  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<TowerStageItemView> _towerStageItemViewTemplate;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Sides _padding;
  int _showRowSize = 5;
  Engine::Vector2 _skeletonOffset{253, 108};

  TowerAPI::Shared _towerAPI;
  UserTower _userTower;
  std::vector<MstTowerStage> _towerStageList;
  bool _isLastArea = false;  // of the stages on show; the store may be ahead
};
