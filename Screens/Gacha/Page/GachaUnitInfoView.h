// One featured idol: her picture, rarity, costume, label and name, and perhaps her little dancing figure.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

class SimpleUiFadeSkeletonView;
class UnitRarityView;

class GachaUnitInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int FEATURED_RANK = int(AppConstData::Unit::Rank::ELITE);
  void SetUnitInfo(int unitId, int unitRank);
  void SetupSkeletonView(int unitId);

 private:
  Engine::Task<> LoadNameLogo(std::string address, Engine::Token token);

  Engine::Ptr<UnitRarityView> _unitRarityView;
  Engine::Ptr<Engine::Label> _dressNameText;
  Engine::Ptr<Engine::Image> _gtxUnitName, _campIcon;
  Engine::Ptr<Engine::Image> _illust;  // none where the page shows her itself
  Engine::Ptr<SimpleUiFadeSkeletonView> _skeletonView;
  float _skeletonSize = 1.5f;
  Engine::CancelSource _latest;
};
